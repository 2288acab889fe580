import '#component/register';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { WebFiles } from '#engine/assets/FileSource';
import type { Concrete } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { Screen } from '#engine/render/Screen';
import { UILayerType } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import { loadTables } from '../gallery/tables';
import { openStage } from '../harness/stage';

/** A page on which views can open, so small that filling pixels in software doesn't count. */
export async function openSmallStage(): Promise<void> {
  const screen = new Screen(document.body.appendChild(document.createElement('canvas')), 0.05);
  await screen.open();
  assets.files = new WebFiles('/content/');
  await loadTables();
  openStage();
}

/** Draws so many frames while nothing loads. Gives the script's time for each. */
export async function frames(count: number, seconds = 1 / 60): Promise<number[]> {
  const times: number[] = [];
  while (times.length < count) {
    const start = performance.now();
    engine.step(seconds);
    times.push(performance.now() - start);
    // Lets the browser hand over what has been loaded.
    do await new Promise((done) => setTimeout(done));
    while (assets.isLoading);
  }
  return times;
}

/** The script's time from the tap until all of a view stands. */
export async function timeOpening(
  type: Concrete<View>,
  layer = UILayerType.FullScreen,
  data?: unknown,
): Promise<number> {
  const start = performance.now();
  UIMgr.Ins.open(type, layer, data);
  let script = performance.now() - start;
  for (let quiet = 0; quiet < 10; quiet = UIMgr.Ins.isOpen(type) && !assets.isLoading ? quiet + 1 : 0) {
    script += step();
    await pause();
  }
  return script;
}

/** Gives the script's time for one frame. */
export function step(): number {
  const start = performance.now();
  engine.step(1 / 60);
  return performance.now() - start;
}

/** Lets the browser hand over what has been loaded. */
export const pause = () => new Promise((done) => setTimeout(done));

import '#component/registerComponents';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { WebFiles } from '#engine/assets/FileSource';
import type { ConcreteClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { Screen } from '#engine/render/Screen';
import { UILayerType } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import { loadTables } from '../gallery/loadTables';
import { setUpViewScreen } from '../harness/setUpViewScreen';

/** Sets up a screen for views. Its canvas is so small that filling the pixels in software takes almost no time. */
export async function openSmallStage(): Promise<void> {
  const screen = new Screen(document.body.appendChild(document.createElement('canvas')), 0.05);
  await screen.open();
  assets.files = new WebFiles('/content/');
  await loadTables();
  setUpViewScreen();
}

/** Runs `count` frames and waits for loading after each. Returns the script time of every frame in milliseconds. */
export async function runFrames(count: number, seconds = 1 / 60): Promise<number[]> {
  const times: number[] = [];
  while (times.length < count) {
    const start = performance.now();
    engine.step(seconds);
    times.push(performance.now() - start);
    // Lets the browser deliver data that has been loaded.
    do await new Promise((done) => setTimeout(done));
    while (assets.isLoading);
  }
  return times;
}

/** Returns the script time in milliseconds from the tap until a view shows completely. */
export async function measureOpening(
  type: ConcreteClass<View>,
  layer = UILayerType.FullScreen,
  data?: unknown,
): Promise<number> {
  const start = performance.now();
  UIMgr.Ins.open(type, layer, data);
  let scriptTime = performance.now() - start;
  for (
    let idleFrames = 0;
    idleFrames < 10;
    idleFrames = UIMgr.Ins.isOpen(type) && !assets.isLoading ? idleFrames + 1 : 0
  ) {
    scriptTime += measureFrame();
    await yieldToBrowser();
  }
  return scriptTime;
}

/** Runs one frame and returns its script time in milliseconds. */
export function measureFrame(): number {
  const start = performance.now();
  engine.step(1 / 60);
  return performance.now() - start;
}

/** Lets the browser deliver data that has been loaded. */
export const yieldToBrowser = () => new Promise((done) => setTimeout(done));

import '#component/register';
import { assets } from '#engine/assets/AssetStore';
import { WebFiles } from '#engine/assets/Files';
import { engine } from '#engine/frame/Engine';
import { Screen } from '#engine/render/Screen';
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

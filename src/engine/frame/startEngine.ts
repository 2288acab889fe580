import { assets } from '../assets/AssetStore';
import { WebFiles } from '../assets/FileSource';
import { useAudioOutput } from '../audio/AudioOutput';
import { WebAudioOutput } from '../audio/WebAudioOutput';
import { connectDomInput } from '../input/page';
import { Screen } from '../render/Screen';
import { engine } from './Engine';

/** From so many device pixels to a design pixel on, pictures of the usual size look soft. */
const fineDensity = 1.5;

/** Runs the engine on a page: drawing on the canvas, with the page's files, sound, pointers and keys. */
export async function startEngine(
  canvas: HTMLCanvasElement,
  contentAddress: string,
  density?: number,
): Promise<Screen> {
  const screen = new Screen(canvas, density);
  await screen.open();
  assets.files = new WebFiles(contentAddress, engine.viewport.density >= fineDensity);
  useAudioOutput(new WebAudioOutput());
  connectDomInput(screen);
  engine.run();
  return screen;
}

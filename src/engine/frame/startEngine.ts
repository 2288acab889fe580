import { assets } from '../assets/AssetStore';
import { WebFiles } from '../assets/FileSource';
import { useAudioOutput } from '../audio/AudioOutput';
import { WebAudioOutput } from '../audio/WebAudioOutput';
import { connectDomInput } from '../input/domInput';
import { Screen } from '../render/Screen';
import { engine } from './Engine';

/**
 * Number of device pixels per design pixel from which high-resolution pictures are loaded. Normal pictures would look
 * blurred.
 */
const HIGH_RES_DENSITY = 1.5;

/** Starts the engine on a page and connects it to the canvas, files, sound, pointer and keyboard. */
export async function startEngine(canvas: HTMLCanvasElement, contentUrl: string, density?: number): Promise<Screen> {
  const screen = new Screen(canvas, density);
  await screen.open();
  assets.files = new WebFiles(contentUrl, engine.viewport.density >= HIGH_RES_DENSITY);
  useAudioOutput(new WebAudioOutput());
  connectDomInput(screen);
  engine.run();
  return screen;
}

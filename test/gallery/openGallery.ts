import { type ILanguageParser, LaMgr } from '#core/language/LaMgr';
import { LanguageType } from '#core/language/LanguageType';
import { startEngine } from '#engine/frame/startEngine';
import { setUpViewScreen } from '../harness/setUpViewScreen';
import { loadTables } from './loadTables';

/** Text source without translations: each key is its own text. */
class UntranslatedTexts implements ILanguageParser {
  type = LanguageType.Default;
  get = (key: string) => key;
}

/** Opens a page on which any view can be shown. The tables are loaded, but there is no login and no game. */
export async function openGallery(): Promise<void> {
  await startEngine(document.querySelector<HTMLCanvasElement>('#game')!, '/content/');
  resetGallery();
  await loadTables();
}

/** Sets up an empty screen and the texts, as the client does when it starts. */
export function resetGallery(): void {
  setUpViewScreen();
  LaMgr.Ins.init(UntranslatedTexts, LanguageType.Default);
}

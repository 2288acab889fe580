import { type ILanguageParser, LaMgr } from '#core/language/LaMgr';
import { LanguageType } from '#core/language/LanguageType';
import { startEngine } from '#engine/frame/startEngine';
import { openStage } from '../harness/stage';
import { loadTables } from './tables';

/** Here each text is its own key. */
class PlainTexts implements ILanguageParser {
  type = LanguageType.Default;
  get = (key: string) => key;
}

/** A page on which any view can open: the tables are there, login and game are not. */
export async function openGallery(): Promise<void> {
  await startEngine(document.querySelector<HTMLCanvasElement>('#game')!, '/content/');
  clearGallery();
  await loadTables();
}

/** What the client begins with. */
export function clearGallery(): void {
  openStage();
  LaMgr.Ins.init(PlainTexts, LanguageType.Default);
}

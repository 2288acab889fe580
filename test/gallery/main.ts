import { type ILanguageParser, LaMgr } from '#core/language/LaMgr';
import { LanguageType } from '#core/language/LanguageType';
import { UIMgr } from '#core/manager/UIMgr';
import { openPage } from '#engine/frame/openPage';
import { UILayerType } from '#extension/view/layers';
import { openStage } from '../harness/stage';
import { loadTables } from './tables';
import { findView, findViews, type ShownView } from './views';

/** Here each text is its own key. */
class PlainTexts implements ILanguageParser {
  type = LanguageType.Default;
  get = (key: string) => key;
}

/** Opens the view that the address names (`?view=LetterPanel`), or lists them all. */
const view = await findView(new URLSearchParams(location.search).get('view') ?? '');
if (view) await open(view);
else document.body.replaceChildren(listOf(await findViews()));

async function open({ type, makeData }: ShownView): Promise<void> {
  await openPage(document.querySelector<HTMLCanvasElement>('#game')!, '/content/');
  void import('../../src/overlay');
  openStage();
  await loadTables();
  LaMgr.Ins.init(PlainTexts, LanguageType.Default);
  UIMgr.Ins.open(type, UILayerType.View, makeData());
}

function listOf(views: ShownView[]): HTMLElement {
  const list = document.createElement('ul');
  list.className = 'views';
  for (const { name } of views) {
    const link = document.createElement('a');
    link.href = `?view=${name}`;
    link.textContent = name;
    const row = document.createElement('li');
    row.append(link);
    list.append(row);
  }
  return list;
}

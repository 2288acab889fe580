import { UIMgr } from '#core/manager/UIMgr';
import { openPage } from '#engine/frame/openPage';
import { UILayerType } from '#extension/view/layers';
import { openStage } from '../harness/stage';
import { findViews } from './views';

/** Opens the view that the address names (`?view=LetterPanel`), or lists them all. */
const name = new URLSearchParams(location.search).get('view');
const views = findViews();
const chosen = views.find((view) => view.name === name);

if (chosen) {
  await openPage(document.querySelector<HTMLCanvasElement>('#game')!, '/content/');
  openStage();
  UIMgr.Ins.open(chosen.type, UILayerType.View, chosen.makeData());
} else {
  const list = document.createElement('ul');
  for (const view of views) {
    const link = document.createElement('a');
    link.href = `?view=${view.name}`;
    link.textContent = view.name;
    const row = document.createElement('li');
    row.append(link);
    list.append(row);
  }
  list.className = 'views';
  document.body.replaceChildren(list);
}

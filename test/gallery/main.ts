import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { openGallery } from './stage';
import { findView, findViews, type ShownView } from './views';

/** Opens the view that the address names (`?view=LetterPanel`), or lists them all. */
const view = await findView(new URLSearchParams(location.search).get('view') ?? '');
if (view) await open(view);
else document.body.replaceChildren(listOf(await findViews()));

async function open({ type, makeData }: ShownView): Promise<void> {
  await openGallery();
  void import('../../src/overlay');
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

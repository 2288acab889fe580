import { UIMgr } from '#core/manager/UIMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import type { VersionMap } from '#engine/assets/versionMap';
import { UILayerType } from '#extension/view/layers';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { showCharacter } from './character';
import { openGallery } from './openGallery';
import { findView, findViews } from './views';

// Shows the view (`?view=LetterPanel`) or the character (`?model=foe_cat&action=paobu`) that the address names, or
// lists all.

const urlParams = new URLSearchParams(location.search);
const model = urlParams.get('model');
const viewName = urlParams.get('view');
if (model) await openCharacter(model);
else if (viewName) await openView(viewName);
else document.body.replaceChildren(await createGalleryList());

import.meta.hot?.on('content-built', () => location.reload());

async function openView(name: string): Promise<void> {
  await openGallery();
  void import('../../src/debugOverlay');
  // `&stage=60` unlocks everything that needs a lower stage or level than 60.
  const stage = Number(urlParams.get('stage'));
  for (const unlockType of [Unlock.HangUpSection, Unlock.Level])
    UnlockMgr.Ins.setCheck(unlockType, (value) => value < stage);
  const { type, makeData } = await findView(name);
  UIMgr.Ins.open(type, UILayerType.View, makeData(urlParams));
}

async function openCharacter(id: string): Promise<void> {
  await openGallery();
  const role = showCharacter(id, urlParams.get('action') ?? '');
  role.setLoadCompletedHandle(() => {
    const actions = [...role.skeletonData!.animations.keys()];
    document.body.append(createLinkList(actions, (action) => `?model=${id}&action=${action}`));
  });
}

async function createGalleryList(): Promise<HTMLElement> {
  const views = (await findViews()).map(({ name }) => name);
  const files: VersionMap = await (await fetch('/content/ext-res/version.json')).json();
  const characters = Object.keys(files).flatMap((path) => path.match(/^model\/(\w+)\/\1\.json$/)?.[1] ?? []);
  const page = document.createElement('div');
  page.className = 'all';
  page.append(
    createLinkList(views, (name) => `?view=${name}`),
    createLinkList(characters, (id) => `?model=${id}`),
  );
  return page;
}

function createLinkList(names: readonly string[], urlOf: (name: string) => string): HTMLElement {
  const list = document.createElement('ul');
  for (const name of names) {
    const link = document.createElement('a');
    link.href = urlOf(name);
    link.textContent = name;
    const row = document.createElement('li');
    row.append(link);
    list.append(row);
  }
  return list;
}

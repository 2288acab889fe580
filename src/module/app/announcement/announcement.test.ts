import { afterEach, expect, test } from 'vitest';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { Label } from '#engine/text/Label';
import { List } from '#extension/collection/List';
import { GameSprite } from '#extension/component/GameSprite';
import { UILayerType } from '#extension/view/layers';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { createGameHarness, type GameHarness } from '#test/harness/createGameHarness';
import { ModuleOpenView } from '../../common/atHome/ModuleOpenView';
import { AnnouncementPanel } from './AnnouncementPanel';
import { AnnouncementPanelItem } from './AnnouncementPanelItem';

let game: GameHarness;
afterEach(() => game.end());

/** Opens the game as a returning player. New players don't see the announcement. */
async function openGameAsReturningPlayer(): Promise<void> {
  game = await createGameHarness();
  await game.waitForLoading();
  expect(game.isOpen('AnnouncementPanel')).toBe(false);
  advanceToStage(game.service.gameServer.world.onlinePlayers[0], 2);
  UserCacheMgr.Ins.saveData('Announcement', new List());
  game.openPage();
  await game.enter();
  await game.waitUntilOpen('AnnouncementPanel');
}

test('the announcement opens by itself once, and other pop-ups wait until it has closed', async () => {
  await openGameAsReturningPlayer();
  UIMgr.Ins.open(ModuleOpenView, UILayerType.View, { viewName: 'HangUpView' });
  await game.waitForLoading();
  expect(game.isOpen('ModuleOpenView')).toBe(false);
  UIMgr.Ins.close(AnnouncementPanel);
  await game.waitUntilOpen('ModuleOpenView');
  await game.waitUntil('the pop-up has found no new feature and closed', () => !game.isOpen('ModuleOpenView'));

  game.openPage();
  await game.enter();
  await game.waitForLoading();
  expect([game.isOpen('AnnouncementPanel'), game.errors]).toEqual([false, []]);
});

test('an element of the announcement shows only the component for its type', async () => {
  await openGameAsReturningPlayer();
  const item = UIMgr.Ins.getView(AnnouncementPanel)!.root!.getComponentInChildren(AnnouncementPanelItem)!;
  const nodeNames = ['gp_title', 'img_title', 'lb_content'];
  const visibilityForType = (type: number) => {
    item.data = { code: 1, type, point: 3, desc: 'gg_img_biaoti.png' };
    return nodeNames.map((name) => item.node.find(name)!.active);
  };
  const allHidden = [false, false, false];
  expect([1, 2, 3, 4].map(visibilityForType)).toEqual([
    allHidden,
    [true, false, false],
    [false, true, false],
    [false, false, true],
  ]);
  expect([
    item.node.find('lb_index')!.getComponent(Label)!.string,
    item.node.find('img_title')!.getComponent(GameSprite)!.source,
  ]).toEqual(['3', 'ext_ui/announcement/gg_img_biaoti.png']);
});

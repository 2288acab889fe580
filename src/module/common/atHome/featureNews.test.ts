import { afterEach, beforeEach, expect, test } from 'vitest';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { ModuleOpenLO } from '#config/tables/module';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { List } from '#extension/collection/List';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/playerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { FeatureNews } from './FeatureNews';

let game: FeatureHarness;
beforeEach(async () => {
  game = createFeatureHarness((player) => {
    advanceToStage(player, 260);
    raiseToLevel(player, 10);
  });
  await game.waitUntilIdle();
});
afterEach(() => game.end());

const waiting = () => FeatureNews.Ins.of('HangUpView')?.map(({ moduleId }) => moduleId) ?? [];

/** Marks all features but this one as seen. */
function open(feature: Module): void {
  const others = ModuleOpenLO.store.getValues().filter(({ moduleId }) => moduleId !== feature);
  UserCacheMgr.Ins.saveData('ModuleOpen', new List(...others.map(({ id }) => id)));
  FeatureNews.Ins.onExitGame();
  FeatureNews.Ins.announce();
}

const ways: [Module, () => void][] = [
  [Module.Task, () => UIMgr.Ins.openByName('TaskView', UILayerType.View)],
  [Module.PersonalMail, () => UIMgr.Ins.openByName('MailPrivateSendPanel', UILayerType.View, { info: {} })],
  [Module.ShopDecompose, () => JumpMgr.Ins.enter(Module.ShopDecompose)],
  [Module.TrialBoss, () => JumpMgr.Ins.enter(Module.TrialBoss)],
];
test.each(ways)("feature %i isn't announced once the player has opened it", async (feature, go) => {
  open(feature);
  expect(waiting()).toEqual([feature]);
  go();
  await game.waitUntilIdle();
  expect(waiting()).toEqual([]);
});

test('a feature on a tab counts as seen when its own tab is opened', async () => {
  open(Module.ServerBoss);
  JumpMgr.Ins.enter(Module.TrialBoss);
  await game.untilOpen('TrialBossMainView');
  expect(waiting()).toEqual([Module.ServerBoss]);
  game.find('route_tab_bar').getComponent(TabBarComponent)!.onItemSelectCallback?.(1);
  expect(waiting()).toEqual([]);
});

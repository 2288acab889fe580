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
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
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

const getAnnouncedFeatures = () => FeatureNews.Ins.getFeatures('HangUpView')?.map(({ moduleId }) => moduleId) ?? [];

/** Marks all features but this one as seen. */
function markOthersSeen(feature: Module): void {
  const others = ModuleOpenLO.store.getValues().filter(({ moduleId }) => moduleId !== feature);
  UserCacheMgr.Ins.saveData('ModuleOpen', new List(...others.map(({ id }) => id)));
  FeatureNews.Ins.onExitGame();
  FeatureNews.Ins.announce();
}

const featureOpeners: [Module, () => void][] = [
  [Module.Task, () => UIMgr.Ins.openByName('TaskView', UILayerType.View)],
  [Module.PersonalMail, () => UIMgr.Ins.openByName('MailPrivateSendPanel', UILayerType.View, { info: {} })],
  [Module.ShopDecompose, () => JumpMgr.Ins.jumpIfUnlocked(Module.ShopDecompose)],
  [Module.TrialBoss, () => JumpMgr.Ins.jumpIfUnlocked(Module.TrialBoss)],
];
test.each(featureOpeners)("feature %i isn't announced once the player has opened it", async (feature, openFeature) => {
  markOthersSeen(feature);
  expect(getAnnouncedFeatures()).toEqual([feature]);
  openFeature();
  await game.waitUntilIdle();
  expect(getAnnouncedFeatures()).toEqual([]);
});

test('a feature on a tab counts as seen when its own tab is opened', async () => {
  markOthersSeen(Module.ServerBoss);
  JumpMgr.Ins.jumpIfUnlocked(Module.TrialBoss);
  await game.waitUntilOpen('TrialBossMainView');
  expect(getAnnouncedFeatures()).toEqual([Module.ServerBoss]);
  game.find('route_tab_bar').getComponent(TabBarComponent)!.onItemSelectCallback?.(1);
  expect(getAnnouncedFeatures()).toEqual([]);
});

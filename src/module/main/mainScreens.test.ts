import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { Prefab } from '#engine/layout/Prefab';
import { SkeletonData } from '#engine/skeleton/SkeletonData';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { createGameHarness, type GameHarness } from '#test/harness/createGameHarness';
import { BagView } from '../bag/BagView';
import { CommonModule } from '../common/CommonModule';
import { HangUpView } from '../hangUp/HangUpView';

let game: GameHarness;

beforeEach(async () => {
  game = await createGameHarness();
});
afterEach(() => game.end());

test('shows the home screen and the menu again when a main screen closes itself', async () => {
  const homeScreen = UIMgr.Ins.getView(HangUpView)!;
  CommonModule.Ins.switchMainState(Module.Bag);
  await game.waitUntilOpen('BagView');
  game.step(0.5);
  UIMgr.Ins.getView(BagView)!.close();
  game.step(0.5);
  expect([CommonModule.Ins.state, homeScreen.visible, game.isOpen('BagView')]).toEqual([Module.Risk, true, false]);

  // The home tab also leads back from screens that have no tab in the menu.
  class ChampionView extends BagView {}
  UIMgr.Ins.open(ChampionView, UILayerType.FullScreen);
  await game.waitForLoading();
  game.step(0.5);
  expect([CommonModule.Ins.state, homeScreen.visible]).toEqual([Module.Risk, false]);
  CommonModule.Ins.switchMainState(Module.Risk);
  game.step(0.5);
  expect(homeScreen.visible).toBe(true);
});

test('preloads the views that players open first, and keeps them loaded', async () => {
  await game.waitForLoading();
  game.step(100);
  expect(assets.getPath('mail/prefabs/mailMainPanel', Prefab)).not.toBeNull();
  expect(assets.getPath('resources/spine/newui/ui_gongxihuode_1_01/ui_gongxihuode_1_01', SkeletonData)).not.toBeNull();
});

import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { Prefab } from '#engine/layout/Prefab';
import { SkeletonData } from '#engine/skeleton/SkeletonData';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { type GamePlay, playGame } from '#test/harness/playGame';
import { BagView } from '../bag/BagView';
import { CommonModule } from '../common/CommonModule';
import { HangUpView } from '../hangUp/HangUpView';

let game: GamePlay;

beforeEach(async () => {
  game = await playGame();
});
afterEach(() => game.end());

test('where a main screen closes itself the home screen comes back, and the menu with it', async () => {
  const home = UIMgr.Ins.getView(HangUpView)!;
  CommonModule.Ins.switchMainState(Module.Bag);
  await game.untilOpen('BagView');
  game.step(0.5);
  UIMgr.Ins.getView(BagView)!.close();
  game.step(0.5);
  expect([CommonModule.Ins.state, home.visible, game.isOpen('BagView')]).toEqual([Module.Risk, true, false]);

  // The menu's field leads home from screens that the menu doesn't know, too.
  class ChampionView extends BagView {}
  UIMgr.Ins.open(ChampionView, UILayerType.FullScreen);
  await game.settle();
  game.step(0.5);
  expect([CommonModule.Ins.state, home.visible]).toEqual([Module.Risk, false]);
  CommonModule.Ins.switchMainState(Module.Risk);
  game.step(0.5);
  expect(home.visible).toBe(true);
});

test('what players open first is there before they ask for it, and stays', async () => {
  await game.settle();
  game.step(100);
  expect(assets.getPath('mail/prefabs/mailMainPanel', Prefab)).not.toBeNull();
  expect(assets.getPath('resources/spine/newui/ui_gongxihuode_1_01/ui_gongxihuode_1_01', SkeletonData)).not.toBeNull();
});

import { afterEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { RuneUnlockLO } from '#config/tables/magical';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { GameButton } from '#extension/component/GameButton';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { UILayerType } from '#extension/view/layers';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { stubRows } from '#test/harness/stubRows';
import { BagModule } from '../bag/BagModule';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import { RuneModule } from '../gear/RuneModule';
import { RuneProxy } from '../gear/RuneProxy';
import { HeroModule } from '../hero/HeroModule';
import { HeroQuickTrainSubViewType, HeroQuickTrainView } from '../hero/train/HeroQuickTrainView';
import { BattleFormationRuneSelectView } from './BattleFormationRuneSelectView';
import { HeroRuneSubView } from './HeroRuneSubView';
import { RuneAllReSolveView } from './RuneAllReSolveView';
import { RuneSelectView } from './RuneSelectView';

/** Blue runes of levels 1, 2 and 5, and a red rune. */
const [BLUE_RUNE_1, BLUE_RUNE_2, BLUE_RUNE_5, RED_RUNE] = [70071, 70082, 70095, 70011];
const SHARD = 30000155;
const RUNE_BAG = 30000222;
const RELIC_BOX = 30000227;

let game: FeatureHarness;
let hero: string;
let otherHero: string;

afterEach(() => {
  expect(game.errors).toEqual([]);
  game.end();
});

async function startAtStage(stage: number, ...runes: readonly (readonly [code: number, num: number])[]): Promise<void> {
  game = createFeatureHarness((player) => {
    campaignState(player).sectionId = stage;
    grant(
      player,
      runes.map(([code, num]): EntityTriple => [Entity.EEntityTypeRune, code, num]),
    );
  });
  [hero, otherHero] = HeroModule.Ins.heroList.map(({ uuid = '' }) => uuid);
  await game.waitUntilOpen('HangUpView');
}

const row = (index: number): Node => game.find('runeList').getComponent(ScrollerListComponent)!.getItemByIndex(index)!;
const buttonText = (node: Node) => node.find('text')!.getComponent(Label)!.string.replace(' ', '');
const runesWornBy = (uuid: string) =>
  Object.fromEntries(RuneModule.Ins.getHeroRunes(uuid).map(({ pos = 0, code }) => [pos, code]));

async function tapRowButton(index = 0): Promise<string> {
  const button = row(index).find('operateBtn')!;
  const text = buttonText(button);
  game.tap(button);
  await game.waitUntilIdle();
  return text;
}

test("fills a hero's slots with one tap each, the best runes first, and can take runes from other heroes", async () => {
  await startAtStage(140, [BLUE_RUNE_1, 20], [BLUE_RUNE_5, 1], [RED_RUNE, 1]);
  UIMgr.Ins.open(RuneSelectView, UILayerType.View, { heroUuid: hero, pos: 3 });
  await game.waitUntilIdle();
  for (let i = 0; i < 10; i++) expect(await tapRowButton()).toBe('穿戴');
  expect(game.isOpen('RuneSelectView')).toBe(false);
  const blueRunes = Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8, 9].map((pos) => [pos, BLUE_RUNE_1]));
  expect(runesWornBy(hero)).toEqual({ ...blueRunes, 3: BLUE_RUNE_5, 10: RED_RUNE });

  UIMgr.Ins.open(RuneSelectView, UILayerType.View, { heroUuid: otherHero, pos: 1 });
  await game.waitUntilIdle();
  expect(await tapRowButton(1)).toBe('穿戴');
  expect([runesWornBy(otherHero)[1], runesWornBy(hero)[3]]).toEqual([BLUE_RUNE_5, undefined]);
});

test('repeated taps put on better runes, and the page then shows the next hero', async () => {
  // At stage 41, two blue slots and one red slot are open.
  await startAtStage(41, [BLUE_RUNE_1, 4]);
  const fillSlots = async (...captions: string[]) => {
    await game.tapAndWait('replaceBtn');
    await game.waitUntilIdle();
    for (const each of captions) expect(await tapRowButton()).toBe(each);
    game.step(1);
    await game.waitUntilIdle();
  };
  const openRunePage = async (heroUuid: string) => {
    UIMgr.Ins.open(HeroQuickTrainView, UILayerType.View, { heroUuid, type: HeroQuickTrainSubViewType.Rune });
    await game.waitUntilIdle();
  };
  const currentPage = () =>
    UIMgr.Ins.getView(HeroQuickTrainView)!.component('subViewContent', ViewStackComponent).getCurView();
  await openRunePage(hero);
  await fillSlots('穿戴', '穿戴');
  expect(currentPage()).toMatchObject({ pageData: { myHeroUuid: otherHero } });

  grant(game.player, [
    [Entity.EEntityTypeRune, BLUE_RUNE_2, 4],
    [Entity.EEntityTypeRune, RED_RUNE, 1],
  ]);
  RuneProxy.Ins.GetRuneInfoRequest();
  await game.waitUntilIdle();
  await fillSlots('穿戴', '穿戴', '穿戴');
  expect(runesWornBy(otherHero)).toEqual({ 1: BLUE_RUNE_2, 2: BLUE_RUNE_2, 10: RED_RUNE });
  await openRunePage(hero);
  await fillSlots('替换', '替换');
  expect(runesWornBy(hero)).toEqual({ 1: BLUE_RUNE_2, 2: BLUE_RUNE_2 });
});

test('shows red dots for runes and 神器 in unopened boxes, and offers to open the boxes in the selection views', async () => {
  await startAtStage(140);
  const hasDots = () => [RuneModule.Ins.checkOneHeroHaveRuneCanUp(hero), HeroEquipModule.Ins.haveMagicalEquip(hero)];
  BagModule.Ins.updateItemInfo([]);
  expect(hasDots()).toEqual([false, false]);
  BagModule.Ins.updateItemInfo([RUNE_BAG, RELIC_BOX].map((code) => ({ code, num: 24 })));
  expect(hasDots()).toEqual([true, true]);
  for (const view of ['RuneSelectView', 'MagicalSelectPanel']) {
    JumpMgr.Ins.jumpTo(view, { heroUuid: hero, pos: 1 });
    await game.waitUntilOpen(view);
    await game.waitUntilIdle();
    await game.tapAndWait('boxBtn');
    expect(game.isOpen('BagNonselectableItemUsePanel')).toBe(true);
    UIMgr.Ins.closeByLayerType(UILayerType.View);
    await game.waitUntilIdle();
  }
});

test('the shortcut to the runes opens the rune page of the first hero in the team', async () => {
  await startAtStage(140);
  expect(JumpMgr.Ins.jumpIfUnlocked(Module.Rune)).toBe(true);
  await game.waitUntilOpen('HeroQuickTrainView');
  await game.waitUntilIdle();
  expect(game.find('replaceBtn').activeInHierarchy).toBe(true);
});

test('a lost connection unlocks the button, and the runes can be taken apart with another tap', async () => {
  await startAtStage(140, [BLUE_RUNE_1, 5]);
  UIMgr.Ins.open(RuneAllReSolveView, UILayerType.View);
  await game.waitUntilIdle();
  const button = game.find('resolveBtn').getComponent(GameButton)!;
  game.network.isStalled = true;
  game.tap(button.node);
  game.tap(button.node);
  expect(button.isBusy).toBe(true);
  game.network.breakConnections();
  game.network.isStalled = false;
  game.connect();
  await game.waitUntilIdle();
  expect([button.isBusy, RuneModule.Ins.runeList.map(({ num }) => num)]).toEqual([false, [5]]);
  await game.tapAndWait('resolveBtn');
  expect(RuneModule.Ins.runeList.length).toBe(0);
});

test('shows the required stage only on the slots that open next', async () => {
  await startAtStage(32, [BLUE_RUNE_2, 1]);
  UIMgr.Ins.open(HeroRuneSubView, UILayerType.View, { myHeroUuid: hero });
  await game.waitUntilIdle();
  const slotStates = [1, 10, 19].map((pos) => {
    const slot = game.find(`slot${pos}`);
    const isLocked = slot.find('lockIcon')!.opacity > 0;
    return [
      isLocked,
      isLocked && slot.find('lockLabel')!.getComponent(Label)!.string,
      slot.getComponent(GrayEffect)!.enabled,
    ];
  });
  expect(slotStates).toEqual([
    [false, false, false],
    [true, '32关', false],
    [true, '', true],
  ]);
  game.tap('slot10');
  expect([game.shownMessages.at(-1), game.isOpen('RuneSelectView')]).toEqual(['通关第32关后开启', false]);
});

test('ignores slots for which the collar has no position', async () => {
  const restoreRows = stubRows(RuneUnlockLO.store, [[28, { pos: 28, condition: 0 }]]);
  await startAtStage(1, [70041, 1]);
  UIMgr.Ins.open(HeroRuneSubView, UILayerType.View, { myHeroUuid: hero });
  await game.waitUntilIdle();
  expect([game.find('totalLevel').active, RuneModule.Ins.canWearBetterRune(hero)]).toEqual([true, false]);
  restoreRows();
});

test("a hero wears separate runes in a battle team, and these can't be taken apart", async () => {
  await startAtStage(140, [BLUE_RUNE_1, 3]);
  BattleFormationModule.Ins.changeTeam(1, [{ pos: 1, uuid: hero }]);
  await game.waitUntilIdle();
  UIMgr.Ins.open(BattleFormationRuneSelectView, UILayerType.View, { teamId: 1, heroUuid: hero, pos: 1 });
  await game.waitUntilIdle();
  await tapRowButton();
  const teamRunePositions = () => BattleFormationModule.Ins.getTeamGear(1, hero).runes.map(({ pos }) => pos);
  expect([teamRunePositions(), runesWornBy(hero)]).toEqual([[1], {}]);
  UIMgr.Ins.close(BattleFormationRuneSelectView);

  UIMgr.Ins.open(RuneAllReSolveView, UILayerType.View);
  await game.waitUntilIdle();
  await game.tapAndWait('resolveBtn');
  // Rewards are added to the bag when the player closes the reward view.
  UIMgr.Ins.close('CommonRewardView');
  await game.waitUntilIdle();
  expect([teamRunePositions(), RuneModule.Ins.runeList.length, BagModule.Ins.getItemNumByID(SHARD)]).toEqual([
    [1],
    1,
    6,
  ]);

  UIMgr.Ins.closeByLayerType(UILayerType.View);
  UIMgr.Ins.open(HeroRuneSubView, UILayerType.View, {
    myHeroUuid: hero,
    teamId: 1,
    gear: BattleFormationModule.Ins.getTeamGear(1, hero),
  });
  await game.waitUntilIdle();
  await game.tapAndWait('takeOffBtn');
  expect(teamRunePositions()).toEqual([]);
});

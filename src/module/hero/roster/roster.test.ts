import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { getPriceBetween } from '#config/growth/costs';
import { HeroUtils } from '#config/growth/HeroUtils';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { findAttributeChanges } from '#core/tip/PopAttrMgr';
import { BTN_COLOR } from '#define/Button';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import type { Rect } from '#engine/scene/BaseNode';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { ErrorCode, errorTexts } from '#sandbox/core/RequestError';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { countAttributeChanges } from '#test/harness/countAttributeChanges';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { CommonModule } from '../../common/CommonModule';
import { WalletModule } from '../../wallet/WalletModule';
import { HeroModule } from '../HeroModule';
import { HeroBagView } from './HeroBagView';
import type { HeroBagEntry } from './HeroBagViewItem';
import { HeroMainView } from './HeroMainView';
import type { HeroMainViewItem } from './HeroMainViewItem';

const HERO_SHARD = 31000004;
const BONE = 30000101;
const STARTING_GOLD = 1_000_000;

let game: FeatureHarness;

beforeEach(async () => {
  game = createFeatureHarness((player) =>
    grant(player, [
      [1, Money.EPropertyTypeGold, STARTING_GOLD],
      [3, HERO_SHARD, 50],
    ]),
  );
  await openRoster();
});
afterEach(() => game.end());

async function openRoster(): Promise<void> {
  await game.waitUntilOpen('HangUpView');
  CommonModule.Ins.switchMainState(Module.Hero);
  await game.waitUntilIdle();
}

const getOwnedGold = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
const getRosterRow = (index: number) =>
  UIMgr.Ins.getView(HeroMainView)!.component('content', ScrollerListComponent).shownComponents[
    index
  ] as HeroMainViewItem;
const getFirstHero = () => HeroModule.Ins.getOnPosHerosInfo()[0];
const overlap = (a: Rect, b: Rect) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** Texts and state of the first hero's row, as the player sees them. */
function readFirstRow() {
  const { levelNum, upLevelBtn, levelBar } = getRosterRow(1);
  const { color, label, isBusy } = upLevelBtn!;
  return { level: levelNum!.string, bar: levelBar!.progress, color, text: label!.string, isBusy };
}

test('a tap upgrades the hero for the shown price, and the next tap says what is missing', async () => {
  expect(readFirstRow()).toMatchObject({ level: 'Lv.1', color: BTN_COLOR.YELLOW, text: '升级19次' });
  const getGainCount = countAttributeChanges();
  const goldBefore = getOwnedGold();
  const modelBefore = getRosterRow(1).hero_icon!.skeletonData;
  game.tap(getRosterRow(1).upLevelBtn!.node);
  game.step(0.7);
  expect(readFirstRow()).toMatchObject({ level: 'Lv.20', bar: 1, text: '进 阶', isBusy: false });
  expect([getFirstHero().level, getRosterRow(1).hero_icon!.skeletonData]).toEqual([20, modelBefore]);
  const [[, , price]] = getPriceBetween(1, 20, HeroUtils.getHeroLevelCfgCost);
  expect(goldBefore - getOwnedGold()).toBe(price);
  expect(getGainCount()).toBeGreaterThan(0);

  game.tap(getRosterRow(1).upLevelBtn!.node);
  expect(game.shownMessages.splice(0)).toEqual(['狗将不能比主人更厉害，先提升主人的阶级']);
});

test('the popup with gained attributes covers no row, and appears only once for an upgrade in a window', async () => {
  game.tap(getRosterRow(1).upLevelBtn!.node);
  const changePopup = () => engine.root.find('fightUpEffect');
  await game.waitUntil('the attribute changes are shown', () => changePopup() !== null);
  const { y, height } = getRosterRow(0).levelNum!.node.worldRect();
  expect(changePopup()!.worldRect().y).toBeGreaterThan(y + height);
  JumpMgr.Ins.jumpTo('HeroQuickTrainView', { heroUuid: HeroModule.Ins.uuidListOnPos[1] });
  await game.waitUntilIdle();
  expect(changePopup()).toBeNull();
  const getGainCount = countAttributeChanges();
  const getAttributes = () => HeroModule.Ins.getOnPosHerosInfo()[1].attr ?? [];
  const before = getAttributes();
  game.tap(UIMgr.Ins.getView('HeroQuickTrainView')!.root!.find('upLevelBtn')!);
  game.step(0.7);
  expect(getGainCount()).toBe(findAttributeChanges(before, getAttributes()).length);
});

test("the leader's gained attributes never cover the button and the change of the strength", async () => {
  const { upLevelBtn } = getRosterRow(0);
  game.tap(upLevelBtn!.node);
  const areasOf = (...names: string[]) =>
    UIMgr.Ins.getLayer(UILayerType.PopTip)
      .getComponentsInChildren(Label)
      .filter(({ node }) => names.includes(node.name) && node.activeInHierarchy && node.parent!.opacity > 0)
      .map(({ node }) => node.worldRect());
  let comparisons = 0;
  for (let frame = 0; frame < 60; frame++) {
    game.step();
    await game.waitForLoading();
    const strengths = areasOf('totalFightNum', 'changeFightNum');
    for (const gain of areasOf('lb_name', 'lb_value')) {
      const covered = [upLevelBtn!.node.worldRect(), ...strengths].filter((area) => overlap(gain, area));
      expect(covered).toEqual([]);
      comparisons += strengths.length;
    }
  }
  expect(comparisons).toBeGreaterThan(0);
});

describe("when the leader's rank is above that of the heroes", () => {
  const RANK_PANEL = 'HeroUpSectionView';
  const ranks = () => HeroModule.Ins.getOnPosHerosInfo().map(({ sectionLevel }) => sectionLevel ?? 0);

  async function startWithLevels(levelOf: (maxLevel: number) => number): Promise<void> {
    grant(game.player, [[3, BONE, 100]]);
    Object.assign(summonerOf(game.player), { level: 30, sectionLevel: 2 });
    for (const each of heroesOf(game.player)) each.level = levelOf(HeroUtils.getHeroMaxLevel(each.code, 0));
    game.enter();
    await openRoster();
  }

  test('after each new rank the next hero is offered one, unless the player has declined it', async () => {
    await startWithLevels((maxLevel) => maxLevel);
    await game.tapAndWait(getRosterRow(2).upLevelBtn!.node);
    await game.tapAndWait('upSectionBtn');
    expect(ranks()).toEqual([0, 1, 0]);
    UIMgr.Ins.close('HeroUpSectionSuccessView');
    await game.waitUntil('the rank of the first hero is offered', () => game.isOpen(RANK_PANEL));
    await game.tapAndWait('btn_close');
    await game.tapAndWait(getRosterRow(3).upLevelBtn!.node);
    await game.tapAndWait('upSectionBtn');
    game.step(6);
    expect([ranks(), game.isOpen(RANK_PANEL)]).toEqual([[0, 1, 1], false]);
  });

  test('changing to another page closes the offer of a new rank', async () => {
    await startWithLevels((maxLevel) => maxLevel - 1);
    game.tap(getRosterRow(1).upLevelBtn!.node);
    await game.waitUntil('the next rank is offered', () => game.isOpen(RANK_PANEL));
    CommonModule.Ins.switchMainState(Module.Bag);
    await game.waitUntil('the bag page has opened', () => !game.isOpen('HeroMainView'));
    expect(game.isOpen(RANK_PANEL)).toBe(false);
  });

  test('an upgrade that completes a rank offers the next one, unless the player touches something else meanwhile', async () => {
    await startWithLevels((maxLevel) => maxLevel - 1);
    game.tap(getRosterRow(1).upLevelBtn!.node);
    await game.waitUntil('the next rank is offered', () => game.isOpen(RANK_PANEL));
    await game.tapAndWait('btn_close');
    game.tap(getRosterRow(2).upLevelBtn!.node);
    pointer.down(0, 0);
    pointer.cancel();
    game.step(2);
    await game.waitForLoading();
    expect([getRosterRow(2).upLevelBtn!.label!.string, game.isOpen(RANK_PANEL)]).toEqual(['进 阶', false]);
  });
});

test('an upgrade is refused if the player has less food than shown, and can be tried again', async () => {
  grant(game.player, [[1, Money.EPropertyTypeGold, 1 - getOwnedGold()]]);
  game.tap(getRosterRow(1).upLevelBtn!.node);
  expect(game.shownMessages.splice(0)).toEqual([errorTexts[ErrorCode.NotEnough]]);
  expect(readFirstRow()).toMatchObject({ level: 'Lv.1', isBusy: false });
  grant(game.player, [[1, Money.EPropertyTypeGold, STARTING_GOLD]]);
  game.tap(getRosterRow(1).upLevelBtn!.node);
  expect(getFirstHero().level).toBe(20);
});

test('shards that are enough for a hero come first in the list, and can be combined there', async () => {
  await game.tapAndWait('heroBtn');
  const list = UIMgr.Ins.getView(HeroBagView)!.component('heroes', ScrollerListComponent);
  const getEntries = () => list.dataProvider as HeroBagEntry[];
  const count = getEntries().length;
  expect(getEntries().map(({ shards }) => shards?.code)).toEqual([HERO_SHARD, ...Array(count - 1).fill(undefined)]);
  await game.tapAndWait(list.getItemByIndex(0)!);
  await game.tapAndWait('useBtn');
  UIMgr.Ins.close('CommonRewardView');
  await game.waitForLoading();
  expect([getEntries().length, getEntries().some(({ shards }) => shards)]).toEqual([count, false]);
  expect(game.errors).toEqual([]);
});

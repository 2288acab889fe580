import { afterEach, expect, test, vi } from 'vitest';
import { MultOptGroup } from '#component/widget/MultOptGroup';
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO, HeroUpstarCostsLO } from '#config/tables/hero';
import { SkillBaseLO } from '#config/tables/skill';
import { guildContribution } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { BTN_COLOR } from '#define/Button';
import { UILayerType } from '#extension/view/layers';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { PopMsgView } from '../../app/popMsg/PopMsgView';
import { BagModule } from '../../bag/BagModule';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { heroModelPathOf } from '../../common/hero/heroDisplay';
import { GrowthButton } from '../../growth/GrowthButton';
import { SkillDetailPanel } from '../../heroSkill/SkillDetailPanel';
import { WalletModule } from '../../wallet/WalletModule';
import { HeroModule } from '../HeroModule';
import { HeroAwakeView } from './HeroAwakeView';
import { HeroUpStarSubView } from './HeroUpStarSubView';

const ITEM_TYPE = 3;
const AWAKENING_ITEM = 30000104;
const shardCodeOf = (code?: number) => HeroUtils.getHeroUpStarCost(code)[0][1];
const wildShardCodeOf = (code = 0) => 30000200 + HeroLO.get(code)!.color;

let game: FeatureHarness;
/** Uuid of a hero with five stars, whose next star costs 50 shards. */
let heroUuid: string;
/** Uuid of a hero with one star. */
let otherUuid: string;

afterEach(() => {
  vi.restoreAllMocks();
  game.end();
});

/** Starts the game with `wildShards` shards that count for any hero. */
async function startGame(wildShards: number): Promise<void> {
  game = createFeatureHarness((player) => {
    const [first] = heroesOf(player);
    first.code += 4;
    grant(player, [
      [ITEM_TYPE, shardCodeOf(first.code), 38],
      [ITEM_TYPE, wildShardCodeOf(first.code), wildShards],
      [ITEM_TYPE, AWAKENING_ITEM, 100],
    ]);
  });
  [heroUuid, otherUuid] = HeroModule.Ins.heroList.map(({ uuid = '' }) => uuid);
  await game.waitUntilOpen('HangUpView');
}

const getHeroRecord = (uuid = heroUuid) => HeroModule.Ins.getHero(uuid)!;
const getShardCounts = () =>
  [shardCodeOf, wildShardCodeOf].map((of) => BagModule.Ins.getItemNumByID(of(getHeroRecord().code)));
const getShownModel = () => game.find('heroDynamicModel').getComponent(HeroDynamicModel)!.model;

async function showPage(myHeroUuid: string): Promise<void> {
  UIMgr.Ins.open(HeroUpStarSubView, UILayerType.View, { myHeroUuid });
  await game.waitUntilIdle();
}

async function closeView(view: string): Promise<void> {
  UIMgr.Ins.close(view);
  await game.waitUntilIdle();
}

test('shards for any hero light the red dots of the formation only', async () => {
  await startGame(20);
  expect(HeroModule.Ins.isHeroCanUpStar(getHeroRecord())).toBe(true);
  expect(HeroModule.Ins.isHeroCanUpStar({ ...getHeroRecord(), pos: 0 })).toBe(false);
});

test('shards for any hero replace missing ones, and each success view shows the hero that was upgraded', async () => {
  await startGame(20);
  await showPage(heroUuid);
  await game.tapAndWait('upStarBtn');
  expect(game.find('optGroup').getComponent(MultOptGroup)!.num).toBe(12);
  await game.tapAndWait('useBtn');
  expect(game.isOpen('HeroUpStarAutoExchangePanel')).toBe(false);
  await closeView('CommonRewardView');
  expect(getShardCounts()).toEqual([50, 8]);

  game.network.isStalled = true;
  game.tap('upStarBtn');
  await showPage(otherUuid);
  game.network.isStalled = false;
  await game.waitUntilOpen('HeroUpStarSuccessView');
  expect([getHeroRecord().starLevel, getShardCounts(), getShownModel()]).toEqual([
    6,
    [0, 8],
    heroModelPathOf(getHeroRecord()),
  ]);
  expect(getShownModel()).not.toBe(heroModelPathOf(getHeroRecord(otherUuid)));
  await closeView('HeroUpStarSuccessView');

  await showPage(heroUuid);
  await game.tapAndWait('ColorCostBtn_awake');
  expect([game.isOpen('HeroAwakeSuccessView'), getHeroRecord().awakeLevel]).toEqual([true, 1]);
  expect(game.errors).toEqual([]);
});

test("a star that also costs other things shows their price, and can't be bought without them", async () => {
  await startGame(0);
  const { code = 0 } = getHeroRecord();
  const costs = JSON.stringify([[ITEM_TYPE, shardCodeOf(code), 38], guildContribution(70)]);
  vi.spyOn(HeroUpstarCostsLO.get(code)!, 'costs', 'get').mockReturnValue(costs);
  await showPage(heroUuid);
  const button = game.find('upStarBtn');
  const state = () => [HeroModule.Ins.isHeroCanUpStar(getHeroRecord()), button.getComponent(GrowthButton)!.color];
  expect(button.getComponent(GrowthButton)!.costNum!.string).toBe('70');
  expect(state()).toEqual([false, BTN_COLOR.GRAY]);
  await game.tapAndWait('upStarBtn');
  expect([getHeroRecord().starLevel, game.isOpen('ItemDetailView')]).toEqual([5, true]);
  await closeView('ItemDetailView');

  grant(game.player, [guildContribution(70)]);
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDevote, 70);
  await game.waitUntilIdle();
  expect(state()).toEqual([true, BTN_COLOR.YELLOW]);
  await game.tapAndWait('upStarBtn');
  expect([getHeroRecord().starLevel, game.shownMessages]).toEqual([6, []]);
});

test('without any shards there is nothing to exchange, and a hero with few stars shows its later awakening', async () => {
  await startGame(0);
  await showPage(otherUuid);
  expect([game.find('awake_later').active, game.find('ColorCostBtn_awake').active]).toEqual([true, false]);
  await game.tapAndWait('addBtn');
  expect(game.find('optGroup').getComponent(MultOptGroup)!.num).toBe(0);
  await game.tapAndWait('useBtn');
  expect([game.isOpen('HeroUpStarAutoExchangePanel'), game.isOpen('CommonRewardView')]).toEqual([true, false]);
});

test('a tapped skill shows its description until another view opens', async () => {
  await startGame(0);
  await showPage(heroUuid);
  const isOpen = () => game.isOpen('SkillDetailPanel');
  await game.tapAndWait('skillItem');
  const { actSkill } = HeroLO.get(getHeroRecord().code!)!;
  expect(UIMgr.Ins.getView(SkillDetailPanel)!.label('skillDesc').string).toBe(SkillBaseLO.get(actSkill)!.desc);
  UIMgr.Ins.open(PopMsgView, UILayerType.PopTip, []);
  await game.waitUntilIdle();
  expect(isOpen(), 'stays open beside a short message').toBe(true);
  UIMgr.Ins.open(HeroAwakeView, UILayerType.View, { heroCode: getHeroRecord().code!, awakeLevel: 1 });
  await game.waitUntilIdle();
  expect(isOpen()).toBe(false);
});

import { afterEach, beforeEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { EntityTriple } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { BTN_COLOR } from '#define/Button';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { HeroPutDownType_Hero_Enum as PutDown } from '#proxy/HeroProto';
import { PushRewardP_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { countAttributeChanges } from '#test/harness/countAttributeChanges';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagModule } from '../bag/BagModule';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import { GrowthButton } from '../growth/GrowthButton';
import { HeroModule } from '../hero/HeroModule';
import { HeroProxy } from '../hero/HeroProxy';
import { HeroQuickTrainSubViewType } from '../hero/train/heroPages';
import { WalletModule } from '../wallet/WalletModule';
import { HeroEquipMainView } from './HeroEquipMainView';

const WHETSTONE = 30000107;
const STARTING_ITEMS: EntityTriple[] = [
  [1, Money.EPropertyTypeGold, 1_000_000],
  [3, WHETSTONE, 100],
];

let game: FeatureHarness;
let uuid: string;

beforeEach(() => {
  game = createFeatureHarness((player) => {
    grant(player, STARTING_ITEMS);
    Object.assign(summonerOf(player), { level: 40, sectionLevel: 1 });
  });
  uuid = HeroModule.Ins.uuidListOnPos[0];
});
afterEach(() => game.end());

async function openEquipPage(): Promise<void> {
  UIMgr.Ins.open(HeroEquipMainView, UILayerType.FullScreen);
  await game.waitUntilOpen('HeroEquipMainView');
  await game.waitUntilIdle();
}

/** Resets the equipment, which gives back everything that was paid. */
async function resetAllEquips(): Promise<void> {
  await game.tapAndWait('oneKeyRebornBtn');
  await game.tapAndWait('confirmBtn');
  UIMgr.Ins.close('CommonRewardView');
}

const getLevels = () => HeroEquipModule.Ins.getEquips(uuid).map(({ level }) => level);
const getOwnedGold = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
const getPieceCards = () => game.find('pieces').children.filter(({ active }) => active);
const buttonOf = (card: Node) => card.find('operateBtn')!.getComponent(GrowthButton)!;
const textOf = (card: Node, name: string) => card.find(name)!.getComponent(Label)!.string;

test('one tap upgrades all pieces evenly, the next one raises their sections, and a reset gives back what was paid', async () => {
  await openEquipPage();
  expect(getPieceCards()[0].find('equipName')!.getComponent(Label)!.color, 'the colour of green pieces').toBe(0xe7ec74);
  const getGainCount = countAttributeChanges();
  const goldBefore = getOwnedGold();
  await game.tapAndWait('oneKeyUpLevelBtn');
  expect(getLevels()).toEqual([20, 20, 20, 20]);
  expect(getOwnedGold()).toBeLessThan(goldBefore);
  expect(getGainCount()).toBeGreaterThan(0);
  expect(getPieceCards().map((card) => buttonOf(card).label!.string)).toEqual(['进 阶', '进 阶', '进 阶', '进 阶']);

  await game.tapAndWait(buttonOf(getPieceCards()[0]).node);
  expect(game.isOpen('HeroEquipUpSectionPanel')).toBe(true);
  await game.tapAndWait('okBtn');
  expect(game.isOpen('HeroEquipUpSectionPanel')).toBe(false);
  expect(textOf(getPieceCards()[0], 'equipName')).toBe('卫兵利剑(1/4)');
  const [equip] = HeroEquipModule.Ins.getEquips(uuid);
  UIMgr.Ins.openByName('HeroEquipDetailView', UILayerType.View, { equip });
  await game.waitUntilIdle();
  await game.tapAndWait('btn_suits');
  const suitLabels = game.find('list_level').getComponentsInChildren(Label);
  expect(
    suitLabels.filter(({ string }) => string === '还差3件').length,
    'only the first suit needs three more pieces',
  ).toBe(1);
  UIMgr.Ins.close('CommonLevelMasterPanel');
  await game.tapAndWait(buttonOf(getPieceCards()[0]).node);
  expect(getLevels()).toEqual([40, 20, 20, 20]);

  await game.tapAndWait('oneKeyUpLevelBtn');
  expect(getLevels(), "the piece that is ahead stops at the leader's level").toEqual([40, 40, 40, 40]);
  expect(HeroEquipModule.Ins.getEquips(uuid).map(({ sectionLevel }) => sectionLevel)).toEqual([1, 1, 1, 1]);

  await resetAllEquips();
  expect([getLevels(), getOwnedGold()]).toEqual([[1, 1, 1, 1], goldBefore]);
  expect(game.errors).toEqual([]);
});

test('one tap per hero brings all heroes to the same level, and each further tap on a hero gives one level', async () => {
  grant(game.player, [[1, Money.EPropertyTypeGold, 10_000 - getOwnedGold()]]);
  game.enter();
  await openEquipPage();
  const formation = HeroModule.Ins.getOnPosHerosInfo().map((hero) => hero.uuid ?? '');
  const getLowestLevels = () =>
    formation.map((each) => Math.min(...HeroEquipModule.Ins.getEquips(each).map(({ level = 1 }) => level)));
  const upgradeHeroAt = async (index: number) => {
    const choices = UIMgr.Ins.getView(HeroEquipMainView)!.component('heroes', ScrollerListComponent);
    await game.tapAndWait(choices.getItemByIndex(index)!);
    await game.tapAndWait('oneKeyUpLevelBtn');
  };
  for (const index of formation.keys()) await upgradeHeroAt(index);
  const [commonLevel] = getLowestLevels();
  expect(commonLevel).toBeGreaterThan(2);
  expect(getLowestLevels()).toEqual(formation.map(() => commonLevel));

  grant(game.player, [[1, Money.EPropertyTypeGold, 10_000]]);
  WalletModule.Ins.setCurrency(Money.EPropertyTypeGold, getOwnedGold() + 10_000);
  await upgradeHeroAt(0);
  const [first, ...others] = getLowestLevels();
  await upgradeHeroAt(0);
  await upgradeHeroAt(0);
  expect(getLowestLevels()).toEqual([first + 2, ...others]);
});

test('if there are too few stones for all pieces, the first ones are still upgraded, and the next tap shows what is missing', async () => {
  BagModule.Ins.updateItemInfo([{ code: WHETSTONE, num: 12 }]);
  await openEquipPage();
  await game.tapAndWait('oneKeyUpLevelBtn');
  await game.tapAndWait('oneKeyUpLevelBtn');
  expect(getLevels()).toEqual([40, 40, 20, 20]);
  await game.tapAndWait('oneKeyUpLevelBtn');
  expect(game.isOpen('HeroEquipUpSectionPanel'), 'the panel shows what is missing').toBe(true);
});

test("when the leader's level limits a piece, its button is grey and leads to the leader", async () => {
  Object.assign(summonerOf(game.player), { level: 1, sectionLevel: 0 });
  game.enter();
  await openEquipPage();
  await game.tapAndWait('oneKeyUpLevelBtn');
  await game.tapAndWait(buttonOf(getPieceCards()[0]).node);
  await game.tapAndWait('okBtn');
  const [button] = getPieceCards().map(buttonOf);
  expect([button.color, button.label!.string]).toEqual([BTN_COLOR.GRAY, '强 化']);
  await game.tapAndWait(button.node);
  expect(game.shownMessages.at(-1)).toContain('先提升主人');
  expect(game.isOpen('SummonerMainPanel')).toBe(true);
});

test('an upgrade whose answer is lost is paid once, and the button works again', async () => {
  await openEquipPage();
  const goldBefore = getOwnedGold();
  game.network.breakConnections();
  game.tap('oneKeyUpLevelBtn');
  game.connect();
  await game.waitUntilIdle();
  await game.tapAndWait('oneKeyUpLevelBtn');
  expect(getLevels()).toEqual([20, 20, 20, 20]);
  await resetAllEquips();
  expect(getOwnedGold()).toBe(goldBefore);
});

test('a new hero has its own four pieces, and a hero that takes over a position gets the pieces of the former one', async () => {
  await openEquipPage();
  await game.tapAndWait('oneKeyUpLevelBtn');
  const heroCount = HeroModule.Ins.heroList.length;
  const clientReward = grant(game.player, [[4, 41000501, 1]]);
  game.player.push(PushRewardP_PlayerInfo_S2C, { clientReward });
  await game.waitUntilOpen('CommonRewardView');
  UIMgr.Ins.close('CommonRewardView');
  expect(HeroModule.Ins.heroList.length).toBe(heroCount + 1);
  const heir = HeroModule.Ins.heroList.find(({ code }) => code === 41000501)!.uuid!;
  const levelsOf = (hero: string) => HeroEquipModule.Ins.getEquips(hero).map(({ level }) => level);
  expect(levelsOf(heir)).toEqual([1, 1, 1, 1]);

  HeroProxy.Ins.HeroPutDownRequest({ uuid, type: PutDown.Inherit, heirUuid: heir });
  game.step();
  expect([levelsOf(heir), levelsOf(uuid)]).toEqual([
    [20, 20, 20, 20],
    [1, 1, 1, 1],
  ]);
  await openEquipPage();
  expect(getPieceCards().map((card) => textOf(card, 'itemLevel'))).toEqual(['20', '20', '20', '20']);
});

test("the equipment page upgrades the chosen piece, but can't change the hero of another player", async () => {
  const data = { heroUuid: uuid, type: HeroQuickTrainSubViewType.Equip };
  JumpMgr.Ins.jumpTo('HeroQuickTrainView', data);
  await game.waitUntilIdle();
  await game.tapAndWait('equipItem3');
  const getGainCount = countAttributeChanges();
  await game.tapAndWait('upLevelBtn');
  expect(getLevels()).toEqual([1, 1, 20, 1]);
  expect(getGainCount()).toBeGreaterThan(0);
  UIMgr.Ins.close('HeroQuickTrainView');

  const hero = { ...HeroModule.Ins.getHero(uuid)!, uuid: 'other' };
  JumpMgr.Ins.jumpTo('CommonHeroInfoDetailView', { hero });
  await game.waitUntilIdle();
  game.tap(
    game
      .find('tabbar')
      .getComponentsInChildren(Label)
      .find(({ string }) => string === '装 备')!.node,
  );
  await game.waitUntilIdle();
  expect(game.find('actions').active).toBe(false);
});

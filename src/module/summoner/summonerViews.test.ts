import { afterEach, beforeEach, expect, test } from 'vitest';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { BTN_COLOR } from '#define/Button';
import { pointer } from '#engine/input/Pointer';
import { Label } from '#engine/text/Label';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { countAttributeChanges } from '#test/harness/countAttributeChanges';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagModule } from '../bag/BagModule';
import { GrowthButton } from '../growth/GrowthButton';
import { WalletModule } from '../wallet/WalletModule';
import { SummonerDestinyList } from './destiny/SummonerDestinyList';
import { SummonerMainPanel, SummonerTab } from './SummonerMainPanel';
import { SummonerModule } from './SummonerModule';
import { SummonerUpSectionSuccessView } from './SummonerUpSectionSuccessView';

const MEDAL_CODE = 30000105;
const SCROLL_CODE = 30000106;

let game: FeatureHarness;

beforeEach(async () => {
  game = createFeatureHarness((player) =>
    grant(player, [
      [1, Money.EPropertyTypeGold, 1_000_000],
      [3, MEDAL_CODE, 100],
      [3, SCROLL_CODE, 1000],
    ]),
  );
  await game.waitUntilOpen('HangUpView');
});
afterEach(() => game.end());

async function openSummonerPanel(tab: SummonerTab): Promise<void> {
  JumpMgr.Ins.jumpTo('SummonerMainPanel', { tab });
  await game.waitUntilOpen('SummonerMainPanel');
  await game.waitUntilIdle();
}

const getSummoner = () => SummonerModule.Ins.info!;
const getOwnedFood = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
const getLabelText = (name: string) => game.find(name).getComponent(Label)!.string;
const getGrowthButton = (name: string) => game.find(name).getComponent(GrowthButton)!;

test("upgrades the summoner's level and section, and charges each upgrade once", async () => {
  await openSummonerPanel(SummonerTab.Info);
  const attributeChanges = countAttributeChanges();
  const foodBefore = getOwnedFood();
  const { upLevel, cost } = SummonerUtils.getNextStep(getSummoner(), () => true);
  game.tap('upLevelBtn');
  game.tap('upLevelBtn');
  game.step(0.7);
  expect([getSummoner().level, foodBefore - getOwnedFood()]).toEqual([1 + upLevel, cost[0][2]]);
  expect([getLabelText('summonerLevel'), getLabelText('levelCap')]).toEqual(['20', '20/20']);
  expect(attributeChanges()).toBeGreaterThan(0);
  expect(getGrowthButton('upLevelBtn').color, 'the next upgrade is a new section').toBe(BTN_COLOR.PURPLE);

  await game.tapAndWait('upLevelBtn');
  await game.tapAndWait('upSectionButton');
  expect(getSummoner().sectionLevel).toBe(1);
  const success = UIMgr.Ins.getView(SummonerUpSectionSuccessView)!;
  expect(game.isOpen('SummonerUpSectionPanel')).toBe(false);
  game.step(2);
  game.tap(success.root!);
  await game.waitUntilIdle();
  expect(game.isOpen(success.name)).toBe(false);
  expect([getLabelText('summonerSection'), getLabelText('levelCap')]).toEqual(['+1', '20/40']);
  expect(game.errors).toEqual([]);
});

test('activates destiny points, which teach skills, and reorders the skills by dragging', async () => {
  await openSummonerPanel(SummonerTab.Destiny);
  for (let point = 1; point <= 8; point++) {
    game.tap('activeBtn');
    game.step(0.2);
    expect(getSummoner().destiny).toBe(point);
  }
  const list = UIMgr.Ins.getView(SummonerMainPanel)!.root!.find('content')!.getComponent(SummonerDestinyList)!;
  const visibleSegments = () => list.pointContent!.children.filter(({ active }) => active).length;
  game.step(1);
  expect(visibleSegments()).toBeGreaterThan(2);
  const shorterPath = SummonerUtils.getDestinyPath().slice(0, 3);
  list.dataProvider = shorterPath.map((point) => ({ point, actived: true, selected: false }));
  list.scrollToIndex(0);
  game.step();
  expect(visibleSegments(), 'the lines of the longer path are gone').toBe(2);

  await openSummonerPanel(SummonerTab.Info);
  const skills = () => [...summonerOf(game.player).battleSkills];
  const [first, second] = skills();
  dragSkill(0, 1);
  expect(skills()).toEqual([second, first, 0, 0]);
  dragSkill(0, 3);
  expect(skills(), 'a skill can be moved to a free slot').toEqual([0, first, 0, second]);
  dragSkill(1, 1);
  expect(skills()).toEqual([0, first, 0, second]);
  dragSkill(1, 2, () => dragSkill(3, 0, undefined, 1));
  expect(skills(), 'a drag with a second finger is ignored').toEqual([0, 0, first, second]);
  expect(game.errors).toEqual([]);
});

test('enables the button for the next destiny point as soon as the player can pay for it', async () => {
  BagModule.Ins.updateItemInfo([]);
  JumpMgr.Ins.jumpTo('SummonerSkillDetailPanel', { code: SummonerUtils.getDestinyPath()[0].code });
  await game.waitUntilIdle();
  expect(getGrowthButton('activeBtn').color).toBe(BTN_COLOR.GRAY);
  BagModule.Ins.addItems([{ code: SCROLL_CODE, num: 1000 }]);
  game.step();
  expect(getGrowthButton('activeBtn').color).toBe(BTN_COLOR.YELLOW);
});

/** Drags a skill from one slot to another. `meanwhile` runs before the finger is lifted. */
function dragSkill(from: number, to: number, meanwhile?: () => void, finger?: number): void {
  const slotCenter = (index: number) => {
    const { x, y, width, height } = game
      .find('skillList')
      .children.filter(({ active }) => active)
      [index].worldRect();
    return [x + width / 2, y + height / 2] as const;
  };
  const [x, y] = slotCenter(from);
  pointer.down(x, y, finger);
  for (const [toX, toY] of [[x + 4, y + 30], slotCenter(to)]) {
    pointer.move(toX, toY, finger);
    game.step();
  }
  meanwhile?.();
  pointer.up(...slotCenter(to), finger);
  game.step(0.2);
}

test('charges no food and unlocks the upgrade button after a request error or a lost connection', async () => {
  await openSummonerPanel(SummonerTab.Info);
  const state = summonerOf(game.player);
  for (const failRequest of [
    () => grant(game.player, [[1, Money.EPropertyTypeGold, 100 - getOwnedFood()]]),
    () => game.network.breakConnections(),
  ]) {
    const foodBefore = getOwnedFood();
    game.network.isStalled = true;
    game.tap('upLevelBtn');
    expect(getGrowthButton('upLevelBtn').isBusy).toBe(true);
    failRequest();
    game.network.isStalled = false;
    await game.waitUntil('the upgrade button is unlocked', () => !getGrowthButton('upLevelBtn').isBusy);
    expect([state.level, getSummoner().level, getOwnedFood()]).toEqual([1, 1, foodBefore]);
  }
});

import { afterEach, expect, test } from 'vitest';
import { resourceBar } from '#component/kit';
import { getExchangePrice } from '#config/growth/foodExchange';
import { UIMgr } from '#core/manager/UIMgr';
import { dayOf } from '#define/days';
import { DAY } from '#define/Time';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, errorTexts } from '#sandbox/core/RequestError';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { toPlayerInfo } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { ResourseBarItemComponent } from '../common/resource/ResourseBarItemComponent';
import { RewardGrid } from '../common/reward/RewardGrid';
import { WalletModule } from '../wallet/WalletModule';
import { TouchGoldHandProxy } from './TouchGoldHandProxy';
import { TouchGoldRewardView } from './TouchGoldRewardView';
import { touchGoldModule } from './touchModule';

let game: FeatureHarness;
afterEach(() => game.end());

const { EEntityTypeMoney } = Entity;
const { EPropertyTypeDiamond: DIAMOND, EPropertyTypeGold: FOOD } = Money;
const amountOwnedBy = (player: Player, code: Money) => toPlayerInfo(player).playerMoney.money[code - 1];
const getOwnedAmount = (code: Money) => WalletModule.Ins.getCurrency(code);
const priceOf = (from: number, to: number) => getExchangePrice(from, to)[0][2];

/** Starts a game in which the exchange is unlocked. `diamonds` is the number of diamonds that the player has. */
async function startGame(diamonds: number): Promise<void> {
  game = createFeatureHarness((player) => {
    advanceToStage(player, 9);
    grant(player, [[EEntityTypeMoney, DIAMOND, diamonds - amountOwnedBy(player, DIAMOND)]]);
  });
  await game.waitUntilOpen('HangUpView');
}

/** Opens the exchange with the plus button of a resource bar that shows food. */
async function openFromResourceBar(): Promise<Node> {
  const bar = game.add(resourceBar('food_bar', { at: [0, 600] }));
  bar.getComponent(ResourseBarComponent)!.setData({ data: [[EEntityTypeMoney, FOOD, true]] });
  await game.waitForLoading();
  const addButton = bar.getComponentsInChildren(ResourseBarItemComponent).at(-1)!.buttonAdd!.node;
  game.tap(addButton);
  await game.waitUntilOpen('TouchGoldView');
  game.step(0.5);
  return addButton;
}

/** Makes an exchange and returns the number of rewards shown. */
async function makeExchange(button: string): Promise<number> {
  const foodBefore = getOwnedAmount(FOOD);
  const { baseYield } = touchGoldModule.Ins;
  game.tap(button);
  await game.waitUntil('the scale is moving', () => game.find('skip').active);
  game.tap('skip');
  await game.waitUntilOpen('TouchGoldRewardView');
  game.step(2);
  const reward = UIMgr.Ins.getView(TouchGoldRewardView)!;
  const { loaders } = reward.component('rewards', RewardGrid);
  const totalFood = loaders.reduce((total, { num }) => total + num, 0);
  expect(totalFood).toBeGreaterThanOrEqual(baseYield * loaders.length);
  expect(getOwnedAmount(FOOD) - foodBefore).toBeGreaterThanOrEqual(totalFood);
  game.tap(reward.node('hint'));
  await game.waitUntil('the reward view has closed', () => !game.isOpen('TouchGoldRewardView'));
  game.step(0.5);
  return loaders.length;
}

const getLabelText = (name: string) => game.find(name).getComponent(Label)!.string;
const hasRedDot = (addButton: Node) => addButton.find('notice_dot')!.active;

test('offers one free exchange a day, then paid ones at rising prices until midnight', async () => {
  await startGame(3000);
  const addButton = await openFromResourceBar();
  expect(hasRedDot(addButton)).toBe(true);
  const { baseYield } = touchGoldModule.Ins;
  game.tap('oneBtn');
  expect([game.shownMessages.pop(), getOwnedAmount(DIAMOND)]).toEqual(['先领取今天的免费兑换吧', 3000]);
  expect(await makeExchange('freeBtn')).toBe(1);
  expect(touchGoldModule.Ins.baseYield).toBeLessThan(baseYield / 4);
  expect([hasRedDot(addButton), getOwnedAmount(DIAMOND)]).toEqual([false, 3000]);
  expect(await makeExchange('oneBtn')).toBe(1);
  expect(await makeExchange('tenBtn')).toBe(10);
  expect([getOwnedAmount(DIAMOND), getLabelText('numTimes')]).toEqual([3000 - priceOf(0, 11), '4/15']);
  game.shownMessages.length = 0;
  for (const name of ['freeBtn', 'tenBtn']) game.tap(name);
  for (let i = 0; i < 4; i++) await makeExchange('oneBtn');
  game.tap('oneBtn');
  expect(game.shownMessages).toEqual([
    '今天的免费兑换已领取，明天再来吧',
    '今天只剩4次兑换了',
    '今天的兑换次数已用完，明天再来吧',
  ]);
  expect([getOwnedAmount(DIAMOND), amountOwnedBy(game.player, DIAMOND)]).toEqual([
    3000 - priceOf(0, 15),
    getOwnedAmount(DIAMOND),
  ]);

  game.clock.step(DAY * 1000);
  ModuleMgr.Ins.updateData();
  await game.waitForLoading();
  expect([hasRedDot(addButton), getLabelText('numTimes')]).toEqual([true, '15/15']);
  expect(await makeExchange('freeBtn')).toBe(1);
  expect(game.errors).toEqual([]);
});

test('shows where to get diamonds if the player has too few', async () => {
  await startGame(priceOf(0, 1) - 1);
  await openFromResourceBar();
  await makeExchange('freeBtn');
  game.tap('oneBtn');
  await game.waitUntilOpen('ItemDetailView');
  expect(UIMgr.Ins.isOpen('TouchGoldRewardView')).toBe(false);
  expect(amountOwnedBy(game.player, DIAMOND)).toBe(priceOf(0, 1) - 1);
});

test('charges nothing for repeated exchange requests, requests for yesterday, or requests above the limit', async () => {
  await startGame(3000);
  const day = dayOf(game.player.now);
  const requestExchange = (goal: { day: number; freeTimes?: number; buyTimes?: number }) => {
    TouchGoldHandProxy.Ins.TouchGoldRequest({ goal });
    game.network.deliver();
    return 3000 - amountOwnedBy(game.player, DIAMOND);
  };
  const price = priceOf(0, 2);
  expect([
    requestExchange({ day, buyTimes: 2 }),
    requestExchange({ day, buyTimes: 2 }),
    requestExchange({ day: day - 1, buyTimes: 9 }),
  ]).toEqual(Array(3).fill(price));
  expect(getOwnedAmount(DIAMOND)).toBe(3000 - price);
  game.shownMessages.length = 0;
  expect([requestExchange({ day, buyTimes: 99 }), requestExchange({ day, freeTimes: 2 })]).toEqual([price, price]);
  expect(game.shownMessages).toEqual(Array(2).fill(errorTexts[ErrorCode.Capped]));
});

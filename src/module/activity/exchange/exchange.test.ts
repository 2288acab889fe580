/*
 * Tests the exchange pages in a simulated game with a sandbox server: the daily red dot, the width
 * of the currency board, and the handling of a price that changes while a page is open. Each test
 * prepares a player, waits until the game is idle, opens a page through `ActivityModule` and ends
 * its harness.
 */
import { expect, test } from 'vitest';
import { diamonds } from '#content/tables/items';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { DAY } from '#define/Time';
import { DESIGN_WIDTH } from '#engine/frame/designSize';
import { Label } from '#engine/text/Label';
import { GameButton } from '#extension/component/GameButton';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { SwapCode } from '#rules/activities/swaps';
import { grant } from '#sandbox/common/trade';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { priceOf } from '../../common/offer/Offer';
import { purchase } from '../../common/offer/purchase';
import { WalletModule } from '../../wallet/WalletModule';
import { ActivityModule } from '../common/ActivityModule';
import { hasSeenExchangeToday } from './markSeenToday';
import { currenciesOf, swapsOf } from './swaps';

/**
 * Gives the player `num` of each currency that the offers of a shop cost. The list comes from the
 * offers themselves, so the tests need not name the currencies.
 */
const grantCurrencies = (game: FeatureHarness, code: SwapCode, num: number) =>
  game.player.world.transact(() =>
    grant(
      game.player,
      currenciesOf(swapsOf(code)).map(([type, code]) => [type, code, num]),
    ),
  );

test('the red dot for exchanging leftovers is lit only until the page has been opened that day', async () => {
  const game = createFeatureHarness((player) => {
    advanceToStage(player, 241);
    raiseToLevel(player, 20);
    openAllActivities(player.world);
  });
  await game.waitUntilIdle();
  // The dot needs an affordable exchange. Without this grant it might stay dark for lack of items,
  // and the test would say nothing about opening the page.
  grantCurrencies(game, Code.ItemExchange, 5_000);
  const isLit = () => NoticeMgr.Ins.hasRedDot(NoticeType.makeActivityType(Code.ItemExchange));
  await game.waitUntil('the red dot is lit', isLit);
  ActivityModule.Ins.openViewByCode(Code.ItemExchange);
  await game.waitUntilIdle();
  expect([isLit(), hasSeenExchangeToday()]).toEqual([false, true]);
  // A day later the mark no longer counts, so the page is unseen again.
  game.clock.step(DAY * 1000);
  expect(hasSeenExchangeToday()).toBe(false);
  game.end();
});

test('large amounts of currencies fit on the board of the stall', async () => {
  const game = createFeatureHarness((player) => {
    advanceToStage(player, 60);
    openAllActivities(player.world);
  });
  await game.waitUntilIdle();
  grantCurrencies(game, Code.ExchangeShop1122, 9_000);
  ActivityModule.Ins.openViewByCode(Code.ExchangeShop1122);
  await game.waitUntilIdle();
  // Makes sure that the board really holds three amounts. With fewer, the width check below would
  // prove less.
  expect(currenciesOf(swapsOf(Code.ExchangeShop1122)).length).toBe(3);
  expect(game.find('board').worldRect().width).toBeLessThan(DESIGN_WIDTH);
  game.end();
});

test('an open page and its purchase pop-up show a changed price, and the player never pays a price that isn’t shown', async () => {
  const CODE = Code.DiamondGifts;
  const game = createFeatureHarness((player) => {
    advanceToStage(player, 241);
    raiseToLevel(player, 20);
    openAllActivities(player.world);
    grant(player, [diamonds(50_000)]);
  });
  await game.waitUntilIdle();
  // The player may own diamonds beyond the 50,000 granted, so the result can be negative. What
  // matters is that it equals `before` at the end.
  const spentDiamonds = () => 50_000 - WalletModule.Ins.getCurrency(Money.EPropertyTypeDiamond);
  const before = spentDiamonds();
  ActivityModule.Ins.openViewByCode(CODE);
  await game.waitUntilIdle();
  // This offer is kept on purpose: after the price change below it still stands for the old price.
  const [{ offer }] = swapsOf(CODE);
  const [[, , price]] = priceOf(offer);
  offer.chooseCount?.();
  await game.waitUntilOpen('Actview88UseView');
  await game.waitUntilIdle();
  const purchasePopUp = () => UIMgr.Ins.getView('Actview88UseView')!.root!;
  /** Returns whether the page and the purchase pop-up show a price. */
  const isPriceShown = (num: number) => {
    // The page is shown inside `ActEntranceView`, so its labels are searched there.
    const texts = UIMgr.Ins.getView('ActEntranceView')!.root!.getComponentsInChildren(Label);
    const isOnPage = texts.some(({ string }) => string === `${num}`);
    return [isOnPage, purchasePopUp().find('costNum')!.getComponent(Label)!.string === `${num}`];
  };
  expect(isPriceShown(price)).toEqual([true, true]);

  // The client gets a new price, while the test server still sells at the old one.
  const info = ActivityModule.Ins.getInfo(CODE)!;
  // A price of 30 would become 300, so the old and new labels can't be confused.
  const higherPrices = info.config!.map(([id, rewards, costs, ...rest]) => [
    id,
    rewards,
    costs.map(([type, code, num]) => [type, code, 10 * num]),
    ...rest,
  ]);
  // `getInfo` returns the configuration as an array, while `setInfos` takes it as JSON text.
  ActivityModule.Ins.setInfos([{ ...info, code: CODE, config: JSON.stringify(higherPrices), content: undefined }]);
  // Buying through the outdated offer must fail with a request to choose again.
  purchase(offer, game.find('btn_buy').getComponent(GameButton)!, 1);
  expect(game.shownMessages.pop()).toBe('商品已更新，请重新选择');
  // The pop-up checks its price again after any message from the server.
  GameMgr.Ins.syncTime();
  await game.waitUntilIdle();
  expect(isPriceShown(10 * price)).toEqual([true, true]);
  // Now the pop-up shows the new price but the server still has the old one. The purchase must be
  // refused and cost nothing, even though the server's price is lower.
  await game.tapAndWait(purchasePopUp().find('btn_buy')!);
  expect([game.shownMessages.pop(), spentDiamonds()]).toEqual(['商品已更新，请重新选择', before]);
  game.end();
});

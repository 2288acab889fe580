/*
 * Plays purchases through the real client code against a simulated game server and payment
 * service, and checks that goods arrive exactly when they were paid for. `RechargeHarness`
 * replaces the host's payment with a recorder of addresses, so a story orders a gift, takes the
 * recorded address and confirms the payment there. `SCENARIOS` lists the stories with the expected
 * number of gifts, and one parameterized test runs them all with the same final checks. Separate
 * tests cover changed prices, ended offers, payment by link and blocked payments. Each test
 * assigns the shared `game`, which is ended after it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { item } from '#content/tables/items';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { MsgUtils } from '#core/tip/MsgUtils';
import { DAY } from '#define/Time';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getGiftProductId } from '#rules/payment/goods';
import { amountOf, grant } from '#sandbox/common/trade';
import { potLimitOf } from '#sandbox/features/campaign/pot';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { GameHarness } from '#test/harness/createGameHarness';
import { ActivityModule } from '../activity/common/ActivityModule';
import { giftsOf } from '../activity/offer/gifts';
import { BagModule } from '../bag/BagModule';
import { remainingPurchases } from '../common/offer/Offer';
import { PriceList } from '../common/offer/PriceList';
import { PlayerModule } from '../player/PlayerModule';
import { MailProxy } from '../social/mail/MailProxy';
import { RechargeMgr } from './RechargeMgr';
import { RechargeModule } from './RechargeModule';

/** Simulates a player who buys a gift for 6 yuan. The gift is available once a day. */
class RechargeHarness extends GameHarness {
  /** Addresses of the payment pages that the host has opened. */
  readonly paymentUrls: string[] = [];
  /** Number of orders whose final callback has been called. */
  endedCount = 0;
  /**
   * Baseline for the final comparison, taken after the initial mails are read.
   */
  initialAmount = 0;

  /**
   * The server's record of the player, not the client's copy. It is looked up at each access,
   * because some stories restart the server.
   */
  get player() {
    const { world } = this.service.gameServer;
    return world.findPlayer(PlayerModule.Ins.playerInfo?.playerId);
  }

  /**
   * Prepares a player who can see the gifts. The first entry is needed so that the server has a
   * player whose level and stage can be raised.
   */
  async enterWithGifts(): Promise<void> {
    await this.enter();
    const { player } = this;
    player.world.transact(() => {
      raiseToLevel(player, 3);
      advanceToStage(player, 60);
    });
    // The level and stage were changed directly on the server, so the client starts again with the
    // new state.
    await this.reload();
    // Reads waiting mails before the baseline is taken, so that goods from them aren't mistaken
    // for the purchased gift.
    await this.fetchMails();
    this.initialAmount = this.ownedAmount;
  }

  async reload(): Promise<void> {
    this.openPage();
    await this.enter();
    // Stands in for the host's payment page. `RechargeMgr` passes the order as JSON, and the
    // address comes from the `ext` that the payment service answered. It is set on every reload,
    // before anything can be bought.
    SDKMgr.Ins.sdk.purchase = (order) => void this.paymentUrls.push(JSON.parse(order).sdkExt.url);
    await this.waitUntil(
      'gifts and prices are loaded',
      () => PriceList.Ins.goods !== undefined && ActivityModule.Ins.isOpen(Code.TimeLimitGift),
    );
  }

  /** Number of the gift's first item that the player has. */
  get ownedAmount(): number {
    // A reward consists of type, code and number, so index 1 is the item's code.
    return BagModule.Ins.getItemNumByID(getTestedGift().offer.rewards[0][1]);
  }

  buy(): void {
    getTestedGift().offer.buy(1, () => this.endedCount++);
  }

  /**
   * Remembers the number of addresses before buying, so that it returns the new one. With one
   * address recorded, it waits for a second and returns `paymentUrls[1]`.
   */
  async orderGift(): Promise<string> {
    const { length } = this.paymentUrls;
    this.buy();
    await this.waitUntil('the host opens the payment page', () => this.paymentUrls.length > length);
    return this.paymentUrls[length];
  }

  /** Reads the price on the payment page and confirms it. */
  confirmPayment(url: string): { status: string; msg?: string; isNew?: boolean } {
    // Takes 6 from a page that contains `pay(this, 6)`. The price is sent back with the
    // confirmation, so that the service can compare it with the current one. A page without a
    // price leads to an empty value.
    const price = this.service.answer(url).text.match(/pay\(this, (\d+)\)/)?.[1];
    return JSON.parse(this.service.answer(`${url}&price=${price ?? ''}`, 'POST').text);
  }

  /**
   * Needed before counting goods, because a gift paid for while the player is offline comes by
   * mail.
   */
  async fetchMails(): Promise<void> {
    let isDone = false;
    MailProxy.Ins.ReadMailRequest({ uuid: '' }, [], () => {
      isDone = true;
    });
    await this.waitUntil('the mails are read', () => isDone);
  }

  async reconnect(): Promise<void> {
    // Waits for the loss first. Otherwise the next condition would already hold before the client
    // notices the broken connection.
    await this.waitUntil('the connection is lost', () => this.isOpen('NetRecontentView'));
    await this.waitUntil('the client has reconnected', () => !this.isOpen('NetRecontentView'));
  }
}

/**
 * A function and not a constant, because the activity data is loaded again with each reload.
 */
const getTestedGift = () => giftsOf(Code.TimeLimitGift)[1];

let game: RechargeHarness;
afterEach(() => game.end());

type Scenario = (harness: RechargeHarness) => Promise<void>;

/** Possible courses of a purchase, each with the number of gifts that the player has at the end. */
const SCENARIOS: Readonly<Record<string, readonly [story: Scenario, bought: 0 | 1]>> = {
  'the purchase succeeds at once': [async (harness) => void harness.confirmPayment(await harness.orderGift()), 1],

  'the response to the order is lost, and the player taps again': [
    async (harness) => {
      // Passes the order on to the service but drops its answer and reports an error instead. The
      // service thus knows an order that the client believes has failed. Other requests are
      // answered normally.
      harness.fakeAnswer = (address) => {
        if (!address.includes('pay_order')) return undefined;
        harness.service.createHttpClient(harness.network)(address, () => {});
        return new Error('lost');
      };
      harness.buy();
      await harness.waitUntil('the button is unlocked', () => harness.endedCount === 1);
      expect(harness.paymentUrls).toEqual([]);
      // Ends the disturbance, so that the second tap gets a real answer.
      harness.fakeAnswer = () => undefined;
      harness.confirmPayment(await harness.orderGift());
    },
    1,
  ],

  'the player closes the payment page, orders again, and pays on both pages': [
    async (harness) => {
      const urls = [await harness.orderGift(), await harness.orderGift()];
      expect(harness.endedCount, 'the button is unlocked').toBe(2);
      expect(urls[1], 'a second order for the same gift reuses the open one').toBe(urls[0]);
      // Both confirmations concern the same order, so the second is acknowledged as not new and
      // must not deliver another gift.
      expect(urls.map((url) => harness.confirmPayment(url).isNew)).toEqual([true, false]);
    },
    1,
  ],

  'the player starts another purchase before the first response': [
    async (harness) => {
      // Doesn't wait for the answer. The next order replaces `purchaseInfo`, so
      // `_getOrderCallback` finds that the first answer belongs to another order and opens no page
      // for it.
      harness.buy();
      harness.confirmPayment(await harness.orderGift());
      expect(harness.paymentUrls.length, 'the first response is ignored').toBe(1);
    },
    1,
  ],

  'the player reloads the game before paying': [
    async (harness) => {
      const url = await harness.orderGift();
      await harness.reload();
      // The unpaid order outlives the client, so ordering again leads to the same address.
      expect(await harness.orderGift()).toBe(url);
      harness.confirmPayment(url);
    },
    1,
  ],

  'the connection breaks before the client learns of the payment': [
    async (harness) => {
      harness.confirmPayment(await harness.orderGift());
      // Follows the confirmation without a wait, so that the client has to learn of the gift after
      // reconnecting.
      harness.network.breakConnections();
      await harness.reconnect();
    },
    1,
  ],

  'the server restarts after the order': [
    async (harness) => {
      const url = await harness.orderGift();
      harness.stopServer();
      harness.startServer();
      expect(
        harness.confirmPayment(url).isNew,
        'the payment is new; the gift comes by mail because the player is offline',
      ).toBe(true);
      await harness.reconnect();
    },
    1,
  ],

  'the server restarts after the payment': [
    async (harness) => {
      const url = await harness.orderGift();
      harness.confirmPayment(url);
      harness.stopServer();
      harness.startServer();
      // The restarted server must still know that this order was paid, or a repeated confirmation
      // would deliver the gift twice.
      expect(harness.confirmPayment(url).isNew).toBe(false);
      await harness.reconnect();
    },
    1,
  ],

  'the order names a gift that costs more than the chosen goods': [
    async (harness) => {
      const messageSpy = vi.spyOn(MsgUtils.Ins, 'addMidMsg');
      const extension = { activityType: Code.TimeLimitGift };
      const cheapGoods = PriceList.Ins.find(getGiftProductId(1));
      // Combines the goods of gift 1 with the key of gift 2. The service must notice the mismatch,
      // or the player would get the dearer gift at the lower price.
      RechargeMgr.Ins.purchase(cheapGoods, 2, '2', JSON.stringify(extension), extension, () => harness.endedCount++);
      await harness.waitUntil('the order is refused', () => harness.endedCount === 1);
      expect([messageSpy.mock.calls, harness.paymentUrls]).toEqual([[['获取订单失败']], []]);
    },
    0,
  ],

  'the player leaves the game before the response': [
    async (harness) => {
      harness.buy();
      // Clears `purchaseInfo`, so the late answer only calls the final callback and opens no
      // payment page.
      ModuleMgr.Ins.exitGame();
      expect(RechargeModule.Ins.purchaseInfo, 'the next player has no purchase in progress').toBeUndefined();
      await harness.waitUntil('the response has arrived', () => harness.endedCount === 1);
      expect(harness.paymentUrls).toEqual([]);
      // The final checks need a client that is in the game.
      await harness.reload();
    },
    0,
  ],
};

test.each(Object.entries(SCENARIOS))(
  'delivers a gift if and only if it was paid: %s',
  async (_, [scenario, bought]) => {
    game = new RechargeHarness();
    await game.enterWithGifts();
    await scenario(game);
    // The gift can be bought once a day, so 0 purchases must remain after a payment and 1 without
    // it.
    await game.waitUntil(
      'the offer shows the right number of remaining purchases',
      () => remainingPurchases(getTestedGift().offer) === 1 - bought,
    );
    await game.fetchMails();
    const [[type, code, num]] = getTestedGift().offer.rewards;
    // For example, a player with 5 items who buys a gift of 3 must have 8, and still 5 without a
    // payment.
    const expectedAmount = game.initialAmount + num * bought;
    await game.waitUntil('the goods have arrived', () => game.ownedAmount === expectedAmount);
    // Compares the server's amount too, since the wait above looks only at the client's bag. The
    // price of 6 yuan gives 6 VIP experience.
    expect([amountOf(game.player, type, code), PlayerModule.Ins.playerVip.exp]).toEqual([expectedAmount, 6 * bought]);
  },
);

test('charges the price shown on the payment page, and nothing for an offer that has ended', async () => {
  game = new RechargeHarness();
  await game.enterWithGifts();
  const { player } = game;
  const { world } = player;
  const url = await game.orderGift();
  expect(game.service.answer(url).text).toContain('狗粮礼包<b>6元</b>');
  // Two vouchers granted after the page was opened lower the price from 6 to 4 yuan.
  world.transact(() => grant(player, [item('voucher', 2)]));
  // Sends the old price by hand, because `confirmPayment` would read the new one from the page.
  const answer = JSON.parse(game.service.answer(`${url}&price=6`, 'POST').text);
  expect(answer, 'the price has changed since the page was opened').toEqual({
    status: 'refused',
    msg: '商品已更新，请重新选择',
  });
  expect(game.service.answer(url).text).toContain('<b>4元</b>代金券已抵扣2元');
  expect(game.confirmPayment(url)).toEqual({ status: 'ok', isNew: true });
  await game.waitUntil('only the money paid counts as VIP experience', () => PlayerModule.Ins.playerVip.exp === 4);
  // The payment has used up both vouchers.
  expect(BagModule.Ins.getItemNumByID(RechargeModule.Ins.vouchersCode)).toBe(0);

  const skipTime = (seconds: number) => world.transact(() => world.skipTime(seconds));
  // Moves on by a week at a time until the activity opens, and reloads so that the client sees the
  // new state.
  while (!ActivityModule.Ins.isOpen(Code.HangUpGain)) {
    skipTime(7 * DAY);
    await game.reload();
  }
  // Stops 60 seconds before the activity ends. The later skip of 120 seconds then puts the payment
  // 60 seconds after the end, although the order was placed in time.
  skipTime(ActivityModule.Ins.getActivityEndDt(Code.HangUpGain) - world.now - 60);
  await game.reload();
  const [extension, limit, { length }] = [{ activityType: Code.HangUpGain }, potLimitOf(player), game.paymentUrls];
  RechargeMgr.Ins.purchase(PriceList.Ins.find(getGiftProductId(12)), 2, '1', JSON.stringify(extension), extension);
  await game.waitUntil('the host opens the payment page', () => game.paymentUrls.length > length);
  const [lastUrl] = game.paymentUrls.slice(-1);
  skipTime(120);
  expect(game.confirmPayment(lastUrl)).toEqual({ status: 'refused', msg: '活动没有开放' });
  // An unchanged limit shows that the refused payment had no effect on the pot.
  expect([game.service.answer(lastUrl, 'local').text, potLimitOf(player)]).toEqual([
    expect.stringContaining('活动没有开放'),
    limit,
  ]);
});

test('shows the address of the order if the host allows no payment in the game', async () => {
  game = new RechargeHarness(['IosUrlRecharge:{"0":1}']);
  await game.enterWithGifts();
  getTestedGift().offer.buy(1, () => game.endedCount++);
  await game.waitUntilOpen('QQIOSRechargePanel');
  // The link window replaces the host's payment, so no address is recorded. The purchase is no
  // longer in progress once the window has opened, and the callback has run once.
  expect([game.endedCount, RechargeModule.Ins.purchaseInfo, game.paymentUrls]).toEqual([1, undefined, []]);
});

test('offers nothing for money and accepts no order where payments are blocked', async () => {
  game = new RechargeHarness(['BlockRecharge:{"0":1}']);
  await game.enter();
  const { player } = game;
  player.world.transact(() => raiseToLevel(player, 3));
  await game.reload();
  // The only gift left has no goods id, so it isn't sold for money.
  expect(giftsOf(Code.TimeLimitGift).map(({ offer }) => offer.goodsId)).toEqual([undefined]);
  expect([Code.Vouchers, Code.TimeLimitGift].map((code) => ActivityModule.Ins.isOpen(code))).toEqual([false, true]);
  // Calls `purchase` directly, without an offer on the screen. The callback runs both if the goods
  // aren't found and if the service refuses the order.
  RechargeMgr.Ins.purchase(PriceList.Ins.find(1001), 1, '1001', '{}', {}, () => game.endedCount++);
  await game.waitUntil('the order is refused', () => game.endedCount === 1);
  expect(game.paymentUrls).toEqual([]);
});

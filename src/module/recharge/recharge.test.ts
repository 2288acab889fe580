import { afterEach, expect, test, vi } from 'vitest';
import { item } from '#content/tables/items';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { MsgUtils } from '#core/tip/MsgUtils';
import { DAY } from '#define/Time';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { giftOf } from '#rules/payment/goods';
import { amountOf, grant } from '#sandbox/common/trade';
import { limitOf } from '#sandbox/features/campaign/pot';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/playerInfo';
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

/** Simulates a player who buys a gift for 6元. The gift is available once a day. */
class Shopper extends GameHarness {
  /** Addresses of the payment pages that the host has opened. */
  readonly pages: string[] = [];
  /** Number of payments that have ended for the client. */
  ended = 0;
  had = 0;

  get player() {
    const { world } = this.service.gameServer;
    return world.findPlayer(PlayerModule.Ins.playerInfo?.playerId);
  }

  async arrive(): Promise<void> {
    await this.enter();
    const { player } = this;
    player.world.transact(() => {
      raiseToLevel(player, 3);
      advanceToStage(player, 60);
    });
    await this.reload();
    await this.fetchMails();
    this.had = this.owned;
  }

  async reload(): Promise<void> {
    this.openPage();
    await this.enter();
    SDKMgr.Ins.sdk.purchase = (order) => void this.pages.push(JSON.parse(order).sdkExt.url);
    await this.until(
      'gifts and prices are loaded',
      () => PriceList.Ins.goods !== undefined && ActivityModule.Ins.isOpen(Code.TimeLimitGift),
    );
  }

  /** Number of the gift's first item that the player has. */
  get owned(): number {
    return BagModule.Ins.getItemNumByID(gift().offer.rewards[0][1]);
  }

  buy(): void {
    gift().offer.buy(1, () => this.ended++);
  }

  async order(): Promise<string> {
    const { length } = this.pages;
    this.buy();
    await this.until('the host opens the payment page', () => this.pages.length > length);
    return this.pages[length];
  }

  /** Reads the price on the payment page and confirms it. */
  confirm(url: string): { status: string; msg?: string; isNew?: boolean } {
    const price = this.service.answer(url).text.match(/pay\(this, (\d+)\)/)?.[1];
    return JSON.parse(this.service.answer(`${url}&price=${price ?? ''}`, 'POST').text);
  }

  async fetchMails(): Promise<void> {
    let isDone = false;
    MailProxy.Ins.ReadMailRequest({ uuid: '' }, [], () => {
      isDone = true;
    });
    await this.until('the mails are read', () => isDone);
  }

  async reconnect(): Promise<void> {
    await this.until('the connection is lost', () => this.isOpen('NetRecontentView'));
    await this.until('the client has reconnected', () => !this.isOpen('NetRecontentView'));
  }
}

const gift = () => giftsOf(Code.TimeLimitGift)[1];

let game: Shopper;
afterEach(() => game.end());

type Story = (shopper: Shopper) => Promise<void>;

/** Ways in which a purchase can go, and the number of gifts that the player has at the end. */
const STORIES: Readonly<Record<string, readonly [story: Story, bought: 0 | 1]>> = {
  'the purchase succeeds at once': [async (shopper) => void shopper.confirm(await shopper.order()), 1],

  'the response to the order is lost, and the player taps again': [
    async (shopper) => {
      shopper.fakeAnswer = (address) => {
        if (!address.includes('pay_order')) return undefined;
        shopper.service.clientOn(shopper.network)(address, () => {});
        return new Error('lost');
      };
      shopper.buy();
      await shopper.until('the button is unlocked', () => shopper.ended === 1);
      expect(shopper.pages).toEqual([]);
      shopper.fakeAnswer = () => undefined;
      shopper.confirm(await shopper.order());
    },
    1,
  ],

  'the player closes the payment page, orders again, and pays on both pages': [
    async (shopper) => {
      const urls = [await shopper.order(), await shopper.order()];
      expect(shopper.ended, 'the button is unlocked').toBe(2);
      expect(urls[1], 'a second order for the same gift reuses the open one').toBe(urls[0]);
      expect(urls.map((url) => shopper.confirm(url).isNew)).toEqual([true, false]);
    },
    1,
  ],

  'the player starts another purchase before the first response': [
    async (shopper) => {
      shopper.buy();
      shopper.confirm(await shopper.order());
      expect(shopper.pages.length, 'the first response is ignored').toBe(1);
    },
    1,
  ],

  'the player reloads the game before paying': [
    async (shopper) => {
      const url = await shopper.order();
      await shopper.reload();
      expect(await shopper.order()).toBe(url);
      shopper.confirm(url);
    },
    1,
  ],

  'the connection breaks before the client learns of the payment': [
    async (shopper) => {
      shopper.confirm(await shopper.order());
      shopper.network.cut();
      await shopper.reconnect();
    },
    1,
  ],

  'the server restarts after the order': [
    async (shopper) => {
      const url = await shopper.order();
      shopper.stopServer();
      shopper.startServer();
      expect(
        shopper.confirm(url).isNew,
        'the payment is new; the gift comes by mail because the player is offline',
      ).toBe(true);
      await shopper.reconnect();
    },
    1,
  ],

  'the server restarts after the payment': [
    async (shopper) => {
      const url = await shopper.order();
      shopper.confirm(url);
      shopper.stopServer();
      shopper.startServer();
      expect(shopper.confirm(url).isNew).toBe(false);
      await shopper.reconnect();
    },
    1,
  ],

  'the order names a gift that costs more than the chosen goods': [
    async (shopper) => {
      const said = vi.spyOn(MsgUtils.Ins, 'addMidMsg');
      const wish = { activityType: Code.TimeLimitGift };
      const cheap = PriceList.Ins.find(giftOf(1));
      RechargeMgr.Ins.purchase(cheap, 2, '2', JSON.stringify(wish), wish, () => shopper.ended++);
      await shopper.until('the order is refused', () => shopper.ended === 1);
      expect([said.mock.calls, shopper.pages]).toEqual([[['获取订单失败']], []]);
    },
    0,
  ],

  'the player leaves the game before the response': [
    async (shopper) => {
      shopper.buy();
      ModuleMgr.Ins.exitGame();
      expect(RechargeModule.Ins.purchaseInfo, 'the next player has no purchase in progress').toBeUndefined();
      await shopper.until('the response has arrived', () => shopper.ended === 1);
      expect(shopper.pages).toEqual([]);
      await shopper.reload();
    },
    0,
  ],
};

test.each(Object.entries(STORIES))('delivers a gift if and only if it was paid: %s', async (_, [story, bought]) => {
  game = new Shopper();
  await game.arrive();
  await story(game);
  await game.until(
    'the offer shows the right number of remaining purchases',
    () => remainingPurchases(gift().offer) === 1 - bought,
  );
  await game.fetchMails();
  const [[type, code, num]] = gift().offer.rewards;
  const goods = game.had + num * bought;
  await game.until('the goods have arrived', () => game.owned === goods);
  expect([amountOf(game.player, type, code), PlayerModule.Ins.playerVip.exp]).toEqual([goods, 6 * bought]);
});

test('charges the price shown on the payment page, and nothing for an offer that has ended', async () => {
  game = new Shopper();
  await game.arrive();
  const { player } = game;
  const { world } = player;
  const url = await game.order();
  expect(game.service.answer(url).text).toContain('狗粮礼包<b>6元</b>');
  world.transact(() => grant(player, [item('voucher', 2)]));
  const answer = JSON.parse(game.service.answer(`${url}&price=6`, 'POST').text);
  expect(answer, 'the price has changed since the page was opened').toEqual({
    status: 'refused',
    msg: '商品已更新，请重新选择',
  });
  expect(game.service.answer(url).text).toContain('<b>4元</b>代金券已抵扣2元');
  expect(game.confirm(url)).toEqual({ status: 'ok', isNew: true });
  await game.until('only the money paid counts as VIP experience', () => PlayerModule.Ins.playerVip.exp === 4);
  expect(BagModule.Ins.getItemNumByID(RechargeModule.Ins.vouchersCode)).toBe(0);

  const skip = (seconds: number) => world.transact(() => world.skipTime(seconds));
  while (!ActivityModule.Ins.isOpen(Code.HangUpGain)) {
    skip(7 * DAY);
    await game.reload();
  }
  skip(ActivityModule.Ins.getActivityEndDt(Code.HangUpGain) - world.now - 60);
  await game.reload();
  const [wish, limit, { length }] = [{ activityType: Code.HangUpGain }, limitOf(player), game.pages];
  RechargeMgr.Ins.purchase(PriceList.Ins.find(giftOf(12)), 2, '1', JSON.stringify(wish), wish);
  await game.until('the host opens the payment page', () => game.pages.length > length);
  const [last] = game.pages.slice(-1);
  skip(120);
  expect(game.confirm(last)).toEqual({ status: 'refused', msg: '活动没有开放' });
  expect([game.service.answer(last, 'local').text, limitOf(player)]).toEqual([
    expect.stringContaining('活动没有开放'),
    limit,
  ]);
});

test('shows the address of the order if the host allows no payment in the game', async () => {
  game = new Shopper(['IosUrlRecharge:{"0":1}']);
  await game.arrive();
  gift().offer.buy(1, () => game.ended++);
  await game.untilOpen('QQIOSRechargePanel');
  expect([game.ended, RechargeModule.Ins.purchaseInfo, game.pages]).toEqual([1, undefined, []]);
});

test('offers nothing for money and accepts no order where payments are blocked', async () => {
  game = new Shopper(['BlockRecharge:{"0":1}']);
  await game.enter();
  const { player } = game;
  player.world.transact(() => raiseToLevel(player, 3));
  await game.reload();
  expect(giftsOf(Code.TimeLimitGift).map(({ offer }) => offer.goods)).toEqual([undefined]);
  expect([Code.Vouchers, Code.TimeLimitGift].map((code) => ActivityModule.Ins.isOpen(code))).toEqual([false, true]);
  RechargeMgr.Ins.purchase(PriceList.Ins.find(1001), 1, '1001', '{}', {}, () => game.ended++);
  await game.until('the order is refused', () => game.ended === 1);
  expect(game.pages).toEqual([]);
});

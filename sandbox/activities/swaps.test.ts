/*
 * Plays a simulated customer's purchases and waits through whole scenarios, then checks the
 * purchase counts, open shops and mails that result. Each test creates its own customer, and the
 * tables loaded at the top are shared. The order of steps matters, because requests carry the
 * number already bought, and shops and refunds depend on how far the customer has waited.
 */
import { expect, test } from 'vitest';
import { diamonds, item } from '#content/tables/items';
import { nextWeek } from '#define/days';
import { HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code, DoCommonOperation_Activity_C2S as Operate } from '#proxy/ActivityProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { BuyGoods_Shop_C2S as BuyGoods, ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { priceAt, priceRatioAt } from '#rules/activities/groupBuying';
import { amountOf, grant } from '#sandbox/common/trade';
import { readTables } from '#sandbox/core/tables';
import { rowsOf } from '#sandbox/features/activity/registerActivity';
import { mailsOf } from '#sandbox/features/mail';
import { goodsOf, isShopOpen } from '#sandbox/features/shops/goods';
import { PayingPlayer } from '#test/harness/PayingPlayer';

readTables();

const operate = (customer: PayingPlayer, code: Code, args: object) =>
  customer.ask(Operate, { code, jsonArgs: JSON.stringify(args) });

test("counts purchases in the shop of leftovers and on the activity's page towards the same limit", () => {
  const customer = new PayingPlayer(10, 250);
  const { player } = customer;
  grant(player, [item('bone', 2000)]);
  const [goods] = goodsOf(Shop.ShopTypeDecompose);
  customer.ask(BuyGoods, { id: goods.id, grid: 1, num: 3 });
  expect(customer.dataOf(Code.ItemExchange)?.targeted).toEqual([{ code: goods.id, times: 3 }]);
  // `done` is 3 because the three bought in the shop already count here. This order raises the
  // count to 5, so the same order sent again no longer matches and is refused.
  const order = { id: goods.id, num: 2, done: 3 };
  operate(customer, Code.ItemExchange, order);
  expect(() => operate(customer, Code.ItemExchange, order), 'a repeated request').toThrow();
  // `done: 5` is up to date, so this refusal comes from the limit and not from an outdated count.
  expect(
    () => customer.ask(BuyGoods, { id: goods.id, grid: 1, num: 1, done: 5 }),
    'the daily limit is reached',
  ).toThrow();
});

test('closes the shop of an activity when the activity ends', () => {
  const customer = new PayingPlayer(10, 70);
  expect(isShopOpen(customer.player, Shop.ShopTypeNationalDay)).toBe(true);
  customer.waitAndSignIn(nextWeek(customer.player.now) - customer.player.now);
  expect(isShopOpen(customer.player, Shop.ShopTypeNationalDay)).toBe(false);
});

test('refunds group buyers on Monday if they have paid more than the final price', () => {
  const customer = new PayingPlayer();
  const { player } = customer;
  const monday = nextWeek(player.now) + 7 * 24 * HOUR;
  // New players can't take part in their first weekend.
  expect(customer.dataOf(Code.GroupBuying)).toBeUndefined();
  // Signs in 47 hours before `monday`. The later waits of 46 and 2 hours lead to 1 hour before it
  // and then 1 hour after it.
  customer.waitAndSignIn(monday - 47 * HOUR - player.now);
  grant(player, [diamonds(1000)]);
  const [money, diamond] = diamonds(1);
  const diamondCount = () => amountOf(player, money, diamond);
  const diamondsBefore = diamondCount();
  operate(customer, Code.GroupBuying, { id: 1, num: 1, done: 0 });
  // Takes the amount in the first price triple and the discount steps, both from the first row.
  const [[, [[, , fullPrice]], , , steps]] = rowsOf(Code.GroupBuying);
  expect(diamondsBefore - diamondCount()).toBe(fullPrice);
  customer.waitAndSignIn(46 * HOUR);
  const finalPrice = priceAt(fullPrice, priceRatioAt(steps, customer.dataOf(Code.GroupBuying)?.buyCount ?? 0));
  // Makes sure that a refund is due: with a full price of 100, more than 25 has to come back.
  expect(finalPrice).toBeLessThan(0.75 * fullPrice);
  customer.wait(2 * HOUR);
  player.world.jobs.runDueJobs(player.now);
  const mails = mailsOf(player).filter(({ key }) => key === Mail.EMailTypeGroupBuying);
  expect(mails.map(({ attachs }) => attachs)).toEqual([[[money, diamond, fullPrice - finalPrice]]]);
});

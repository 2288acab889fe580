/*
 * Checks the activities that reward payments: which goals are shown, which rewards can be claimed,
 * and how days with payments are counted. The first test uses a small made-up table, and the
 * others let a simulated customer buy and claim.
 */
import { expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ReadMail_Mail_C2S } from '#proxy/MailProto';
import { getCurrentStageRows, type RechargeRow } from '#rules/activities/recharges';
import { amountOf } from '#sandbox/common/trade';
import { readTables } from '#sandbox/core/tables';
import { PayingPlayer } from '#test/harness/PayingPlayer';

readTables();

/**
 * Creates goals 1 to 5 with required payments of 0, 10, 20, 30 and 40. Goals 1 and 2 belong to
 * stage 1, goals 3 and 4 to stage 2, and goal 5 to stage 3.
 */
const RECHARGE_ROWS: readonly RechargeRow[] = [1, 1, 2, 2, 3].map((stage, i) => [i + 1, 10 * i, [], stage]);

test.each([
  [[], [1, 2]],
  [[1], [1, 2]],
  [
    [1, 2],
    [3, 4],
  ],
  [
    [1, 2, 3, 4],
    [3, 4, 5],
  ],
])('after the payment goals %j were claimed, shows the goals %j', (claimed, shown) => {
  expect(getCurrentStageRows(RECHARGE_ROWS, claimed).map(([id]) => id)).toEqual(shown);
});

const [type, legendShard] = item('legendShard');

test('pays each payment goal once, and sends unclaimed rewards by mail', () => {
  const customer = new PayingPlayer();
  const { player } = customer;
  for (const pack of [1, 1, 2]) customer.buy(Code.WishGifts, pack);
  expect(() => customer.buy(Code.WishGifts, 2), 'the purchase limit is reached').toThrow();
  expect(customer.dataOf(Code.WishGifts)).toEqual({
    giftTargeted: [
      [1, 2],
      [2, 1],
    ],
    amount: 42,
    rechargeTargeted: [],
  });
  customer.claim(Code.WishGifts, { id: 30 });
  // Goal 30 has just been claimed, and goal 98 can't be claimed after payments of 42.
  for (const id of [30, 98]) expect(() => customer.claim(Code.WishGifts, { id })).toThrow();

  // A week card that is bought late also gives the rewards of the earlier days.
  const shardsBefore = amountOf(player, type, legendShard);
  // The card is bought on the fourth day, so rewards 1 and 4 are available at once, but reward 5
  // isn't.
  customer.waitAndSignIn(3 * DAY);
  customer.buy(Code.WeekCard);
  for (const id of [1, 4]) customer.claim(Code.WeekCard, { id });
  for (const id of [1, 5]) expect(() => customer.claim(Code.WeekCard, { id })).toThrow();
  customer.waitAndSignIn(4 * DAY);
  customer.ask(ReadMail_Mail_C2S, {});
  expect(
    amountOf(player, type, legendShard) - shardsBefore,
    'the reward of the seventh day came by mail',
  ).toBeGreaterThan(0);
});

test('counts each day with a payment once', () => {
  const customer = new PayingPlayer();
  customer.waitAndSignIn(14 * DAY);
  // Two purchases without a pause and a third one a day later make three payments on two days.
  for (const pauseSeconds of [0, 0, DAY]) {
    customer.waitAndSignIn(pauseSeconds);
    customer.buy(Code.TimeLimitGift, pauseSeconds ? 2 : (customer.dataOf(Code.TimeLimitGift)?.giftL.length ?? 0) + 2);
  }
  expect(customer.dataOf(Code.RechargeTargetDay)?.day).toBe(2);
});

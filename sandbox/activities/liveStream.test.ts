/*
 * Tests a shop that is open on two days a week and offers a changing selection of goods. An order
 * names its goods by a key that also contains the current roll, so a key from an older selection
 * is no longer accepted. The tests place orders as a client does and check the player's
 * belongings, the errors and the list of events that viewers see.
 */
import { expect, test } from 'vitest';
import { diamonds } from '#content/tables/items';
import { DAY, MINUTE } from '#define/Time';
import { EActivityType_Activity_Enum as Code, DoCommonOperation_Activity_C2S } from '#proxy/ActivityProto';
import { dishKeyOf, goodsKeyOf, REFRESH_GOODS_ID } from '#rules/activities/liveStream';
import { amountOf, type EntityTriple, grant } from '#sandbox/common/trade';
import { ActivityError } from '#sandbox/errors/activity';
import { ShopError } from '#sandbox/errors/shop';
import { findActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { PayingPlayer } from '#test/harness/PayingPlayer';

const CODE = Code.LiveRefreshShop;

/**
 * Creates a player with diamonds, and moves the clock to the first Wednesday on which the activity is open for this
 * player.
 */
function createViewer() {
  const ann = new PayingPlayer();
  // The player starts on day 1, so 16 days later it is day 17, the first Wednesday after the
  // eleventh day.
  ann.waitAndSignIn(16 * DAY);
  grant(ann.player, [diamonds(100_000)]);
  const order = (id: number, done = 0) => {
    const jsonArgs = JSON.stringify({ id, num: 1, done });
    ann.ask(DoCommonOperation_Activity_C2S, { code: CODE, jsonArgs });
  };
  return { ann, order, stream: () => ann.dataOf(CODE)! };
}

const errorWithCode = (code: number) => expect.objectContaining({ code });

test("runs on Wednesdays and Thursdays, from the player's eleventh day on", () => {
  const ann = new PayingPlayer();
  // The first step signs in without moving the clock, so that index 0 stands for day 1.
  const days = Array.from({ length: 21 }, (_, i) => {
    ann.waitAndSignIn(i ? DAY : 0);
    return ann.dataOf(CODE) ? [i + 1] : [];
  }).flat();
  // Day 1 is a Monday. Wednesday, day 10, is still too early, so the first open day is Thursday,
  // day 11, followed by days 17 and 18.
  expect(days).toEqual([11, 17, 18]);
});

test('delivers exactly the ordered goods, and refuses an order after a second tap, a refresh of the goods or midnight', () => {
  const { ann, order, stream } = createViewer();
  const [rows, [, maxRefreshes]] = rowsOf(CODE);
  const ownedAmount = ([type, code]: EntityTriple) => amountOf(ann.player, type, code);
  const first = stream();
  expect(new Set(first.goods).size).toBe(8);
  const key = goodsKeyOf(first.roll, first.goods[0]);
  const [, [goods, dish], [price]] = rows.find(([id]) => id === first.goods[0])!;
  const amountsBefore = [goods, dish, price].map(ownedAmount);
  order(key);
  // An order brings the goods and one dish as an extra, and takes the price.
  expect([goods, dish, price].map(ownedAmount)).toEqual([
    amountsBefore[0] + goods[2],
    amountsBefore[1] + 1,
    amountsBefore[2] - price[2],
  ]);
  expect(stream().targeted).toContainEqual({ code: key, times: 1 });
  // The selection is still the same here, so the error differs from the one for an outdated key
  // further down.
  expect(() => order(key), 'the same order again').toThrow(errorWithCode(ShopError.Changed));

  for (let i = 0; i < maxRefreshes; i++) {
    // The roll is read once for both orders. The first refresh changes it, so the second order
    // carries an old key and can't use up another refresh.
    const { roll } = stream();
    order(goodsKeyOf(roll, REFRESH_GOODS_ID));
    expect(() => order(goodsKeyOf(roll, REFRESH_GOODS_ID)), 'a second refresh').toThrow(
      errorWithCode(ActivityError.NoSuchEntry),
    );
  }
  const streamAfterRefreshes = stream();
  expect(streamAfterRefreshes.refreshes).toBe(maxRefreshes);
  // This key has the current roll, so it is the limit of refreshes that causes the refusal.
  expect(() => order(goodsKeyOf(streamAfterRefreshes.roll, REFRESH_GOODS_ID))).toThrow(
    errorWithCode(ActivityError.NoSuchEntry),
  );
  expect(() => order(key)).toThrow(errorWithCode(ActivityError.NoSuchEntry));

  ann.waitAndSignIn(DAY);
  expect(stream().refreshes).toBe(0);
  // These goods were never bought, but their key belongs to yesterday's roll. The order with
  // today's key below succeeds, which shows that the shop itself is still open on Thursday.
  expect(() => order(goodsKeyOf(streamAfterRefreshes.roll, streamAfterRefreshes.goods[0]))).toThrow(
    errorWithCode(ActivityError.NoSuchEntry),
  );
  order(goodsKeyOf(stream().roll, stream().goods[0]));
});

test('opens a dish once, and reports it to the other viewers', () => {
  const { ann, order } = createViewer();
  const [gift, dish] = rowsOf(CODE)[3][4];
  // The player doesn't own the dish yet. Opening uses it up, as the amount of 0 below shows.
  expect(() => order(dishKeyOf(gift))).toThrow();
  grant(ann.player, [dish]);
  order(dishKeyOf(gift));
  expect(amountOf(ann.player, dish[0], dish[1])).toBe(0);
  const readEvents = () => findActivity(CODE)!.detail!(ann.player) as { records: { player: number; gift?: string }[] };
  ann.wait(1);
  expect(readEvents().records).toContainEqual(expect.objectContaining({ player: ann.player.id, gift }));
  // Two readings at the same moment have to agree, so the events must not be drawn anew for each
  // request.
  expect(readEvents()).toEqual(readEvents());
  ann.wait(MINUTE);
  const { records } = readEvents();
  // After a minute the player's own record has left the list. The remaining records belong to
  // others, so the list doesn't depend on this player's actions.
  expect(records.some(({ player }) => player === ann.player.id)).toBe(false);
  expect(records.length).toBeGreaterThan(5);
});

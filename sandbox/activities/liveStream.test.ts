import { expect, test } from 'vitest';
import { diamonds } from '#content/tables/items';
import { DAY, MINUTE } from '#define/Time';
import { EActivityType_Activity_Enum as Code, DoCommonOperation_Activity_C2S } from '#proxy/ActivityProto';
import { dishKey, goodsKey, REFRESH } from '#rules/activities/liveStream';
import { amountOf, grant, type Triple } from '#sandbox/common/trade';
import { ActivityError } from '#sandbox/errors/activity';
import { ShopError } from '#sandbox/errors/shop';
import { findActivity, rowsOf } from '#sandbox/features/activity/activity';
import { PayingPlayer } from '#test/harness/PayingPlayer';

const CODE = Code.LiveRefreshShop;

/** Creates a player with diamonds, on the first Wednesday on which the activity runs for them. */
function viewer() {
  const ann = new PayingPlayer();
  ann.signInAfter(16 * DAY);
  grant(ann.player, [diamonds(100_000)]);
  const order = (id: number, done = 0) => {
    const jsonArgs = JSON.stringify({ id, num: 1, done });
    ann.ask(DoCommonOperation_Activity_C2S, { code: CODE, jsonArgs });
  };
  return { ann, order, stream: () => ann.dataOf(CODE)! };
}

const refusal = (code: number) => expect.objectContaining({ code });

test('runs on Wednesdays and Thursdays, from the eleventh day on', () => {
  const ann = new PayingPlayer();
  const days = Array.from({ length: 21 }, (_, i) => {
    ann.signInAfter(i ? DAY : 0);
    return ann.dataOf(CODE) ? [i + 1] : [];
  }).flat();
  expect(days).toEqual([11, 17, 18]);
});

test('delivers exactly the goods that an order names, and refuses it after a second tap, a refresh or midnight', () => {
  const { ann, order, stream } = viewer();
  const [rows, [, refreshes]] = rowsOf(CODE);
  const owned = ([type, code]: Triple) => amountOf(ann.player, type, code);
  const first = stream();
  expect(new Set(first.goods).size).toBe(8);
  const key = goodsKey(first.roll, first.goods[0]);
  const [, [goods, dish], [price]] = rows.find(([id]) => id === first.goods[0])!;
  const had = [goods, dish, price].map(owned);
  order(key);
  expect([goods, dish, price].map(owned)).toEqual([had[0] + goods[2], had[1] + 1, had[2] - price[2]]);
  expect(stream().targeted).toContainEqual({ code: key, times: 1 });
  expect(() => order(key), 'the same order again').toThrow(refusal(ShopError.Changed));

  for (let i = 0; i < refreshes; i++) {
    const { roll } = stream();
    order(goodsKey(roll, REFRESH));
    expect(() => order(goodsKey(roll, REFRESH)), 'a second refresh').toThrow(refusal(ActivityError.NoSuchEntry));
  }
  const late = stream();
  expect(late.refreshes).toBe(refreshes);
  expect(() => order(goodsKey(late.roll, REFRESH))).toThrow(refusal(ActivityError.NoSuchEntry));
  expect(() => order(key)).toThrow(refusal(ActivityError.NoSuchEntry));

  ann.signInAfter(DAY);
  expect(stream().refreshes).toBe(0);
  expect(() => order(goodsKey(late.roll, late.goods[0]))).toThrow(refusal(ActivityError.NoSuchEntry));
  order(goodsKey(stream().roll, stream().goods[0]));
});

test('opens a dish once, and reports it to the other viewers', () => {
  const { ann, order } = viewer();
  const [gift, dish] = rowsOf(CODE)[3][4];
  expect(() => order(dishKey(gift))).toThrow();
  grant(ann.player, [dish]);
  order(dishKey(gift));
  expect(amountOf(ann.player, dish[0], dish[1])).toBe(0);
  const news = () => findActivity(CODE)!.detail!(ann.player) as { records: { player: number; gift?: string }[] };
  ann.wait(1);
  expect(news().records).toContainEqual(expect.objectContaining({ player: ann.player.id, gift }));
  expect(news()).toEqual(news());
  ann.wait(MINUTE);
  const { records } = news();
  expect(records.some(({ player }) => player === ann.player.id)).toBe(false);
  expect(records.length).toBeGreaterThan(5);
});

import { expect, test } from 'vitest';
import { sumTriples } from '#config/growth/costs';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { GIFT_LISTS, NO_LIMIT } from '#rules/activities/giftLists';
import { PACKS } from '#rules/activities/packs';
import type { ConfigOf } from '#rules/activities/types';
import { findGoods } from '#rules/payment/goods';
import { ROWS } from '.';
import { BUDGET, BUYERS, GIFTS, type Pay } from './budget';
import { diamonds, THINGS, type Thing, thing } from './things';
import { usualPrice } from './usualPrice';

const MONTH = 28;
/** How often they come in a month; those that are not here come once. */
const ROUNDS: { readonly [code in Code]?: number } = {
  [Code.TimeLimitGift]: MONTH,
  [Code.TimeLimitGift8006]: MONTH / 7,
  [Code.TimeLimitGift7006]: MONTH / 21,
  [Code.DiscountGiftBag]: MONTH / 21,
  [Code.NewRole1016]: MONTH / 21,
};

const rowsOf = <C extends Code>(code: C): ConfigOf<C> =>
  ROWS.flatMap(({ table, rows }) => (table === ActivityRowsLO ? rows : [])).find((row) => row.code === code)!
    .config as ConfigOf<C>;

const scaled = (rewards: readonly EntityTriple[], factor: number) =>
  rewards.map(([type, code, num]): EntityTriple => [type, code, num * factor]);

/** All that somebody gets in a month who buys every gift. */
function bought(): EntityTriple[] {
  const lists = GIFT_LISTS.flatMap((code) =>
    rowsOf(code)
      .filter(([, goods, , most]) => goods && most < NO_LIMIT)
      .flatMap(([, , rewards, most]) => scaled(rewards, most * (ROUNDS[code] ?? 1))),
  );
  const packs = PACKS.flatMap((code) => rowsOf(code).flatMap(([, , , rewards]) => scaled(rewards, ROUNDS[code] ?? 1)));
  const days = rowsOf(Code.Newfirstrecharge)[1].flatMap(([, rewards]) => rewards);
  const tiers = rowsOf(Code.FirstRecharge).flatMap(([, , , rewards]) => rewards);
  const chain = rowsOf(Code.SmallGift).flatMap(([, , rewards]) => rewards);
  return sumTriples(lists, packs, days, tiers, chain);
}

/** What features pay of a thing in a month, with hourglasses as hours of the pot. */
function earned(name: Thing | 'diamonds'): number {
  const rows: { day: Pay; week?: Pay }[] = Object.values(BUDGET);
  const sum = (of: keyof Pay) => rows.reduce((all, { day, week }) => all + (day[of] ?? 0) + (week?.[of] ?? 0) / 7, 0);
  return MONTH * (sum(name) + (name === 'hourglass' ? sum('potHours') / 2 : 0));
}

test('whoever buys all gifts gets no more than buyers may, and nothing that others never get', () => {
  const names = Object.keys(THINGS) as Thing[];
  const [money] = diamonds(1);
  const nameOf = ([type, code]: EntityTriple) =>
    type === money ? 'diamonds' : names.find((name) => thing(name)[1] === code)!;
  const floods = bought().flatMap((entity) => {
    // Heroes come with draws, to everybody.
    if (entity[0] === Entity.EEntityTypeHero) return [];
    const share = entity[2] / earned(nameOf(entity));
    return share > (BUYERS - 1) * GIFTS ? [`${nameOf(entity)}: ${share.toFixed(2)}`] : [];
  });
  expect(floods).toEqual([]);
});

test('a gift costs less than the same things elsewhere, where it says so', () => {
  const chain = rowsOf(Code.SmallGift).map(([, goods, rewards, , , listPrice]) => ({ goods, rewards, listPrice }));
  const compared = PACKS.flatMap((code) => rowsOf(code)).filter((row) => row[7] > 0);
  expect([chain.length, compared.length]).toEqual([7, 3]);
  for (const { goods, rewards, listPrice } of chain) {
    expect(10 * listPrice, 'in diamonds').toBeLessThanOrEqual(usualPrice(rewards));
    expect(listPrice).toBeGreaterThan(findGoods(goods)!.price);
  }
  for (const [, goods, , rewards, , , , times] of compared)
    expect(10 * times * findGoods(goods)!.price).toBeLessThanOrEqual(usualPrice(rewards));
});

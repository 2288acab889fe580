import { expect, test } from 'vitest';
import { scaleAmounts, sumTriples } from '#config/growth/costs';
import type { EntityTriple } from '#config/schema/entities';
import { HonorOrderLevelLO } from '#config/tables/activity';
import { ActivityRowsLO } from '#config/tables/server';
import { HeroArtifactLO } from '#config/tables/toy';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { TIMED_CARDS } from '#rules/activities/cards';
import { GIFT_LISTS, UNLIMITED_PURCHASES } from '#rules/activities/giftLists';
import { PACK_ACTIVITIES } from '#rules/activities/packs';
import type { ConfigOf, ContentOf } from '#rules/activities/types';
import { WEEK_CARDS } from '#rules/activities/weekCards';
import { findGoods } from '#rules/payment/goods';
import { readTables } from '#sandbox/core/tables';
import { TABLE_ROWS } from '.';
import { BUDGET, BUYER_INCOME_FACTOR, GIFT_INCOME_RATIO, type PayAmounts } from './budget';
import { diamonds, ITEM_DEFINITIONS, type ItemName, item, shardCode } from './items';
import { originalPrice } from './originalPrice';
import { SHOP_GOODS } from './rows/shops';
import { TOY_MACHINE_REWARDS } from './rows/toyMaker';
import { PLAYER_HEROES } from './units';

readTables();

const DAYS_PER_MONTH = 28;
/** How often each activity runs in a month. Activities that aren't listed run once. */
const RUNS_PER_MONTH: { readonly [code in Code]?: number } = {
  [Code.TimeLimitGift]: DAYS_PER_MONTH,
  [Code.TimeLimitGift8006]: DAYS_PER_MONTH / 7,
  [Code.TimeLimitGift7006]: DAYS_PER_MONTH / 21,
  [Code.DiscountGiftBag]: DAYS_PER_MONTH / 21,
  [Code.NewRole1016]: DAYS_PER_MONTH / 21,
};

const HERO_SHARDS = new Set(PLAYER_HEROES.map(({ subType }) => shardCode(subType)));

const activityRowOf = (code: Code) =>
  TABLE_ROWS.flatMap(({ table, rows }) => (table === ActivityRowsLO ? rows : [])).find((row) => row.code === code)!;
const activityConfigOf = <C extends Code>(code: C): ConfigOf<C> => activityRowOf(code).config as ConfigOf<C>;

/** Everything that a player gets in a month by buying every gift. */
function rewardsOfGifts(): EntityTriple[] {
  const giftListRewards = GIFT_LISTS.flatMap((code) =>
    activityConfigOf(code)
      .filter(([, goods, , most]) => goods && most < UNLIMITED_PURCHASES)
      .flatMap(([, , rewards, most]) => scaleAmounts(rewards, most * (RUNS_PER_MONTH[code] ?? 1))),
  );
  const packRewards = PACK_ACTIVITIES.flatMap((code) =>
    activityConfigOf(code).flatMap(([, , , rewards]) => scaleAmounts(rewards, RUNS_PER_MONTH[code] ?? 1)),
  );
  const days = activityConfigOf(Code.Newfirstrecharge)[1].flatMap(([, rewards]) => rewards);
  const tiers = activityConfigOf(Code.FirstRecharge).flatMap(([, , , rewards]) => rewards);
  const offerChain = activityConfigOf(Code.SmallGift).flatMap(([, , rewards]) => rewards);
  return sumTriples(giftListRewards, packRewards, days, tiers, offerChain);
}

/** Everything that a player gets in a month from cards, and from rewards for the total amount of money spent. */
function rewardsOfCards(): EntityTriple[] {
  const cardRewards = [...TIMED_CARDS, Code.WholeLifeCard].flatMap((code) => {
    const [, days] = activityConfigOf(code as Code.MonthCard);
    const { daily, atOnce } = (activityRowOf(code).content as ContentOf<Code.MonthCard>).extra!;
    return [...scaleAmounts(daily, DAYS_PER_MONTH), ...scaleAmounts(atOnce, days ? DAYS_PER_MONTH / days : 1)];
  });
  const [packRewards, targets] = activityConfigOf(Code.WishGifts);
  const [, groupBuyingRows] = activityConfigOf(Code.GroupBuying);
  const [, days] = activityRowOf(Code.RechargeTargetDay).content as ContentOf<Code.RechargeTargetDay>;
  const threeWeekRewards = [
    ...WEEK_CARDS.flatMap((code) => activityConfigOf(code)[1].flatMap(([, rewards]) => rewards)),
    ...activityConfigOf(Code.WeekGift).flatMap(([, goods, rewards]) => (goods ? rewards : [])),
    ...packRewards.flatMap(([, , rewards, most]) => scaleAmounts(rewards, most)),
    ...targets.flatMap(([, rewards]) => rewards),
    ...days.flatMap(([, , rewards]) => rewards),
  ];
  const cycles = activityConfigOf(Code.OpenServerRecharge)[1];
  const stages = cycles.flatMap(([, rows]) =>
    rows.flatMap(([, , rewards]) => scaleAmounts(rewards, 1 / cycles.length)),
  );
  return sumTriples(
    cardRewards,
    scaleAmounts([...threeWeekRewards, ...stages], DAYS_PER_MONTH / 21),
    groupBuyingRows.flatMap(([, , rewards]) => scaleAmounts(rewards, DAYS_PER_MONTH / 7)),
  );
}

/** All rewards on the free or the paid side of the passes, including the chests of the honor pass. */
function rewardsOfPasses(side: 'free' | 'paid'): EntityTriple[] {
  const [[, , , , daily]] = activityConfigOf(Code.ExperienceWarOrder);
  const [[, stages]] = activityConfigOf(Code.HangUpSystemWarOrder);
  const [, [, chests, free, paid]] = activityConfigOf(Code.HonorOrder);
  const honorPassRows = TABLE_ROWS.flatMap(({ table, rows }) => (table === HonorOrderLevelLO ? rows : []));
  return sumTriples(
    ...[...daily, ...stages].map((level) => level[side === 'free' ? 1 : 2]),
    ...honorPassRows.map(
      ({ freeRewards, payRewards }) => (side === 'free' ? freeRewards : payRewards) as EntityTriple[],
    ),
    scaleAmounts(side === 'free' ? free : paid, chests),
  );
}

const rewardsOfAllPurchases = () => sumTriples(rewardsOfGifts(), rewardsOfCards(), rewardsOfPasses('paid'));

/** Amount of an item that all features together pay in a month. Two hours of idle income count as one hourglass. */
function monthlyPayOf(name: ItemName | 'diamonds'): number {
  const rows: { day: PayAmounts; week?: PayAmounts }[] = Object.values(BUDGET);
  const sum = (key: keyof PayAmounts) =>
    rows.reduce((all, { day, week }) => all + (day[key] ?? 0) + (week?.[key] ?? 0) / 7, 0);
  return DAYS_PER_MONTH * (sum(name) + (name === 'hourglass' ? sum('potHours') / 2 : 0));
}

test.each([
  ['gifts', rewardsOfGifts, GIFT_INCOME_RATIO],
  ['cards and reaches every goal', rewardsOfCards, 1 - GIFT_INCOME_RATIO],
  ['gifts, cards and passes', rewardsOfAllPurchases, 1],
])(
  'a player who buys all %s stays within the budget for buyers, and gets only items that all players can get',
  (_, all, most) => {
    const names = Object.keys(ITEM_DEFINITIONS) as ItemName[];
    const [diamondType] = diamonds(1);
    const nameOf = ([type, code]: EntityTriple) =>
      type === diamondType ? 'diamonds' : names.find((name) => item(name)[1] === code)!;
    const excessiveRewards = all().flatMap((entity) => {
      // Ignores heroes and their shards, because all players get them from draws.
      if (entity[0] === Entity.EEntityTypeHero || HERO_SHARDS.has(entity[1])) return [];
      const share = entity[2] / monthlyPayOf(nameOf(entity));
      return share > (BUYER_INCOME_FACTOR - 1) * most ? [`${nameOf(entity)}: ${share.toFixed(2)}`] : [];
    });
    expect(excessiveRewards).toEqual([]);
  },
);

test("the live stream's shop gives the discounts that it shows, and sells no more in a week than the other shops", () => {
  const [goods, [, refreshes]] = activityConfigOf(Code.LiveRefreshShop);
  const most = new Map<number, number>();
  for (const [, [[type, code, num]], [price], tenths, usual, limit] of goods) {
    expect(price[0] === type && price[1] === code, 'sells a currency for the same currency').toBe(false);
    expect(usual).toBe(originalPrice([[type, code, num]]));
    expect(price[2]).toBeLessThanOrEqual((usual * tenths) / 10);
    most.set(code, Math.max(most.get(code) ?? 0, 2 * (1 + refreshes) * limit * num));
  }
  const weeklyShopLimit = (itemCode: number) =>
    SHOP_GOODS.filter(([, , , [, code]]) => code === itemCode)
      .map(([, , , [, , num], , limit]) => {
        if (!limit) return Number.POSITIVE_INFINITY;
        return (limit[0] === Period.Daily ? 7 : 1) * limit[1] * num;
      })
      .reduce((sum, num) => sum + num, 0);
  expect([...most].filter(([code, num]) => num > weeklyShopLimit(code))).toEqual([]);
});

test('gifts that show a price comparison cost less than the same items elsewhere', () => {
  const offerChain = activityConfigOf(Code.SmallGift).map(([, goods, rewards, , , listPrice]) => ({
    goods,
    rewards,
    listPrice,
  }));
  const giftsWithComparison = PACK_ACTIVITIES.flatMap((code) => activityConfigOf(code)).filter((row) => row[7] > 0);
  expect([offerChain.length, giftsWithComparison.length]).toEqual([7, 3]);
  for (const { goods, rewards, listPrice } of offerChain) {
    expect(10 * listPrice, 'in diamonds').toBeLessThanOrEqual(originalPrice(rewards));
    expect(listPrice).toBeGreaterThan(findGoods(goods)!.price);
  }
  for (const [, goods, , rewards, , , , times] of giftsWithComparison)
    expect(10 * times * findGoods(goods)!.price).toBeLessThanOrEqual(originalPrice(rewards));
});

test('for the same diamonds, the expensive toy machine gives 1.5 times as many good toys, and twice as many red ones', () => {
  const [common, senior] = TOY_MACHINE_REWARDS.map((prizes, machine) => {
    const price = originalPrice([item(machine ? 'goldCoin' : 'coin')]);
    return ([5, 6] as const).map((minColor) => {
      const isGoodToy = ([[type, code]]: (typeof prizes)[number]) =>
        type === Entity.EEntityTypeHeroArtifact && HeroArtifactLO.get(code)!.color >= minColor;
      return prizes.filter(isGoodToy).reduce((sum, [, weight]) => sum + weight, 0) / price;
    });
  });
  expect(senior[0] / common[0]).toBeGreaterThan(1.5);
  expect(senior[1] / common[1]).toBeGreaterThan(2);
});

test('the free sides of the passes pay what the budget says', () => {
  const free = rewardsOfPasses('free').filter(([, code]) => !HERO_SHARDS.has(code));
  const budget = Object.entries(BUDGET.passes.day);
  expect(free.length).toBe(budget.length);
  for (const [name, num] of budget) {
    const [type, code] = name === 'diamonds' ? diamonds(1) : item(name as ItemName);
    const [, , sum = 0] = free.find((each) => each[0] === type && each[1] === code) ?? [];
    expect(Math.abs(sum / DAYS_PER_MONTH / num - 1), name).toBeLessThan(0.15);
  }
});

/*
 * Builds the activity rows for goods that cost real money and for rewards that depend on the sum
 * paid. The tables at the top hold prices and rewards in a short form, and the export expands them
 * into the tuples that each activity expects. Most goods go through `toPackRow`, which turns a
 * price into a product id. Payment tiers are flattened into one row per day, and the chain of
 * offers builds its own tuples. Ids mostly come from list positions, so reordering a list
 * renumbers its rows.
 */
import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { DailyGift } from '#rules/activities/dailyGifts';
import type { TierRow } from '#rules/activities/firstRecharge';
import { type PackRow, WEEKLY_GIFTS } from '#rules/activities/packs';
import { getGiftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { numbersUpTo } from '../growth';
import { diamonds, hero, type ItemName, item } from '../items';
import { priceInYuan } from '../originalPrice';

/**
 * Follows the parameter of `getGiftProductId`, so a price which that function doesn't accept fails
 * to compile here. The sums in `PAYMENT_TIERS` are plain numbers because no product id is derived
 * from them.
 */
type GiftPrice = Parameters<typeof getGiftProductId>[0];

interface OfferPack {
  readonly price: GiftPrice;
  readonly rewards: readonly EntityTriple[];
  /**
   * Stage number for stage gifts and hero colour for star gifts. It becomes 0 in the row if it's
   * left out.
   */
  readonly triggerValue?: number;
  /**
   * Becomes an empty string in the row if it's left out.
   */
  readonly background?: 'dawn' | 'moon';
  /** Whether the offer shows a comparison of its value with its price. */
  readonly isCompared?: boolean;
}

/**
 * The order of the values is the format of `PackRow`, so they can't be rearranged here alone. The
 * last value tells how many times its price a pack is worth, rounded down: rewards worth 45 yuan
 * at a price of 6 give 7. It stays 0 for packs that aren't compared.
 */
const toPackRow = (code: number, { price, rewards, triggerValue = 0, background, isCompared }: OfferPack): PackRow => [
  ...([code, getGiftProductId(price), triggerValue, rewards, 0, background ?? '', 0] as const),
  isCompared ? Math.floor(priceInYuan(rewards) / price) : 0,
];

/** Gifts that players can buy after certain stages. The gifts take turns. They contain what the next stages require. */
const STAGE_GIFTS: readonly OfferPack[] = [
  { price: 6, rewards: [item('hourglass', 2), item('steak', 6), diamonds(60)] },
  { price: 12, rewards: [item('steak', 18), item('medal', 8)] },
  { price: 18, rewards: [item('redShard', 15), item('steak', 12), item('yarn', 10)] },
  { price: 30, rewards: [item('heartOfFire', 12), item('redShard', 20), item('hourglass', 4), item('call', 1)] },
];
/**
 * Stage gifts start at stage 40 and come every 20 stages up to this one, which makes (400 - 40) /
 * 20 + 1 = 19 packs. Pack 5, for example, has the trigger value 120 and takes the first entry of
 * `STAGE_GIFTS` again. Keep this a multiple of 20, so that the count stays whole.
 */
const LAST_STAGE = 400;

/**
 * Each entry gets its code from the same position in `WEEKLY_GIFTS`, so both lists must keep the
 * same order, and that one needs a code for each entry here. All of them cost 6.
 */
const TIMED_GIFT_REWARDS: readonly (readonly EntityTriple[])[] = [
  [item('coin', 4), item('yarn', 15)],
  [item('runeBag', 6), item('scroll', 5)],
  [item('relicBox', 4), item('hourglass', 1)],
  [item('goldCoin', 3), item('medal', 5)],
];

/** Shards in the gifts for heroes from orange to legend: [colour, kind of shards, number]. */
const STAR_GIFTS: readonly (readonly [color: number, shard: ItemName, num: number])[] = [
  [5, 'orangeShard', 12],
  [6, 'redShard', 12],
  [7, 'legendShard', 1],
];

/** A chain of offers. Each one is a little better, and opens when the previous one has been bought. */
const OFFER_CHAIN: readonly (readonly [price: GiftPrice, ...rewards: EntityTriple[]])[] = [
  [1, diamonds(60)],
  [1, item('steak', 4)],
  [3, item('hourglass', 1), item('yarn', 5)],
  [3, item('coin', 4)],
  [6, item('steak', 12)],
  [6, item('call', 2), item('medal', 3)],
  [12, item('call', 5), item('steak', 15), diamonds(100)],
];

/** Rewards for payments: [sum in yuan, rewards of the first day, of the second day, of the third day]. */
const PAYMENT_TIERS: readonly (readonly [sum: number, ...days: readonly (readonly EntityTriple[])[]])[] = [
  [6, [item('call', 1), diamonds(30)], [item('steak', 5), item('yarn', 5)], [item('hourglass', 1), diamonds(30)]],
  [30, [item('call', 2), item('steak', 5)], [item('redShard', 5), diamonds(60)], [item('call', 2), item('coin', 3)]],
  [
    100,
    [item('call', 3), item('redShard', 10)],
    [item('relicBox', 3), item('steak', 10)],
    [item('heartOfFire', 10), diamonds(100)],
  ],
  [
    200,
    [item('legendShard', 2), item('call', 3)],
    [item('redShard', 20), item('steak', 15)],
    [item('legendShard', 3), diamonds(200)],
  ],
];

/**
 * The id joins tier and day: the second day of the 30 yuan tier is 10 * 2 + 1 + 1 = 22. Ids stay
 * unique for up to ten days per tier; an eleventh day would collide with the first day of the next
 * tier. A tier inserted in the middle changes the ids of those after it.
 */
const paymentTierRows = PAYMENT_TIERS.flatMap(([sum, ...days], i) =>
  days.map((rewards, dayIndex): TierRow => [10 * (i + 1) + dayIndex + 1, sum, dayIndex + 1, rewards]),
);

/**
 * Codes of packs are set per activity, so several activities have a pack 1. Star gifts use the
 * hero colour as their code and as their trigger value.
 */
export default [
  tableRows(ActivityRowsLO, [
    activityRows(Code.Newfirstrecharge, [
      getGiftProductId(6),
      [
        [1, [hero('shiba_flame'), item('call', 2)]],
        [2, [item('steak', 15), item('hourglass', 2)]],
        [3, [item('call', 3), diamonds(100)]],
      ],
    ]),
    activityRows(Code.CareerGift, [
      toPackRow(1, { price: 6, rewards: [item('call', 3), item('steak', 10), item('hourglass', 2)] }),
    ]),
    activityRows(Code.FirstRecharge, paymentTierRows),
    activityRows(Code.PassGift, [
      ...numbersUpTo((LAST_STAGE - 40) / 20 + 1).map((i) =>
        toPackRow(i, { ...STAGE_GIFTS[(i - 1) % STAGE_GIFTS.length], triggerValue: 20 * (i + 1) }),
      ),
      ...TIMED_GIFT_REWARDS.map((rewards, i) => toPackRow(WEEKLY_GIFTS[i], { price: 6, rewards })),
    ]),
    activityRows(Code.NewRole, [
      toPackRow(1, {
        price: 6,
        rewards: [item('call', 2), item('hourglass', 3), item('stone', 200)],
        background: 'dawn',
      }),
    ]),
    activityRows(Code.NewRole1016, [
      toPackRow(1, {
        price: 6,
        rewards: [item('steak', 6), item('hourglass', 1)],
        background: 'moon',
        isCompared: true,
      }),
      toPackRow(2, { price: 12, rewards: [item('call', 2), item('yarn', 10)], background: 'moon', isCompared: true }),
      toPackRow(3, {
        price: 18,
        rewards: [item('call', 2), item('steak', 12), item('goldCoin', 2)],
        background: 'moon',
        isCompared: true,
      }),
    ]),
    activityRows(Code.NoRechargeGift, [toPackRow(1, { price: 1, rewards: [diamonds(300), item('call', 1)] })]),
    activityRows(
      Code.TriggerGifts,
      STAR_GIFTS.map(([color, shard, num]) =>
        toPackRow(color, { price: 6, triggerValue: color, rewards: [item(shard, num), item('steak', 5)] }),
      ),
    ),
    activityRows(
      Code.SmallGift,
      OFFER_CHAIN.map(
        ([price, ...rewards], i): DailyGift => [i + 1, getGiftProductId(price), rewards, 0, 0, priceInYuan(rewards)],
      ),
    ),
  ]),
];

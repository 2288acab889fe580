import { rows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { DailyGift } from '#rules/activities/dailyGifts';
import type { TierRow } from '#rules/activities/firstRecharge';
import { type PackRow, TIME_GIFTS } from '#rules/activities/packs';
import { giftOf } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { upTo } from '../growth';
import { diamonds, hero, type Thing, thing } from '../things';
import { listPrice } from '../usualPrice';

type Price = Parameters<typeof giftOf>[0];

interface Pack {
  readonly price: Price;
  readonly rewards: readonly EntityTriple[];
  readonly about?: number;
  readonly background?: 'dawn' | 'moon';
  /** Whether the offer shows how many times its price it is worth. */
  readonly isCompared?: boolean;
}

const pack = (code: number, { price, rewards, about = 0, background, isCompared }: Pack): PackRow => [
  ...([code, giftOf(price), about, rewards, 0, background ?? '', 0] as const),
  isCompared ? Math.floor(listPrice(rewards) / price) : 0,
];

/** Gifts for passing certain stages, in turn. They contain what the next stages require. */
const STAGE_GIFTS: readonly Pack[] = [
  { price: 6, rewards: [thing('hourglass', 2), thing('steak', 6), diamonds(60)] },
  { price: 12, rewards: [thing('steak', 18), thing('medal', 8)] },
  { price: 18, rewards: [thing('redShard', 15), thing('steak', 12), thing('yarn', 10)] },
  { price: 30, rewards: [thing('heartOfFire', 12), thing('redShard', 20), thing('hourglass', 4), thing('call', 1)] },
];
const LAST_STAGE = 400;

const TIMELY: readonly (readonly EntityTriple[])[] = [
  [thing('coin', 4), thing('yarn', 15)],
  [thing('runeBag', 6), thing('scroll', 5)],
  [thing('treasureBox', 4), thing('hourglass', 1)],
  [thing('goldCoin', 3), thing('medal', 5)],
];

/** Shards for heroes from orange to legend. */
const STAR_GIFTS: readonly (readonly [color: number, shard: Thing, num: number])[] = [
  [5, 'orangeShard', 12],
  [6, 'redShard', 12],
  [7, 'legendShard', 1],
];

/** A chain of offers. Each one is a little better, and opens when the previous one has been bought. */
const CHAIN: readonly (readonly [price: Price, ...rewards: EntityTriple[]])[] = [
  [1, diamonds(60)],
  [1, thing('steak', 4)],
  [3, thing('hourglass', 1), thing('yarn', 5)],
  [3, thing('coin', 4)],
  [6, thing('steak', 12)],
  [6, thing('call', 2), thing('medal', 3)],
  [12, thing('call', 5), thing('steak', 15), diamonds(100)],
];

/** Rewards on three days, by the sum of payments in 元. */
const TIERS: readonly (readonly [sum: number, ...days: readonly (readonly EntityTriple[])[]])[] = [
  [6, [thing('call', 1), diamonds(30)], [thing('steak', 5), thing('yarn', 5)], [thing('hourglass', 1), diamonds(30)]],
  [
    30,
    [thing('call', 2), thing('steak', 5)],
    [thing('redShard', 5), diamonds(60)],
    [thing('call', 2), thing('coin', 3)],
  ],
  [
    100,
    [thing('call', 3), thing('redShard', 10)],
    [thing('treasureBox', 3), thing('steak', 10)],
    [thing('heartOfFire', 10), diamonds(100)],
  ],
  [
    200,
    [thing('legendShard', 2), thing('call', 3)],
    [thing('redShard', 20), thing('steak', 15)],
    [thing('legendShard', 3), diamonds(200)],
  ],
];

const tiers = TIERS.flatMap(([sum, ...days], i) =>
  days.map((rewards, place): TierRow => [10 * (i + 1) + place + 1, sum, place + 1, rewards]),
);

export default [
  rows(ActivityRowsLO, [
    activityRows(Code.Newfirstrecharge, [
      giftOf(6),
      [
        [1, [hero('shiba_flame'), thing('call', 2)]],
        [2, [thing('steak', 15), thing('hourglass', 2)]],
        [3, [thing('call', 3), diamonds(100)]],
      ],
    ]),
    activityRows(Code.CareerGift, [
      pack(1, { price: 6, rewards: [thing('call', 3), thing('steak', 10), thing('hourglass', 2)] }),
    ]),
    activityRows(Code.FirstRecharge, tiers),
    activityRows(Code.PassGift, [
      ...upTo((LAST_STAGE - 40) / 20 + 1).map((i) =>
        pack(i, { ...STAGE_GIFTS[(i - 1) % STAGE_GIFTS.length], about: 20 * (i + 1) }),
      ),
      ...TIMELY.map((rewards, i) => pack(TIME_GIFTS[i], { price: 6, rewards })),
    ]),
    activityRows(Code.NewRole, [
      pack(1, {
        price: 6,
        rewards: [thing('call', 2), thing('hourglass', 3), thing('stone', 200)],
        background: 'dawn',
      }),
    ]),
    activityRows(Code.NewRole1016, [
      pack(1, { price: 6, rewards: [thing('steak', 6), thing('hourglass', 1)], background: 'moon', isCompared: true }),
      pack(2, { price: 12, rewards: [thing('call', 2), thing('yarn', 10)], background: 'moon', isCompared: true }),
      pack(3, {
        price: 18,
        rewards: [thing('call', 2), thing('steak', 12), thing('goldCoin', 2)],
        background: 'moon',
        isCompared: true,
      }),
    ]),
    activityRows(Code.NoRechargeGift, [pack(1, { price: 1, rewards: [diamonds(300), thing('call', 1)] })]),
    activityRows(
      Code.TriggerGifts,
      STAR_GIFTS.map(([color, shard, num]) =>
        pack(color, { price: 6, about: color, rewards: [thing(shard, num), thing('steak', 5)] }),
      ),
    ),
    activityRows(
      Code.SmallGift,
      CHAIN.map(([price, ...rewards], i): DailyGift => [i + 1, giftOf(price), rewards, 0, 0, listPrice(rewards)]),
    ),
  ]),
];

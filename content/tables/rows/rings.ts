import { tableRows } from '#config/AssetWriter';
import { ModuleHelpLO } from '#config/tables/module';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { RingCode, RingSlot } from '#rules/activities/rings';
import type { ContentOf } from '#rules/activities/types';
import { activityRows } from '../activityRows';
import {
  createBoardPrize,
  createFoodPrizes,
  createHelpRow,
  describeOdds,
  POT_HOURS_PER_WEEK,
  type WeightedPrize,
  weeklyPayPerBoard,
} from '../boards';
import { type ItemName, item } from '../items';

/** Number of tokens that idle rewards contain per hour. */
const TOKENS_PER_HOUR = 2;
/** Number of draws for which an average player collects tokens in a week. */
const DRAWS_PER_WEEK = TOKENS_PER_HOUR * POT_HOURS_PER_WEEK;

/** Luck points that fill the star, and number of shards that players get for a full star. */
const [LUCK_PER_STAR, SHARDS_PER_STAR] = [150, 3];
const STAR_SHARD_RATIO = (SHARDS_PER_STAR * DRAWS_PER_WEEK) / LUCK_PER_STAR / weeklyPayPerBoard('redShard');

/** Returns the prizes of the ring, clockwise from the first slot. Prizes of the same kind are never neighbours. */
function createRingPrizes(shardRatio: number): WeightedPrize[] {
  const goods = [
    createBoardPrize('diamonds', 2, 0.5),
    createBoardPrize('redShard', 5, shardRatio / 2),
    createBoardPrize('steak', 1, 0.6),
    createBoardPrize('runeBag', 1, 0.6),
    createBoardPrize('steak', 5, 0.4),
    createBoardPrize('redShard', 1, shardRatio / 2),
    createBoardPrize('diamonds', 20, 0.5),
    createBoardPrize('runeBag', 3, 0.4),
  ];
  const [smallFood, mediumFood, largeFood, hugeFood] = createFoodPrizes(DRAWS_PER_WEEK, goods, [10, 20, 40, 120]);
  return [
    ...[smallFood, goods[0], goods[2], goods[1]],
    ...[mediumFood, goods[3], goods[4], goods[5]],
    ...[largeFood, goods[6], hugeFood, goods[7]],
  ];
}

const toRingSlots = (prizes: readonly WeightedPrize[]): RingSlot[] =>
  prizes.map(({ prize, weight }, i) => [i + 1, Math.round(1000 * weight), [prize]]);

interface RingActivity {
  readonly code: RingCode;
  readonly token: ItemName;
  readonly prizes: readonly WeightedPrize[];
  readonly star?: ContentOf<RingCode>[2];
  readonly rules: readonly string[];
}

const RING_ACTIVITIES: readonly RingActivity[] = [
  {
    code: Code.Turntable,
    token: 'fuel',
    prizes: createRingPrizes(1),
    rules: ['1. 每次兜风消耗1个燃料，路过的奖品全凭运气。', '2. 活动期间，挂机每小时获得2个燃料。'],
  },
  {
    code: Code.ImmortalTreasure,
    token: 'pearl',
    prizes: createRingPrizes(1 - STAR_SHARD_RATIO),
    star: [LUCK_PER_STAR, [item('redShard', SHARDS_PER_STAR)]],
    rules: [
      '1. 每次寻宝消耗1颗符文宝珠，活动期间挂机每小时获得2颗。',
      `2. 每次寻宝增加1点幸运值，满${LUCK_PER_STAR}点可领取${SHARDS_PER_STAR}个传说万能碎片。`,
    ],
  },
];

export default [
  tableRows(
    ActivityRowsLO,
    RING_ACTIVITIES.map(({ code, token, prizes, star }) =>
      activityRows(code, undefined, {
        content: star ? [[item(token)], toRingSlots(prizes), star] : [[item(token)], toRingSlots(prizes)],
        tokens: [item(token, TOKENS_PER_HOUR)],
      }),
    ),
  ),
  tableRows(
    ModuleHelpLO,
    RING_ACTIVITIES.map(({ code, prizes, rules }) =>
      createHelpRow(code, [...rules, '3. 活动结束后，剩余的道具会换成狗粮。', '获得概率：', ...describeOdds(prizes)]),
    ),
  ),
];

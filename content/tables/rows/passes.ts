/*
 * Builds the rows for two kinds of passes, whose levels give a free reward and better paid ones.
 * `createPassLevels` repeats two short reward lists over any number of levels, and both activities
 * take their levels from it. The worth of the paid rewards is then worked out from these same
 * levels, so it follows changes to the lists.
 */
import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getPaidRewards, type PassLevel, type StagePassRow } from '#rules/activities/passes';
import { getGiftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { numbersUpTo } from '../growth';
import { diamonds, item } from '../items';
import { priceInYuan } from '../originalPrice';

/** Rewards of the levels, in turn. Every fifth level has an especially good one. */
const FREE_REWARDS: readonly EntityTriple[] = [
  item('bone', 20),
  item('hourglass'),
  item('meat', 10),
  item('torch'),
  item('call'),
];
/**
 * Should stay as long as `FREE_REWARDS`. Each list repeats by its own length, so otherwise the
 * especially good levels of the two would drift apart.
 */
const PAID_REWARDS: readonly (readonly EntityTriple[])[] = [
  [diamonds(60), item('hourglass', 2)],
  [item('steak', 15), item('medal', 5)],
  [diamonds(60), item('yarn', 8)],
  [item('coin', 3), item('hourglass', 2)],
  [item('call', 4), item('steak', 10)],
];

/**
 * Level 7 takes index (7 - 1) % 5 = 1 from both lists. Levels five apart share the same reward
 * arrays, so these mustn't be changed in place.
 */
const createPassLevels = (num: number): PassLevel[] =>
  numbersUpTo(num).map((level) => [
    level,
    [FREE_REWARDS[(level - 1) % FREE_REWARDS.length]],
    PAID_REWARDS[(level - 1) % PAID_REWARDS.length],
  ]);

const PASS_LEVELS = createPassLevels(30);
const PASS_PRICE = 68;

function createStagePass(num: number, price: Parameters<typeof getGiftProductId>[0]): StagePassRow {
  const rows = createPassLevels(num);
  // The last value is what the paid rewards of all levels are worth in yuan, not what the pass
  // costs.
  return [getGiftProductId(price), rows, priceInYuan(getPaidRewards(rows))];
}

export default [
  tableRows(ActivityRowsLO, [
    activityRows(
      Code.ExperienceWarOrder,
      [
        [
          getGiftProductId(PASS_PRICE),
          150,
          30 * DAY,
          0,
          PASS_LEVELS,
          PASS_LEVELS.map(([level]) => [level, [diamonds(150)]] as const),
        ],
      ],
      { content: { extra: { rebate: Math.floor(priceInYuan(getPaidRewards(PASS_LEVELS)) / PASS_PRICE) } } },
    ),
    activityRows(Code.HangUpSystemWarOrder, [createStagePass(15, 30), createStagePass(10, 18)]),
  ]),
];

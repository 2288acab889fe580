import { tableRows } from '#config/AssetWriter';
import { FriendCansLO } from '#config/tables/friend';
import { HOUR, MINUTE } from '#define/Time';
import { BUDGET } from '../budget';
import { diamonds, item } from '../items';

/**
 * Kinds of cans: [name, duration, chance in percent, diamonds to finish at once, share of the daily pay, share of the
 * daily hourglasses]. Players who open three cans on each of three visits a day get the whole pay. The first cans have
 * no hourglasses, because these would make the campaign too easy for new players.
 */
const CAN_LEVELS = [
  ['青铜罐头', 5 * MINUTE, 30, 5, 0.07, 0],
  ['白银罐头', 30 * MINUTE, 25, 10, 0.09, 0],
  ['黄金罐头', HOUR, 20, 15, 0.11, 0],
  ['铂金罐头', 3 * HOUR, 15, 30, 0.13, 0.22],
  ['王者罐头', 8 * HOUR, 10, 50, 0.15, 0.25],
] as const;

/** Number of possible rewards in a can. One of them is drawn. */
const LOTS_PER_CAN = 50;

const { hourglass, coin, yarn, diamonds: dailyDiamonds } = BUDGET.cans.day;
const repeatLot = <T>(num: number, entry: T): T[] => Array.from({ length: num }, () => entry);

/**
 * Creates the possible rewards of a can. Rare items can't be split, so only a few of these rewards contain them. All
 * others contain diamonds.
 */
function rewardPool(payRatio: number, hourglassRatio: number) {
  const yarnsPerLot = payRatio * yarn > 0.6 ? 2 : 1;
  const itemLots = [
    ...repeatLot(Math.round(LOTS_PER_CAN * hourglassRatio * hourglass), item('hourglass')),
    ...repeatLot(Math.round(LOTS_PER_CAN * payRatio * coin), item('coin')),
    ...repeatLot(Math.round((LOTS_PER_CAN * payRatio * yarn) / yarnsPerLot), item('yarn', yarnsPerLot)),
  ];
  const diamondLots = LOTS_PER_CAN - itemLots.length;
  return [
    ...itemLots,
    ...repeatLot(diamondLots, diamonds(Math.round((LOTS_PER_CAN * payRatio * dailyDiamonds) / diamondLots))),
  ];
}

const withoutDuplicates = (pool: ReturnType<typeof rewardPool>) =>
  pool.filter(([type, code], i) => pool.findIndex((other) => other[0] === type && other[1] === code) === i);

export default [
  tableRows(
    FriendCansLO,
    CAN_LEVELS.map(([name, time, weight, haste, payRatio, hourglassRatio], i) => ({
      level: i + 1,
      name,
      weight,
      openDts: [time],
      quickCap: `${haste}`,
      icon: `can${i + 1}`,
      poolRewards: rewardPool(payRatio, hourglassRatio),
      showRewards: withoutDuplicates(rewardPool(payRatio, hourglassRatio)),
    })),
  ),
];

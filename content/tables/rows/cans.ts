import { tableRows } from '#config/AssetWriter';
import { FriendCansLO } from '#config/tables/friend';
import { HOUR, MINUTE } from '#define/Time';
import { BUDGET } from '../budget';
import { diamonds, item } from '../items';

/**
 * Columns: name, duration, how often it comes in percent, diamonds to finish at once, share of the daily pay, and share
 * of the daily hourglasses. Three visits a day with three cans each give the whole pay. The first cans have no
 * hourglasses, which would make the campaign too easy for new players.
 */
const LEVELS = [
  ['青铜罐头', 5 * MINUTE, 30, 5, 0.07, 0],
  ['白银罐头', 30 * MINUTE, 25, 10, 0.09, 0],
  ['黄金罐头', HOUR, 20, 15, 0.11, 0],
  ['铂金罐头', 3 * HOUR, 15, 30, 0.13, 0.22],
  ['王者罐头', 8 * HOUR, 10, 50, 0.15, 0.25],
] as const;

/** Number of lots in a can. One of them is drawn. */
const LOTS = 50;

const { hourglass, coin, yarn, diamonds: stones } = BUDGET.cans.day;
const lots = <T>(num: number, entry: T): T[] => Array.from({ length: num }, () => entry);

/** Rare items can't be split, so they get few lots. All other lots are diamonds. */
function poolOf(share: number, hours: number) {
  const yarns = share * yarn > 0.6 ? 2 : 1;
  const things = [
    ...lots(Math.round(LOTS * hours * hourglass), item('hourglass')),
    ...lots(Math.round(LOTS * share * coin), item('coin')),
    ...lots(Math.round((LOTS * share * yarn) / yarns), item('yarn', yarns)),
  ];
  const rest = LOTS - things.length;
  return [...things, ...lots(rest, diamonds(Math.round((LOTS * share * stones) / rest)))];
}

const distinct = (pool: ReturnType<typeof poolOf>) =>
  pool.filter(([type, code], i) => pool.findIndex((other) => other[0] === type && other[1] === code) === i);

export default [
  tableRows(
    FriendCansLO,
    LEVELS.map(([name, time, weight, haste, share, hours], i) => ({
      level: i + 1,
      name,
      weight,
      openDts: [time],
      quickCap: `${haste}`,
      icon: `can${i + 1}`,
      poolRewards: poolOf(share, hours),
      showRewards: distinct(poolOf(share, hours)),
    })),
  ),
];

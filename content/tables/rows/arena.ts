import { tableRows } from '#config/AssetWriter';
import { RankingRewardLO } from '#config/tables/activity';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { BUDGET, type Pay, payAt } from '../budget';

/**
 * Last rank of each band, with multiples of the usual pay for a day and for the season. Players with average progress
 * rank among the first 80 on a usual day, and among the first 30 at the end of a season.
 */
const TIERS = [
  [1, 2, 1.8],
  [2, 1.8, 1.6],
  [3, 1.6, 1.4],
  [10, 1.4, 1.1],
  [30, 1.2, 1],
  [80, 1, 0.85],
  [150, 0.75, 0.6],
  [9999, 0.5, 0.4],
] as const;

/** Uses stage 1, because none of these rewards depends on a stage. */
const shareOf = (pay: Pay, share: number) =>
  payAt(1, pay).map(([type, code, num]) => [type, code, Math.max(1, Math.round(num * share))] as const);

const { day, week } = BUDGET.arena;

const season = (type: Ranking, pay: Pay, column: 1 | 2) =>
  TIERS.map(([rankLower, ...shares], i) => ({
    id: type * 100 + i,
    type,
    rankUpper: (TIERS[i - 1]?.[0] ?? 0) + 1,
    rankLower,
    rewards: shareOf(pay, shares[column - 1]),
    rewardsDesc: [],
  }));

export default [
  tableRows(RankingRewardLO, [
    ...season(Ranking.RankingTypeSeasonArenaDaily, day, 1),
    ...season(Ranking.RankingTypeSeasonArenaWeek, week, 2),
  ]),
];

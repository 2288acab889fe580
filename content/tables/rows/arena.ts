import { tableRows } from '#config/AssetWriter';
import { RankingRewardLO } from '#config/tables/activity';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { BUDGET, type PayAmounts, payToEntities } from '../budget';

/**
 * Reward bands of the arena's ranking: [last rank, factor for the daily reward, factor for the season's reward].
 * Players with average progress rank among the first 80 on a usual day, and among the first 30 at the end of a season.
 */
const RANK_BANDS = [
  [1, 2, 1.8],
  [2, 1.8, 1.6],
  [3, 1.6, 1.4],
  [10, 1.4, 1.1],
  [30, 1.2, 1],
  [80, 1, 0.85],
  [150, 0.75, 0.6],
  [9999, 0.5, 0.4],
] as const;

/**
 * Multiplies the pay and rounds it to whole items. The stage is always 1, because none of these rewards depends on the
 * stage.
 */
const scalePay = (pay: PayAmounts, payRatio: number) =>
  payToEntities(1, pay).map(([type, code, num]) => [type, code, Math.max(1, Math.round(num * payRatio))] as const);

const { day: dailyPay, week: seasonPay } = BUDGET.arena;

const rankingRewards = (type: Ranking, pay: PayAmounts, column: 1 | 2) =>
  RANK_BANDS.map(([rankLower, ...payRatios], i) => ({
    id: type * 100 + i,
    type,
    rankUpper: (RANK_BANDS[i - 1]?.[0] ?? 0) + 1,
    rankLower,
    rewards: scalePay(pay, payRatios[column - 1]),
    rewardsDesc: [],
  }));

export default [
  tableRows(RankingRewardLO, [
    ...rankingRewards(Ranking.RankingTypeSeasonArenaDaily, dailyPay, 1),
    ...rankingRewards(Ranking.RankingTypeSeasonArenaWeek, seasonPay, 2),
  ]),
];

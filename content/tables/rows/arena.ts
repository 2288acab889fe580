import { rows } from '#config/AssetWriter';
import { RankingRewardLO } from '#config/tables/activity';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { BUDGET, type Pay, payAt } from '../budget';

/** Up to which place how much of the usual pay there is. Players who have come as far as most stand among the first 80. */
const TIERS = [
  [1, 2],
  [2, 1.8],
  [3, 1.6],
  [10, 1.4],
  [30, 1.2],
  [80, 1],
  [150, 0.75],
  [9999, 0.5],
] as const;

/** Nothing in it depends on a stage. */
const shareOf = (pay: Pay, share: number) =>
  payAt(1, pay).map(([type, code, num]) => [type, code, Math.max(1, Math.round(num * share))] as const);

const { day, week } = BUDGET.arena;

const season = (type: Ranking, pay: Pay) =>
  TIERS.map(([rankLower, share], i) => ({
    id: type * 100 + i,
    type,
    rankUpper: (TIERS[i - 1]?.[0] ?? 0) + 1,
    rankLower,
    rewards: shareOf(pay, share),
    rewardsDesc: [],
  }));

export default [
  rows(RankingRewardLO, [
    ...season(Ranking.RankingTypeSeasonArenaDaily, day),
    ...season(Ranking.RankingTypeSeasonArenaWeek, week),
  ]),
];

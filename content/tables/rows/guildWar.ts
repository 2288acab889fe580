import { tableRows } from '#config/AssetWriter';
import { RankingRewardLO } from '#config/tables/activity';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { BUDGET, payToEntities } from '../budget';

/**
 * Reward bands of the guilds' ranking: [last rank, multiple of the usual pay in the lower zone, multiple in the upper
 * zone].
 */
const GUILD_RANK_BANDS = [
  [1, 1.2, 1.5],
  [2, 1.1, 1.4],
  [3, 1, 1.3],
  [6, 0.8, 1.1],
  [99, 0.6, 1.1],
] as const;

const PLAYER_RANK_BANDS = [
  [1, 1, 1.2],
  [2, 0.9, 1.1],
  [3, 0.7, 0.9],
  [10, 0.6, 0.8],
  [30, 0.4, 0.6],
  [999, 0.2, 0.4],
] as const;

/** Share of a week's pay that depends on the guild's rank. The rest depends on the player's own rank. */
const GUILD_PAY_RATIO = 0.7;

const rankingRewards = (
  type: Ranking,
  bands: readonly (readonly [number, number, number])[],
  zone: 1 | 2,
  payRatio: number,
) =>
  bands.map((band, i) => ({
    id: type * 100 + i,
    type,
    rankUpper: (bands[i - 1]?.[0] ?? 0) + 1,
    rankLower: band[0],
    rewards: payToEntities(1, BUDGET.guildWar.week)
      .map(([kind, code, num]) => [kind, code, Math.round(num * band[zone] * payRatio)] as const)
      .filter(([, , num]) => num > 0),
    rewardsDesc: [],
  }));

export default [
  tableRows(RankingRewardLO, [
    ...rankingRewards(Ranking.RankingTypeGuildWarScore, GUILD_RANK_BANDS, 1, GUILD_PAY_RATIO),
    ...rankingRewards(Ranking.RankingTypeGuildWarScorePeak, GUILD_RANK_BANDS, 2, GUILD_PAY_RATIO),
    ...rankingRewards(Ranking.RankingTypeGuildWarPlayer, PLAYER_RANK_BANDS, 1, 1 - GUILD_PAY_RATIO),
    ...rankingRewards(Ranking.RankingTypeGuildWarPlayerPeak, PLAYER_RANK_BANDS, 2, 1 - GUILD_PAY_RATIO),
  ]),
];

import { tableRows } from '#config/AssetWriter';
import { RankingRewardLO } from '#config/tables/activity';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { BUDGET, payAt } from '../budget';

/** Last rank of each band, with multiples of the usual pay in the lower and in the upper zone. */
const GUILDS = [
  [1, 1.2, 1.5],
  [2, 1.1, 1.4],
  [3, 1, 1.3],
  [6, 0.8, 1.1],
  [99, 0.6, 1.1],
] as const;

const PLAYERS = [
  [1, 1, 1.2],
  [2, 0.9, 1.1],
  [3, 0.7, 0.9],
  [10, 0.6, 0.8],
  [30, 0.4, 0.6],
  [999, 0.2, 0.4],
] as const;

/** Share of a week's pay that depends on the guild's rank. The rest depends on the player's own rank. */
const OF_GUILD = 0.7;

const tiers = (type: Ranking, shares: readonly (readonly [number, number, number])[], zone: 1 | 2, part: number) =>
  shares.map((share, i) => ({
    id: type * 100 + i,
    type,
    rankUpper: (shares[i - 1]?.[0] ?? 0) + 1,
    rankLower: share[0],
    rewards: payAt(1, BUDGET.guildWar.week)
      .map(([kind, code, num]) => [kind, code, Math.round(num * share[zone] * part)] as const)
      .filter(([, , num]) => num > 0),
    rewardsDesc: [],
  }));

export default [
  tableRows(RankingRewardLO, [
    ...tiers(Ranking.RankingTypeGuildWarScore, GUILDS, 1, OF_GUILD),
    ...tiers(Ranking.RankingTypeGuildWarScorePeak, GUILDS, 2, OF_GUILD),
    ...tiers(Ranking.RankingTypeGuildWarPlayer, PLAYERS, 1, 1 - OF_GUILD),
    ...tiers(Ranking.RankingTypeGuildWarPlayerPeak, PLAYERS, 2, 1 - OF_GUILD),
  ]),
];

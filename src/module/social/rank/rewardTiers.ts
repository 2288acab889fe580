import { getRewardTier, rewardsOf, rewardTiersOf } from '#config/rankingRewards';
import { toRecord } from '#config/schema/entities';
import type { RankingRewardLO } from '#config/tables/activity';
import type { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type { RankRewardRow } from './RankRewardDataComponent';

const rewardRecordsOf = (tier: RankingRewardLO) => rewardsOf(tier).map(toRecord);

/** Returns the reward tiers of a ranking, the highest rank first. */
export const getRewardTierRows = (type: Ranking | undefined): RankRewardRow[] =>
  [...rewardTiersOf(type)]
    .sort((a, b) => a.rankUpper - b.rankUpper)
    .map((tier, index) => {
      const { rankUpper, rankLower } = tier;
      return { index, rewardInfo: { rank: rankUpper, rankUpper, rankLower, rewards: rewardRecordsOf(tier) } };
    });

/** Returns the reward tier of a rank; undefined if there is none. */
export function getRewardTierAt(type: Ranking | undefined, rank: number) {
  const tier = getRewardTier(type, rank);
  return tier && { rankUpper: tier.rankUpper, rewards: rewardRecordsOf(tier) };
}

import type { EntityRecord, EntityTriple } from '#config/schema/entities';
import { RankingRewardLO } from '#config/tables/activity';
import { Json } from '#extension/collection/Json';
import type { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { timesCosts } from '../../common/timesCosts';
import type { RankRewardRow } from './RankRewardDataComponent';

const rewardsOf = ({ rewards, rewardsDesc }: RankingRewardLO): EntityRecord[] => {
  const triples = [rewards, rewardsDesc].flatMap((text): readonly EntityTriple[] => Json.parse(text) ?? []);
  return timesCosts(triples, 1);
};

const tiersOf = (type: Ranking | undefined) => RankingRewardLO.store.getValues().filter((tier) => tier.type === type);

/** What the places of a ranking pay, from the first one on. */
export const rewardRows = (type: Ranking | undefined): RankRewardRow[] =>
  [...tiersOf(type)]
    .sort((a, b) => a.rankUpper - b.rankUpper)
    .map((tier, index) => {
      const { rankUpper, rankLower } = tier;
      return { index, rewardInfo: { rank: rankUpper, rankUpper, rankLower, rewards: rewardsOf(tier) } };
    });

/** What a place pays; where tiers overlap, the last one counts. */
export function ownTier(type: Ranking | undefined, rank: number) {
  const tier = tiersOf(type).findLast(({ rankUpper, rankLower }) => rankUpper <= rank && rank <= rankLower);
  return tier && { rankUpper: tier.rankUpper, rewards: rewardsOf(tier) };
}

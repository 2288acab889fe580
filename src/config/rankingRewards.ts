import { Json } from '#extension/collection/Json';
import type { EntityTriple } from './schema/entities';
import { RankingRewardLO } from './tables/activity';

/** Returns the rewards of a ranking. Each row applies to a range of ranks. */
export const rewardTiersOf = (type: number | undefined): readonly RankingRewardLO[] =>
  RankingRewardLO.store.getValues().filter((tier) => tier.type === type);

/** Returns the reward for a rank in a ranking. If several ranges contain the rank, the last one applies. */
export const getRewardTier = (type: number | undefined, rank: number): RankingRewardLO | undefined =>
  rewardTiersOf(type).findLast(({ rankUpper, rankLower }) => rankUpper <= rank && rank <= rankLower);

export const rewardsOf = ({ rewards, rewardsDesc }: RankingRewardLO): EntityTriple[] =>
  [rewards, rewardsDesc].flatMap((text): readonly EntityTriple[] => Json.parse(text) ?? []);

import { Json } from '#extension/collection/Json';
import type { EntityTriple } from './schema/entities';
import { RankingRewardLO } from './tables/activity';

/** Rewards of a ranking by range of ranks, in table order. */
export const rewardTiersOf = (type: number | undefined): readonly RankingRewardLO[] =>
  RankingRewardLO.store.getValues().filter((tier) => tier.type === type);

/** Reward of a rank. If ranges overlap, the last one applies. */
export const getRewardTier = (type: number | undefined, rank: number): RankingRewardLO | undefined =>
  rewardTiersOf(type).findLast(({ rankUpper, rankLower }) => rankUpper <= rank && rank <= rankLower);

export const rewardsOf = ({ rewards, rewardsDesc }: RankingRewardLO): EntityTriple[] =>
  [rewards, rewardsDesc].flatMap((text): readonly EntityTriple[] => Json.parse(text) ?? []);

import { Json } from '#extension/collection/Json';
import type { EntityTriple } from './schema/entities';
import { RankingRewardLO } from './tables/activity';

/** Rewards of a ranking by range of ranks, in table order. */
export const tiersOf = (type: number | undefined): readonly RankingRewardLO[] =>
  RankingRewardLO.store.getValues().filter((tier) => tier.type === type);

/** Reward of a rank. If ranges overlap, the last one applies. */
export const tierAt = (type: number | undefined, rank: number): RankingRewardLO | undefined =>
  tiersOf(type).findLast(({ rankUpper, rankLower }) => rankUpper <= rank && rank <= rankLower);

export const rewardsOf = ({ rewards, rewardsDesc }: RankingRewardLO): EntityTriple[] =>
  [rewards, rewardsDesc].flatMap((text): readonly EntityTriple[] => Json.parse(text) ?? []);

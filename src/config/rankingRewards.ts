import { Json } from '#extension/collection/Json';
import type { EntityTriple } from './schema/entities';
import { RankingRewardLO } from './tables/activity';

/** What the places of a ranking pay, in the order of the table. */
export const tiersOf = (type: number | undefined): readonly RankingRewardLO[] =>
  RankingRewardLO.store.getValues().filter((tier) => tier.type === type);

/** What one place pays; where tiers overlap, the last one counts. */
export const tierAt = (type: number | undefined, rank: number): RankingRewardLO | undefined =>
  tiersOf(type).findLast(({ rankUpper, rankLower }) => rankUpper <= rank && rank <= rankLower);

export const rewardsOf = ({ rewards, rewardsDesc }: RankingRewardLO): EntityTriple[] =>
  [rewards, rewardsDesc].flatMap((text): readonly EntityTriple[] => Json.parse(text) ?? []);

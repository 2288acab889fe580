import { HeroStarHandbookLO } from '../tables/hero';

/**
 * Returns the handbook rewards that can be claimed for a score. `lastClaimedId` is the id of the last claimed reward.
 */
export const getClaimableHandbookRewards = (score: number, lastClaimedId: number): HeroStarHandbookLO[] =>
  HeroStarHandbookLO.store.getValues().filter(({ id, point }) => id > lastClaimedId && point <= score);

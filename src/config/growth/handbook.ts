import { HeroStarHandbookLO } from '../tables/hero';

/** The rewards of the handbook's score that wait for somebody who has had those up to `last`. */
export const dueRewards = (score: number, last: number): HeroStarHandbookLO[] =>
  HeroStarHandbookLO.store.getValues().filter(({ id, point }) => id > last && point <= score);

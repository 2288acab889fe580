import { HOUR } from './Time';

/** So many challenges wait for a player at most; one more comes back each hour. */
export const MAX_CHALLENGES = 5;
export const CHALLENGE_RECOVERY = HOUR;

/** More than that nobody buys in a day. */
export const CHALLENGES_FOR_SALE = 3;

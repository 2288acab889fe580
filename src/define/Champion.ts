import { HOUR } from './Time';

/** Maximum number of challenges that a player can save up. One is restored each hour. */
export const MAX_CHALLENGES = 5;
export const CHALLENGE_RECOVERY_TIME = HOUR;

/** Maximum number of challenges that can be bought per day. */
export const MAX_CHALLENGES_BOUGHT = 3;

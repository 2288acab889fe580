import { DAY } from '#define/Time';

/** The midnight by the player's own clock with which the day of an epoch second began. */
export const localMidnight = (seconds: number): number => new Date(seconds * 1000).setHours(0, 0, 0, 0) / 1000;

/** How many midnights the player has seen since then. */
export const localDaysSince = (start: number, now: number): number => Math.floor((now - localMidnight(start)) / DAY);

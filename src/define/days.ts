import { DAY, HOUR } from './Time';

/**
 * Difference between the server's time zone (UTC+8) and UTC, in seconds. For all players, a day begins at midnight in
 * the server's time zone.
 */
const TIME_ZONE_OFFSET = 8 * HOUR;

/**
 * Returns the number of the day that contains an epoch second. Counters that start again each day compare this number.
 */
export const dayOf = (seconds: number): number => Math.floor((seconds + TIME_ZONE_OFFSET) / DAY);

/** Returns the midnight at which the day of an epoch second began. */
export const midnightBefore = (seconds: number): number => dayOf(seconds) * DAY - TIME_ZONE_OFFSET;

/** The first midnight after an epoch second. */
export const nextDay = (seconds: number): number => midnightBefore(seconds) + DAY;

/**
 * Returns the highest number that today can have if the day of `since` has the number 1. The exact number depends on
 * the player's time zone, which is unknown.
 */
export const getLatestPossibleDay = (since: number, now: number): number => Math.ceil((now - since) / DAY) + 1;

/**
 * Returns the number of the period that contains an epoch second. Each period is `length` seconds long, and period 0
 * began at a midnight.
 */
export const periodOf = (length: number, seconds: number): number => Math.floor((seconds + TIME_ZONE_OFFSET) / length);

/** Returns the end of the period that contains an epoch second. */
export const nextPeriod = (length: number, seconds: number): number =>
  (periodOf(length, seconds) + 1) * length - TIME_ZONE_OFFSET;

export const SUNDAY = 7;

/** Returns the weekday from 1 (Monday) to 7 (Sunday), as in tables. Day 0 was a Thursday. */
export const weekdayOf = (seconds: number): number => ((dayOf(seconds) + 3) % 7) + 1;

/** Returns the number of the week that contains an epoch second. Weeks begin on Monday. */
export const weekOf = (seconds: number): number => Math.floor((dayOf(seconds) + 3) / 7);

/** Returns the midnight at the end of the week. */
export const nextWeek = (seconds: number): number => nextDay(seconds) + (7 - weekdayOf(seconds)) * DAY;

/** Returns a date whose UTC getters give the server's local time at an epoch second. */
export const dateAt = (seconds: number): Date => new Date((seconds + TIME_ZONE_OFFSET) * 1000);

/** Returns the number of the month that contains an epoch second. */
export function monthOf(seconds: number): number {
  const date = dateAt(seconds);
  return 12 * date.getUTCFullYear() + date.getUTCMonth();
}

import { DAY, HOUR } from './Time';

/** Days begin at midnight of the server's zone, UTC+8, wherever the player is. */
const ZONE = 8 * HOUR;

/** The number of the day that an epoch second lies in; daily counts compare it. */
export const dayOf = (seconds: number): number => Math.floor((seconds + ZONE) / DAY);

/** The midnight with which the day of an epoch second began. */
export const midnightBefore = (seconds: number): number => dayOf(seconds) * DAY - ZONE;

/** The first midnight after an epoch second. */
export const nextDay = (seconds: number): number => midnightBefore(seconds) + DAY;

/**
 * The day by the clock of whoever is ahead: that of `since` is day 1. For what players count by their own midnights, which the
 * server doesn't know: somewhere on earth it has just been.
 */
export const latestDay = (since: number, now: number): number => Math.ceil((now - since) / DAY) + 1;

/** For what comes again after so many seconds, counted from a midnight: the number of the period that an epoch second lies in. */
export const periodOf = (length: number, seconds: number): number => Math.floor((seconds + ZONE) / length);

/** The moment that ends the period. */
export const nextPeriod = (length: number, seconds: number): number => (periodOf(length, seconds) + 1) * length - ZONE;

export const SUNDAY = 7;

/** 1 for Monday to 7 for Sunday, as tables name them. The first day of all was a Thursday. */
export const weekdayOf = (seconds: number): number => ((dayOf(seconds) + 3) % 7) + 1;

/** The number of the week that an epoch second lies in. Weeks begin on Monday. */
export const weekOf = (seconds: number): number => Math.floor((dayOf(seconds) + 3) / 7);

/** The midnight that ends the week. */
export const nextWeek = (seconds: number): number => nextDay(seconds) + (7 - weekdayOf(seconds)) * DAY;

/** The server's date at an epoch second: its UTC fields tell it. */
export const dateAt = (seconds: number): Date => new Date((seconds + ZONE) * 1000);

/** The number of the month that an epoch second lies in. */
export function monthOf(seconds: number): number {
  const date = dateAt(seconds);
  return 12 * date.getUTCFullYear() + date.getUTCMonth();
}

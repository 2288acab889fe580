import { DAY, HOUR } from '#define/Time';

/** Days begin at midnight of the server's zone, UTC+8. */
export const ZONE = 8 * HOUR;

/** The number of the day that an epoch second lies in; daily counts compare it. */
export function dayOf(seconds: number): number {
  return Math.floor((seconds + ZONE) / DAY);
}

/** The midnight with which the day of an epoch second began. */
export const midnightBefore = (seconds: number): number => dayOf(seconds) * DAY - ZONE;

/** The first midnight after an epoch second. */
export const nextDay = (seconds: number): number => midnightBefore(seconds) + DAY;

/** The number of the week that an epoch second lies in. Weeks begin on Monday; the first day of all was a Thursday. */
export const weekOf = (seconds: number): number => Math.floor((dayOf(seconds) + 3) / 7);

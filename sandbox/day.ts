import { DAY, HOUR } from '#define/Time';

/** Days begin at midnight of the server's zone, UTC+8. */
const ZONE = 8 * HOUR;

/** The number of the day that an epoch second lies in; daily counts compare it. */
export function dayOf(seconds: number): number {
  return Math.floor((seconds + ZONE) / DAY);
}

/** The first midnight after an epoch second. */
export const nextDay = (seconds: number): number => (dayOf(seconds) + 1) * DAY - ZONE;

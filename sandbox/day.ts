import { DAY, HOUR } from '#define/Time';

/** Days begin at midnight of the server's zone, UTC+8. */
const ZONE = 8 * HOUR;

/** The number of the day that an epoch second lies in; daily counts compare it. */
export function dayOf(seconds: number): number {
  return Math.floor((seconds + ZONE) / DAY);
}

/** The first midnight after an epoch second. */
export const nextDay = (seconds: number): number => (dayOf(seconds) + 1) * DAY - ZONE;

/** The number of the week that an epoch second lies in. Weeks begin on Monday; the first day of all was a Thursday. */
export const weekOf = (seconds: number): number => Math.floor((dayOf(seconds) + 3) / 7);

/** The number of the month that an epoch second lies in. */
export function monthOf(seconds: number): number {
  const date = new Date((seconds + ZONE) * 1000);
  return 12 * date.getUTCFullYear() + date.getUTCMonth();
}

/** 1 for Monday to 7 for Sunday. */
export const weekdayOf = (seconds: number): number => ((dayOf(seconds) + 3) % 7) + 1;

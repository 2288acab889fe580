import { DAY } from '#define/Time';

/** Epoch seconds of the last midnight before `seconds`, in the device's time zone. */
export const getLocalMidnight = (seconds: number): number => new Date(seconds * 1000).setHours(0, 0, 0, 0) / 1000;

/** Number of midnights between `start` and `now`, in the device's time zone. */
export const countLocalDays = (start: number, now: number): number => Math.floor((now - getLocalMidnight(start)) / DAY);

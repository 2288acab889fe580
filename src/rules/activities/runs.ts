import { midnightBefore } from '#define/days';
import { DAY } from '#define/Time';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** From when to when an activity goes on, in epoch seconds. */
export interface Run {
  readonly startDt: number;
  readonly endDt: number;
}

/** What the runs of a player's own depend on. */
export interface Own {
  /** The midnight with which his first day began. */
  readonly firstDay: number;
  /** His last run of an activity that goes on until he has been through it. */
  last(code: Code): Run | undefined;
}

/** Gives the run at a moment, or else the next one; one that is over, or nothing, when no more will come. */
export type Runs = (now: number, own: Own, code: Code) => Run | undefined;

/** The first one was on 5 January 2026. It began at midnight of the server's zone. */
export const FIRST_MONDAY = 1_767_542_400;

/** The end of what has none. */
export const FOREVER = 4_102_444_800;

/** So many days out of each so many, counted from a moment on. */
function round(now: number, first: number, days: number, length: number): Run {
  const start = first + Math.floor((now - first) / (days * DAY)) * days * DAY;
  const startDt = now < start + length * DAY ? start : start + days * DAY;
  return { startDt, endDt: startDt + length * DAY };
}

/** The same, counted from the first Monday. */
export const cycle =
  (days: number, { from = 0, length = days }: { from?: number; length?: number } = {}): Runs =>
  (now) =>
    round(now, FIRST_MONDAY + from * DAY, days, length);

export const always: Runs = () => ({ startDt: FIRST_MONDAY, endDt: FOREVER });
export const everyDay = cycle(1);
export const everyWeek = cycle(7);

/** The first, second … of so many weeks, which then start again. */
export const week = (place: number, weeks: number): Runs => cycle(7 * weeks, { from: 7 * (place - 1), length: 7 });

/** From a day of the player's own on; his first one is day 1. */
export const fromDay =
  (day: number, length: number): Runs =>
  (_now, { firstDay }) => ({ startDt: firstDay + (day - 1) * DAY, endDt: firstDay + (day - 1 + length) * DAY });

/** Again and again from a day of the player's own on, each time with as long a pause. */
export const byTurnsFrom =
  (day: number, length: number): Runs =>
  (now, { firstDay }) => {
    const first = firstDay + (day - 1) * DAY;
    return round(Math.max(now, first), first, 2 * length, length);
  };

/** A run for each day of those. */
export const eachDayOf =
  (runs: Runs): Runs =>
  (now, own, code) => {
    const run = runs(now, own, code);
    const startDt = run && Math.max(run.startDt, midnightBefore(now));
    return startDt === undefined ? undefined : { startDt, endDt: startDt + DAY };
  };

/** The same runs, but not before a day of the player's own. */
export const notBefore =
  (day: number, runs: Runs): Runs =>
  (now, own, code) => {
    const first = own.firstDay + (day - 1) * DAY;
    const run = runs(Math.max(now, first), own, code);
    return run && { ...run, startDt: Math.max(run.startDt, first) };
  };

/** Once, from when it opens for the player until the end of the day on which he has been through it. */
export const untilDone: Runs = (now, own, code) => own.last(code) ?? { startDt: midnightBefore(now), endDt: FOREVER };

/** The same, from the day after another one. */
export const after =
  (other: Code): Runs =>
  (_now, own, code) =>
    own.last(code) ?? following(own.last(other));

/** The same again and again. */
export const againAfter =
  (other: Code): Runs =>
  (now, own, code) => {
    const last = own.last(code);
    return last && now < last.endDt ? last : following(last ?? own.last(other));
  };

const following = (run: Run | undefined): Run | undefined =>
  run && run.endDt < FOREVER ? { startDt: run.endDt, endDt: FOREVER } : undefined;

/** When the server offers it to the player: `offerRun` says from when to when. */
export const whenOffered: Runs = (_now, own, code) => own.last(code);

import { midnightBefore } from '#define/days';
import { DAY } from '#define/Time';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Start and end of an activity's run, in epoch seconds. */
export interface ActivityRun {
  readonly startDt: number;
  readonly endDt: number;
}

/** Dates of a player, for runs that are different for each player. */
export interface PlayerDates {
  /** Midnight at the start of the player's first day, in epoch seconds. */
  readonly firstDay: number;
  /** Returns the player's latest run of an activity that starts separately for each player. */
  lastRunOf(code: Code): ActivityRun | undefined;
}

/**
 * Function that returns the run at the time `now`, or the next run if none is active. If there is no next run either,
 * the function returns the last run or undefined.
 */
export type RunSchedule = (now: number, playerDates: PlayerDates, code: Code) => ActivityRun | undefined;

/** Monday, 5 January 2026, 00:00 in the server's time zone, in epoch seconds. */
export const FIRST_MONDAY = 1_767_542_400;

/** End of activities that run forever. */
export const FOREVER = 4_102_444_800;

/**
 * Returns the current run, or the next one if none is active. A run starts every `days` days and lasts `length` days.
 * `first` is the start of the first run.
 */
function getRepeatingRun(now: number, first: number, days: number, length: number): ActivityRun {
  const start = first + Math.floor((now - first) / (days * DAY)) * days * DAY;
  const startDt = now < start + length * DAY ? start : start + days * DAY;
  return { startDt, endDt: startDt + length * DAY };
}

/** Runs of `length` days that repeat every `days` days. The first one starts `from` days after `FIRST_MONDAY`. */
export const repeatEvery =
  (days: number, { from = 0, length = days }: { from?: number; length?: number } = {}): RunSchedule =>
  (now) =>
    getRepeatingRun(now, FIRST_MONDAY + from * DAY, days, length);

export const always: RunSchedule = () => ({ startDt: FIRST_MONDAY, endDt: FOREVER });
export const everyDay = repeatEvery(1);
export const everyWeek = repeatEvery(7);

/**
 * Runs of one week that repeat every `weeks` weeks. `position` is the number of the week within these `weeks` weeks,
 * starting at 1.
 */
export const weekOfCycle = (position: number, weeks: number): RunSchedule =>
  repeatEvery(7 * weeks, { from: 7 * (position - 1), length: 7 });

/** A single run that starts on day number `day` of the player. Day 1 is the player's first day in the game. */
export const fromPlayerDay =
  (day: number, length: number): RunSchedule =>
  (_now, { firstDay }) => ({ startDt: firstDay + (day - 1) * DAY, endDt: firstDay + (day - 1 + length) * DAY });

/**
 * Repeated runs. The first one starts on day number `day` of the player. The breaks between the runs are as long as the
 * runs.
 */
export const alternatingFromPlayerDay =
  (day: number, length: number): RunSchedule =>
  (now, { firstDay }) => {
    const first = firstDay + (day - 1) * DAY;
    return getRepeatingRun(Math.max(now, first), first, 2 * length, length);
  };

/** Splits runs into one run for each day. */
export const eachDayOf =
  (runs: RunSchedule): RunSchedule =>
  (now, playerDates, code) => {
    const run = runs(now, playerDates, code);
    const startDt = run && Math.max(run.startDt, midnightBefore(now));
    return startDt === undefined ? undefined : { startDt, endDt: startDt + DAY };
  };

/** The given runs, but without the time before day number `day` of the player. */
export const notBeforePlayerDay =
  (day: number, runs: RunSchedule): RunSchedule =>
  (now, playerDates, code) => {
    const first = playerDates.firstDay + (day - 1) * DAY;
    const run = runs(Math.max(now, first), playerDates, code);
    return run && { ...run, startDt: Math.max(run.startDt, first) };
  };

/**
 * A single run. It starts when the activity opens for the player, and ends with the day on which the player completes
 * it.
 */
export const untilDone: RunSchedule = (now, playerDates, code) =>
  playerDates.lastRunOf(code) ?? { startDt: midnightBefore(now), endDt: FOREVER };

/**
 * A single run that starts when the player's run of another activity has ended, and lasts until the player completes
 * it.
 */
export const afterEndOf =
  (other: Code): RunSchedule =>
  (_now, playerDates, code) =>
    playerDates.lastRunOf(code) ?? getOpenEndedRunAfter(playerDates.lastRunOf(other));

/**
 * Repeated runs. Each one lasts until the player completes it. The first one starts when the player's run of another
 * activity has ended.
 */
export const repeatedAfterEndOf =
  (other: Code): RunSchedule =>
  (now, playerDates, code) => {
    const last = playerDates.lastRunOf(code);
    return last && now < last.endDt ? last : getOpenEndedRunAfter(last ?? playerDates.lastRunOf(other));
  };

const getOpenEndedRunAfter = (run: ActivityRun | undefined): ActivityRun | undefined =>
  run && run.endDt < FOREVER ? { startDt: run.endDt, endDt: FOREVER } : undefined;

/** A run that starts when the server makes an offer to the player. `offerRun` sets its start and end. */
export const whenOffered: RunSchedule = (_now, playerDates, code) => playerDates.lastRunOf(code);

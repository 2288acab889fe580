import { midnightBefore, weekdayOf } from '#define/days';
import { DAY, HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import type { ActivityTask } from './tasks';

/** Activities with tasks in the host's community, and in live streaming. Their tasks start again each day. */
export const COMMUNITY_ACTIVITIES = [Code.GameCommunityTask, Code.LiveTask] as const;
export type CommunityCode = (typeof COMMUNITY_ACTIVITIES)[number];

/** Total number of times that the player has done something, as reported by the host. */
export type ReportedTotal = readonly [deed: TaskSubType, total: number];

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<CommunityCode, { data: { readonly tasks: readonly ActivityTask[] } }> {}
}

/**
 * Number of sign-in days in the community. The days needn't be consecutive. After the last day, the player starts with
 * the first one again.
 */
export const SIGN_IN_DAYS = 7;
/** Highest position that a sign-in day can have in the task list. Daily tasks have higher positions. */
export const LAST_SIGN_IN_POSITION = 40;

/** Returns the sign-in day that a task code stands for; undefined if the code belongs to a daily task. */
export function signInDayOf(code: number): number | undefined {
  const position = code % 100;
  return position <= LAST_SIGN_IN_POSITION ? position : undefined;
}

/** Returns the activity to which a type of task belongs. */
export const communityActivityOf = (taskType: TaskSubType): CommunityCode =>
  taskType === TaskSubType.LiveStateDuration ? Code.LiveTask : Code.GameCommunityTask;

interface LastReport {
  readonly total: number;
  readonly day: number;
}

/**
 * Returns the increase of a total that the host reports, and the `last` report for the next call. A smaller total on
 * the same day is outdated and ignored. On a new day, the host may have restarted its count. Visits count once a day.
 */
export function countReportedTotal(
  [taskType, reportedTotal]: ReportedTotal,
  day: number,
  last: LastReport = { total: 0, day },
  maxIncrease = Number.POSITIVE_INFINITY,
): { increase: number; lastReport: LastReport } {
  const isSameDay = last.day === day;
  const newDayBaseline = taskType === TaskSubType.ActivityGameCommunitySignIn ? 0 : Math.min(last.total, reportedTotal);
  const baseline = isSameDay ? last.total : newDayBaseline;
  const increase = Math.max(0, Math.min(reportedTotal - baseline, maxIncrease));
  return { increase, lastReport: { total: baseline + increase, day } };
}

/** Weekday of the official stream. */
const FRIDAY = 5;
/** Seconds from midnight to the start of the official stream. */
const STREAM_START = 20 * HOUR;
export const STREAM_DURATION = HOUR;

/** Returns the start of the current official stream, or else of the next one. */
export function getOfficialStreamStart(now: number): number {
  const start = midnightBefore(now) + (FRIDAY - weekdayOf(now)) * DAY + STREAM_START;
  return now < start + STREAM_DURATION ? start : start + 7 * DAY;
}

import { midnightBefore, weekdayOf } from '#define/days';
import { DAY, HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import type { ActivityTask } from './tasks';

/** What a player does in the community of his host, and before those who watch him play. Both begin anew each day. */
export const CLUBS = [Code.GameCommunityTask, Code.LiveTask] as const;
export type ClubCode = (typeof CLUBS)[number];

/** How often the player has done something in all, as his host tells. */
export type ClubTotal = readonly [deed: Deed, total: number];

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<ClubCode, { data: { readonly tasks: readonly ActivityTask[] } }> {}
}

/** Days on which the player has come to the community. They needn't follow one another, and after the last one they begin anew. */
export const CLUB_DAYS = 7;
/** Tasks of the day have their places after this one. */
export const FIRST_CLUB_TASK = 40;

/** The day of the sign-in that a row stands for; nothing for a task of the day. */
export function clubDayOf(code: number): number | undefined {
  const place = code % 100;
  return place <= FIRST_CLUB_TASK ? place : undefined;
}

/** What is counted for an activity. */
export const clubOf = (deed: Deed): ClubCode =>
  deed === Deed.LiveStateDuration ? Code.LiveTask : Code.GameCommunityTask;

interface Heard {
  readonly total: number;
  readonly day: number;
}

/**
 * Takes a total that the host has told: gives what is new of it, and what to remember. Within a day a smaller one is late and
 * brings nothing; on another day the host may have begun anew. Of visits he says only that there was one.
 */
export function hearTotal(
  [deed, told]: ClubTotal,
  day: number,
  last: Heard = { total: 0, day },
  most = Number.POSITIVE_INFINITY,
): { more: number; heard: Heard } {
  const isSameDay = last.day === day;
  const fresh = deed === Deed.ActivityGameCommunitySignIn ? 0 : Math.min(last.total, told);
  const before = isSameDay ? last.total : fresh;
  const more = Math.max(0, Math.min(told - before, most));
  return { more, heard: { total: before + more, day } };
}

/** The official stream comes each Friday, at eight in the evening. */
const FRIDAY = 5;
const EVENING = 20 * HOUR;
export const STREAM_TIME = HOUR;

/** When the official stream begins that goes on, or comes next. */
export function officialStream(now: number): number {
  const start = midnightBefore(now) + (FRIDAY - weekdayOf(now)) * DAY + EVENING;
  return now < start + STREAM_TIME ? start : start + 7 * DAY;
}

import { type ClockTime, EntranceTimeLO, type OpeningHours } from '#config/tables/activity';
import { midnightBefore, SUNDAY, weekdayOf } from '#define/days';
import { DAY, HOUR, MINUTE } from '#define/Time';
import { Json } from '#extension/collection/Json';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** Opening hours in epoch seconds. `until` is the last second in which the module is open. */
interface OpeningPeriod {
  readonly from: number;
  readonly until: number;
}

type DayRule = (weekdays: readonly number[], today: number) => boolean;

const isInWeekdayRange: DayRule = (weekdays, today) => today >= Math.min(...weekdays) && today <= Math.max(...weekdays);

/**
 * Rules for the days on which a module is open. Modules without a rule are open from the first to the last weekday in
 * their table row.
 */
const DAY_RULES: Readonly<Record<number, DayRule | undefined>> = {
  [Module.TrialBoss]: (weekdays, today) => weekdays.includes(today),
  // Closed on Sundays, when the server evaluates the past week.
  [Module.Canyon]: (weekdays, today) => today !== SUNDAY && isInWeekdayRange(weekdays, today),
};

const ALWAYS_OPEN: OpeningHours = [
  [0, 0, 0],
  [24, 0, 0],
  [1, 2, 3, 4, 5, 6, SUNDAY],
];

/** Returns a clock time on a certain day in epoch seconds. `day` is any time on that day. */
export const getTimeOnDay = (day: number, [hours, minutes, seconds]: ClockTime): number =>
  midnightBefore(day) + hours * HOUR + minutes * MINUTE + seconds;

/** Returns the opening hours of a module on a day. `day` is any time on that day. */
export function getOpeningHoursOn(moduleId: number, day: number): OpeningPeriod[] {
  const row = EntranceTimeLO.get(moduleId);
  const periods = row ? (Json.parse(row.timeConfig) ?? []) : [ALWAYS_OPEN];
  const isOpenOn = DAY_RULES[moduleId] ?? isInWeekdayRange;
  return periods
    .filter(([, , weekdays]) => isOpenOn(weekdays, weekdayOf(day)))
    .map(([open, close]) => ({ from: getTimeOnDay(day, open), until: getTimeOnDay(day, close) }));
}

/** Returns the current opening hours of a module, or the next ones. */
export function getOpeningHours(moduleId: number, now: number): OpeningPeriod | undefined {
  const currentSecond = Math.floor(now);
  for (let days = 0; days <= 7; days++) {
    const hours = getOpeningHoursOn(moduleId, currentSecond + days * DAY).find(({ until }) => until >= currentSecond);
    if (hours) return hours;
  }
  return undefined;
}

export const isEntranceOpen = (moduleId: number, now: number): boolean =>
  (getOpeningHours(moduleId, now)?.from ?? Number.POSITIVE_INFINITY) <= now;

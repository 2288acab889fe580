import { type ClockTime, EntranceTimeLO, type OpeningWindow } from '#config/tables/activity';
import { midnightBefore, SUNDAY, weekdayOf } from '#define/days';
import { DAY, HOUR, MINUTE } from '#define/Time';
import { Json } from '#extension/collection/Json';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** In epoch seconds. The last one is still open. */
interface Hours {
  readonly from: number;
  readonly until: number;
}

type DayRule = (weekdays: readonly number[], today: number) => boolean;

const firstToLast: DayRule = (weekdays, today) => today >= Math.min(...weekdays) && today <= Math.max(...weekdays);

/** How modes read the weekdays of their rows, if not from the first to the last. */
const DAY_RULES: Readonly<Record<number, DayRule | undefined>> = {
  [Module.TrialBoss]: (weekdays, today) => weekdays.includes(today),
  // The server settles its week before Sunday.
  [Module.Canyon]: (weekdays, today) => today !== SUNDAY && firstToLast(weekdays, today),
};

const ALWAYS: OpeningWindow = [
  [0, 0, 0],
  [24, 0, 0],
  [1, 2, 3, 4, 5, 6, SUNDAY],
];

/** The moment at which it is so late on the day of another one. */
export const momentOf = (day: number, [hours, minutes, seconds]: ClockTime): number =>
  midnightBefore(day) + hours * HOUR + minutes * MINUTE + seconds;

/** When the entrance of a module opens on the day of a moment. */
export function hoursOn(moduleId: number, day: number): Hours[] {
  const row = EntranceTimeLO.get(moduleId);
  const windows = row ? (Json.parse(row.timeConfig) ?? []) : [ALWAYS];
  const isDay = DAY_RULES[moduleId] ?? firstToLast;
  return windows
    .filter(([, , weekdays]) => isDay(weekdays, weekdayOf(day)))
    .map(([open, close]) => ({ from: momentOf(day, open), until: momentOf(day, close) }));
}

/** The opening hours that a moment lies in, or else the next ones. */
export function openingHours(moduleId: number, now: number): Hours | undefined {
  const second = Math.floor(now);
  for (let days = 0; days <= 7; days++) {
    const hours = hoursOn(moduleId, second + days * DAY).find(({ until }) => until >= second);
    if (hours) return hours;
  }
  return undefined;
}

export const isEntranceOpen = (moduleId: number, now: number): boolean =>
  (openingHours(moduleId, now)?.from ?? Number.POSITIVE_INFINITY) <= now;

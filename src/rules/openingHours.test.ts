/*
 * Checks the opening hours of modules against a table of cases, each with a weekday list, a
 * current time and the period expected. Every case replaces the table row with one made up here,
 * so the results depend on the day rules in the code and not on the real configuration. Both
 * exported queries run on the same row and time.
 */
import { expect, test, vi } from 'vitest';
import { EntranceTimeLO, type OpeningHours } from '#config/tables/activity';
import { DAY, HOUR } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { getOpeningHours, isEntranceOpen } from './openingHours';

const { Canyon, TrialBoss, SeasonArena } = Module;
/**
 * Sunday has to be 7, not 0, because `weekdayTime` counts from the epoch, a Thursday: Monday gives
 * day 3 + 1 = 4, Sunday day 10.
 */
const [MONDAY, TUESDAY, SATURDAY, SUNDAY] = [1, 2, 6, 7];

/** Returns the time of an hour on a weekday, in epoch seconds. Hours above 24 are on the following days. */
const weekdayTime = (weekday: number, hours: number) => (3 + weekday) * DAY + (hours - 8) * HOUR;

// biome-ignore format: one case a line
test.each<[string, Module, weekdays: number[], now: number, opens: number, closes: number]>([
  ['before it opens', Canyon, [1, 6], weekdayTime(MONDAY, 9), weekdayTime(MONDAY, 12), weekdayTime(MONDAY, 14)],
  ['while it is open', Canyon, [1, 6], weekdayTime(MONDAY, 13), weekdayTime(MONDAY, 12), weekdayTime(MONDAY, 14)],
  ['in its last second', Canyon, [1, 6], weekdayTime(MONDAY, 14) + 0.9, weekdayTime(MONDAY, 12), weekdayTime(MONDAY, 14)],
  ['on days between the first and the last', Canyon, [1, 6], weekdayTime(TUESDAY, 13), weekdayTime(TUESDAY, 12), weekdayTime(TUESDAY, 14)],
  ['skips Sunday, even if the row includes it', Canyon, [1, 7], weekdayTime(SATURDAY, 15), weekdayTime(MONDAY + 7, 12), weekdayTime(MONDAY + 7, 14)],
  ['the arena is open on Sundays', SeasonArena, [1, 7], weekdayTime(SATURDAY, 15), weekdayTime(SUNDAY, 12), weekdayTime(SUNDAY, 14)],
  ['the trial boss appears only on the listed weekdays', TrialBoss, [1, 6], weekdayTime(TUESDAY, 13), weekdayTime(SATURDAY, 12), weekdayTime(SATURDAY, 14)],
])('opening hours: %s', (_, moduleId, weekdays, now, from, until) => {
  const periods: OpeningHours[] = [[[12, 0, 0], [14, 0, 0], weekdays]];
  const row = { id: moduleId, moduleId, imgBg: '', rewards: '', timeGaoLiang: '', desc: '' };
  // `timeConfig` is JSON text in the table, so the periods are serialized for the code to parse.
  const tableSpy = vi.spyOn(EntranceTimeLO, 'get').mockReturnValue({ ...row, timeConfig: JSON.stringify(periods) });
  const result = [getOpeningHours(moduleId, now), isEntranceOpen(moduleId, now)];
  // Restored before the assertion, so that a failing case doesn't leave its row to the next one.
  tableSpy.mockRestore();
  expect(result).toEqual([{ from, until }, from <= now]);
});

import { expect, test } from 'vitest';
import { nextDay, nextWeek, weekdayOf, weekOf } from './days';

const toEpochSeconds = (time: string) => Date.parse(`${time}+08:00`) / 1000;

test.each([
  ['2026-12-27T23:59:59', 7, '2026-12-28T00:00:00'],
  ['2026-12-28T00:00:00', 1, '2027-01-04T00:00:00'],
  ['2027-01-02T12:00:00', 6, '2027-01-04T00:00:00'],
])('%s is weekday %i, and its week ends at %s', (time, weekday, end) => {
  expect([weekdayOf(toEpochSeconds(time)), nextWeek(toEpochSeconds(time))]).toEqual([weekday, toEpochSeconds(end)]);
  expect([
    weekOf(toEpochSeconds(end)) - weekOf(toEpochSeconds(time)),
    weekdayOf(nextDay(toEpochSeconds(time))),
  ]).toEqual([1, (weekday % 7) + 1]);
});

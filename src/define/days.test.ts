import { expect, test } from 'vitest';
import { nextDay, nextWeek, weekdayOf, weekOf } from './days';

const at = (time: string) => Date.parse(`${time}+08:00`) / 1000;

test.each([
  ['2026-12-27T23:59:59', 7, '2026-12-28T00:00:00'],
  ['2026-12-28T00:00:00', 1, '2027-01-04T00:00:00'],
  ['2027-01-02T12:00:00', 6, '2027-01-04T00:00:00'],
])('%s is weekday %i, and its week ends at %s', (time, weekday, end) => {
  expect([weekdayOf(at(time)), nextWeek(at(time))]).toEqual([weekday, at(end)]);
  expect([weekOf(at(end)) - weekOf(at(time)), weekdayOf(nextDay(at(time)))]).toEqual([1, (weekday % 7) + 1]);
});

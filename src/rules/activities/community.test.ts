/*
 * Checks how totals reported by the host turn into increases, and when the official stream starts.
 * The counting function keeps no state, so the tests hand each returned report to the next call.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR } from '#define/Time';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countReportedTotal, getOfficialStreamStart } from './community';
import { FIRST_MONDAY } from './runs';

const LIKE = TaskSubType.ActivityGameCommunityLike;
const VISIT = TaskSubType.ActivityGameCommunitySignIn;

/** A day, the total that the host reports on it, and the increase that should be counted. */
type HostReport = readonly [day: number, told: number, more: number];

test.each<[what: string, deed: TaskSubType, news: readonly HostReport[]]>([
  [
    'totals grow',
    LIKE,
    [
      [1, 2, 2],
      [1, 3, 1],
      [2, 5, 2],
    ],
  ],
  [
    'reports that arrive twice or late',
    LIKE,
    [
      [1, 2, 2],
      [1, 2, 0],
      [1, 1, 0],
      [1, 2, 0],
      [1, 3, 1],
    ],
  ],
  [
    'yesterday’s total reported after midnight',
    LIKE,
    [
      [1, 4, 4],
      [2, 4, 0],
      [2, 5, 1],
    ],
  ],
  [
    'a host that restarts its count at midnight',
    LIKE,
    [
      [1, 40, 40],
      [2, 1, 0],
      [2, 2, 1],
      [2, 1, 0],
    ],
  ],
  [
    'visits, for which the host reports no total',
    VISIT,
    [
      [1, 1, 1],
      [1, 1, 0],
      [2, 1, 1],
      [2, 1, 0],
    ],
  ],
])('counts the increase of totals that the host reports: %s', (_, deed, reports) => {
  // Undefined at first, so that the default of `countReportedTotal` applies: a total of 0 on the
  // same day.
  let last: ReturnType<typeof countReportedTotal>['lastReport'] | undefined;
  for (const [day, total, increase] of reports) {
    const result = countReportedTotal([deed, total], day, last);
    expect(result.increase).toBe(increase);
    last = result.lastReport;
  }
});

test('counts no more minutes than have passed since the last report', () => {
  // The limit of 10 also caps the stored total. The second call therefore counts from 10, and 60 -
  // 10 = 50 stays below its limit of 90.
  const first = countReportedTotal([TaskSubType.LiveStateDuration, 60], 1, undefined, 10);
  expect([
    first.increase,
    countReportedTotal([TaskSubType.LiveStateDuration, 60], 1, first.lastReport, 90).increase,
  ]).toEqual([10, 50]);
});

test('the official stream is on Friday, and the next one a week later', () => {
  const friday = FIRST_MONDAY + 4 * DAY + 20 * HOUR;
  // Monday evening, the start, the last second, the end and the next start. The end is exclusive:
  // at `friday + HOUR`, the result is already a week later.
  const times = [friday - 4 * DAY, friday, friday + HOUR - 1, friday + HOUR, friday + 7 * DAY];
  expect(times.map((now) => (getOfficialStreamStart(now) - friday) / DAY)).toEqual([0, 0, 0, 7, 7]);
});

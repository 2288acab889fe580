/*
 * Checks that a message's age is counted in calendar days of the player's time zone, not in spans
 * of 24 hours: the same twenty minutes are within today in Shanghai but reach back to yesterday in
 * London.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { getTimeStr } from './chatTimes';

afterEach(() => vi.restoreAllMocks());

const epochSeconds = (text: string): number => Date.parse(text) / 1000;

test.each([
  ['Shanghai', -480, '2026-01-05T00:10Z', '2026-01-04T23:50Z', '今天 7:50'],
  ['Shanghai', -480, '2026-01-04T16:10Z', '2026-01-04T15:59Z', '昨天 23:59'],
  ['London', 0, '2026-01-05T00:10Z', '2026-01-04T23:50Z', '昨天 23:50'],
  ['London', 0, '2026-01-05T12:00Z', '2026-01-05T12:05Z', '今天 12:05'],
  ['London', 0, '2026-01-05T00:10Z', '2026-01-03T09:05Z', '前天 9:05'],
  ['London', 0, '2026-01-05T00:10Z', '2026-01-02T23:59Z', '3天前'],
])('in %s (%i) at %s, a message sent at %s is dated %s', (_place, offset, now, sent, text) => {
  // The offset is UTC minus local time in minutes, so -480 puts Shanghai eight hours ahead.
  vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset);
  expect(getTimeStr(epochSeconds(sent), epochSeconds(now))).toBe(text);
});

/*
 * Checks the device clock against a mocked `Date.now` that jumps in both directions.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { clock, useClock } from './Clock';

const HOUR = 3_600_000;

afterEach(() => {
  vi.restoreAllMocks();
  useClock(null);
});

test('time never goes back or stops, even if the clock of the device is changed', () => {
  let date = 10 * HOUR;
  vi.spyOn(Date, 'now').mockImplementation(() => date);
  useClock(null);
  const start = clock.now();
  /** Milliseconds that pass in the game while the device's clock changes by `change`. */
  const elapsed = (change: number) => {
    const before = clock.now();
    date += change;
    return clock.now() - before;
  };
  // The first jump back raises the correction to one hour, the second to two, and steps forward
  // count in full.
  expect([16, -HOUR, 16, HOUR, 16, -HOUR, 16].map(elapsed)).toEqual([16, 0, 16, HOUR, 16, 0, 16]);
  date = start;
  // A new clock starts without the correction.
  useClock(null);
  expect(clock.now()).toBe(start);
});

import { afterEach, expect, test, vi } from 'vitest';
import { clock, useClock } from './Clock';

const hour = 3_600_000;

afterEach(() => {
  vi.restoreAllMocks();
  useClock(null);
});

test("however often the device's clock is set anew, time never goes back and never stands still", () => {
  let date = 10 * hour;
  vi.spyOn(Date, 'now').mockImplementation(() => date);
  useClock(null);
  const start = clock.now();
  /** What passes for the game while the device's clock goes on by so much. */
  const passed = (change: number) => {
    const before = clock.now();
    date += change;
    return clock.now() - before;
  };
  expect([16, -hour, 16, hour, 16, -hour, 16].map(passed)).toEqual([16, 0, 16, hour, 16, 0, 16]);
  date = start;
  useClock(null);
  expect(clock.now()).toBe(start);
});

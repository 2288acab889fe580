import { beforeEach, vi } from 'vitest';
import { ManualClock } from '#engine/frame/Clock';
import { pointer } from '#engine/input/Pointer';
import { clearSingletons } from '#extension/base/singleton';

// Removes all singletons of the previous test file, because their timers would go on running in the same worker.
clearSingletons();

// Sets the system time to the start time of the manual clock, so that no test runs past midnight. Also forgets the last
// touch, so that the first tap doesn't count as a double tap.
beforeEach(() => {
  vi.setSystemTime(new ManualClock().now());
  pointer.reset();
});

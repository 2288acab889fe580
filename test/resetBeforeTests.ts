import { beforeEach, vi } from 'vitest';
import { ManualClock } from '#engine/frame/Clock';
import { pointer } from '#engine/input/Pointer';
import { clearSingletons } from '#extension/base/singleton';

// Removes the timers of the previous test file, because test files share a worker. Also prevents the first tap from
// counting as a double tap.
clearSingletons();
pointer.step(1);

// Sets the system time to the start time of the manual clock, so that no test runs over midnight. Also forgets the last
// touch.
beforeEach(() => {
  vi.setSystemTime(new ManualClock().now());
  pointer.lastDownTime = 0;
});

import { beforeEach, vi } from 'vitest';
import { ManualClock } from '#engine/frame/Clock';
import { pointer } from '#engine/input/Pointer';
import { forgetSingletons } from '#extension/base/singleton';

// Files share a worker: none finds the timers of another one, and its first tap is no second tap after the last of another.
forgetSingletons();
pointer.step(1);

// Midnight comes in no test: whatever has no clock of its own stands at the moment at which the others begin. Nobody has touched
// anything by then.
beforeEach(() => {
  vi.setSystemTime(new ManualClock().now());
  pointer.lastDown = 0;
});

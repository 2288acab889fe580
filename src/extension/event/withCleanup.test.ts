/*
 * Checks that `cleanUp` ends what an object has started, by counting calls, listeners and timers.
 * Time passes only through `UpdateMgr.Ins.onUpdate`, so the test doesn't have to wait.
 */
import { expect, test } from 'vitest';
import { TimeMgr } from '../time/TimeMgr';
import { UpdateMgr } from '../time/UpdateMgr';
import { Listener } from './Listener';
import { withCleanup } from './withCleanup';
import type { EventMap } from './withEvents';

class TestView extends withCleanup(Object) {
  calls: string[] = [];
  onEvent(type: string) {
    this.calls.push(type);
  }
  onTimer() {
    this.calls.push('tick');
  }
}

test('subscriptions and timers end with their owner, and can be started again', () => {
  const source = new Listener<EventMap>();
  const view = new TestView();
  const timerCount = TimeMgr.Ins.size;
  // The second round proves that an object can be used again after `cleanUp`.
  for (const _ of [1, 2]) {
    view.calls = [];
    view.listen(source, 'event', view.onEvent);
    // The repeated subscription is ignored, so one dispatch records 'event' once.
    view.listen(source, 'event', view.onEvent);
    view.runLater(1, view.onTimer);
    view.runEvery(1, view.onTimer);
    view.runAtServerTime(Number.MAX_SAFE_INTEGER, view.onTimer);
    view.addCleanup(() => view.calls.push('ended'));
    view.addCleanup(() => view.calls.push('ended before'))();

    source.dispatchEvent('event');
    UpdateMgr.Ins.onUpdate(1);
    // Three timers are now pending: this one, the interval and the one at a server time that is
    // never reached. `cleanUp` has to remove them, or the last update would add ticks.
    view.runLater(1, view.onTimer);
    view.cleanUp();
    source.dispatchEvent('event');
    UpdateMgr.Ins.onUpdate(1);
    expect(view.calls).toEqual(['event', 'tick', 'tick', 'ended']);
    expect([source.listenerCount, TimeMgr.Ins.size]).toEqual([0, timerCount]);
  }
});

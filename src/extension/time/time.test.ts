import { afterEach, expect, test } from 'vitest';
import { Log } from '#engine/base/Log';
import { TimeMgr } from './TimeMgr';
import { UpdateMgr } from './UpdateMgr';

const time = TimeMgr.Ins;
const frames = UpdateMgr.Ins;
afterEach(() => Log.setSink(null));

function step(dt: number, times = 1): void {
  for (let i = 0; i < times; i++) {
    frames.onUpdate(dt);
    frames.onLateUpdate(dt);
  }
}

test('handlers run once per frame; those added or removed during a frame do not run in it', () => {
  const errors: unknown[] = [];
  Log.setSink((_, values) => errors.push(values.at(-1)));
  const calls: string[] = [];
  const added = { onUpdate: () => calls.push('added') };
  const removed = { onUpdate: () => calls.push('removed') };
  const first = {
    onUpdate(dt: number) {
      calls.push(`first ${dt}`);
      frames.removeUpdateHandler(first);
      frames.removeUpdateHandler(removed);
      frames.addUpdateHandler(added);
    },
  };
  const broken = {
    onUpdate() {
      throw 'broken';
    },
  };
  const handlers = [first, first, broken, removed];
  for (const handler of handlers) frames.addUpdateHandler(handler);
  frames.removeUpdateHandler(undefined);
  frames.removeUpdateHandler({ onUpdate() {} });

  frames.onUpdate(0.5);
  expect(calls).toEqual(['first 0.5']);
  frames.onUpdate(0.5);
  expect(calls).toEqual(['first 0.5', 'added']);
  expect(errors).toEqual(['broken']);
  for (const handler of [broken, added]) frames.removeUpdateHandler(handler);
});

test('timers run when they are due, in the order of their times', () => {
  const calls: string[] = [];
  time.callLater(1, () => calls.push('later'));
  time.callLater(0.5, () => calls.push('sooner'));
  const every = time.callInterval(1, () => calls.push('every'));
  step(0.1, 9);
  expect(calls).toEqual(['sooner']);
  step(0.1);
  expect(calls).toEqual(['sooner', 'later', 'every']);
  step(5);
  step(1);
  expect(calls.slice(3)).toEqual(['every', 'every']);
  time.remove(every);
  step(5);
  expect(calls).toHaveLength(5);
});

test('a timer may schedule and remove timers, including itself', () => {
  const calls: string[] = [];
  const again = () => {
    calls.push('again');
    if (calls.length < 3) time.callLater(0, again);
  };
  time.callLater(0, again);
  step(0);
  expect(calls).toEqual(['again']);
  step(0, 3);
  expect(calls).toHaveLength(3);

  const victim = time.callLater(0, () => calls.push('victim'));
  time.callLater(-1, () => time.remove(victim));
  const self = time.callInterval(0, () => {
    calls.push('self');
    time.remove(self);
  });
  step(1, 2);
  expect(calls.slice(3)).toEqual(['self']);
  for (const id of [0, -1, self, undefined]) time.remove(id);
});

test('callAt follows the clock of the server, even if no frames ran for a long time', () => {
  const calls: string[] = [];
  let now = 1000;
  const { getServerTime } = time;
  time.getServerTime = () => now;
  time.callAt(1010, () => calls.push('moment'));
  time.callAt(900, () => calls.push('past'));
  const removed = time.callAt(1005, () => calls.push('removed'));
  step(0.1);
  expect(calls).toEqual(['past']);
  step(60);
  time.remove(removed);
  expect(calls).toHaveLength(1);
  now = 5000;
  time.callLater(0.1, () => calls.push('later'));
  step(0.1, 3);
  expect(calls).toEqual(['past', 'moment', 'later']);
  time.getServerTime = getServerTime;
});

test('callFew waits until the current changes have been laid out', () => {
  const calls: string[] = [];
  // Scheduled between two frames, so the next update still comes before the layout.
  const id = time.callFew(() => {
    calls.push('measured');
    time.remove(id);
    time.callFew(() => calls.push('again'));
  });
  frames.onUpdate(0.1);
  expect(calls).toEqual([]);
  frames.onLateUpdate(0.1);
  step(0.1);
  expect(calls).toEqual(['measured']);
  step(0.1);
  expect(calls).toEqual(['measured', 'again']);
});

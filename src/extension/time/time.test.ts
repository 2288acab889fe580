import { afterEach, expect, test } from 'vitest';
import { Log } from '#engine/base/Log';
import { TimeMgr } from './TimeMgr';
import { UpdateMgr } from './UpdateMgr';

const timeMgr = TimeMgr.Ins;
const updateMgr = UpdateMgr.Ins;
afterEach(() => Log.setSink(null));

function step(dt: number, times = 1): void {
  for (let i = 0; i < times; i++) {
    updateMgr.onUpdate(dt);
    updateMgr.onLateUpdate(dt);
  }
}

test('handlers run once per frame; those added or removed during a frame do not run in it', () => {
  const errors: unknown[] = [];
  Log.setSink((_, values) => errors.push(values.at(-1)));
  const calls: string[] = [];
  const addedHandler = { onUpdate: () => calls.push('added') };
  const removed = { onUpdate: () => calls.push('removed') };
  const selfRemovingHandler = {
    onUpdate(dt: number) {
      calls.push(`first ${dt}`);
      updateMgr.removeUpdateHandler(selfRemovingHandler);
      updateMgr.removeUpdateHandler(removed);
      updateMgr.addUpdateHandler(addedHandler);
    },
  };
  const failingHandler = {
    onUpdate() {
      throw 'broken';
    },
  };
  const handlers = [selfRemovingHandler, selfRemovingHandler, failingHandler, removed];
  for (const handler of handlers) updateMgr.addUpdateHandler(handler);
  updateMgr.removeUpdateHandler(undefined);
  updateMgr.removeUpdateHandler({ onUpdate() {} });

  updateMgr.onUpdate(0.5);
  expect(calls).toEqual(['first 0.5']);
  updateMgr.onUpdate(0.5);
  expect(calls).toEqual(['first 0.5', 'added']);
  expect(errors).toEqual(['broken']);
  for (const handler of [failingHandler, addedHandler]) updateMgr.removeUpdateHandler(handler);
});

test('timers run when they are due, in the order of their times', () => {
  const calls: string[] = [];
  timeMgr.callLater(1, () => calls.push('later'));
  timeMgr.callLater(0.5, () => calls.push('sooner'));
  const intervalTimer = timeMgr.callInterval(1, () => calls.push('every'));
  step(0.1, 9);
  expect(calls).toEqual(['sooner']);
  step(0.1);
  expect(calls).toEqual(['sooner', 'later', 'every']);
  step(5);
  step(1);
  expect(calls.slice(3)).toEqual(['every', 'every']);
  timeMgr.remove(intervalTimer);
  step(5);
  expect(calls).toHaveLength(5);
});

test('a timer may schedule and remove timers, including itself', () => {
  const calls: string[] = [];
  const scheduleAgain = () => {
    calls.push('again');
    if (calls.length < 3) timeMgr.callLater(0, scheduleAgain);
  };
  timeMgr.callLater(0, scheduleAgain);
  step(0);
  expect(calls).toEqual(['again']);
  step(0, 3);
  expect(calls).toHaveLength(3);

  const removedTimer = timeMgr.callLater(0, () => calls.push('victim'));
  timeMgr.callLater(-1, () => timeMgr.remove(removedTimer));
  const endlessTimer = timeMgr.callInterval(0, () => {
    calls.push('self');
    timeMgr.remove(endlessTimer);
  });
  step(1, 2);
  expect(calls.slice(3)).toEqual(['self']);
  for (const id of [0, -1, endlessTimer, undefined]) timeMgr.remove(id);
});

test('callAt follows the clock of the server, even if no frames ran for a long time', () => {
  const calls: string[] = [];
  let now = 1000;
  const { getServerTime } = timeMgr;
  timeMgr.getServerTime = () => now;
  timeMgr.callAt(1010, () => calls.push('moment'));
  timeMgr.callAt(900, () => calls.push('past'));
  const removed = timeMgr.callAt(1005, () => calls.push('removed'));
  step(0.1);
  expect(calls).toEqual(['past']);
  step(60);
  timeMgr.remove(removed);
  expect(calls).toHaveLength(1);
  now = 5000;
  timeMgr.callLater(0.1, () => calls.push('later'));
  step(0.1, 3);
  expect(calls).toEqual(['past', 'moment', 'later']);
  timeMgr.getServerTime = getServerTime;
});

test('callFew waits until the current changes have been laid out', () => {
  const calls: string[] = [];
  // `callFew` is called between two frames here. The scene is laid out only after the next update, so the function must
  // not run in that update.
  const id = timeMgr.callFew(() => {
    calls.push('measured');
    timeMgr.remove(id);
    timeMgr.callFew(() => calls.push('again'));
  });
  updateMgr.onUpdate(0.1);
  expect(calls).toEqual([]);
  updateMgr.onLateUpdate(0.1);
  step(0.1);
  expect(calls).toEqual(['measured']);
  step(0.1);
  expect(calls).toEqual(['measured', 'again']);
});

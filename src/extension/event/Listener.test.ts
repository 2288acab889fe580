/*
 * Checks how `Listener` calls, adds and removes handlers, including changes made by a handler
 * while a dispatch is running. The log sink is replaced in one test to collect errors thrown by
 * handlers, and is reset after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { Log } from '#engine/base/Log';
import { Listener } from './Listener';
import type { EventMap } from './withEvents';

afterEach(() => Log.setSink(null));

test('a handler is called with its target as `this`, and receives the event type and the list of arguments', () => {
  const source = new Listener<EventMap>();
  const target = { heard: [] as unknown[] };
  function onEvent(this: typeof target, ...values: unknown[]) {
    this.heard.push(values);
  }
  source.addListener(3, onEvent, target);
  source.dispatchEvent(3, 'old', 'new');
  // A handler is registered together with its target, so removing it with another object has no
  // effect and the next dispatch is still heard.
  source.removeListener(3, onEvent, {});
  source.dispatchEvent(3);
  source.removeListener(3, onEvent, target);
  source.dispatchEvent(3);
  expect(target.heard).toEqual([
    [3, ['old', 'new']],
    [3, []],
  ]);
});

test('a dispatch skips handlers that were added or removed while it runs', () => {
  const failures: unknown[] = [];
  Log.setSink((_, values) => failures.push(values.at(-1)));
  const source = new Listener<EventMap>();
  const calls: string[] = [];
  const addedHandler = () => calls.push('late');
  const removedHandler = () => calls.push('removed');
  const once = () => {
    calls.push('once');
    source.removeListener('a', once);
    source.removeListener('a', removedHandler);
    // The registrations of the two removed handlers must not be reused here, although registrations are pooled: the
    // running dispatch still iterates over them.
    source.addListener('a', addedHandler);
    // The nested dispatch of 'b' accounts for 'late' in the first result: `addedHandler` isn't
    // called for 'a' until the next dispatch of 'a'.
    source.addListener('b', addedHandler);
    source.dispatchEvent('b');
    // The error must not stop the dispatch: it goes to the log, and 'last' is still called.
    throw 'broken';
  };
  source.addListener('a', once);
  source.addListener('a', removedHandler);
  source.addListener('a', () => calls.push('last'));

  source.dispatchEvent('a');
  expect(calls).toEqual(['once', 'late', 'last']);
  source.dispatchEvent('a');
  // The second dispatch adds 'last' before 'late', since handlers run in the order in which they
  // were added.
  expect(calls).toEqual(['once', 'late', 'last', 'last', 'late']);
  expect(failures).toEqual(['broken']);

  source.clearListeners();
  source.dispatchEvent('a');
  expect(calls).toHaveLength(5);
});

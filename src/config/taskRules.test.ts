/*
 * Checks the completion rule at its boundary values and the grouping of task rows by list type,
 * with a log sink that collects reports.
 */
import { afterEach, expect, test } from 'vitest';
import { Log } from '#engine/base/Log';
import { groupTasks, isTaskDone } from './taskRules';

afterEach(() => Log.setSink(null));

// With a goal of 10, normal progress counts from 10 upwards, while a ranking place counts from 1
// to 10, so 0 and 11 both fail.
test.each([
  { target: [10], progress: 10, isRank: false, isDone: true },
  { target: [10], progress: 9, isRank: false, isDone: false },
  { target: [10], progress: 10, isRank: true, isDone: true },
  { target: [10], progress: 11, isRank: true, isDone: false },
  { target: [10], progress: 0, isRank: true, isDone: false },
  { target: [10], progress: undefined, isRank: true, isDone: false },
  { target: undefined, progress: 10, isRank: false, isDone: false },
])(
  'a task with target $target, progress $progress and isRank $isRank: done is $isDone',
  ({ target, progress, isRank, isDone }) => {
    expect(isTaskDone(target, progress, isRank)).toBe(isDone);
  },
);

test('reports a task of an unknown type and sorts the others into their lists', () => {
  const errors: unknown[] = [];
  // Type 9 has no list, so its row should leave one report here.
  Log.setSink((_, values) => errors.push(values));
  const lists = groupTasks(
    [2, 3],
    [
      { type: 2, code: 1 },
      { type: 9, code: 2 },
      { type: 3, code: 3 },
    ],
  );
  expect([lists.getValue(2)?.getKeys(), lists.getValue(3)?.getKeys()]).toEqual([[1], [3]]);
  expect(errors).toHaveLength(1);
});

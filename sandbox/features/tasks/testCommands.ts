/*
 * Adds the test command doneTaskItem, which finds the list that holds a task and adds its code to
 * the finished tasks there. taskRecordOf then reports the task's target as its progress, while the
 * reward still has to be claimed. An unknown code returns a message with the valid ranges.
 */
import { toLocalId } from '#sandbox/common/consoleIds';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { TASK_LISTS, taskListOf, taskRowsOf } from './taskLists';

/** First and last task code of each list. */
const taskCodeRanges = (): string =>
  TASK_LISTS.map((type) => `${taskRowsOf(type)[0].code}–${taskRowsOf(type).at(-1)?.code}`).join('、');

registerTestCommand('doneTaskItem', (player, args: { taskCode: number }) => {
  const taskCode = toLocalId(args.taskCode);
  const type = TASK_LISTS.find((each) => taskRowsOf(each).some(({ code }) => code === taskCode));
  if (!type) return `没有任务${taskCode}，只有${taskCodeRanges()}`;
  taskListOf(player, type).finished.push(taskCode);
  return undefined;
});

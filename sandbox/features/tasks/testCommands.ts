import { localId } from '#sandbox/common/consoleIds';
import { testCommand } from '#sandbox/common/testCommand';
import { LISTS, listOf, rowsOf } from './lists';

/** First and last task code of each list. */
const taskCodeRanges = (): string =>
  LISTS.map((type) => `${rowsOf(type)[0].code}–${rowsOf(type).at(-1)?.code}`).join('、');

testCommand('doneTaskItem', (player, args: { taskCode: number }) => {
  const taskCode = localId(args.taskCode);
  const type = LISTS.find((each) => rowsOf(each).some(({ code }) => code === taskCode));
  if (!type) return `没有任务${taskCode}，只有${taskCodeRanges()}`;
  listOf(player, type).finished.push(taskCode);
  return undefined;
});

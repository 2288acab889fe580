import { testCommand } from '../../testCommand';
import { LISTS, listOf, rowsOf } from './lists';

testCommand('doneTaskItem', (player, { taskCode }: { taskCode: number }) => {
  const type = LISTS.find((each) => rowsOf(each).some(({ code }) => code === taskCode));
  if (!type) return `没有任务${taskCode}`;
  listOf(player, type).finished.push(taskCode);
  return undefined;
});

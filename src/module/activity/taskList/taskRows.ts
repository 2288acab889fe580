import { ActivityTaskLO } from '#config/tables/activity';
import { JumpMgr } from '#core/jump/JumpMgr';
import { REWARD_STATUS } from '#define/Reward';
import { moduleForTask } from '#define/taskModules';
import type { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import type { CommunityCode } from '#rules/activities/community';
import { rewardsOf, statusOf, type TaskListCode, targetOf } from '#rules/activities/tasks';
import { canOpenModule } from '../../task/isTaskShown';
import { ActivityModule } from '../common/ActivityModule';
import { type ActivityRow, sortRows } from '../common/list/ActivityRow';

/** Rows of a task list. Leaves out unfinished tasks whose module is still locked. */
export const taskRows = (code: TaskListCode, btnFunc: (row: ActivityRow) => void): ActivityRow[] =>
  allTaskRows(code, btnFunc).filter(
    ({ status, id }) => status !== REWARD_STATUS.UNAVAILABLE || canOpenModule(moduleForTask(taskTypeOf(id))),
  );

export function allTaskRows(code: TaskListCode | CommunityCode, btnFunc: (row: ActivityRow) => void): ActivityRow[] {
  const rows = (ActivityModule.Ins.getData(code)?.tasks ?? []).flatMap((task): ActivityRow[] => {
    const row = ActivityTaskLO.get(task.code);
    if (!row) return [];
    const status = statusOf(task);
    const [max] = targetOf(row);
    return [
      {
        activityCode: code,
        id: task.code,
        title: row.desc,
        status,
        rewards: rewardsOf(row),
        key: task.key ?? 0,
        max,
        btnFunc,
      },
    ];
  });
  return sortRows(rows);
}

const taskTypeOf = (task: number): TaskSubType => ActivityTaskLO.get(task)!.taskSubType;

/** Opens the module in which the task is done. */
export function goToTask({ id }: ActivityRow): void {
  JumpMgr.Ins.jumpIfUnlocked(moduleForTask(taskTypeOf(id)));
}

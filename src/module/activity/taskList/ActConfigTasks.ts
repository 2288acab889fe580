import { ActivityTaskLO } from '#config/tables/activity';
import { PoolMgr } from '#extension/pool/PoolMgr';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { isClaimable, type TaskListCode } from '#rules/activities/tasks';
import type { DataOf } from '#rules/activities/types';
import { TaskModule } from '../../task/TaskModule';
import { TaskAchievePopInfoVo, TaskPopType } from '../../task/toasts/TaskAchievePopInfoVo';
import { type ActConfig, type ActivityHooks, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';

type TaskListData = DataOf<TaskListCode>;

const noticeFunc = (code: TaskListCode): boolean =>
  ActivityModule.Ins.getData(code)?.tasks.some((task) => isClaimable(task)) ?? false;

/** Shows a message for each task that has just been finished. */
function notifyFinishedTasks(code: TaskListCode, old: TaskListData | undefined, data: TaskListData): TaskListData {
  const wasUnfinished = (id: number) =>
    old?.tasks.some((task) => task.code === id && !isClaimable(task) && !task.isTarget);
  for (const task of data.tasks) {
    if (!isClaimable(task) || !wasUnfinished(task.code)) continue;
    const toast = Object.assign(PoolMgr.Ins.impl(TaskAchievePopInfoVo), {
      code: task.code,
      titleStr: '活动任务完成',
      descStr: ActivityTaskLO.get(task.code)?.desc ?? '',
      popType: TaskPopType.Activity,
      jumpCode: code,
    });
    TaskModule.Ins.queueToast(toast);
  }
  return data;
}

abstract class TaskListConfig implements ActConfig<TaskListCode> {
  abstract readonly view: string;
  readonly moduleInfo: ActivityHooks<TaskListCode> = { noticeFunc };
}

abstract class NotifyingTaskListConfig extends TaskListConfig {
  override readonly moduleInfo = { noticeFunc, onDataUpdate: notifyFinishedTasks };
}

@RegisterActConfig(Code.FlashCapsuleHigh)
export class ActConfig10 extends NotifyingTaskListConfig {
  readonly view = 'ActView10';
}

@RegisterActConfig(Code.MonthCommonTask)
export class ActConfig13 extends NotifyingTaskListConfig {
  readonly view = 'ActView10';
}

@RegisterActConfig(Code.OfferTask)
export class ActConfig24 extends NotifyingTaskListConfig {
  readonly view = 'ActView24';
}

@RegisterActConfig(Code.HonorOrderTask)
export class ActConfig306 extends NotifyingTaskListConfig {
  readonly view = 'ActView303';
}

@RegisterActConfig(Code.DailyCommonTask)
export class ActConfig20 extends TaskListConfig {
  readonly view = 'ActView20';
}

@RegisterActConfig(Code.FlashCapsuleHigh7010)
export class ActConfig7010 extends TaskListConfig {
  readonly view = 'ActView7010';
}

@RegisterActConfig(Code.LevelReward)
export class ActConfig4 extends TaskListConfig {
  readonly view = 'ActView4';
}

@RegisterActConfig(Code.CollectHero)
export class ActConfig11 extends TaskListConfig {
  readonly view = 'ActView11';
}

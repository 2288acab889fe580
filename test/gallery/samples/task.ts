/*
 * Fills the task module with progress for the task view, or queues a message for the toast view.
 * The progress follows a fixed pattern of five over all rows, so each longer list shows the
 * different states side by side.
 */
import { SecondAchievementTaskLO, TaskLO } from '#config/tables/task';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { toList } from '#extension/collection/List';
import { TaskModule } from '#module/task/TaskModule';
import { TaskViewType } from '#module/task/TaskViewType';
import { TaskAchievePopInfoVo } from '#module/task/toasts/TaskAchievePopInfoVo';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type { Samples } from '../views';

/** Sets up tasks, some of them done and some claimed. `?page=2` shows the achievements. */
function setUpTasks(urlParams = new URLSearchParams()) {
  UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
  JumpMgr.Ins.hasTarget = () => true;
  const { Ins } = TaskModule;
  // `secAchInfo` has to exist before the update below, which would otherwise be skipped without an
  // error.
  if (!Ins.secAchInfo) Ins.onEnterGame();
  const rows = [...TaskLO.store.getValues(), ...SecondAchievementTaskLO.store.getValues()];
  // A target of 10 gives 10, 5, 10, 0 and 3 in turn. The third of each five is also marked as
  // claimed, which fits its full progress. The index runs on from the first table into the second.
  const progress = [1, 0.5, 1, 0, 0.3];
  Ins.initTaskData(
    rows.map(({ code, target }, i) => ({
      code,
      key: Math.round((target?.[0] ?? 0) * progress[i % progress.length]),
      isTarget: i % 5 === 2,
    })),
  );
  Ins.dailyTaskInfo = { exp: 60, targeted: toList([1, 2]) };
  Ins.weekTask = { exp: 20, targeted: toList([]) };
  Ins.secAchInfo?.update({ level: 3, exp: 40, levelTargeted: toList([2]) });
  return { task_view: Number(urlParams.get('page') ?? TaskViewType.Daily) };
}

/** Announces that the task with the longest name is done. */
function showTaskDone(): void {
  // `toSorted` works on a copy, so the order of the table's rows is not disturbed. Among names of
  // equal length, the first one in the table wins.
  const [longestTask] = TaskLO.store.getValues().toSorted((a, b) => b.name.length - a.name.length);
  const toast = Object.assign(new TaskAchievePopInfoVo(), { titleStr: '每周任务完成', descStr: longestTask.name });
  TaskModule.Ins.taskPopInfoQueue.push(toast);
}

export default { TaskView: setUpTasks, TaskPopMsgView: showTaskDone } satisfies Samples;

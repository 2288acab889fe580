import { TaskLO } from '#config/tables/task';
import { TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import type { FeatureHarness } from '#test/harness/createFeatureHarness';
import { testChanges } from '#test/harness/testChanges';
import { TaskModule } from './TaskModule';
import { TaskProxy } from './TaskProxy';

const findDoneDailyTask = () =>
  TaskModule.Ins.taskAllInfo
    .getValue(Type.Daily)!
    .getValues()
    .find(({ isDone }) => isDone)!;

/** Adds enough progress to finish every daily and weekly task. */
function finishAllTasks({ player }: FeatureHarness): void {
  const taskTypes = new Set(TaskLO.store.getValues().map(({ subType }) => subType));
  player.world.transact(() => {
    for (const taskType of taskTypes) countProgress(player, taskType, 1000);
  });
}

testChanges('tasks', {
  readClientData: () => {
    const { taskAllInfo, dailyTaskInfo, weekTask, secAchInfo } = TaskModule.Ins;
    const tasks = taskAllInfo
      .getValues()
      .map((list) => list.getValues().map(({ code, key, isTarget }) => [code, key, isTarget]));
    return { tasks, dailyTaskInfo, weekTask, secAchInfo };
  },
  requests: {
    'one task reward is claimed': (harness) => {
      finishAllTasks(harness);
      TaskProxy.Ins.GetTaskRewardRequest({ type: Type.Daily, code: findDoneDailyTask().code });
    },
    'all other daily task rewards are claimed': () => TaskProxy.Ins.GetTaskAllRewardRequest({ type: Type.Daily }),
    'a daily reward box is opened': () => TaskProxy.Ins.ReceieveDailyTaskBoxRewardRequest({ id: 1 }),
    'all weekly task rewards are claimed': () => TaskProxy.Ins.GetTaskAllRewardRequest({ type: Type.Week }),
    'a weekly reward box is opened': () => TaskProxy.Ins.ReceieveWeekTaskBoxRewardRequest({ id: 1 }),
    'all achievement rewards are claimed': () =>
      TaskProxy.Ins.GetTaskAllRewardRequest({ type: Type.SecondAchievement }),
    'the reward of the next achievement level is claimed': () =>
      TaskProxy.Ins.GetSecondAchievementLevelRewardRequest({ level: 2 }),
  },
});

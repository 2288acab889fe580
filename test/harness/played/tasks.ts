import { DailyTaskBoxRewardLO, WeekTaskBoxRewardLO } from '#config/tables/task';
import * as TaskProto from '#proxy/TaskProto';
import { taskInfoOf } from '#sandbox/features/tasks/task';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Claims the rewards of all finished tasks, and the reward boxes that the points from these tasks open. */
export default ({ player, ask }: SimulatedPlayer): void => {
  const { Daily, Week } = TaskProto.TaskType_Task_Enum;
  for (const type of [Daily, Week]) ask(TaskProto.GetTaskAllReward_Task_C2S, { type });
  const { dailyTask, weekTask } = taskInfoOf(player);
  for (const [boxes, { exp, targeted }, request] of [
    [DailyTaskBoxRewardLO, dailyTask, TaskProto.ReceieveDailyTaskBoxReward_Task_C2S],
    [WeekTaskBoxRewardLO, weekTask, TaskProto.ReceieveWeekTaskBoxReward_Task_C2S],
  ] as const) {
    for (const box of boxes.store.getValues()) {
      if (box.exp <= exp && !targeted.includes(box.id)) ask(request, { id: box.id });
    }
  }
};

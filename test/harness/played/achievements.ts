import * as TaskProto from '#proxy/TaskProto';
import { taskInfoOf } from '#sandbox/features/tasks/task';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Claims all finished achievements, and the rewards of the levels that their points reach. */
export default ({ player, ask }: SimulatedPlayer): void => {
  ask(TaskProto.GetTaskAllReward_Task_C2S, { type: TaskProto.TaskType_Task_Enum.SecondAchievement });
  const { level, levelTargeted } = taskInfoOf(player).secondAchievementTask;
  for (let i = 2; i <= level; i++) {
    if (!levelTargeted.includes(i)) ask(TaskProto.GetSecondAchievementLevelReward_Task_C2S, { level: i });
  }
};

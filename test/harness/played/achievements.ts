import * as TaskProto from '#proxy/TaskProto';
import { taskInfoOf } from '#sandbox/features/tasks/task';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Claims the rewards of all finished achievements, and of the achievement levels that the player has reached. */
export default ({ player, ask }: SimulatedPlayer): void => {
  ask(TaskProto.GetTaskAllReward_Task_C2S, { type: TaskProto.TaskType_Task_Enum.SecondAchievement });
  const { level, levelTargeted } = taskInfoOf(player).secondAchievementTask;
  for (let i = 2; i <= level; i++) {
    if (!levelTargeted.includes(i)) ask(TaskProto.GetSecondAchievementLevelReward_Task_C2S, { level: i });
  }
};

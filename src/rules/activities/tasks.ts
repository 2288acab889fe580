import type { EntityTriple } from '#config/schema/entities';
import { ActivityTaskLO } from '#config/tables/activity';
import { isTaskDone } from '#config/taskRules';
import { REWARD_STATUS } from '#define/Reward';
import { Json } from '#extension/collection/Json';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Activities that consist of a task list and differ only in their tasks. */
export const TASK_LISTS = [
  Code.LevelReward,
  Code.FlashCapsuleHigh,
  Code.CollectHero,
  Code.MonthCommonTask,
  Code.DailyCommonTask,
  Code.OfferTask,
  Code.FlashCapsuleHigh7010,
  Code.HonorOrderTask,
] as const;
export type TaskListCode = (typeof TASK_LISTS)[number];

export interface ActivityTask {
  readonly code: number;
  /** How often the task was done. */
  readonly key?: number;
  /** Whether the reward has been claimed. */
  readonly isTarget?: boolean;
}

interface TaskList {
  data: { readonly tasks: readonly ActivityTask[] };
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<TaskListCode, TaskList> {
    [Code.FlashCapsuleHigh7010]: TaskList & {
      /** Rewards of the next round, the number of days until it begins, and a picture of the rewards. */
      config: readonly [rewards: readonly EntityTriple[], days: number, picture?: string];
    };
  }
}

/** Returns the code of a task: the activity's code, followed by two digits for the task's position. */
export const toTaskCode = (activity: Code, position: number): number => 100 * activity + position;

export function tasksOf(activity: Code): ActivityTaskLO[] {
  const tasks: ActivityTaskLO[] = [];
  for (const [code, task] of ActivityTaskLO.store) if (Math.floor(code / 100) === activity) tasks.push(task);
  return tasks;
}

export const targetOf = ({ target }: ActivityTaskLO): readonly number[] => Json.parseOnce(target) ?? [];
export const rewardsOf = ({ rewards }: ActivityTaskLO): readonly EntityTriple[] => Json.parseOnce(rewards) ?? [];

export const statusOf = (task: ActivityTask): REWARD_STATUS =>
  task.isTarget ? REWARD_STATUS.RECEIVED : isClaimable(task) ? REWARD_STATUS.AVAILABLE : REWARD_STATUS.UNAVAILABLE;

/** Whether the task's reward can be claimed. */
export function isClaimable({ code, key = 0, isTarget }: ActivityTask): boolean {
  const row = ActivityTaskLO.get(code);
  return row !== undefined && !isTarget && isTaskDone(targetOf(row), key);
}

/*
 * Finds the task that a claim refers to, refuses it with a specific error if it can't be paid, and
 * looks up its reward.
 */
import { ActivityTaskLO } from '#config/tables/activity';
import { type ActivityTask, isClaimable, rewardsOf } from '#rules/activities/tasks';
import type { Triple } from '#sandbox/common/trade';
import { Refusal } from '#sandbox/core/ErrorCode';
import { ActivityError } from '#sandbox/refusals/activity';

/** Returns the task that a claim names. Throws if its reward can't be claimed. */
export function dueTask(tasks: readonly ActivityTask[], id: unknown): ActivityTask {
  // The comparison is strict, so an id sent as a string matches no task.
  const task = tasks.find(({ code }) => code === id);
  if (!task) throw new Refusal(ActivityError.NoSuchEntry);
  // Checked before isClaimable, so that a repeated claim is reported as taken and not as
  // unreached.
  if (task.isTarget) throw new Refusal(ActivityError.Taken);
  if (!isClaimable(task)) throw new Refusal(ActivityError.NotReached);
  return task;
}

export const rewardOf = ({ code }: ActivityTask): readonly Triple[] => rewardsOf(ActivityTaskLO.get(code)!);

/*
 * Checks whether a task's reward can be claimed and looks that reward up. Unknown, claimed and
 * unfinished tasks each get their own error. Nothing is marked as claimed here, so that remains
 * the caller's duty.
 */
import { ActivityTaskLO } from '#config/tables/activity';
import { type ActivityTask, isClaimable, rewardsOf } from '#rules/activities/tasks';
import type { EntityTriple } from '#sandbox/common/trade';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';

/** Returns the task that a claim names. Throws if its reward can't be claimed. */
export function requireClaimableTask(tasks: readonly ActivityTask[], id: unknown): ActivityTask {
  // The comparison is strict, so an id sent as a string doesn't match a numeric code.
  const task = tasks.find(({ code }) => code === id);
  if (!task) throw new RequestError(ActivityError.NoSuchEntry);
  if (task.isTarget) throw new RequestError(ActivityError.Taken);
  if (!isClaimable(task)) throw new RequestError(ActivityError.NotReached);
  return task;
}

export const rewardOf = ({ code }: ActivityTask): readonly EntityTriple[] => rewardsOf(ActivityTaskLO.get(code)!);

import type { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';

/** Counts of events by `TaskSubType`. */
export type ProgressCounts = Readonly<Record<number, number>>;

const progressCounts = playerState('deeds', (): Record<number, number> => ({}));

type ProgressFunction = (player: Player, target: readonly number[]) => number;
const progressFunctions = new Map<TaskSubType, ProgressFunction>();

type Listener = (player: Player, times: number) => void;
const listeners = new Map<TaskSubType, Listener[]>();

/**
 * Registers a function that is called whenever progress of this task type is counted. Used by tasks that need more than
 * a total, such as the number of days on which an event happened.
 */
export const onProgress = (taskType: TaskSubType, listener: Listener): void =>
  void listeners.set(taskType, [...(listeners.get(taskType) ?? []), listener]);

/**
 * Counts an event for all tasks that need it: `countProgress(player, TaskSubType.ToyMakerEntryTimes, 10)`. The feature
 * doesn't have to know these tasks. The counts are never reset.
 */
export function countProgress(player: Player, taskType: TaskSubType, times = 1): void {
  progressCounts(player)[taskType] = (progressCounts(player)[taskType] ?? 0) + times;
  for (const listener of listeners.get(taskType) ?? []) listener(player, times);
}

/**
 * Raises the stored progress to `value`, unless it is already higher. Used for values that are too slow to compute on
 * demand.
 */
export function raiseProgress(player: Player, taskType: TaskSubType, value: number): void {
  progressCounts(player)[taskType] = Math.max(progressCounts(player)[taskType] ?? 0, value);
}

/**
 * Registers a function that computes the progress of a task type whenever it is needed:
 * `computeProgress(TaskSubType.HangUpSystemSection, (player) => stageOf(player))`.
 */
export function computeProgress(taskType: TaskSubType, compute: ProgressFunction): void {
  if (progressFunctions.has(taskType))
    throw new Error(`Two features compute the progress of the task type ${taskType}`);
  progressFunctions.set(taskType, compute);
}

/**
 * Returns a copy of the current counts. Pass the copy to `progressOf` later to get the progress since the copy was
 * made.
 */
export const copyProgressCounts = (player: Player): ProgressCounts => ({ ...progressCounts(player) });

/**
 * Returns the progress of a task. `start` contains the counts when the task began. `target` is the task's target from
 * its table row.
 */
export function progressOf(
  player: Player,
  start: ProgressCounts,
  taskType: TaskSubType,
  target: readonly number[],
): number {
  const compute = progressFunctions.get(taskType);
  return compute ? compute(player, target) : (progressCounts(player)[taskType] ?? 0) - (start[taskType] ?? 0);
}

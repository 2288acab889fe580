import type { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';

/** Counts of events by `TaskSubType`. */
export type ProgressCounts = Readonly<Record<number, number>>;

const counts = playerState('deeds', (): Record<number, number> => ({}));

type Compute = (player: Player, target: readonly number[]) => number;
const computations = new Map<TaskSubType, Compute>();

type Listener = (player: Player, times: number) => void;
const listeners = new Map<TaskSubType, Listener[]>();

/**
 * Runs a function whenever progress is counted. For tasks that a sum can't express, such as the number of days with an
 * event.
 */
export const onProgress = (deed: TaskSubType, hear: Listener): void =>
  void listeners.set(deed, [...(listeners.get(deed) ?? []), hear]);

/**
 * Counts an event for all tasks that need it: `countProgress(player, TaskSubType.ToyMakerEntryTimes, 10)`. The feature
 * doesn't have to know these tasks. The counts are never reset.
 */
export function countProgress(player: Player, deed: TaskSubType, times = 1): void {
  counts(player)[deed] = (counts(player)[deed] ?? 0) + times;
  for (const hear of listeners.get(deed) ?? []) hear(player, times);
}

/** For values that are too slow to compute on demand: keeps the highest one reported. */
export function raiseProgress(player: Player, deed: TaskSubType, value: number): void {
  counts(player)[deed] = Math.max(counts(player)[deed] ?? 0, value);
}

/**
 * For values that can be computed at any time: `computeProgress(TaskSubType.HangUpSystemSection, (player) =>
 * stageOf(player))`.
 */
export function computeProgress(deed: TaskSubType, look: Compute): void {
  if (computations.has(deed)) throw new Error(`Two features compute the progress of the task type ${deed}`);
  computations.set(deed, look);
}

/** A copy of the counts. Pass it to `progressOf` later to count from now on. */
export const progressSnapshot = (player: Player): ProgressCounts => ({ ...counts(player) });

/** Progress of a task. `start` holds the counts from which it is measured; `target` is the whole target of the task. */
export function progressOf(
  player: Player,
  start: ProgressCounts,
  deed: TaskSubType,
  target: readonly number[],
): number {
  const look = computations.get(deed);
  return look ? look(player, target) : (counts(player)[deed] ?? 0) - (start[deed] ?? 0);
}

import type { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';

/** Counts of events by `TaskSubType`. */
export type Sums = Readonly<Record<number, number>>;

const sums = statePart('deeds', (): Record<number, number> => ({}));

type Look = (player: Player, target: readonly number[]) => number;
const looks = new Map<Deed, Look>();

type Hear = (player: Player, times: number) => void;
const hearers = new Map<Deed, Hear[]>();

/**
 * Runs a function whenever progress is counted. For tasks that a sum can't express, such as the number of days with an
 * event.
 */
export const onDeed = (deed: Deed, hear: Hear): void => void hearers.set(deed, [...(hearers.get(deed) ?? []), hear]);

/**
 * Counts an event for all tasks that need it: `countProgress(player, TaskSubType.ToyMakerEntryTimes, 10)`. The feature
 * doesn't have to know these tasks. The counts are never reset.
 */
export function happened(player: Player, deed: Deed, times = 1): void {
  sums(player)[deed] = (sums(player)[deed] ?? 0) + times;
  for (const hear of hearers.get(deed) ?? []) hear(player, times);
}

/** For values that are too slow to compute on demand: keeps the highest one reported. */
export function reached(player: Player, deed: Deed, value: number): void {
  sums(player)[deed] = Math.max(sums(player)[deed] ?? 0, value);
}

/**
 * For values that can be computed at any time: `computeProgress(TaskSubType.HangUpSystemSection, (player) =>
 * stageOf(player))`.
 */
export function standsAt(deed: Deed, look: Look): void {
  if (looks.has(deed)) throw new Error(`Two features tell of the deed ${deed}`);
  looks.set(deed, look);
}

/** A copy of the counts. Pass it to `progressOf` later to count from now on. */
export const sumsOf = (player: Player): Sums => ({ ...sums(player) });

/** Progress of a task. `start` holds the counts from which it is measured; `target` is the whole target of the task. */
export function progressOf(player: Player, start: Sums, deed: Deed, target: readonly number[]): number {
  const look = looks.get(deed);
  return look ? look(player, target) : (sums(player)[deed] ?? 0) - (start[deed] ?? 0);
}

import type { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';

/** How often each kind of deed has happened. */
export type Sums = Readonly<Record<number, number>>;

const sums = statePart('deeds', (): Record<number, number> => ({}));

type Look = (player: Player, target: readonly number[]) => number;
const looks = new Map<Deed, Look>();

type Hear = (player: Player, times: number) => void;
const hearers = new Map<Deed, Hear[]>();

/** For what a sum doesn't tell, as on how many days something has happened. */
export const onDeed = (deed: Deed, hear: Hear): void => void hearers.set(deed, [...(hearers.get(deed) ?? []), hear]);

/**
 * A feature says what a player has done, and knows nobody who counts it: `happened(player, Deed.ToyMakerEntryTimes, 10)`.
 * It is added up for good.
 */
export function happened(player: Player, deed: Deed, times = 1): void {
  sums(player)[deed] = (sums(player)[deed] ?? 0) + times;
  for (const hear of hearers.get(deed) ?? []) hear(player, times);
}

/** For what is too much work to look up each time: the most that there ever was counts. */
export function reached(player: Player, deed: Deed, value: number): void {
  sums(player)[deed] = Math.max(sums(player)[deed] ?? 0, value);
}

/** What can be looked up at any time needs no sum: `standsAt(Deed.HangUpSystemSection, (player) => stageOf(player))`. */
export function standsAt(deed: Deed, look: Look): void {
  if (looks.has(deed)) throw new Error(`Two features tell of the deed ${deed}`);
  looks.set(deed, look);
}

/** To be kept by whoever counts from now on. */
export const sumsOf = (player: Player): Sums => ({ ...sums(player) });

/** `start` holds the sums of when somebody began to count; `target` is the whole target of the task. */
export function progressOf(player: Player, start: Sums, deed: Deed, target: readonly number[]): number {
  const look = looks.get(deed);
  return look ? look(player, target) : (sums(player)[deed] ?? 0) - (start[deed] ?? 0);
}

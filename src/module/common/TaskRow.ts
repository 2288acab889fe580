import type { EntityTriple } from '#config/schema/entities';
import type { REWARD_STATUS } from '#define/Reward';

/** List row of a task or activity that pays a reward for something the player does. */
export interface TaskRow {
  /** Id of the entry within its list. */
  readonly id: number;
  readonly title: string;
  readonly status: REWARD_STATUS;
  readonly rewards: readonly EntityTriple[];
  /** Current progress of the task. */
  readonly key: number;
  /** Progress that the task requires. */
  readonly max: number;
  btnFunc(row: TaskRow): void;
  readonly btnLabel?: string;
  /** Points that the player gets for the task, with their icon and name. */
  readonly points?: { readonly icon: string; readonly name: string; readonly num: number };
}

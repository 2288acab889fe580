import type { EntityTriple } from '#config/schema/entities';
import type { REWARD_STATUS } from '#define/Reward';

/** A row that offers something for what a player does: so pages of tasks and activities list theirs. */
export interface TaskRow {
  /** Of the entry within its list. */
  readonly id: number;
  readonly title: string;
  readonly status: REWARD_STATUS;
  readonly rewards: readonly EntityTriple[];
  /** Progress, and where it leads. */
  readonly key: number;
  readonly max: number;
  btnFunc(row: TaskRow): void;
  readonly btnLabel?: string;
  /** What the task adds to the points of its list. */
  readonly points?: { readonly icon: string; readonly name: string; readonly num: number };
}

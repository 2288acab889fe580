import type { EntityTriple } from '#config/schema/entities';
import type { Offer } from '../../../common/offer/Offer';
import type { TaskRow } from '../../../common/TaskRow';

/** A list row of an activity: a reward for a task, or an offer with a price. */
export interface ActivityRow extends Omit<TaskRow, 'btnFunc' | 'points'> {
  readonly activityCode: number;
  btnFunc?(row: ActivityRow): void;
  /** Offer that the row's button buys. Used instead of `btnFunc`. */
  readonly offer?: Offer;
  /** Text shown instead of the progress bar. */
  readonly count?: string;
  /** Price of one unit, shown before `count`. */
  readonly price?: EntityTriple;
  /** Reason why nothing can be claimed yet. Shown when the player taps the grey button. */
  readonly reason?: string;
  /** Additional data that only the row's own activity uses. */
  readonly ext?: unknown;
}

/** Sorts claimable rows to the front and claimed ones to the end. */
export const sortRows = <R extends Pick<ActivityRow, 'status' | 'id'>>(rows: readonly R[]): R[] =>
  [...rows].sort((a, b) => a.status - b.status || a.id - b.id);

import type { EntityTriple } from '#config/schema/entities';
import type { Offer } from '../../../common/offer/Offer';
import type { TaskRow } from '../../../common/TaskRow';

/** A row of an activity: something that is offered for a deed, or for a price. */
export interface ActivityRow extends Omit<TaskRow, 'btnFunc' | 'points'> {
  readonly activityCode: number;
  btnFunc?(row: ActivityRow): void;
  /** What its button buys, in the place of `btnFunc`. */
  readonly offer?: Offer;
  /** Said in the place of the bar. */
  readonly count?: string;
  /** What one costs: it stands before the count. */
  readonly price?: EntityTriple;
  /** Why there is nothing to be had yet: a tap on the grey button says so. */
  readonly reason?: string;
  /** For the activity itself to know. */
  readonly ext?: unknown;
}

/** What can be taken comes first, and what has been taken last. */
export const sortRows = <R extends Pick<ActivityRow, 'status' | 'id'>>(rows: readonly R[]): R[] =>
  [...rows].sort((a, b) => a.status - b.status || a.id - b.id);

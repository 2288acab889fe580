import type { TabEntry } from '#component/tab/TabEntry';
import type { EventType } from '#engine/base/Emitter';
import type { IListener } from '#extension/event/withEvents';
import type { HandBookEntry } from '../album/HandBookEntry';

/** Filter that shows everything. */
export const FILTER_ALL = 0;

/** Entries and filters of a handbook category. */
export interface IHandBoolSelector {
  /** Reason why the category is locked for the player; '' if it is open. */
  readonly lockTip: string;
  /** Events after which the category has to be updated, each with the object that dispatches the event. */
  readonly changeEvents: readonly (readonly [source: IListener, event: EventType])[];
  listFilters(): TabEntry[];
  /** Returns the entries that match a filter. Items that the player has owned come first, sorted by quality. */
  listEntries(filter: number): HandBookEntry[];
  /** Whether the player can claim points for an entry that matches the filter. */
  hasClaimablePoint(filter: number): boolean;
}

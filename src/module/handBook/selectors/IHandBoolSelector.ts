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
  /** Events that report a change in the category, with their sources. */
  readonly changeEvents: readonly (readonly [source: IListener, event: EventType])[];
  listFilters(): TabEntry[];
  /** Entries of a filter. Those that the player has owned come first, then the highest quality. */
  listEntries(filter: number): HandBookEntry[];
  /** Whether points can be claimed within a filter. */
  hasClaimablePoint(filter: number): boolean;
}

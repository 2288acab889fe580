import type { TabEntry } from '#component/tab/TabEntry';
import type { EventType } from '#engine/base/Emitter';
import type { IListener } from '#extension/event/withEvents';
import type { HandBookEntry } from '../album/HandBookEntry';

/** The filter that lets everything through. */
export const ALL = 0;

/** What a category of the handbook shows. */
export interface IHandBoolSelector {
  /** Why it is closed for the player; '' once it is open. */
  readonly lockTip: string;
  /** Who tells when something in it has changed. */
  readonly news: readonly (readonly [source: IListener, event: EventType])[];
  listFilters(): TabEntry[];
  /** The best first, and what the player has had before all else. */
  listEntries(filter: number): HandBookEntry[];
  /** Whether something waits behind a filter. */
  hasPoint(filter: number): boolean;
}

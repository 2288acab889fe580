import { Emitter, type EventHandler } from '#engine/base/Emitter';
import { ComponentListener } from '../event/ComponentListener';
import type { EventMap } from '../event/withEvents';
import type { BtnEventType } from './GameButton';

const ITEM_TOUCHED_EVENT = 'item-touched';

/** Base of lists that report which item was tapped. */
export abstract class TappableList<E extends EventMap> extends ComponentListener<E> {
  private readonly tapEmitter = new Emitter();

  /** Whether there are listeners for taps on items. */
  get hasTapListeners(): boolean {
    return this.tapEmitter.has(ITEM_TOUCHED_EVENT);
  }

  /**
   * Adds a handler for taps on items. The handler receives the event type, and the index and data of the tapped item.
   */
  addItemTouchEvent(handler: EventHandler, target?: unknown): void {
    this.tapEmitter.on(ITEM_TOUCHED_EVENT, handler, target);
    this.enableTaps();
  }

  removeItemTouchEvent(handler: EventHandler, target?: unknown): void {
    this.tapEmitter.off(ITEM_TOUCHED_EVENT, handler, target);
  }

  protected abstract enableTaps(): void;

  protected emitTap(event: BtnEventType, index: number, entry: unknown): void {
    this.tapEmitter.emit(ITEM_TOUCHED_EVENT, event, index, entry);
  }
}

import { Emitter, type EventHandler } from '#engine/base/Emitter';
import { ComponentListener } from '../event/ComponentListener';
import type { EventMap } from '../event/withEvents';
import type { BtnEventType } from './GameButton';

const itemTouchedEvent = 'item-touched';

/** Base of lists that report which item was tapped. */
export abstract class TappableList<E extends EventMap> extends ComponentListener<E> {
  private readonly tapEmitter = new Emitter();

  /** Whether there are listeners for taps on items. */
  get hasTapListeners(): boolean {
    return this.tapEmitter.has(itemTouchedEvent);
  }

  /**
   * Adds a handler for taps on items. The handler receives the event type, and the index and data of the tapped item.
   */
  addItemTouchEvent(handler: EventHandler, target?: unknown): void {
    this.tapEmitter.on(itemTouchedEvent, handler, target);
    this.enableTaps();
  }

  removeItemTouchEvent(handler: EventHandler, target?: unknown): void {
    this.tapEmitter.off(itemTouchedEvent, handler, target);
  }

  protected abstract enableTaps(): void;

  protected emitTap(event: BtnEventType, index: number, entry: unknown): void {
    this.tapEmitter.emit(itemTouchedEvent, event, index, entry);
  }
}

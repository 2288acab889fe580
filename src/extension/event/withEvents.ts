import { Emitter, type EventHandler, type EventType } from '#engine/base/Emitter';
import { Pool } from '../pool/Pool';
import { ListenerHandlerVo } from './ListenerHandlerVo';

/** Called with the event's type and the list of its arguments. */
export type ListenerHandler = EventHandler;

/** Arguments of each event of a class, by event type. */
export type EventMap = { readonly [type: EventType]: readonly unknown[] };

/** Events of an enum, with their arguments. Events that are missing in `Args` have no arguments. */
export type Events<T extends EventType, Args = unknown> = { readonly [K in T]: K extends keyof Args ? Args[K] : [] };

/** An object that raises events. */
export interface IListener {
  readonly events: EventMap;
  addListener(type: EventType, handler: ListenerHandler, target?: unknown): void;
  removeListener(type: EventType, handler: ListenerHandler, target?: unknown): void;
}

class PooledEmitter extends Emitter {
  protected override createRegistration(type: EventType, handler: EventHandler, target: unknown): ListenerHandlerVo {
    const registration = Pool.impl(ListenerHandlerVo);
    registration.type = type;
    registration.handler = handler;
    registration.target = target;
    return registration;
  }

  protected override onRemoved(registration: ListenerHandlerVo): void {
    Pool.recover(registration);
  }
}

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for such a constructor of a class that is extended so
export type BaseClass = abstract new (...args: any[]) => object;

/** Adds events that others can listen to. */
export function withEvents<B extends BaseClass>(base: B) {
  abstract class WithEvents extends base implements IListener {
    /**
     * Types of the events and their arguments. Only the compiler uses this property. Subclasses declare it: `declare
     * readonly events: MailEvents`.
     */
    declare readonly events: EventMap;
    readonly #handlers = new PooledEmitter();

    get listenerCount(): number {
      return this.#handlers.size;
    }

    addListener<K extends keyof this['events'] & EventType>(
      type: K,
      handler: (type: K, args: this['events'][K]) => unknown,
      target?: unknown,
    ): void {
      this.#handlers.on(type, handler, target);
      this.onListenersChanged?.();
    }

    removeListener(type: EventType, handler: ListenerHandler, target?: unknown): void {
      this.#handlers.off(type, handler, target);
      this.onListenersChanged?.();
    }

    dispatchEvent<K extends keyof this['events'] & EventType>(type: K, ...args: this['events'][K]): void {
      this.#handlers.emit(type, type, args);
    }

    clearListeners(): void {
      this.#handlers.clear();
      this.onListenersChanged?.();
    }

    /** Called when a listener was added or removed. */
    protected onListenersChanged?(): void;
  }
  return WithEvents;
}

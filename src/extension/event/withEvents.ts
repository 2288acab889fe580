import { Emitter, type EventHandler, type EventType } from '#engine/base/Emitter';
import { Pool } from '../pool/Pool';
import { ListenerHandlerVo } from './ListenerHandlerVo';

/** Is called with the event's type and the list of the dispatch's arguments. */
export type ListenerHandler = EventHandler;

/** The arguments of each event of a source, by its type. */
export type EventList = { readonly [type: EventType]: readonly unknown[] };

/** The events of an enum: those that `Args` doesn't name bring no arguments. */
export type Events<T extends EventType, Args = unknown> = { readonly [K in T]: K extends keyof Args ? Args[K] : [] };

/** Whatever one can listen to. */
export interface IListener {
  readonly events: EventList;
  addListener(type: EventType, handler: ListenerHandler, target?: unknown): void;
  removeListener(type: EventType, handler: ListenerHandler, target?: unknown): void;
}

class Handlers extends Emitter {
  protected override register(type: EventType, handler: EventHandler, target: unknown): ListenerHandlerVo {
    const registration = Pool.impl(ListenerHandlerVo);
    registration.type = type;
    registration.handler = handler;
    registration.target = target;
    return registration;
  }

  protected override release(registration: ListenerHandlerVo): void {
    Pool.recover(registration);
  }
}

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for such a constructor of a class that is extended so
export type Base = abstract new (...args: any[]) => object;

/** Gives a class the operations by which others hear of its events. */
export function withEvents<B extends Base>(base: B) {
  abstract class Listening extends base implements IListener {
    /** What one can hear: `declare readonly events: MailEvents`. Only the compiler reads it. */
    declare readonly events: EventList;
    readonly #handlers = new Handlers();

    /** For tests and the development overlay. */
    get listenerCount(): number {
      return this.#handlers.size;
    }

    addListener<K extends keyof this['events'] & EventType>(
      type: K,
      handler: (type: K, args: this['events'][K]) => unknown,
      target?: unknown,
    ): void {
      this.#handlers.on(type, handler, target);
      this.listenersChanged?.();
    }

    removeListener(type: EventType, handler: ListenerHandler, target?: unknown): void {
      this.#handlers.off(type, handler, target);
      this.listenersChanged?.();
    }

    dispatchEvent<K extends keyof this['events'] & EventType>(type: K, ...args: this['events'][K]): void {
      this.#handlers.emit(type, type, args);
    }

    clearListeners(): void {
      this.#handlers.clear();
      this.listenersChanged?.();
    }

    /** Told when somebody began to listen, or no longer does. */
    protected listenersChanged?(): void;
  }
  return Listening;
}

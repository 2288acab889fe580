import type { EventHandler, EventType } from '#engine/base/Emitter';
import { TimeMgr } from '../time/TimeMgr';
import { LogMgr } from './LogMgr';
import type { BaseClass, IListener } from './withEvents';

/** Source of engine events, such as a node. Its handlers receive only the event's arguments, without the event type. */
interface EventSource {
  on(type: EventType, handler: EventHandler, target?: unknown): void;
  off(type: EventType, handler: EventHandler, target?: unknown): void;
}

interface Subscription {
  source: IListener | EventSource;
  type: EventType;
  handler: EventHandler;
}

/**
 * Adds event subscriptions and timers to a class. `cleanUp` ends all of them: for views when they close, for components
 * when they are disabled, for modules when the player leaves the game.
 */
export function withCleanup<B extends BaseClass>(base: B) {
  abstract class WithCleanup extends base {
    readonly #subscriptions: Subscription[] = [];
    readonly #timers = new Set<number>();
    readonly #endings = new Set<() => void>();
    readonly #soon = new Set<() => void>();

    /** Subscribes to an event until this object is cleaned up. `handler` must be a method of this object. */
    listen<S extends IListener, K extends keyof S['events'] & EventType>(
      source: S,
      type: K,
      handler: (type: K, args: S['events'][K]) => unknown,
    ): void;
    listen(source: EventSource, type: EventType, handler: EventHandler): void;
    listen(source: IListener | EventSource, type: EventType, handler: EventHandler): void {
      if (this.#findSubscription(source, type, handler) >= 0) return;
      this.#subscriptions.push({ source, type, handler });
      if ('on' in source) source.on(type, handler, this);
      else source.addListener(type, handler, this);
    }

    unlisten(source: IListener | EventSource, type: EventType, handler: EventHandler): void {
      const index = this.#findSubscription(source, type, handler);
      if (index >= 0) this.#end(this.#subscriptions.splice(index, 1)[0]);
    }

    isListeningTo(source: object): boolean {
      return this.#subscriptions.some((each) => each.source === source);
    }

    runLater(seconds: number, run: () => void): number {
      return this.#once(run, (done) => TimeMgr.Ins.callLater(seconds, done));
    }

    /**
     * Runs a function at a time of the server's clock, in epoch seconds. If the page is suspended at that time, the
     * function runs on the next frame.
     */
    runAtServerTime(serverTime: number, run: () => void): number {
      return this.#once(run, (done) => TimeMgr.Ins.callAt(serverTime, done));
    }

    /** Runs a method on the next frame. It runs only once, even if it was requested several times. */
    runOnNextFrame(run: () => void): void {
      if (this.#soon.has(run)) return;
      this.#soon.add(run);
      this.runLater(0, () => {
        this.#soon.delete(run);
        run.call(this);
      });
    }

    /** Runs a function on a following frame, after all current changes have been laid out. */
    runAfterLayout(run: () => void): number {
      return this.#once(run, (done) => TimeMgr.Ins.callFew(done));
    }

    runEvery(seconds: number, run: () => void): number {
      const timer = TimeMgr.Ins.callInterval(seconds, () => run.call(this));
      this.#timers.add(timer);
      return timer;
    }

    stopTimer(timer: number): void {
      this.#timers.delete(timer);
      TimeMgr.Ins.remove(timer);
    }

    /** Registers a function that runs when this object ends. Call the returned function to remove it. */
    addCleanup(cleanup: () => void): () => void {
      this.#endings.add(cleanup);
      return () => this.#endings.delete(cleanup);
    }

    cleanUp(): void {
      for (const subscription of this.#subscriptions.splice(0)) this.#end(subscription);
      for (const timer of this.#timers) this.stopTimer(timer);
      this.#soon.clear();
      for (const cleanup of this.#endings) {
        this.#endings.delete(cleanup);
        try {
          cleanup();
        } catch (error) {
          LogMgr.logError('A cleanup function failed:', error);
        }
      }
    }

    #end({ source, type, handler }: Subscription): void {
      if ('on' in source) source.off(type, handler, this);
      else source.removeListener(type, handler, this);
    }

    #once(run: () => void, start: (done: () => void) => number): number {
      const timer = start(() => {
        this.#timers.delete(timer);
        run.call(this);
      });
      this.#timers.add(timer);
      return timer;
    }

    #findSubscription(source: object, type: EventType, handler: EventHandler): number {
      return this.#subscriptions.findIndex((s) => s.source === source && s.type === type && s.handler === handler);
    }
  }
  return WithCleanup;
}

import type { EventType } from '#engine/base/Emitter';
import { TimeMgr } from '../time/TimeMgr';
import { LogMgr } from './LogMgr';
import type { Base, IListener, ListenerHandler } from './listening';

interface Subscription {
  source: IListener;
  type: EventType;
  handler: ListenerHandler;
}

/**
 * Gives a class subscriptions and timers that belong to it: the base of views, modules or components calls `endOwned`
 * when its time is over, and nobody else has to remove anything.
 */
export function owning<B extends Base>(base: B) {
  abstract class Owning extends base {
    readonly #subscriptions: Subscription[] = [];
    readonly #timers = new Set<number>();
    readonly #endings = new Set<() => void>();

    /** The handler is a method of this object. */
    listen(source: IListener, type: EventType, handler: ListenerHandler): void {
      if (this.#findSubscription(source, type, handler) >= 0) return;
      this.#subscriptions.push({ source, type, handler });
      source.addListener(type, handler, this);
    }

    unlisten(source: IListener, type: EventType, handler: ListenerHandler): void {
      const index = this.#findSubscription(source, type, handler);
      if (index < 0) return;
      this.#subscriptions.splice(index, 1);
      source.removeListener(type, handler, this);
    }

    later(seconds: number, run: () => void): number {
      return this.#once(run, (done) => TimeMgr.Ins.callLater(seconds, done));
    }

    /** Runs the function on a following frame, when all that changed until now has been laid out. */
    afterLayout(run: () => void): number {
      return this.#once(run, (done) => TimeMgr.Ins.callFew(done));
    }

    every(seconds: number, run: () => void): number {
      const timer = TimeMgr.Ins.callInterval(seconds, () => run.call(this));
      this.#timers.add(timer);
      return timer;
    }

    stopTimer(timer: number): void {
      this.#timers.delete(timer);
      TimeMgr.Ins.remove(timer);
    }

    /** For whatever else has to end with this object. The result is called when it has ended by itself. */
    own(end: () => void): () => void {
      this.#endings.add(end);
      return () => this.#endings.delete(end);
    }

    endOwned(): void {
      for (const { source, type, handler } of this.#subscriptions.splice(0)) source.removeListener(type, handler, this);
      for (const timer of this.#timers) this.stopTimer(timer);
      for (const end of this.#endings) {
        this.#endings.delete(end);
        try {
          end();
        } catch (error) {
          LogMgr.logError('Something could not be ended:', error);
        }
      }
    }

    #once(run: () => void, start: (done: () => void) => number): number {
      const timer = start(() => {
        this.#timers.delete(timer);
        run.call(this);
      });
      this.#timers.add(timer);
      return timer;
    }

    #findSubscription(source: IListener, type: EventType, handler: ListenerHandler): number {
      return this.#subscriptions.findIndex((s) => s.source === source && s.type === type && s.handler === handler);
    }
  }
  return Owning;
}

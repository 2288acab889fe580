import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { singleton } from '../base/singleton';
import { LogMgr } from '../event/LogMgr';
import { type ILateUpdate, type IUpdate, UpdateMgr } from './UpdateMgr';

interface ScheduledCall {
  readonly id: number;
  readonly run: () => void;
  /** Time at which the function runs, in seconds on the scale of `TimeMgr.now`. */
  dueTime: number;
  /** Seconds between two calls; null for a single call. */
  readonly interval: number | null;
  /** Time at which the function runs, in epoch seconds of the server's clock. Only set by `callAt`. */
  readonly dueServerTime?: number;
}

/**
 * Rounding error that is tolerated, in seconds. Without it, ten frames of 0.1 seconds could be shorter than one second.
 */
const TOLERANCE = 1e-6;

/**
 * Runs functions after a delay. The delay is measured in frame time: each frame adds its length. Only `callAt` uses the
 * server's clock.
 */
@RefClass
export class TimeMgr implements IUpdate, ILateUpdate {
  static get Ins(): TimeMgr {
    return singleton(TimeMgr);
  }

  /**
   * Returns the server's time in epoch seconds. By default it returns the device's time; another class replaces the
   * function.
   */
  getServerTime = (): number => clock.now() / 1000;

  private readonly scheduledCalls = new Map<number, ScheduledCall>();
  private readonly dueCalls: ScheduledCall[] = [];
  private readonly callsAfterLayout: ScheduledCall[] = [];
  private now = 0;
  private lastId = 0;

  constructor() {
    UpdateMgr.Ins.addUpdateHandler(this);
    UpdateMgr.Ins.addLateUpdateHandler(this);
  }

  /** Number of scheduled calls, for tests and the debug overlay. */
  get size(): number {
    return this.scheduledCalls.size;
  }

  callLater(seconds: number, run: () => void): number {
    return this.schedule(run, seconds, null).id;
  }

  /** Runs a function in the first frame in which the server's clock has reached `dueServerTime`, in epoch seconds. */
  callAt(dueServerTime: number, run: () => void): number {
    return this.schedule(run, Number.POSITIVE_INFINITY, null, dueServerTime).id;
  }

  /** Calls a function repeatedly, for the first time after one interval. */
  callInterval(seconds: number, run: () => void): number {
    return this.schedule(run, seconds, seconds).id;
  }

  /** Runs a function on a following frame, after all current changes have been laid out. */
  callFew(run: () => void): number {
    const call = this.schedule(run, Number.POSITIVE_INFINITY, null);
    this.callsAfterLayout.push(call);
    return call.id;
  }

  remove(id?: number | null): void {
    if (id) this.scheduledCalls.delete(id);
  }

  onUpdate(dt: number): void {
    this.now += dt;
    const { scheduledCalls, dueCalls } = this;
    const serverTime = this.getServerTime();
    for (const call of scheduledCalls.values()) {
      if (call.dueServerTime !== undefined) call.dueTime = this.now + call.dueServerTime - serverTime;
      if (call.dueTime <= this.now + TOLERANCE) dueCalls.push(call);
    }
    if (dueCalls.length === 0) return;
    dueCalls.sort((a, b) => a.dueTime - b.dueTime || a.id - b.id);
    for (const call of dueCalls) if (scheduledCalls.has(call.id)) this.runCall(call);
    dueCalls.length = 0;
  }

  /**
   * The scene is laid out after the late updates. Functions that wait for the layout can therefore run in the next
   * update.
   */
  onLateUpdate(): void {
    for (const call of this.callsAfterLayout) call.dueTime = this.now;
    this.callsAfterLayout.length = 0;
  }

  private schedule(run: () => void, seconds: number, interval: number | null, dueServerTime?: number): ScheduledCall {
    const call = { id: ++this.lastId, run, dueTime: this.now + seconds, interval, dueServerTime };
    this.scheduledCalls.set(call.id, call);
    return call;
  }

  private runCall(call: ScheduledCall): void {
    const { id, interval } = call;
    if (interval === null) {
      this.scheduledCalls.delete(id);
    } else {
      // After a frame that was longer than several intervals, the function still runs only once.
      call.dueTime += interval;
      if (call.dueTime < this.now) call.dueTime = this.now + interval;
    }
    try {
      call.run();
    } catch (error) {
      LogMgr.logError('A timer failed:', error);
    }
  }
}

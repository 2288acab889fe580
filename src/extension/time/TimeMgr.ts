import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { singleton } from '../base/singleton';
import { LogMgr } from '../event/LogMgr';
import { type ILateUpdate, type IUpdate, UpdateMgr } from './UpdateMgr';

interface Call {
  readonly id: number;
  readonly run: () => void;
  /** In seconds of `now`. */
  due: number;
  /** Nothing for a call that happens once. */
  readonly interval: number | null;
  /** For a call that waits for the server's clock, whatever the frames count. */
  readonly moment?: number;
}

/** Ten steps of a tenth have to make one second. */
const tolerance = 1e-6;

/**
 * Runs functions later. It counts the time of the frames, so that whoever steps the frames steps the time. Only moments go
 * by the server's clock.
 */
@RefClass
export class TimeMgr implements IUpdate, ILateUpdate {
  static get Ins(): TimeMgr {
    return singleton(TimeMgr);
  }

  /** Epoch seconds. Whoever hears the server's time puts that in this place. */
  getServerTime = (): number => clock.now() / 1000;

  private readonly calls = new Map<number, Call>();
  private readonly dueNow: Call[] = [];
  private readonly afterLayout: Call[] = [];
  private now = 0;
  private lastId = 0;

  constructor() {
    UpdateMgr.Ins.addUpdateHandler(this);
    UpdateMgr.Ins.addLateUpdateHandler(this);
  }

  /** The number of scheduled calls, for tests and the development overlay. */
  get size(): number {
    return this.calls.size;
  }

  callLater(seconds: number, run: () => void): number {
    return this.schedule(run, seconds, null).id;
  }

  /** On the first frame at or after a moment of the server's clock. */
  callAt(moment: number, run: () => void): number {
    return this.schedule(run, Number.POSITIVE_INFINITY, null, moment).id;
  }

  /** The first call comes after one interval. */
  callInterval(seconds: number, run: () => void): number {
    return this.schedule(run, seconds, seconds).id;
  }

  /** Runs the function on a following frame, when all that changed until now has been laid out. */
  callFew(run: () => void): number {
    const call = this.schedule(run, Number.POSITIVE_INFINITY, null);
    this.afterLayout.push(call);
    return call.id;
  }

  remove(id?: number | null): void {
    if (id) this.calls.delete(id);
  }

  onUpdate(dt: number): void {
    this.now += dt;
    const { calls, dueNow } = this;
    const serverTime = this.getServerTime();
    for (const call of calls.values()) {
      if (call.moment !== undefined) call.due = this.now + call.moment - serverTime;
      if (call.due <= this.now + tolerance) dueNow.push(call);
    }
    if (dueNow.length === 0) return;
    dueNow.sort((a, b) => a.due - b.due || a.id - b.id);
    for (const call of dueNow) if (calls.has(call.id)) this.run(call);
    dueNow.length = 0;
  }

  /** The layout follows the late updates, so the next update finds it done. */
  onLateUpdate(): void {
    for (const call of this.afterLayout) call.due = this.now;
    this.afterLayout.length = 0;
  }

  private schedule(run: () => void, seconds: number, interval: number | null, moment?: number): Call {
    const call = { id: ++this.lastId, run, due: this.now + seconds, interval, moment };
    this.calls.set(call.id, call);
    return call;
  }

  private run(call: Call): void {
    const { id, interval } = call;
    if (interval === null) {
      this.calls.delete(id);
    } else {
      // A frame that lasted several intervals counts as one.
      call.due += interval;
      if (call.due < this.now) call.due = this.now + interval;
    }
    try {
      call.run();
    } catch (error) {
      LogMgr.logError('A timer failed:', error);
    }
  }
}

import { type IUpdate, UpdateMgr } from '#extension/time/UpdateMgr';

/**
 * Arguments of a timer. The timer calls `method` after each delay, `repeats` times in total. If `repeats` is 0, it runs
 * until it is stopped. `finish` is called after the last repeat.
 */
export type TimerArgs = [
  delay: number,
  repeats: number,
  method: () => void,
  owner?: object,
  finish?: () => void,
  finishOwner?: object,
];

interface Timer {
  readonly delay: number;
  readonly isInFrames: boolean;
  readonly run: () => void;
  readonly finish: () => void;
  /** Remaining calls; 0 if the timer runs until it is stopped. */
  repeats: number;
  remaining: number;
}

/** Repeating timers that count either frames or seconds. `scale` is the speed of those that count seconds. */
export class Timers implements IUpdate {
  scale = 1;
  private readonly running = new Set<Timer>();

  get count(): number {
    return this.running.size;
  }

  start(isInFrames: boolean, [delay, repeats, method, owner, finish, finishOwner]: TimerArgs): () => void {
    const run = () => method.call(owner);
    const timer = { delay, isInFrames, repeats, run, finish: () => finish?.call(finishOwner), remaining: delay };
    this.running.add(timer);
    UpdateMgr.Ins.addUpdateHandler(this);
    return () => this.stop(timer);
  }

  onUpdate(dt: number): void {
    for (const timer of this.running) {
      timer.remaining -= timer.isInFrames ? 1 : dt * this.scale;
      // Tolerates rounding errors: ten steps of 0.1 s must make one second.
      if (timer.remaining > 1e-6) continue;
      timer.remaining += timer.delay;
      const isLast = timer.repeats === 1;
      if (isLast) this.stop(timer);
      else if (timer.repeats > 0) timer.repeats--;
      timer.run();
      if (isLast) timer.finish();
    }
  }

  private stop(timer: Timer): void {
    this.running.delete(timer);
    if (this.running.size === 0) UpdateMgr.Ins.removeUpdateHandler(this);
  }
}

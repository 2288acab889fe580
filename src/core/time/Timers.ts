import { type IUpdate, UpdateMgr } from '#extension/time/UpdateMgr';

/** The method is called after each delay; with 0 repeats until the timer is stopped. `finish` follows the last call. */
export type TimerOrder = [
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
  /** Runs still to come; 0 for a timer that goes on until it is stopped. */
  repeats: number;
  left: number;
}

/** Repeating calls that count either seconds, at a speed of their own, or frames. */
export class Timers implements IUpdate {
  scale = 1;
  private readonly running = new Set<Timer>();

  get count(): number {
    return this.running.size;
  }

  start(isInFrames: boolean, [delay, repeats, method, owner, finish, finishOwner]: TimerOrder): () => void {
    const run = () => method.call(owner);
    const timer = { delay, isInFrames, repeats, run, finish: () => finish?.call(finishOwner), left: delay };
    this.running.add(timer);
    UpdateMgr.Ins.addUpdateHandler(this);
    return () => this.stop(timer);
  }

  onUpdate(dt: number): void {
    for (const timer of this.running) {
      timer.left -= timer.isInFrames ? 1 : dt * this.scale;
      // Ten steps of a tenth make one second.
      if (timer.left > 1e-6) continue;
      timer.left += timer.delay;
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

/** Time and timers of the platform. Tests use a clock that they advance themselves. */
export interface Clock {
  /** Milliseconds since the epoch. */
  now(): number;
  after(milliseconds: number, callback: () => void): number;
  every(milliseconds: number, callback: () => void): number;
  cancel(id: number): void;
  /** Calls back before the next frame is drawn. */
  requestFrame(callback: () => void): void;
}

/**
 * Returns a clock that follows the device's time. If the device's time is set back, the clock continues from its last
 * value.
 */
function createDeviceClock(): Clock {
  let lastTime = Date.now();
  let correction = 0;
  return {
    now: () => {
      const date = Date.now();
      correction = Math.max(correction, lastTime - date);
      lastTime = date + correction;
      return lastTime;
    },
    after: (milliseconds, callback) => Number(setTimeout(callback, milliseconds)),
    every: (milliseconds, callback) => Number(setInterval(callback, milliseconds)),
    cancel: (id) => clearTimeout(id),
    requestFrame: (callback) => void requestAnimationFrame(callback),
  };
}

export let clock = createDeviceClock();

/** Replaces the clock. Null restores the device's clock. */
export function useClock(next: Clock | null): void {
  clock = next ?? createDeviceClock();
}

interface Timer {
  due: number;
  interval: number;
  callback: () => void;
}

/** A clock for tests that stands still until `step` is called. */
export class ManualClock implements Clock {
  private readonly timers = new Map<number, Timer>();
  private lastId = 0;

  constructor(private time = Date.UTC(2026, 0, 1)) {}

  now(): number {
    return this.time;
  }

  after(milliseconds: number, callback: () => void): number {
    return this.addTimer(milliseconds, 0, callback);
  }

  every(milliseconds: number, callback: () => void): number {
    return this.addTimer(milliseconds, Math.max(1, milliseconds), callback);
  }

  cancel(id: number): void {
    this.timers.delete(id);
  }

  /** Does nothing: tests step the frames themselves. */
  requestFrame(): void {}

  get timerCount(): number {
    return this.timers.size;
  }

  /** Advances the time and calls each timer at its due time, in order. */
  step(milliseconds: number): void {
    const end = this.time + milliseconds;
    for (let next = this.nextTimer(end); next; next = this.nextTimer(end)) {
      const [id, timer] = next;
      this.time = Math.max(this.time, timer.due);
      if (timer.interval > 0) timer.due += timer.interval;
      else this.timers.delete(id);
      timer.callback();
    }
    this.time = end;
  }

  private addTimer(milliseconds: number, interval: number, callback: () => void): number {
    this.timers.set(++this.lastId, { due: this.time + milliseconds, interval, callback });
    return this.lastId;
  }

  private nextTimer(end: number): [number, Timer] | null {
    let first: [number, Timer] | null = null;
    for (const entry of this.timers) if (entry[1].due <= end && (!first || entry[1].due < first[1].due)) first = entry;
    return first;
  }
}

import { type Easing, type EasingName, easing } from './easing';

/** A step of a tween. It can run any number of times in a row. */
export interface Action {
  begin(): void;
  /** Advances the action. Returns the seconds that are left over after its end, or −1 if it hasn't ended. */
  step(seconds: number): number;
}

export interface StepOptions<T> {
  easing?: EasingName | Easing;
  /** Called in each frame with the ratio of the duration that has passed, from 0 to 1, before easing. */
  onUpdate?: (target: T, ratio: number) => void;
}

interface AnimatedProperty {
  name: string;
  from: number;
  to: number;
}

/** Changes numbers of the target, starting from their values when the action begins. */
export class PropertyChange<T extends object> implements Action {
  private readonly properties: AnimatedProperty[];
  private readonly ease: Easing;
  private elapsed = 0;

  constructor(
    private readonly target: T,
    private readonly duration: number,
    private readonly values: { [K in keyof T]?: number },
    private readonly isRelative: boolean,
    private readonly options: StepOptions<T>,
  ) {
    const { easing: ease = 'linear' } = options;
    this.ease = typeof ease === 'string' ? easing[ease] : ease;
    this.properties = Object.keys(values).map((name) => ({ name, from: 0, to: 0 }));
  }

  begin(): void {
    this.elapsed = 0;
    for (const property of this.properties) {
      const value = this.values[property.name as keyof T]!;
      property.from = Reflect.get(this.target, property.name) as number;
      property.to = this.isRelative ? property.from + value : value;
    }
  }

  step(seconds: number): number {
    this.elapsed += seconds;
    const ratio = this.duration > 0 ? Math.min(1, this.elapsed / this.duration) : 1;
    const easedRatio = this.ease(ratio);
    for (const { name, from, to } of this.properties) {
      const value =
        ratio === 1 ? to : name === 'color' ? mixColors(from, to, easedRatio) : from + (to - from) * easedRatio;
      Reflect.set(this.target, name, value);
    }
    this.options.onUpdate?.(this.target, ratio);
    return ratio < 1 ? -1 : this.elapsed - this.duration;
  }
}

/** Mixes two 0xRRGGBB colours channel by channel. */
function mixColors(from: number, to: number, easedRatio: number): number {
  let color = 0;
  for (let shift = 0; shift <= 16; shift += 8) {
    const start = (from >> shift) & 255;
    const value = start + (((to >> shift) & 255) - start) * easedRatio;
    color |= Math.max(0, Math.min(255, Math.round(value))) << shift;
  }
  return color;
}

export class Delay implements Action {
  private elapsed = 0;
  constructor(private readonly duration: number) {}

  begin(): void {
    this.elapsed = 0;
  }

  step(seconds: number): number {
    this.elapsed += seconds;
    return this.elapsed < this.duration ? -1 : this.elapsed - this.duration;
  }
}

export class Call implements Action {
  constructor(private readonly callback: () => void) {}

  begin(): void {}

  step(seconds: number): number {
    this.callback();
    return seconds;
  }
}

export class Sequence implements Action {
  readonly actions: Action[] = [];
  private currentIndex = 0;

  begin(): void {
    this.currentIndex = 0;
    this.actions[0]?.begin();
  }

  step(seconds: number): number {
    let remaining = seconds;
    while (this.currentIndex < this.actions.length) {
      remaining = this.actions[this.currentIndex].step(remaining);
      if (remaining < 0) return -1;
      this.currentIndex++;
      this.actions[this.currentIndex]?.begin();
    }
    return remaining;
  }
}

/** Runs actions at the same time. Ends with the last of them. */
export class Parallel implements Action {
  private readonly unusedTimes: number[];

  constructor(private readonly actions: readonly Action[]) {
    this.unusedTimes = actions.map(() => -1);
  }

  begin(): void {
    this.unusedTimes.fill(-1);
    for (const action of this.actions) action.begin();
  }

  step(seconds: number): number {
    let minUnused = seconds;
    for (let i = 0; i < this.actions.length; i++) {
      this.unusedTimes[i] = this.unusedTimes[i] < 0 ? this.actions[i].step(seconds) : this.unusedTimes[i] + seconds;
      minUnused = Math.min(minUnused, this.unusedTimes[i]);
    }
    return minUnused;
  }
}

export class Repeat implements Action {
  private doneCount = 0;

  constructor(
    private readonly times: number,
    private readonly action: Action,
  ) {}

  begin(): void {
    this.doneCount = 0;
    this.action.begin();
  }

  step(seconds: number): number {
    let remaining = seconds;
    while (this.doneCount < this.times) {
      const before = remaining;
      remaining = this.action.step(remaining);
      if (remaining < 0) return -1;
      this.doneCount++;
      this.action.begin();
      // An action without duration runs once per frame. Otherwise an endless repetition would never return.
      if (remaining === before && this.doneCount < this.times) return -1;
    }
    return remaining;
  }
}

import type { Animation } from './pose/Animation';

/** How long an animation counts that a skeleton doesn't have, so that nobody waits for its end for ever. */
export const MISSING_DURATION = 1;

/** An end that is missed by less is reached: frame times add up with rounding errors. */
const tolerance = 1e-6;

/** One run of an animation. */
export class TrackEntry {
  /** Seconds into the animation. */
  time = 0;
  /** The part that is played; it may change on the way. */
  animationStart = 0;
  animationEnd: number;
  timeScale = 1;
  /** True in the step that reaches the end; from then on when it doesn't loop. */
  isAtEnd = false;

  /** What it takes over from, and in which time. */
  from: TrackEntry | null = null;
  mixDuration = 0;
  mixTime = 0;

  constructor(
    readonly track: number,
    readonly name: string,
    /** None while the skeleton lacks it. */
    readonly animation: Animation | null,
    public loop: boolean,
  ) {
    this.animationEnd = animation ? animation.duration : MISSING_DURATION;
  }

  /** True once it has come to rest in its last moment. */
  get isOver(): boolean {
    return this.isAtEnd && !this.loop;
  }

  step(dt: number): void {
    if (this.isOver) return;
    const { animationStart: start, animationEnd: end } = this;
    const time = this.time + dt * this.timeScale;
    this.isAtEnd = time >= end - tolerance;
    if (!this.isAtEnd) this.time = time;
    else if (this.loop && end > start) this.time = start + (Math.max(0, time - end) % (end - start));
    else this.time = end;
  }

  stepMix(dt: number): void {
    if (!this.from) return;
    this.mixTime += dt;
    if (this.mixTime >= this.mixDuration) {
      this.from = null;
      return;
    }
    this.from.step(dt);
    this.from.stepMix(dt);
  }
}

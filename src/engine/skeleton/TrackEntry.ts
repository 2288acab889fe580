import type { Animation } from './pose/Animation';

/** Seconds that an animation lasts if the skeleton doesn't have it, so that nothing waits for its end forever. */
export const MISSING_ANIMATION_DURATION = 1;

/**
 * Maximum seconds before its end at which an animation already counts as ended. Allows for rounding errors in the sum
 * of the frame times.
 */
const END_TOLERANCE = 1e-6;

/** An animation that was started on a track. */
export class TrackEntry {
  /**
   * Time in the animation at which playback starts, in seconds. Playback ends at `animationEnd`. Both can be changed
   * during playback.
   */
  time = 0;
  /** Start and end of the part that is played, in seconds. They may change during playback. */
  animationStart = 0;
  animationEnd: number;
  timeScale = 1;
  /** Whether the animation reached its end in this step. Stays true if the animation doesn't loop. */
  isAtEnd = false;

  /** Previous animation during a transition, otherwise null. */
  previousEntry: TrackEntry | null = null;
  /** Duration of the transition in seconds. */
  mixDuration = 0;
  /** Seconds of the transition that have passed. */
  mixTime = 0;

  constructor(
    readonly track: number,
    readonly name: string,
    /** Null if the skeleton doesn't have this animation. */
    readonly animation: Animation | null,
    public loop: boolean,
  ) {
    this.animationEnd = animation ? animation.duration : MISSING_ANIMATION_DURATION;
  }

  /** Whether the animation has ended and doesn't repeat. */
  get isOver(): boolean {
    return this.isAtEnd && !this.loop;
  }

  step(dt: number): void {
    if (this.isOver) return;
    const { animationStart: start, animationEnd: end } = this;
    const time = this.time + dt * this.timeScale;
    this.isAtEnd = time >= end - END_TOLERANCE;
    if (!this.isAtEnd) this.time = time;
    else if (this.loop && end > start) this.time = start + (Math.max(0, time - end) % (end - start));
    else this.time = end;
  }

  stepMix(dt: number): void {
    if (!this.previousEntry) return;
    this.mixTime += dt;
    if (this.mixTime >= this.mixDuration) {
      this.previousEntry = null;
      return;
    }
    this.previousEntry.step(dt);
    this.previousEntry.stepMix(dt);
  }
}

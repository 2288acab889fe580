import { clock } from '#engine/frame/Clock';

/** Seconds that a tune may take to come. */
const PATIENCE = 3;
/** Seconds by which it may be off without a jump, and how much of that goes with each frame. */
const JUMP = 0.03;
const CORRECTION = 0.2;

/** Tells how far a tune is that the player hears. It runs evenly, though sound counts in steps; without one it goes by itself. */
export class SongClock {
  /** No tune has come: whichever comes later is too late. */
  isSilent = false;
  private seconds = 0;
  private waited = 0;
  private isRunning = false;
  private frameAt = 0;

  /** Seconds of the tune, now and not at the last frame. */
  get now(): number {
    return this.isRunning ? this.seconds + (clock.now() - this.frameAt) / 1000 : this.seconds;
  }

  /** `heard` are the milliseconds that the player has heard, if he hears anything. */
  step(dt: number, heard: number | null): void {
    this.frameAt = clock.now();
    if (!this.isRunning) {
      this.waited += dt;
      this.isSilent = this.waited > PATIENCE;
      this.isRunning = this.isSilent || (heard !== null && heard >= 0);
      this.seconds = this.isSilent ? 0 : (heard ?? 0) / 1000;
      return;
    }
    this.seconds += dt;
    if (heard === null || this.isSilent) return;
    const off = heard / 1000 - this.seconds;
    this.seconds += Math.abs(off) > JUMP ? off : off * CORRECTION;
  }
}

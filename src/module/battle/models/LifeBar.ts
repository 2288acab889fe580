/** Seconds from a hit until the rear bar begins to shrink. */
const REAR_BAR_DELAY = 0.3;

/**
 * Two bars, one behind the other. The rear one shows for a moment how much life a hit took. Values are ratios of the
 * full life.
 */
export class LifeBar {
  now = 0;
  behind = 0;
  private lag = 0;

  /** `shrinkRate`: ratio by which the rear bar shrinks per second. */
  constructor(private readonly pace: number) {}

  set(life: number): void {
    if (this.behind <= this.now) this.lag = REAR_BAR_DELAY;
    this.now = life;
    this.behind = Math.max(this.behind, life);
  }

  advance(seconds: number): void {
    if (this.behind <= this.now) return;
    this.lag -= seconds;
    if (this.lag <= 0) this.behind = Math.max(this.now, this.behind - seconds * this.pace);
  }

  /** Resets both bars for another unit. */
  reset(): void {
    this.now = this.behind = 0;
  }
}

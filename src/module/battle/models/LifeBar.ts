/** Seconds from a hit until the rear bar begins to shrink. */
const REAR_BAR_DELAY = 0.3;

/**
 * Two bars, one behind the other. The rear one shows for a moment how much life a hit took. Values are ratios of the
 * full life.
 */
export class LifeBar {
  frontRatio = 0;
  rearRatio = 0;
  private rearBarDelayLeft = 0;

  /** `shrinkRate`: ratio by which the rear bar shrinks per second. */
  constructor(private readonly shrinkRate: number) {}

  set(life: number): void {
    if (this.rearRatio <= this.frontRatio) this.rearBarDelayLeft = REAR_BAR_DELAY;
    this.frontRatio = life;
    this.rearRatio = Math.max(this.rearRatio, life);
  }

  advance(seconds: number): void {
    if (this.rearRatio <= this.frontRatio) return;
    this.rearBarDelayLeft -= seconds;
    if (this.rearBarDelayLeft <= 0)
      this.rearRatio = Math.max(this.frontRatio, this.rearRatio - seconds * this.shrinkRate);
  }

  /** Resets both bars for another unit. */
  reset(): void {
    this.frontRatio = this.rearRatio = 0;
  }
}

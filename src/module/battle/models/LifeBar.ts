/** Seconds after which the bar behind follows a blow. */
const LAG = 0.3;

/** Two bars, one behind the other: for a moment the one behind shows how much a blow took. In shares of the whole life. */
export class LifeBar {
  now = 0;
  behind = 0;
  private lag = 0;

  /** `pace`: how much the bar behind loses in a second. */
  constructor(private readonly pace: number) {}

  set(life: number): void {
    if (this.behind <= this.now) this.lag = LAG;
    this.now = life;
    this.behind = Math.max(this.behind, life);
  }

  advance(seconds: number): void {
    if (this.behind <= this.now) return;
    this.lag -= seconds;
    if (this.lag <= 0) this.behind = Math.max(this.now, this.behind - seconds * this.pace);
  }

  /** For another fighter, who has lost nothing yet. */
  reset(): void {
    this.now = this.behind = 0;
  }
}

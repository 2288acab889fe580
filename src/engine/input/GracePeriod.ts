/**
 * Time for which a new node doesn't accept touches, because they were meant for what was there before. The time starts
 * when the player can see the node, so slow frames don't shorten it.
 */
export class GracePeriod {
  /** The next frame draws the node. When the frame after that begins, the player sees the node. */
  private framesUntilSeen = 2;

  constructor(private secondsLeft: number) {}

  /** Makes the grace period last at least this much longer. */
  extend(seconds: number): void {
    this.secondsLeft = Math.max(this.secondsLeft, seconds);
  }

  /** Counts a frame that began `dt` seconds after the previous one. Returns whether the grace period is over. */
  step(dt: number): boolean {
    if (this.framesUntilSeen > 0) this.framesUntilSeen--;
    else this.secondsLeft -= dt;
    return this.secondsLeft <= 0;
  }
}

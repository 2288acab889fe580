/*
 * Moves the submarine of the shell draw. The boat stays in the middle while `moveTo` points the
 * beam at a place on the ring, and `update` adds the swaying, the propeller and a smooth turn to
 * the side that `moveTo` has stored.
 */
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { RingRunner } from './RingRunner';
import { SHELLS } from './shells';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Submarine: Submarine;
  }
}

/** Maximum angle by which the submarine leans towards a shell, in degrees. */
const MAX_TILT = 20;

/** A submarine that turns towards its beam of light. */
@RefClass
export class Submarine extends RingRunner {
  readonly lapTime = 3.2;
  beam: Node | null = null;
  boat: Node | null = null;
  propeller: Node | null = null;
  private time = 0;
  private side = 1;

  positionOfPrize(prize: number): number {
    // With twelve shells, prize 4 is at 3 / 12 = 0.25 of a lap.
    return (prize - 1) / SHELLS.length;
  }

  override update(dt: number): void {
    const { boat, propeller } = this;
    this.time += dt;
    if (!boat || !propeller) return;
    propeller.scaleY = Math.cos(this.time * 9);
    boat.y = 7 * Math.sin(this.time * 1.8);
    const size = Math.abs(boat.scaleY);
    // The limit of 1 keeps a long frame from carrying the boat past its target size.
    boat.scaleX += (this.side * size - boat.scaleX) * Math.min(1, 12 * dt);
  }

  protected moveTo(laps: number): void {
    const { beam, boat } = this;
    const [x, y] = ringPosition(laps);
    if (beam) beam.angle = (Math.atan2(y, x) * 180) / Math.PI;
    // Near the top and the bottom of the ring the old side is kept, so the boat does not flip back
    // and forth around x = 0.
    if (Math.abs(x) > 20) this.side = Math.sign(x);
    if (boat) boat.angle = this.side * MAX_TILT * Math.sin(Math.atan2(y, Math.abs(x)));
  }
}

/**
 * Goes in a straight line from shell to shell. With twelve shells, 0.125 laps gives 1.5, halfway
 * between `SHELLS[1]` and `SHELLS[2]`; at 11.5 the remainder leads from the last shell back to the
 * first.
 */
const ringPosition = (laps: number): [x: number, y: number] => {
  const shellPosition = laps * SHELLS.length;
  const from = SHELLS[Math.floor(shellPosition) % SHELLS.length];
  const to = SHELLS[Math.ceil(shellPosition) % SHELLS.length];
  const ratio = shellPosition % 1;
  return [from.x + (to.x - from.x) * ratio, from.y + (to.y - from.y) * ratio];
};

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
const LEAN = 20;

/** A submarine that turns towards its beam of light. */
@RefClass
export class Submarine extends RingRunner {
  readonly lapTime = 3.2;
  beam: Node | null = null;
  boat: Node | null = null;
  propeller: Node | null = null;
  private time = 0;
  private side = 1;

  prizePosition(prize: number): number {
    return (prize - 1) / SHELLS.length;
  }

  override update(dt: number): void {
    const { boat, propeller } = this;
    this.time += dt;
    if (!boat || !propeller) return;
    propeller.scaleY = Math.cos(this.time * 9);
    boat.y = 7 * Math.sin(this.time * 1.8);
    const size = Math.abs(boat.scaleY);
    boat.scaleX += (this.side * size - boat.scaleX) * Math.min(1, 12 * dt);
  }

  protected place(way: number): void {
    const { beam, boat } = this;
    const [x, y] = onRing(way);
    if (beam) beam.angle = (Math.atan2(y, x) * 180) / Math.PI;
    if (Math.abs(x) > 20) this.side = Math.sign(x);
    if (boat) boat.angle = this.side * LEAN * Math.sin(Math.atan2(y, Math.abs(x)));
  }
}

const onRing = (way: number): [x: number, y: number] => {
  const place = way * SHELLS.length;
  const from = SHELLS[Math.floor(place) % SHELLS.length];
  const to = SHELLS[Math.ceil(place) % SHELLS.length];
  const share = place % 1;
  return [from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share];
};

import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { luckyTable_arrow } from './LuckyTableItemPos';
import { RingRunner } from './RingRunner';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LuckyCar: LuckyCar;
  }
}

/** Corners of the road, in driving order. */
const CORNERS = [
  [-150, 244],
  [150, 244],
  [150, -75],
  [-169, -75],
] as const;
/** Pixels per second. */
const SPEED = 200;
/** For each side of the road: 1 if the car faces right or -1 if left, and its angle in degrees. */
const LOOKS = [
  [1, 0],
  [1, -38],
  [-1, 0],
  [-1, -38],
] as const;
/** How quickly the car turns at a corner: ratio of the remaining turn per second. */
const TURNING = 14;

const SIDES = CORNERS.map(([x, y], i) => {
  const [nextX, nextY] = CORNERS[(i + 1) % CORNERS.length];
  return { x, y, dx: nextX - x, dy: nextY - y, length: Math.hypot(nextX - x, nextY - y) };
});
const LAP = SIDES.reduce((sum, { length }) => sum + length, 0);

/** Distance along the road from the first corner to the point nearest to each arrow, in pixels. */
const WAYS = luckyTable_arrow.map((arrow) => {
  let [nearest, way, before] = [Number.POSITIVE_INFINITY, 0, 0];
  for (const { x, y, dx, dy, length } of SIDES) {
    const share = Math.max(0, Math.min(1, ((arrow.x - x) * dx + (arrow.y - y) * dy) / length ** 2));
    const distance = Math.hypot(arrow.x - x - share * dx, arrow.y - y - share * dy);
    if (distance < nearest) [nearest, way] = [distance, before + share * length];
    before += length;
  }
  return way;
});

/** A car whose driver, a dog, holds his head out of the window. */
@RefClass
export class LuckyCar extends RingRunner {
  readonly lapTime = LAP / SPEED;
  driver: Node | null = null;
  scarf: Node | null = null;
  dust: Node | null = null;
  private time = 0;
  /** Seconds since the last movement. */
  private rest = 1;
  private side = 0;

  prizePosition(prize: number): number {
    return WAYS[prize - 1] / LAP;
  }

  override update(dt: number): void {
    const { driver, scarf, dust } = this;
    this.time += dt;
    this.rest += dt;
    const isDriving = this.rest < 0.1;
    const haste = isDriving ? 3 : 1;
    if (driver) driver.angle = haste * 2 * Math.sin(this.time * 6 * haste);
    if (scarf) scarf.angle = 9 * Math.sin(this.time * 5 * haste);
    if (dust) dust.active = isDriving;
    this.turn(Math.min(1, TURNING * dt));
  }

  protected place(way: number): void {
    let left = way * LAP;
    const side = SIDES.findIndex(({ length }, i) => {
      if (left < length || i === SIDES.length - 1) return true;
      left -= length;
      return false;
    });
    const { x, y, dx, dy, length } = SIDES[side];
    this.node.setPosition(x + (dx * left) / length, y + (dy * left) / length);
    this.side = side;
    this.rest = 0;
  }

  private turn(share: number): void {
    const { node } = this;
    const [facing, angle] = LOOKS[this.side];
    node.scaleX += (facing * node.scaleY - node.scaleX) * share;
    node.angle += (angle - node.angle) * share;
  }
}

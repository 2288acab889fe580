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
/**
 * Direction of the car on each straight part of the road. The first number is 1 for right or -1 for left, the second
 * one is the angle in degrees.
 */
const DIRECTIONS = [
  [1, 0],
  [1, -38],
  [-1, 0],
  [-1, -38],
] as const;
/** How quickly the car turns at a corner. Higher values mean a faster turn. */
const TURN_SPEED = 14;

const ROAD_SIDES = CORNERS.map(([x, y], i) => {
  const [nextX, nextY] = CORNERS[(i + 1) % CORNERS.length];
  return { x, y, dx: nextX - x, dy: nextY - y, length: Math.hypot(nextX - x, nextY - y) };
});
const LAP_LENGTH = ROAD_SIDES.reduce((sum, { length }) => sum + length, 0);

/** Position of each arrow along the road, as the distance from the first corner in pixels. */
const ARROW_POSITIONS = luckyTable_arrow.map((arrow) => {
  let [nearest, position, sidesBefore] = [Number.POSITIVE_INFINITY, 0, 0];
  for (const { x, y, dx, dy, length } of ROAD_SIDES) {
    const ratio = Math.max(0, Math.min(1, ((arrow.x - x) * dx + (arrow.y - y) * dy) / length ** 2));
    const distance = Math.hypot(arrow.x - x - ratio * dx, arrow.y - y - ratio * dy);
    if (distance < nearest) [nearest, position] = [distance, sidesBefore + ratio * length];
    sidesBefore += length;
  }
  return position;
});

/** A car whose driver, a dog, holds his head out of the window. */
@RefClass
export class LuckyCar extends RingRunner {
  readonly lapTime = LAP_LENGTH / SPEED;
  driver: Node | null = null;
  scarf: Node | null = null;
  dust: Node | null = null;
  private time = 0;
  /** Seconds since the last movement. */
  private idleTime = 1;
  private sideIndex = 0;

  positionOfPrize(prize: number): number {
    return ARROW_POSITIONS[prize - 1] / LAP_LENGTH;
  }

  override update(dt: number): void {
    const { driver, scarf, dust } = this;
    this.time += dt;
    this.idleTime += dt;
    const isDriving = this.idleTime < 0.1;
    const speedFactor = isDriving ? 3 : 1;
    if (driver) driver.angle = speedFactor * 2 * Math.sin(this.time * 6 * speedFactor);
    if (scarf) scarf.angle = 9 * Math.sin(this.time * 5 * speedFactor);
    if (dust) dust.active = isDriving;
    this.turn(Math.min(1, TURN_SPEED * dt));
  }

  protected moveTo(position: number): void {
    let remaining = position * LAP_LENGTH;
    const side = ROAD_SIDES.findIndex(({ length }, i) => {
      if (remaining < length || i === ROAD_SIDES.length - 1) return true;
      remaining -= length;
      return false;
    });
    const { x, y, dx, dy, length } = ROAD_SIDES[side];
    this.node.setPosition(x + (dx * remaining) / length, y + (dy * remaining) / length);
    this.sideIndex = side;
    this.idleTime = 0;
  }

  private turn(ratio: number): void {
    const { node } = this;
    const [facing, angle] = DIRECTIONS[this.sideIndex];
    node.scaleX += (facing * node.scaleY - node.scaleX) * ratio;
    node.angle += (angle - node.angle) * ratio;
  }
}

import { Vec3 } from '#extension/pool/PosUtils';

type Position2D = Readonly<Pick<Vec3, 'x' | 'y'>>;

/** Linear motion from one position to another. */
export class UniformlinearMotion {
  readonly position = new Vec3();
  private readonly start = new Vec3();
  private readonly end = new Vec3();
  private duration = 0;
  private time = 0;

  /** `delay` is the number of seconds before the motion starts. */
  init(start: Position2D, end: Position2D, seconds: number, delay = 0): this {
    this.start.set(start.x, start.y, 0);
    this.end.set(end.x, end.y, 0);
    this.position.set(start.x, start.y, 0);
    this.duration = seconds;
    this.time = -delay;
    return this;
  }

  /** Completed part of the motion, from 0 to 1. */
  get progress(): number {
    return this.time >= this.duration ? 1 : Math.max(0, this.time / this.duration);
  }

  /** Continues the motion by `dt` seconds. Returns whether the motion has reached its end. */
  advance(dt: number): boolean {
    this.time += dt;
    const { start, end, progress } = this;
    this.position.set(start.x + (end.x - start.x) * progress, start.y + (end.y - start.y) * progress, 0);
    return progress === 1;
  }
}

/** Returns the seconds that a motion takes at a speed of `speed` units per second. */
export const getTravelTime = (start: Position2D, end: Position2D, speed: number): number =>
  Math.hypot(end.x - start.x, end.y - start.y) / speed;

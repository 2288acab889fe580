import { Vec3 } from '#extension/pool/PosUtils';

type Place = Readonly<Pick<Vec3, 'x' | 'y'>>;

/** Linear motion from one position to another. */
export class UniformlinearMotion {
  readonly position = new Vec3();
  private readonly start = new Vec3();
  private readonly end = new Vec3();
  private duration = 0;
  private time = 0;

  /** `delay` is the number of seconds before the motion starts. */
  init(start: Place, end: Place, seconds: number, delay = 0): this {
    this.start.set(start.x, start.y, 0);
    this.end.set(end.x, end.y, 0);
    this.position.set(start.x, start.y, 0);
    this.duration = seconds;
    this.time = -delay;
    return this;
  }

  /** Completed part of the motion, from 0 to 1. */
  get share(): number {
    return this.time >= this.duration ? 1 : Math.max(0, this.time / this.duration);
  }

  /** Returns whether the motion has reached its end. */
  advance(dt: number): boolean {
    this.time += dt;
    const { start, end, share } = this;
    this.position.set(start.x + (end.x - start.x) * share, start.y + (end.y - start.y) * share, 0);
    return share === 1;
  }
}

/** Returns the seconds that a motion takes at a speed of `speed` units per second. */
export const secondsFor = (start: Place, end: Place, rate: number): number =>
  Math.hypot(end.x - start.x, end.y - start.y) / rate;

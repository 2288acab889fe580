import type { Point } from '#engine/scene/BaseNode';

export class Mathf {
  static clamp(value: number, min: number, max: number): number {
    return Math.min(Math.max(value, min), max);
  }

  static lerp(from: number, to: number, t: number): number {
    return from + (to - from) * t;
  }

  /** Point of a quadratic Bézier curve at `t`, 0 to 1. */
  static bezier2(from: Point, control: Point, to: Point, t: number, out: Point = { x: 0, y: 0 }): Point {
    const a = (1 - t) ** 2;
    const b = 2 * (1 - t) * t;
    const c = t ** 2;
    out.x = a * from.x + b * control.x + c * to.x;
    out.y = a * from.y + b * control.y + c * to.y;
    return out;
  }

  /** Rounds down to a number of decimals. */
  static floor(value: number, decimals = 0): number {
    const factor = 10 ** decimals;
    const shifted = value * factor;
    const nearest = Math.round(shifted);
    // Corrects rounding errors: 4.35 × 100 is slightly less than 435.
    return (Math.abs(shifted - nearest) < 1e-6 ? nearest : Math.floor(shifted)) / factor;
  }
}

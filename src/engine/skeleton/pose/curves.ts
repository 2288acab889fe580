/**
 * Marks a linear transition from a key to the next one. Transitions with a value of 0 or more are curves; the value is
 * the index where the points of the curve begin.
 */
export const LINEAR = -1;
/** Marks a sudden change from a key to the next one. */
export const STEPPED = -2;

const SEGMENT_COUNT = 16;
/** Number of array elements for one curve. */
export const CURVE_SIZE = (SEGMENT_COUNT - 1) * 2;

/**
 * Adds the inner points of a Bézier curve from (0, `from`) to (1, `to`). Straight lines between these points are much
 * cheaper than solving the curve in each frame, and the error is below 0.01.
 */
export function addCurve(
  points: number[],
  from: number,
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  to: number,
): void {
  // Limits the control points so that time never runs backwards.
  const limitedX1 = Math.min(1, Math.max(0, x1));
  const limitedX2 = Math.min(1, Math.max(0, x2));
  for (let i = 1; i < SEGMENT_COUNT; i++) {
    const s = i / SEGMENT_COUNT;
    const r = 1 - s;
    const a = 3 * r * r * s;
    const b = 3 * r * s * s;
    points.push(a * limitedX1 + b * limitedX2 + s ** 3, r ** 3 * from + a * y1 + b * y2 + s ** 3 * to);
  }
}

/** Returns the value of a curve at a time from 0 to 1. */
export function curveValueAt(points: Float32Array, start: number, time: number, from: number, to: number): number {
  const end = start + CURVE_SIZE;
  let x = 0;
  let y = from;
  for (let i = start; i < end; i += 2) {
    const nextX = points[i];
    const nextY = points[i + 1];
    if (time < nextX) return y + ((nextY - y) * (time - x)) / (nextX - x);
    x = nextX;
    y = nextY;
  }
  return x < 1 ? y + ((to - y) * (time - x)) / (1 - x) : to;
}

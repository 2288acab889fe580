/** How a key leads to the next one. From 0 on: where the points of its curve begin. */
export const LINEAR = -1;
export const STEPPED = -2;

const segments = 16;
/** Numbers that one curve takes up. */
export const CURVE_SIZE = (segments - 1) * 2;

/**
 * Adds the inner points of a Bézier curve from (0, `from`) to (1, `to`). Following straight lines between some points
 * is much cheaper than solving the curve in each frame, and less than a hundredth off.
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
  // Time never runs backwards.
  const near = Math.min(1, Math.max(0, x1));
  const far = Math.min(1, Math.max(0, x2));
  for (let i = 1; i < segments; i++) {
    const s = i / segments;
    const r = 1 - s;
    const a = 3 * r * r * s;
    const b = 3 * r * s * s;
    points.push(a * near + b * far + s ** 3, r ** 3 * from + a * y1 + b * y2 + s ** 3 * to);
  }
}

/** The height of a curve after a share of its time. */
export function alongCurve(points: Float32Array, start: number, share: number, from: number, to: number): number {
  const end = start + CURVE_SIZE;
  let x = 0;
  let y = from;
  for (let i = start; i < end; i += 2) {
    const nextX = points[i];
    const nextY = points[i + 1];
    if (share < nextX) return y + ((nextY - y) * (share - x)) / (nextX - x);
    x = nextX;
    y = nextY;
  }
  return x < 1 ? y + ((to - y) * (share - x)) / (1 - x) : to;
}

/*
 * Compares the line segments from `addCurve` with the exact Bézier curve.
 */
import { expect, test } from 'vitest';
import { addCurve, curveValueAt } from './curves';

/**
 * One coordinate of a cubic curve whose ends are fixed at 0 and 1.
 */
const bezier = (s: number, a: number, b: number) => 3 * (1 - s) ** 2 * s * a + 3 * (1 - s) * s ** 2 * b + s ** 3;

/** Returns the exact value of the curve at a time from 0 to 1, found by bisection. */
function exactValue(time: number, [x1, y1, x2, y2]: number[]): number {
  let low = 0;
  let high = 1;
  // Bisection works because x never decreases while both control points have x from 0 to 1.
  for (let i = 0; i < 50; i++) {
    const middle = (low + high) / 2;
    if (bezier(middle, x1, x2) < time) low = middle;
    else high = middle;
  }
  return bezier(low, y1, y2);
}

test.each([[[0.42, 0, 0.58, 1]], [[0, 0, 1, 1]], [[0.25, 0.1, 0.25, 1]], [[0.3, 1.6, 0.6, 1]], [[0, 1, 0, 1]]])(
  'the curve %j is approximated with an error below 0.01',
  (corners) => {
    const points: number[] = [];
    addCurve(points, 0, corners[0], corners[1], corners[2], corners[3], 1);
    const curve = Float32Array.from(points);
    // 1/64 is exact in binary, so time 1 is tested too.
    for (let time = 0; time <= 1; time += 1 / 64) {
      expect(Math.abs(curveValueAt(curve, 0, time, 0, 1) - exactValue(time, corners))).toBeLessThan(0.01);
    }
  },
);

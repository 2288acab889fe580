/*
 * Checks the key times and values of sine waves, and the rest poses that boneTracks adds through
 * animateBones.
 */
import { expect, test } from 'vitest';
import { animateBones, sineKeyframes } from './action';

// The first peak is at 0.3 + 1.6 / 4 = 0.7, and the values are 2 + 10 and 2 - 10.
test('a wave ends with its first value and has keys at the peaks of the sine', () => {
  const keys = sineKeyframes(3.2, 1.6, 10, 0.3, 2);
  expect(keys[0][1]).toBeCloseTo(keys[keys.length - 1][1]);
  const peaks = keys.slice(1, -1);
  expect(peaks.map(([time]) => Number(time.toFixed(2)))).toEqual([0.7, 1.5, 2.3, 3.1]);
  expect(peaks.map(([, value]) => Math.round(value))).toEqual([12, -8, 12, -8]);
});

test("a bone ignores keyframes that don't name it, and returns to rest", () => {
  const { head, arm } = animateBones<'head' | 'arm'>(1, [
    [0.2, 'out', { head: 10, arm: { x: 5 } }],
    [0.5, 'in', { head: 20 }],
    [1, 'smooth', { arm: { x: 7 } }],
  ]);
  // A plain number is an angle, so no other track appears.
  expect(head).toEqual({
    turn: [
      [0, 0, 'linear'],
      [0.2, 10, 'out'],
      [0.5, 20, 'in'],
      [1, 0, 'smooth'],
    ],
  });
  expect(arm?.move?.map(([time, x]) => [time, x])).toEqual([
    [0, 0],
    [0.2, 5],
    [1, 7],
  ]);
});

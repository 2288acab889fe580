/*
 * Builds a live-stream backdrop as a list of effect parts: a pulsing glow, hearts that drift up, a
 * still ring with two ears, and twinkling sparkles. The moving parts share one loop duration, so
 * they repeat together. Later entries are drawn over earlier ones, so the hearts pass behind the
 * ring.
 */
import { circle, group, path, stroke } from '../../art/core';
import { sparkle } from '../../art/marks';
import { glow, pseudoRandom } from '../../art/scenery';
import { sticker } from '../../art/stickers';
import { boneTracks, type PoseStep, sineKeyframes, toPointKeyframes } from '../rig/action';
import type { EffectPart } from './effect';

/**
 * Sine periods must divide this evenly: the glow takes 2 s and the sparkles 1.5 s, so neither
 * jumps when the loop restarts.
 */
const LOOP_DURATION = 6;
const RING_RADIUS = 148;

const ringLightEar = (side: number) =>
  path(
    `M${side * 62} -124C${side * 84} -184 ${side * 118} -194 ${side * 128} -188C${side * 150} -160 ${side * 150} -110 ${side * 134} -74Z`,
    '#FFFDF4',
    stroke('#FFB3CF', 7),
  );

const ringLight = () =>
  ringLightEar(-1) +
  ringLightEar(1) +
  circle(0, 0, RING_RADIUS, 'none', stroke('#FFB3CF', 32)) +
  circle(0, 0, RING_RADIUS, 'none', stroke('#FFFFFF', 21));

const HEART_COUNT = 8;

/** One of eight hearts that rise one after another in an endless loop. */
function risingHeart(_: unknown, i: number): EffectPart {
  const step = LOOP_DURATION / HEART_COUNT;
  // Ratio 0 is the bottom of the rise and 1 the top. The heart is tiny at both ends, which hides
  // its jump back. Beyond 1 the sine turns negative and its fractional power would be NaN.
  const pose = (ratio: number) => ({
    x: 14 * Math.sin(ratio * 8 + i),
    y: -440 * ratio,
    grow: Math.max(0.01, Math.sin(ratio * Math.PI) ** 0.6),
  });
  const steps = Array.from({ length: HEART_COUNT + 1 }, (_, k): PoseStep[] => {
    // Heart i begins i steps into its rise. Heart 3 reaches the top at k = 5 (3.75 s), drops back
    // 0.01 s later and ends the loop at its starting ratio, 3/8.
    const at = i + k;
    if (at === HEART_COUNT)
      return [
        [k * step, 'linear', pose(1)],
        [k * step + 0.01, 'jump', pose(0)],
      ];
    return [[k * step, 'linear', pose((at % HEART_COUNT) / HEART_COUNT)]];
  });
  return {
    drawing: group(sticker('red-heart', 22 + pseudoRandom(i, 4) * 16, 0), { opacity: 0.45 }),
    at: [pseudoRandom(i, 2) * 320 - 160, 200],
    motion: boneTracks(LOOP_DURATION, steps.flat()),
  };
}

/** Background of a live stream. Its centre is the middle of the host's ring light. */
export const studioBackground = (): EffectPart[] => [
  {
    drawing: glow(200, '#FFFDF0', 1),
    motion: { size: toPointKeyframes(sineKeyframes(LOOP_DURATION, LOOP_DURATION / 3, 0.04, 0, 1), (v) => [v, v]) },
  },
  ...Array.from({ length: HEART_COUNT }, risingHeart),
  { drawing: ringLight() },
  ...[
    [60, -28, 14],
    [140, 8, 16],
    [-110, -80, 10],
    [-150, 60, 12],
  ].map(
    ([x, y, radius], i): EffectPart => ({
      drawing: sparkle(radius, '#FFFFFF'),
      at: [x, y],
      motion: {
        size: toPointKeyframes(sineKeyframes(LOOP_DURATION, LOOP_DURATION / 4, 0.5, i * 0.37, 0.6), (v) => [v, v]),
      },
    }),
  ),
];

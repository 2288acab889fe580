/*
 * Builds a pulsing glow with three white sparkles in front of it, in pixels around the centre of
 * the button. Halo and sparkles share one duration, so they repeat together.
 */
import { rect, stroke } from '../../art/core';
import { sparkle } from '../../art/marks';
import { sineKeyframes, toPointKeyframes } from '../rig/action';
import type { EffectPart } from './effect';

/** Glow around the upgrade button of a hero who can reach a new rank. The button is 200 × 88 pixels. */
export function upgradeButtonGlow(color = '#C98BFF'): EffectPart[] {
  const duration = 1.6;
  // Half of each width is added on every side, so the inner edges of the three strokes stay at 200
  // × 92 and the halo grows only outwards.
  const halo = [4, 8, 12].map((width) =>
    rect(-100 - width / 2, -46 - width / 2, 200 + width, 92 + width, 24 + width / 2, 'none', {
      ...stroke(color, width),
      opacity: 0.4,
    }),
  );
  const spark = (x: number, y: number, radius: number, lag: number): EffectPart => ({
    drawing: sparkle(radius, '#FFFFFF'),
    at: [x, y],
    motion: { size: toPointKeyframes(sineKeyframes(duration, duration, 0.5, lag, 0.55), (v) => [v, v]) },
  });
  return [
    { drawing: halo.join(''), fade: sineKeyframes(duration, duration / 2, 0.3, 0, 0.7) },
    spark(-102, -34, 13, 0),
    spark(-72, 46, 11, 0.5),
    spark(64, -48, 12, 1),
  ];
}

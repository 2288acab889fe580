import { circle, stroke } from '../../art/core';
import type { EffectPart } from './effect';

/** Rings that spread one after another from a light with a radius of 100. */
export function lightRings(): EffectPart[] {
  const duration = 1.2;
  const createRing = (lag: number): EffectPart => ({
    drawing: circle(0, 0, 100, 'none', stroke('#FFF6C8', 5)),
    seen: [lag, lag + duration / 2],
    fade: [
      [lag, 0.8],
      [lag + duration / 2, 0],
    ],
    motion: {
      size: [
        [lag, 1, 1],
        [lag + duration / 2, 1.34, 1.34, 'out'],
      ],
    },
  });
  return [createRing(0), createRing(duration / 2)];
}

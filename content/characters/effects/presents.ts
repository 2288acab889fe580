import { circle } from '../../art/core';
import { GIFT_COUNT, wrappedGift } from '../../art/hose';
import { sparkle } from '../../art/marks';
import { boneTracks, sineKeyframes, toPointKeyframes } from '../rig/action';
import { appearAt, type EffectPart } from './effect';

// This file creates the effects of the presents that the player wins from a boss.

const glowRings = [34, 28, 22].map((radius) => circle(0, 0, radius, '#FFF3A0', { opacity: 0.22 })).join('');

/** Glow behind a present that lies on the ground. */
export const presentGlow = (): EffectPart[] => [
  { drawing: glowRings, motion: { size: toPointKeyframes(sineKeyframes(1.8, 1.8, 0.12, 0, 1), (v) => [v, v]) } },
];

/** Flash and sparks when a present pops out. */
export function presentBurst(): EffectPart[] {
  const sparks = Array.from({ length: 8 }, (_, i): EffectPart => {
    const angle = (i / 8) * Math.PI * 2;
    const [x, y] = [Math.cos(angle), Math.sin(angle)].map((direction) => Math.round(direction * 62));
    return {
      drawing: sparkle(i % 2 ? 12 : 18),
      motion: {
        move: [
          [0, 0, 0],
          [0.4, x, y, 'out'],
        ],
      },
      fade: [
        [0, 1],
        [0.25, 1],
        [0.45, 0, 'linear'],
      ],
    };
  });
  const flash: EffectPart = {
    drawing: circle(0, 0, 40, '#FFFFFF'),
    motion: boneTracks(0.45, [
      [0, 'linear', { grow: 0.4 }],
      [0.16, 'out', { grow: 1.2 }],
    ]),
    fade: [
      [0, 0.9],
      [0.2, 0, 'linear'],
    ],
  };
  return [flash, ...sparks];
}

/** Presents that bounce below a title that announces a success. */
export function bouncingPresents(): EffectPart[] {
  const duration = 2.4;
  return Array.from(
    { length: GIFT_COUNT },
    (_, i): EffectPart => ({
      drawing: wrappedGift(i),
      at: [(i - (GIFT_COUNT - 1) / 2) * 128, i % 2 ? 96 : 112],
      lean: (i % 2 ? 1 : -1) * 8,
      motion: { size: toPointKeyframes(sineKeyframes(duration, duration / 3, 0.07, i * 0.2, 1), (v) => [2 - v, v]) },
      fade: appearAt(0.05),
    }),
  );
}

import { circle, ellipse, gradient, ink, stroke } from '../../art/core';
import { label } from '../../art/lettering';
import { QUALITIES } from '../../art/palette';
import { boneTracks } from '../rig/action';
import { newItemCell } from './cells';
import type { EffectPart } from './effect';

/** Soap bubble that hides a reward. Its colour shows the reward's quality. */
const bubble = (quality: number): string => {
  const { frame, ground } = QUALITIES[quality - 1];
  return (
    circle(0, 0, 50, gradient([ground[0], ground[1]]), { ...ink(4), opacity: 0.92 }) +
    circle(0, 0, 44, 'none', { ...stroke(frame[0], 4), opacity: 0.8 }) +
    ellipse(-18, -22, 13, 8, '#fff', { opacity: 0.85 }) +
    label('?', 46, '#FFFFFF')
  );
};

const COME = 0.4;
const coming = (quality: number): EffectPart[] => [
  {
    drawing: bubble(quality),
    motion: boneTracks(COME, [
      [0, 'linear', { y: 80, grow: 0.1 }],
      [0.28, 'back', { squash: -0.06 }],
      [COME, 'smooth', 0],
    ]),
  },
];

const WOBBLE = 0.7;
const waiting = (quality: number): EffectPart[] => [
  {
    drawing: bubble(quality),
    motion: boneTracks(WOBBLE, [
      [0, 'linear', 0],
      [0.2, 'smooth', { squash: 0.08, turn: -5 }],
      [0.45, 'smooth', { squash: -0.08, turn: 6 }],
      [WOBBLE, 'smooth', 0],
    ]),
  },
];

/** Letter of each quality in the file names, from blue (3) to legend (7). */
const LETTERS = { l: 3, z: 4, c: 5, h: 6, j: 7 } as const;

/** Effects of the three phases of a soap bubble: it appears, waits and bursts. */
export const revealEffects = (): Record<string, EffectPart[]> =>
  Object.fromEntries(
    Object.entries(LETTERS).flatMap(([letter, quality]) =>
      [['cx', coming(quality)] as const, ['xh', waiting(quality)] as const, ['js', newItemCell(quality)] as const].map(
        ([step, pieces]) => [`canyon/spine/ui_hdxsb_${step}_${letter}/ui_hdxsb_${step}_${letter}`, pieces],
      ),
    ),
  );

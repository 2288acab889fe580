import { circle, ellipse, gradient, ink, stroke } from '../../art/core';
import { label } from '../../art/lettering';
import { QUALITIES } from '../../art/palette';
import { boneTracks } from '../rig/action';
import { newItemCell } from './cells';
import type { EffectPart } from './effect';

/** Soap bubble that hides a reward. Its colour shows the reward's quality. */
const soapBubble = (quality: number): string => {
  const { frame, ground: background } = QUALITIES[quality - 1];
  return (
    circle(0, 0, 50, gradient([background[0], background[1]]), { ...ink(4), opacity: 0.92 }) +
    circle(0, 0, 44, 'none', { ...stroke(frame[0], 4), opacity: 0.8 }) +
    ellipse(-18, -22, 13, 8, '#fff', { opacity: 0.85 }) +
    label('?', 46, '#FFFFFF')
  );
};

const APPEAR_DURATION = 0.4;
const appearingBubble = (quality: number): EffectPart[] => [
  {
    drawing: soapBubble(quality),
    motion: boneTracks(APPEAR_DURATION, [
      [0, 'linear', { y: 80, grow: 0.1 }],
      [0.28, 'back', { squash: -0.06 }],
      [APPEAR_DURATION, 'smooth', 0],
    ]),
  },
];

const WOBBLE_DURATION = 0.7;
const waitingBubble = (quality: number): EffectPart[] => [
  {
    drawing: soapBubble(quality),
    motion: boneTracks(WOBBLE_DURATION, [
      [0, 'linear', 0],
      [0.2, 'smooth', { squash: 0.08, turn: -5 }],
      [0.45, 'smooth', { squash: -0.08, turn: 6 }],
      [WOBBLE_DURATION, 'smooth', 0],
    ]),
  },
];

/** Quality for each letter in the file names, from `l` for blue (3) to `j` for legend (7). */
const QUALITY_BY_LETTER = { l: 3, z: 4, c: 5, h: 6, j: 7 } as const;

/** Effects of the three phases of a soap bubble: it appears, waits and bursts. */
export const rewardBubbleEffects = (): Record<string, EffectPart[]> =>
  Object.fromEntries(
    Object.entries(QUALITY_BY_LETTER).flatMap(([letter, quality]) =>
      [
        ['cx', appearingBubble(quality)] as const,
        ['xh', waitingBubble(quality)] as const,
        ['js', newItemCell(quality)] as const,
      ].map(([step, pieces]) => [`canyon/spine/ui_hdxsb_${step}_${letter}/ui_hdxsb_${step}_${letter}`, pieces]),
    ),
  );

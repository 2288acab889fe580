/*
 * Builds a seal and the arm that stamps it, as two parts on one timeline. The arm swings in and
 * reaches the middle at `IMPACT_TIME`, the moment at which the seal appears beneath it. The seal
 * stays squeezed for 0.16, while the arm starts to lift, and then springs up to full size. The arm
 * leaves, but no key here fades the seal out.
 */
import { circle, ellipse, gradient, ink, line, path, stroke } from '../../art/core';
import { bigWord } from '../../art/lettering';
import { spikedOutline } from '../../art/marks';
import { boneTracks } from '../rig/action';
import { appearAt, type EffectPart } from './effect';

/**
 * Both parts count their later keys from this time. The arm's exit ends 0.42 after it, at 0.62, so
 * this value must stay below 0.38 to fit into `DURATION`.
 */
const IMPACT_TIME = 0.2;
const DURATION = 0.8;

/** Red seal with the word "通关", for a passed stage. */
const passedStageSeal = () =>
  path(spikedOutline(36, [108, 98]), gradient(['#F2583C', '#B3261B']), ink()) +
  circle(0, 0, 84, 'none', { ...stroke('#FFD76A', 4), 'stroke-dasharray': '2 11' }) +
  bigWord('通关', 86, undefined, 3);

/** The marshal's right arm, from the sleeve to the paw. The ball of the paw is at 0, 0. */
const marshalArm = () =>
  path(
    'M-58 -30C-40 -170 40 -330 150 -520L330 -430C200 -280 120 -130 74 20Z',
    gradient(['#E0A050', '#F6C77A']),
    ink(6),
  ) +
  path('M58 -334L232 -246L330 -420L140 -520Z', gradient(['#3CBBAE', '#1B7F7A']), ink(6)) +
  path('M44 -340L236 -240L214 -200L26 -296Z', gradient(['#FFE98A', '#F7A823']), ink(6)) +
  ellipse(0, 0, 92, 76, gradient(['#F9D08A', '#E5A552']), ink(6)) +
  line('M-34 72C-40 50 -38 36 -32 26M2 76C-2 54 -2 40 2 30M38 66C36 48 36 36 38 28', '#3A1C12', 6) +
  ellipse(-38, -34, 24, 13, '#fff', { opacity: 0.45 });

/** A paw comes down and stamps "通关". */
export const stampEffect = (): EffectPart[] => [
  {
    drawing: passedStageSeal(),
    lean: -10,
    motion: boneTracks(DURATION, [
      [IMPACT_TIME, 'linear', { squash: 0.06, grow: 0.94 }],
      [IMPACT_TIME + 0.16, 'linear', { squash: 0.06, grow: 0.94 }],
      [IMPACT_TIME + 0.28, 'back', { grow: 1.08 }],
      [IMPACT_TIME + 0.4, 'smooth', 0],
    ]),
    fade: appearAt(IMPACT_TIME),
  },
  {
    drawing: marshalArm(),
    motion: boneTracks(DURATION, [
      [0, 'linear', { x: 260, y: -560, turn: 16 }],
      [IMPACT_TIME, 'in', { squash: 0.05 }],
      [IMPACT_TIME + 0.12, 'smooth', 0],
      [IMPACT_TIME + 0.42, 'in', { x: 330, y: -760, turn: 12 }],
      [DURATION, 'jump', { x: 330, y: -760, turn: 12 }],
    ]),
    seen: [0, IMPACT_TIME + 0.42],
  },
];

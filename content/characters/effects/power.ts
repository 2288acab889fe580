/*
 * Builds the layered parts of one short message: a banner with two ribbon ends, a big word and
 * four sparks. Banner, ribbon and word pass the same start time to `flyInAndOut` and
 * `fadeInAndOut`, so each drawing becomes visible just as it starts to move. The sparks bring
 * their own staggered keys.
 */
import { gradient, ink, path, rect, stroke } from '../../art/core';
import { bigWord } from '../../art/lettering';
import { sparkle } from '../../art/marks';
import { RED } from '../../art/palette';
import { type BoneKeyframe, boneTracks, type PoseStep } from '../rig/action';
import type { EffectPart } from './effect';

/**
 * Must stay above 1.5, the fixed time at which both helpers begin the exit.
 */
const DURATION = 1.8;

/** A drawing flies in, stays long enough to be read, and leaves. */
const flyInAndOut = (start: number, pose: PoseStep[2]) =>
  boneTracks(DURATION, [
    [0, 'linear', pose],
    [start, 'linear', pose],
    [start + 0.22, 'back', 0],
    [1.5, 'linear', 0],
    [DURATION, 'in', { y: -30, grow: 0.9 }],
  ]);

const fadeInAndOut = (start: number): BoneKeyframe[] => [
  [0, 0],
  [start, 0],
  [start + 0.08, 1],
  [1.5, 1],
  [DURATION, 0],
];

/** Background of the message that the player's strength has changed. */
export function createStrengthChangeBackground(): EffectPart[] {
  // The inner line is inset by 9 on each side: 460 - 18 = 442 wide, with radius 42 - 9 = 33. Both
  // radii are half the height, so the ends are round.
  const banner =
    rect(-230, -42, 460, 84, 42, gradient(RED), ink()) + rect(-221, -33, 442, 66, 33, 'none', stroke('#FFD76A', 3));
  const ribbonEnd = path('M0 -30L74 -18L54 0L74 18L0 30Z', gradient(['#C4301F', '#8E1B12']), ink());
  // Each spark starts 0.1 after the one before. The last one, i = 3, has faded out at 1.4, before
  // the exit begins.
  const sparks = [-190, -70, 60, 180].map(
    (x, i): EffectPart => ({
      drawing: sparkle(i % 2 ? 16 : 22),
      at: [x, i % 2 ? 40 : -40],
      motion: boneTracks(DURATION, [
        [0, 'linear', { grow: 0.2 }],
        [0.3 + i * 0.1, 'linear', { grow: 0.2 }],
        [0.6 + i * 0.1, 'out', { y: -30 }],
        [1.1 + i * 0.1, 'in', { y: -80, grow: 0.2, turn: 90 }],
        [DURATION, 'linear', { y: -80, grow: 0.2, turn: 90 }],
      ]),
      fade: [
        [0, 0],
        [0.3 + i * 0.1, 1, 'jump'],
        [0.8 + i * 0.1, 1],
        [1.1 + i * 0.1, 0],
      ],
    }),
  );
  return [
    { drawing: ribbonEnd, at: [212, 8], motion: flyInAndOut(0.12, { x: -90 }), fade: fadeInAndOut(0.12) },
    { drawing: ribbonEnd, at: [-212, 8], lean: 180, motion: flyInAndOut(0.12, { x: 90 }), fade: fadeInAndOut(0.12) },
    { drawing: banner, motion: flyInAndOut(0, { grow: 0.4 }), fade: fadeInAndOut(0) },
    { drawing: bigWord('战力', 62), at: [0, -66], motion: flyInAndOut(0.1, { grow: 1.6 }), fade: fadeInAndOut(0.1) },
    ...sparks,
  ];
}

/*
 * Assembles the bath scene as a list of effect parts, some still and some moving. Positions are
 * written in screen coordinates and converted to distances from the middle of the screen. The
 * order of the list sets the depth, with the far food first and the flea last. All movements share
 * one loop, so each has to end in the pose in which it began.
 */
import * as bath from '../../art/bath';
import { at, ellipse, INK, line } from '../../art/core';
import { sparkle } from '../../art/marks';
import { sticker } from '../../art/stickers';
import { figureOf } from '../figures';
import {
  type BoneKeyframe,
  type BoneTracks,
  boneTracks,
  delayKeyframes,
  sineKeyframes,
  toPointKeyframes,
} from '../rig/action';
import { drawAtRest, type Point } from '../rig/figure';
import { characterOf } from '../roster';
import type { EffectPart } from './effect';

/** Duration of the looping animation, in seconds. */
const LOOP_DURATION = 4.8;

/** Part that doesn't move. Its drawing uses the coordinates of the whole screen. */
const staticPart = (drawing: string): EffectPart => ({ drawing: at(-360, -640, drawing) });
/**
 * The middle of the screen is (360, 640), so the captain's head at (360, 488) becomes (0, -152).
 */
const fromScreen = (x: number, y: number): Point => [x - 360, y - 640];

/**
 * Choose a period that divides LOOP_DURATION, or the part jumps when the loop restarts. The
 * periods used here, 0.6 and 2.4, fit 8 times and twice.
 */
const bobbing = (period: number, height: number, lag = 0): BoneTracks => ({
  move: toPointKeyframes(sineKeyframes(LOOP_DURATION, period, height, lag), (y) => [0, y]),
});

/** Times of the kicks within a series, in seconds. The legs rest between two series. */
const KICK_TIMES = [0, 0.2, 0.4, 0.6, 0.8, 1, 1.2];
/**
 * Odd entries turn the leg and even ones bring it back. Seven times therefore start and end at 0,
 * and the leg stays still from 1.2 to 2.4.
 */
const kicking = (degrees: number): BoneTracks => ({
  turn: [0, 2.4].flatMap((start) => KICK_TIMES.map((time, i): BoneKeyframe => [start + time, i % 2 ? degrees : 0])),
});

/**
 * The kick lines fade out right after the last kick at 1.2, so their times must follow KICK_TIMES.
 * The 'jump' shows them at once when the second series starts.
 */
const divingDog = (): EffectPart[] => [
  { drawing: bath.diverTail(), at: fromScreen(50, 453), motion: bobbing(0.6, 2) },
  { drawing: at(0, 0, bath.diverLeg(true), 1.06), at: fromScreen(78, 391), lean: -20, motion: kicking(15) },
  { drawing: at(0, 0, bath.diverLeg(false), 1.06), at: fromScreen(154, 391), lean: 22, motion: kicking(-15) },
  { drawing: at(0, 0, bath.diverBack(), 1.06), at: fromScreen(116, 436) },
  {
    drawing: bath.kickLines(),
    at: fromScreen(116, 436),
    fade: [0, 2.4].flatMap((start): BoneKeyframe[] => [
      [start, 1, 'jump'],
      [start + 1.2, 1, 'linear'],
      [start + 1.3, 0, 'linear'],
    ]),
  },
];

const captainParts = (): EffectPart[] => {
  // Head and arm share these keyframes, so a change affects both.
  const noddingMotion = sineKeyframes(LOOP_DURATION, 2.4, 2.4);
  return [
    staticPart(bath.captainBody()),
    { drawing: bath.toastingArm(), at: fromScreen(432, 482), motion: { turn: delayKeyframes(noddingMotion, 0, 2.4) } },
    staticPart(bath.captainCollar()),
    { drawing: bath.captainHead(), at: fromScreen(360, 488), motion: { turn: noddingMotion } },
  ];
};

/**
 * Screen x and y, radius, and lag in seconds. Within the period of 2.4 the lags all fall on
 * different moments, so no two sparkles pulse together.
 */
const GLINT_POSITIONS = [
  [64, 220, 16, 0],
  [656, 250, 20, 1.1],
  [236, 196, 12, 2],
  [590, 180, 11, 2.9],
  [150, 250, 10, 3.8],
] as const;

const glints = (): EffectPart[] =>
  GLINT_POSITIONS.map(([x, y, radius, lag]) => ({
    drawing: sparkle(radius),
    at: fromScreen(x, y),
    motion: { size: toPointKeyframes(sineKeyframes(LOOP_DURATION, 2.4, 0.4, lag, 0.7), (size) => [size, size]) },
  }));

/** A flea steals a drumstick while the others bathe. */
function fleaThief(): EffectPart {
  // The flea becomes a single still drawing, so it hops as a whole, together with its loot.
  const flea = drawAtRest(figureOf(characterOf('foe_flea')).parts);
  const drumstick = at(12, -136, sticker('poultry-leg', 96), 1, -40);
  const speedLines = line('M-90 -40H-116M-84 -14H-124', '#fff', 6, { opacity: 0.7 });
  // Used for both hops, at 1.95 and 2.25; negative y is up.
  const hopPose = { y: -16, squash: -0.05 };
  return {
    drawing: at(0, 0, ellipse(0, 2, 56, 8, INK, { opacity: 0.4 }) + flea + drumstick + speedLines, 0.64),
    at: fromScreen(634, 1198),
    motion: boneTracks(LOOP_DURATION, [
      [0, 'linear', 0],
      [1.8, 'linear', 0],
      [1.95, 'out', hopPose],
      [2.1, 'in', { squash: 0.07 }],
      [2.25, 'out', hopPose],
      [2.4, 'in', { squash: 0.07 }],
      [2.6, 'smooth', 0],
    ]),
  };
}

/** The heroes in their bath, without the tub. */
export const bathers = (): EffectPart[] => [
  ...glints(),
  staticPart(bath.farFood()),
  ...divingDog(),
  { drawing: bath.sleepingDog(), at: fromScreen(604, 507), motion: bobbing(2.4, 3) },
  staticPart(bath.middleFood()),
  ...captainParts(),
  staticPart(bath.nearFood()),
  { drawing: bath.bone(), at: fromScreen(60, 512), lean: 16 },
  { drawing: bath.boot(), at: fromScreen(96, 1160), lean: 176 },
  fleaThief(),
];

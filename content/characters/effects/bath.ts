import * as bath from '../../art/bath';
import { at, ellipse, INK, line } from '../../art/core';
import { sparkle } from '../../art/marks';
import { sticker } from '../../art/stickers';
import { figureOf } from '../figures';
import { type BoneKeyframe, type BoneTracks, boneTracks, follow, spread, wave } from '../rig/action';
import { type Point, restDrawing } from '../rig/figure';
import { characterOf } from '../roster';
import type { EffectPart } from './effect';

/** Length of the loop, in seconds. */
const ROUND = 4.8;

/** Part that doesn't move. Its drawing uses the coordinates of the whole screen. */
const still = (drawing: string): EffectPart => ({ drawing: at(-360, -640, drawing) });
const spot = (x: number, y: number): Point => [x - 360, y - 640];

const bob = (period: number, height: number, lag = 0): BoneTracks => ({
  move: spread(wave(ROUND, period, height, lag), (y) => [0, y]),
});

/** Times of the kicks, in seconds. The legs rest until the next series. */
const KICKS = [0, 0.2, 0.4, 0.6, 0.8, 1, 1.2];
const kick = (degrees: number): BoneTracks => ({
  turn: [0, 2.4].flatMap((start) => KICKS.map((time, i): BoneKeyframe => [start + time, i % 2 ? degrees : 0])),
});

const diver = (): EffectPart[] => [
  { drawing: bath.diverTail(), at: spot(50, 453), motion: bob(0.6, 2) },
  { drawing: at(0, 0, bath.diverLeg(true), 1.06), at: spot(78, 391), lean: -20, motion: kick(15) },
  { drawing: at(0, 0, bath.diverLeg(false), 1.06), at: spot(154, 391), lean: 22, motion: kick(-15) },
  { drawing: at(0, 0, bath.diverBack(), 1.06), at: spot(116, 436) },
  {
    drawing: bath.kicks(),
    at: spot(116, 436),
    fade: [0, 2.4].flatMap((start): BoneKeyframe[] => [
      [start, 1, 'jump'],
      [start + 1.2, 1, 'linear'],
      [start + 1.3, 0, 'linear'],
    ]),
  },
];

const captain = (): EffectPart[] => {
  const nod = wave(ROUND, 2.4, 2.4);
  return [
    still(bath.captainBody()),
    { drawing: bath.toast(), at: spot(432, 482), motion: { turn: follow(nod, 0, 2.4) } },
    still(bath.captainCollar()),
    { drawing: bath.captainHead(), at: spot(360, 488), motion: { turn: nod } },
  ];
};

const GLINTS = [
  [64, 220, 16, 0],
  [656, 250, 20, 1.1],
  [236, 196, 12, 2],
  [590, 180, 11, 2.9],
  [150, 250, 10, 3.8],
] as const;

const glints = (): EffectPart[] =>
  GLINTS.map(([x, y, radius, lag]) => ({
    drawing: sparkle(radius),
    at: spot(x, y),
    motion: { size: spread(wave(ROUND, 2.4, 0.4, lag, 0.7), (size) => [size, size]) },
  }));

/** A flea steals a drumstick while the others bathe. */
function thief(): EffectPart {
  const flea = restDrawing(figureOf(characterOf('foe_flea')).parts);
  const loot = at(12, -136, sticker('poultry-leg', 96), 1, -40);
  const wind = line('M-90 -40H-116M-84 -14H-124', '#fff', 6, { opacity: 0.7 });
  const hop = { y: -16, squash: -0.05 };
  return {
    drawing: at(0, 0, ellipse(0, 2, 56, 8, INK, { opacity: 0.4 }) + flea + loot + wind, 0.64),
    at: spot(634, 1198),
    motion: boneTracks(ROUND, [
      [0, 'linear', 0],
      [1.8, 'linear', 0],
      [1.95, 'out', hop],
      [2.1, 'in', { squash: 0.07 }],
      [2.25, 'out', hop],
      [2.4, 'in', { squash: 0.07 }],
      [2.6, 'smooth', 0],
    ]),
  };
}

/** The heroes in their bath, without the tub. */
export const bathers = (): EffectPart[] => [
  ...glints(),
  still(bath.farFood()),
  ...diver(),
  { drawing: bath.sleeper(), at: spot(604, 507), motion: bob(2.4, 3) },
  still(bath.food()),
  ...captain(),
  still(bath.nearFood()),
  { drawing: bath.bone(), at: spot(60, 512), lean: 16 },
  { drawing: bath.boot(), at: spot(96, 1160), lean: 176 },
  thief(),
];

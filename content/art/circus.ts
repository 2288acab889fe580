import { at, circle, clip, ellipse, gradient, INK, ink, line, path } from './core';
import { ARMS, dressed, withoutParts } from './heads';
import { raisedArms } from './loads';
import { BRASS, RED } from './palette';

// This file draws a pup that stands on a drum and balances an item on its head.

const DRUM_OUTLINE = 'M-66 0L-76 44Q0 66 76 44L66 0Z';

/** Drum. Origin: middle of its top. */
const drum = () =>
  path(DRUM_OUTLINE, gradient(RED), ink(4.6)) +
  clip(DRUM_OUTLINE, [-48, -16, 16, 48].map((x) => path(`M${x - 8} 0h16l3 62h-22Z`, '#FFE7A0')).join('')) +
  path('M-76 44Q0 66 76 44', 'none', ink(4.6)) +
  ellipse(0, 0, 67, 13, gradient(BRASS), ink(4.6));

const EYES = [
  [-16, 13, 15],
  [38, 11.5, 14.5],
] as const;
const EYE_Y = -138;

/** Pup with both arms raised and eyes without pupils. The pupils are a separate picture. */
const acrobat = () =>
  raisedArms('#E5482D', '#FFFFFF') +
  dressed('dalmatian_fire', withoutParts(...ARMS, 'weapon', 'hat', 'eyes'), 'happy') +
  EYES.map(([x, rx, ry]) => ellipse(x, EYE_Y, rx, ry, '#fff', ink(4.4))).join('') +
  line('M-34 -158Q-24 -168 -10 -164M52 -160Q44 -168 32 -165', INK, 5.2);

const PUP_SCALE = 0.62;

export const balancingPup = () => drum() + at(0, 2, acrobat(), PUP_SCALE);

/** Pupils of the pup's eyes. They follow the item that the pup balances. */
export const pupils = () =>
  at(
    0,
    2,
    EYES.map(([x]) => circle(x, EYE_Y, 6.4, '#2A130D') + circle(x - 2, EYE_Y - 3, 2.2, '#fff')).join(''),
    PUP_SCALE,
  );

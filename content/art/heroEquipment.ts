import { GOLD_GRADIENT, STEEL_GRADIENT, STEEL_SHADE, WOOD_GRADIENT } from '../characters/draw/materials';
import { at, circle, gradient, INK, ink, line, path, rect } from './core';
import { paw } from './marks';

// This file draws the equipment of a hero. Each drawing is about 76 wide and centred on (0, 0).

const RED_GRADIENT = gradient(['#FF7A5C', '#C4301F']);
const steelShadow = (d: string, opacity: number) => path(d, STEEL_SHADE, { opacity });

/** Sword with a bone as its guard. */
export const sword = () =>
  at(
    -3,
    3,
    path('M-8 10V-34L0 -47L8 -34V10Z', STEEL_GRADIENT, ink(4)) +
      steelShadow('M0 -42L5.5 -33V10H0Z', 0.6) +
      rect(-4.5, 12, 9, 20, 3, WOOD_GRADIENT, ink(3.6)) +
      path(
        'M-16 9C-26 1 -31 8 -25 13C-31 18 -26 25 -16 17H16C26 25 31 18 25 13C31 8 26 1 16 9Z',
        GOLD_GRADIENT,
        ink(3.6),
      ) +
      circle(0, 36, 6.5, RED_GRADIENT, ink(3.6)),
    1,
    42,
  );

/** Helmet with room for upright ears. */
export const helmet = () =>
  path('M-2 -30C-8 -46 6 -54 24 -46C16 -44 12 -38 10 -28Z', RED_GRADIENT, ink(3.6)) +
  path('M-29 -4L-36 -38L-9 -25ZM29 -4L36 -38L9 -25Z', STEEL_GRADIENT, ink(4)) +
  path('M-27 -16L-30 -30L-18 -23ZM27 -16L30 -30L18 -23Z', '#F7A79B') +
  path(
    'M-33 24C-40 -14 -22 -32 0 -32C22 -32 40 -14 33 24C28 32 18 34 12 34V10H-12V34C-18 34 -28 32 -33 24Z',
    STEEL_GRADIENT,
    ink(4),
  ) +
  steelShadow('M12 34V10H4V-30C24 -28 38 -10 33 24C28 32 18 34 12 34Z', 0.35) +
  path('M-35 -2C-16 -10 16 -10 35 -2V9C16 1 -16 1 -35 9Z', GOLD_GRADIENT, ink(3.4)) +
  circle(0, -2, 6, RED_GRADIENT, ink(3));

const shoulderPlate =
  path('M-15 9C-17 -10 -4 -19 8 -15C16 -12 17 0 14 9C5 15 -6 15 -15 9Z', STEEL_GRADIENT, ink(3.8)) +
  path('M-15 9C-15 4 -15 2 -14 0C-5 6 6 6 15 0C15 4 15 6 14 9C5 15 -6 15 -15 9Z', GOLD_GRADIENT, ink(3));

export const armor = () =>
  path(
    'M-22 -31C-12 -20 12 -20 22 -31L31 -20C34 -4 32 8 28 18C20 30 10 35 0 37C-10 35 -20 30 -28 18C-32 8 -34 -4 -31 -20Z',
    STEEL_GRADIENT,
    ink(4),
  ) +
  steelShadow('M3 -23C12 -24 18 -27 22 -31L31 -20C34 -4 32 8 28 18C20 30 10 35 3 36Z', 0.35) +
  path('M-29 14C-12 24 12 24 29 14L26 24C12 33 -12 33 -26 24Z', GOLD_GRADIENT, ink(3)) +
  at(0, 1, paw('#D8432E'), 0.72) +
  at(-30, -16, shoulderPlate, [-1, 1]) +
  at(30, -16, shoulderPlate);

/** Winged boots with claws. */
export const boots = () =>
  path('M-20 -28H8L9 -2C22 -1 34 6 34 18C34 23 32 26 27 26H-22C-26 12 -24 -10 -20 -28Z', STEEL_GRADIENT, ink(4)) +
  steelShadow('M-23 6C-4 12 14 2 9 -2C22 -1 34 6 34 18C34 23 32 26 27 26H-22C-24 18 -24 12 -23 6Z', 0.3) +
  line('M17 24V14M26 24V15', INK, 3) +
  path('M-25 24H33C36 28 35 33 31 33H-22C-26 33 -27 28 -25 24Z', WOOD_GRADIENT, ink(3.4)) +
  path('M-25 -37C-14 -32 2 -32 13 -37L12 -23C2 -19 -14 -19 -24 -23Z', GOLD_GRADIENT, ink(3.6)) +
  path(
    'M-8 4C-22 6 -38 -2 -42 -18C-36 -16 -34 -16 -31 -16C-32 -20 -32 -22 -31 -26C-22 -16 -10 -14 -6 -4Z',
    gradient(['#FFFFFF', '#CFE4FA']),
    ink(3.6),
  );

import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from '../../art/core';
import { paw } from '../../art/marks';
import type { ColorPair } from '../looks';
import { GOLD_GRADIENT, WOOD_GRADIENT } from './materials';

// This file draws the marshal's armour, in the style of a general in Chinese opera.

const BADGE_COLOR = '#A3410F';
const pawBadge = (x: number, y: number, radius: number) =>
  circle(x, y, radius, GOLD_GRADIENT, ink(4)) + at(x, y, paw(BADGE_COLOR), radius / 32);

const COAT_OUTLINE = 'M-25 -94C-36 -72 -50 -38 -50 -14C-32 -6 34 -6 52 -14C52 -38 39 -72 27 -94Z';

export const marshalCoat = (cloth: ColorPair) =>
  path(COAT_OUTLINE, gradient(cloth), ink()) +
  clip(
    COAT_OUTLINE,
    path('M-8 -50L16 -50L26 0L-16 0Z', '#FFF6DC') +
      path('M-60 -100L-20 -100C-40 -60 -46 -30 -44 0L-60 0Z', INK, { opacity: 0.2 }) +
      rect(-60, -23, 120, 24, 0, GOLD_GRADIENT) +
      rect(-60, -52, 120, 13, 0, '#B42A1D') +
      line('M-60 -23H60M-60 -52H60M-60 -39H60M-10 -39L-16 0M18 -39L26 0', INK, 3.4),
  ) +
  path(COAT_OUTLINE, 'none', ink()) +
  pawBadge(4, -45, 12);

/** Armour plate on a shoulder. */
export const shoulderPlate = () =>
  path(
    'M-20 8C-24 -12 -10 -22 2 -20C16 -18 24 -6 20 10C14 16 10 8 6 12C2 17 -4 16 -7 11C-11 15 -17 14 -20 8Z',
    GOLD_GRADIENT,
    ink(4.4),
  ) + line('M-12 -6C-8 -14 0 -15 8 -12', '#fff', 3.6, { opacity: 0.8 });

/** One of the pennants on a general's back. It points up from the shoulder. */
const pennant = (side: number) =>
  rect(-3, -168, 7, 150, 3, WOOD_GRADIENT, ink(4)) +
  path(`M${3 * side} -160L${66 * side} -138L${3 * side} -96Z`, GOLD_GRADIENT, ink(4.6)) +
  path(`M${5 * side} -149L${48 * side} -136L${5 * side} -109Z`, gradient(['#F2573B', '#B42A1D'])) +
  circle(0.5, -171, 6.5, GOLD_GRADIENT, ink(4));

export const pennants = () =>
  [-1, 1]
    .map((side) => at(8 * side, -50, pennant(side), 1, 54 * side) + at(8 * side, -54, pennant(side), 1, 28 * side))
    .join('');

/** Soft feather at the top of the helmet, on the right side. */
const feather = () =>
  path(
    'M2 -76C6 -106 32 -134 70 -136C102 -137 124 -120 130 -92C120 -105 107 -108 98 -102C95 -92 84 -88 73 -92C67 -82 56 -79 46 -82C40 -74 30 -72 20 -72Z',
    gradient(
      [
        [0, '#FFFDF4'],
        [0.45, '#FFE9BE'],
        [0.75, '#FF9A5C'],
        [1, '#E5482D'],
      ],
      'right',
    ),
    ink(),
  ) + line('M14 -82C28 -106 62 -122 106 -115', '#C9732F', 3.6, { opacity: 0.75 });

export const feathers = () =>
  [-1, 1].map((side) => at(2, -74, at(0, 0, at(0, 74, feather()), 0.9, 7), [side, 1])).join('');

/** Ornaments at the top and on the front of a general's helmet. */
export const helmetCrest = () =>
  path('M-8 -84C-8 -98 12 -98 12 -84Z', GOLD_GRADIENT, ink(4)) +
  circle(2, -100, 10, '#F2573B', ink(4)) +
  ellipse(-1, -103, 3, 2.4, '#fff', { opacity: 0.8 }) +
  pawBadge(10, -55, 14);

const boneShape = (color: string, width: number) =>
  [-8, 12]
    .map((x) => circle(x, -84, 13, color, ink(width)) + circle(x * 0.8 + 0.4, 26, 10, color, ink(width)))
    .join('') + rect(-5, -82, 14, 108, 5, color, ink(width));

/** Golden bone as a commander's baton. */
export const baton = () =>
  boneShape('#FFC93C', 9) +
  boneShape('#FFC93C', 0) +
  path('M4 -78H9V20H4Z', '#D98518', { opacity: 0.6 }) +
  ellipse(-11, -89, 4.5, 3.4, '#fff', { opacity: 0.9 }) +
  rect(-7, -66, 18, 13, 4, '#E5482D', ink(3.6));

import { BUNKS } from '#define/Bunks';
import { at, gradient, INK, ink, rect } from './core';
import { pillow } from './pillows';

// Where heroes lie in bed until somebody chooses one.

const { width, height, first, step, count } = BUNKS;

const WOOD = gradient(['#C98A4B', '#8A5230'], 'right');

/** Goes on from one bed to the next. */
const post = (x: number, w: number) => rect(x, -10, w, height + 20, 0, WOOD, ink(4));

const rung = (y: number) => rect(563, y, 44, 11, 5, gradient(['#F0C98F', '#B8713F']), ink(3.6));

/** One row of beds with their pillows; the next one goes on below it. */
export const beds = () =>
  rect(0, 0, width, height, 0, '#55407A') +
  rect(16, 0, 532, height, 0, gradient(['#6B4A86', '#8A66A0'])) +
  rect(16, 0, 532, 14, 0, INK, { opacity: 0.22 }) +
  Array.from({ length: count }, (_, i) => at(first + i * step, 72, pillow('white'), [1.09, 1.46])).join('') +
  rect(4, 145, 552, 37, 0, INK, { opacity: 0.25 }) +
  rect(4, 140, 552, 41, 0, gradient(['#FFE9BE', '#E0AE6A']), ink(4.4)) +
  rect(16, 145, 528, 3.4, 2, '#fff', { opacity: 0.7 }) +
  post(2, 14) +
  post(546, 14) +
  [568, 602].map((x) => post(x - 4, 8)).join('') +
  [24, 85, 146].map(rung).join('');

/** Around them. */
export const bedroom = (w: number, h: number) => rect(2, 2, w - 4, h - 4, 18, '#55407A', ink(4));

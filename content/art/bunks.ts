import { BUNK_BED_LAYOUT } from '#define/BunkBedLayout';
import { at, circle, gradient, INK, ink, line, path, rect } from './core';
import { RED } from './palette';
import { pillow } from './pillows';

// This file draws the bunk beds behind the list from which the player selects a hero.

const { width, height, firstX: firstPillowX, spacing: pillowPitch, perRow } = BUNK_BED_LAYOUT;

const WOOD = gradient(['#C98A4B', '#8A5230'], 'right');

/** Bed post. Overlaps the rows above and below by 10, so it looks continuous. */
const bedPost = (x: number, w: number) => rect(x, -10, w, height + 20, 0, WOOD, ink(4));

const ladderRung = (y: number) => rect(563, y, 44, 11, 5, gradient(['#F0C98F', '#B8713F']), ink(3.6));

/** One row of beds with pillows. Can be tiled vertically. */
export const beds = () =>
  rect(0, 0, width, height, 0, '#55407A') +
  rect(16, 0, 532, height, 0, gradient(['#6B4A86', '#8A66A0'])) +
  rect(16, 0, 532, 14, 0, INK, { opacity: 0.22 }) +
  Array.from({ length: perRow }, (_, i) => at(firstPillowX + i * pillowPitch, 72, pillow('white'), [1.09, 1.46])).join(
    '',
  ) +
  rect(4, 145, 552, 37, 0, INK, { opacity: 0.25 }) +
  rect(4, 140, 552, 41, 0, gradient(['#FFE9BE', '#E0AE6A']), ink(4.4)) +
  rect(16, 145, 528, 3.4, 2, '#fff', { opacity: 0.7 }) +
  bedPost(2, 14) +
  bedPost(546, 14) +
  [568, 602].map((x) => bedPost(x - 4, 8)).join('') +
  [24, 85, 146].map(ladderRung).join('');

/** Traveller's bundle on a stick. */
export const travelBundle = () =>
  line('M-18 20L16 -20', INK, 9) +
  line('M-18 20L16 -20', '#C98A4B', 4) +
  path('M0 -8C18 -12 24 6 14 14C4 22 -12 16 -10 4C-10 -2 -6 -8 0 -8Z', gradient(RED), ink(3.6)) +
  path('M0 -8L-8 -16L2 -14L8 -22L8 -10Z', '#F2583C', ink(3)) +
  [
    [2, 2],
    [10, 8],
    [-3, 9],
  ]
    .map(([x, y]) => circle(x, y, 1.9, '#FFF2DC'))
    .join('');

/** Frame and background around the beds. */
export const bedroom = (w: number, h: number) => rect(2, 2, w - 4, h - 4, 18, '#55407A', ink(4));

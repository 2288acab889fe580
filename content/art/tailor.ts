import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { CLOTH_COLORS, EMBLEMS } from './flags';
import type { GradientColors } from './palette';

// This file draws the tailor's workshop, in which the flag of a new guild is put together.

export const WORKSHOP_SIZE = { width: 632, height: 440 } as const;
const { width, height } = WORKSHOP_SIZE;
const FLOOR_Y = 400;

const YARN_COLORS = ['#FF8A6E', '#7FE0CC', '#FFE07A', '#D6A4FF', '#8FC4FF', '#FFB3D1'] as const;

const yarnBobbin = (color: string) =>
  rect(-20, -26, 40, 9, 4, '#A3602F') +
  rect(-15, -18, 30, 30, 5, color) +
  [0, 9, 18].map((y) => rect(-15, -14 + y, 30, 3, 0, INK, { opacity: 0.14 })).join('') +
  rect(-20, 11, 40, 9, 4, '#A3602F');

const yarnShelf = (x: number, y: number, firstColor: number) =>
  rect(x - 68, y + 20, 136, 9, 4, '#8A4B2E', { opacity: 0.8 }) +
  [-44, 0, 44].map((dx, i) => at(x + dx, y, yarnBobbin(YARN_COLORS[(firstColor + i) % YARN_COLORS.length]))).join('');

export const workshop = () =>
  clip(
    boxOutline(0, 0, width, height + 40, 20),
    rect(
      0,
      0,
      width,
      height,
      0,
      gradient([
        [0, '#B9553A'],
        [0.7, '#F0A070'],
        [1, '#FFD9A8'],
      ]),
    ) +
      path(
        `M256 0H376L${width - 40} ${height}H40Z`,
        gradient([
          [0, '#FFF3B0', 0.7],
          [1, '#FFF3B0', 0],
        ]),
      ) +
      [96, 178].map((y, i) => yarnShelf(82, y, 2 * i) + yarnShelf(width - 82, y, 3 + 2 * i)).join('') +
      rect(0, FLOOR_Y, width, height - FLOOR_Y, 0, gradient(['#C98A4B', '#8A5426'])) +
      rect(0, FLOOR_Y, width, 7, 0, '#FFE0A8', { opacity: 0.7 }) +
      rect(0, height - 4, width, 4, 0, INK),
  );

export const flagRod = () =>
  rect(-154, -10, 308, 20, 10, gradient(['#FFE88A', '#F7A823']), ink()) +
  [-160, 160].map((x) => circle(x, 0, 16, gradient(['#FFE88A', '#F7A823']), ink(4.6))).join('');

/** Flag that hangs down from y = 0, with folds and a visible seam. */
export function sewnCloth(colors: GradientColors) {
  const flagPath = 'M-124 0H124V290L0 252L-124 290Z';
  return (
    path(flagPath, INK, { opacity: 0.2, transform: 'translate(7 9)' }) +
    path(flagPath, gradient(colors), ink(5.6)) +
    clip(
      flagPath,
      [-104, -40, 32, 92].map((x, i) => rect(x, 0, 24, 300, 0, i % 2 ? '#fff' : INK, { opacity: 0.07 })).join(''),
    ) +
    path('M-110 14H110V270L0 236L-110 270Z', 'none', {
      stroke: '#FFF3B0',
      'stroke-width': 4.5,
      'stroke-dasharray': '13 9',
      'stroke-linejoin': 'round',
    })
  );
}

/** A round patch with the emblem, centred on (0, 0). */
export const emblemPatch = (emblem: string) =>
  circle(0, 0, 80, '#FFFDF4', ink()) +
  circle(0, 0, 70, 'none', { stroke: '#D9A45C', 'stroke-width': 3.4, 'stroke-dasharray': '9 7' }) +
  at(0, 0, emblem, 1.24);

export const needle = () =>
  rect(-3.5, -70, 7, 104, 3.5, gradient(['#F4F8FF', '#9FB1CD'], 'right'), ink(3.4)) + ellipse(0, -58, 1.6, 7, INK);

/** Thread from the needle's eye, at (0, 0), to the seam. */
export const thread = () =>
  ['#3A1C12', '#FFE07A'].map((color, i) => line('M0 0C-26 48 -56 -12 -62 -100', color, i ? 3.4 : 7)).join('');

const WOOL_COLORS = ['#FFB3CC', '#E8608E'] as const;
const woolThread = (d: string) => line(d, INK, 9) + line(d, '#FF7FA3', 4.6);

/** Ball of wool and its thread, wound around a dog whose feet are at (0, 0). */
export const tangledDog = () =>
  woolThread('M-50 -54C-22 -34 26 -34 54 -58M-48 -76C-18 -54 22 -56 52 -80M-64 -6C-22 6 58 6 108 -6') +
  at(
    120,
    -20,
    circle(0, 0, 27, gradient(WOOL_COLORS), ink(4.6)) +
      clip(
        boxOutline(-24, -24, 48, 48, 24),
        line(
          'M-20 -10C-8 -22 10 -20 20 -8M-24 4C-12 -12 14 -10 25 4M-18 16C-6 2 12 4 20 14M-6 -23C-12 -4 -8 10 2 25',
          '#B93A68',
          3.2,
        ),
      ) +
      ellipse(-9, -13, 6, 4, '#fff', { opacity: 0.7 }),
  );

export const SEWN_FLAG_PARTS = { clothes: CLOTH_COLORS.map(sewnCloth), patches: EMBLEMS.map(emblemPatch) };

import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { headOf } from './heads';
import type { GradientColors } from './palette';
import { halos } from './scenery';
import { sticker } from './stickers';

// This file draws seven pumpkins on a porch, one for each night. When the player has done a night's tasks, its pumpkin
// lights up and a puppy looks out.

const NIGHT_SKY_COLORS: readonly Stop[] = [
  [0, '#2A1650'],
  [0.6, '#6A2E8A'],
  [1, '#C65A6A'],
];
const MOON_RINGS = Array.from({ length: 24 }, (_, i) => [150 - 6 * i, 0.03] as const);
const STEP_COLORS: readonly GradientColors[] = [
  ['#A98AC8', '#6E4F94'],
  ['#B99AD4', '#7C5AA4'],
];

/** The porch of a house, behind a frame; pumpkins stand on its two steps. */
export const porch = (width: number, height: number, steps: readonly number[]) =>
  clip(
    boxOutline(4, 4, width - 8, height - 8, 30),
    rect(0, 0, width, height, 0, gradient(NIGHT_SKY_COLORS)) +
      at(width - 110, 90, halos(MOON_RINGS, '#FFE9B0')) +
      circle(width - 110, 90, 46, '#FFF3C8') +
      [
        [96, 70, 0.9],
        [230, 44, 0.6],
        [470, 66, 0.7],
      ]
        .map(([x, y, size]) => at(x, y, sticker('bat', 60, 0), size))
        .join('') +
      at(40, 40, sticker('spider-web', 96, 0)) +
      steps
        .map(
          (y, i) =>
            rect(0, y, width, height - y, 0, gradient(STEP_COLORS[i % 2])) + rect(0, y, width, 14, 0, '#D9C2EC'),
        )
        .join(''),
  ) + path(boxOutline(4, 4, width - 8, height - 8, 30), 'none', ink(5));

const PUMPKIN_COLORS: GradientColors = ['#FFB458', '#E0661E'];
const PUMPKIN_OUTLINE =
  'M0 -38C-18 -46 -34 -42 -40 -32C-58 -30 -62 8 -52 28C-44 44 -24 44 0 42C24 44 44 44 52 28C62 8 58 -30 40 -32C34 -42 18 -46 0 -38Z';
const PUMPKIN_FACE =
  'M-32 -12L-18 -20L-8 -6H-30ZM32 -12L18 -20L8 -6H30ZM-34 12L-22 18L-12 12L0 20L12 12L22 18L34 12C28 32 -28 32 -34 12Z';

/** Pumpkin centred on (0, 0). With a `puppy` it is lit, and the puppy's head lifts the lid. */
export function pumpkin(puppy?: string) {
  const stalk = path(
    'M-7 -38C-8 -54 -2 -60 10 -62L14 -52C6 -50 6 -46 8 -38Z',
    gradient(['#8BC34A', '#4E8F28']),
    ink(3.6),
  );
  const lid = path('M-30 -34C-24 -48 24 -48 30 -34C16 -28 -16 -28 -30 -34Z', gradient(PUMPKIN_COLORS), ink(4)) + stalk;
  const body =
    path(PUMPKIN_OUTLINE, gradient(PUMPKIN_COLORS), ink(5)) +
    line('M-20 -36C-32 -12 -32 18 -20 40M20 -36C32 -12 32 18 20 40M0 -34V40', '#B4510F', 4, { opacity: 0.5 });
  if (!puppy) return ellipse(0, 42, 54, 9, INK, { opacity: 0.3 }) + body + path(PUMPKIN_FACE, '#4A1E10', ink(3)) + lid;
  return (
    ellipse(0, 42, 54, 9, INK, { opacity: 0.3 }) +
    at(0, -62, headOf(puppy), 0.52) +
    body +
    path(PUMPKIN_FACE, '#FFF3A0', ink(3))
  );
}
export const PUMPKIN_PUPPIES = [
  'shiba_chef',
  'husky_scout',
  'corgi_rookie',
  'poodle_sweet',
  'collie_bard',
  'samoyed_nurse',
  'dalmatian_night',
];

export const lampLight = () =>
  halos(
    Array.from({ length: 18 }, (_, i) => [92 - 4 * i, 0.05] as const),
    '#FFE27A',
  );

/** Arrow above the selected night. */
export const selectionArrow = () => path('M-17 -15H17L0 16Z', gradient(['#FFF07A', '#FDB022']), ink(4));

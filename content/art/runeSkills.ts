import { dogHead } from './bath';
import { at, boxOutline, clip, gradient, ink, line, path, rect } from './core';
import type { GradientColors } from './palette';
import { rays } from './scenery';
import { sticker } from './stickers';

// This file draws the pictures of the rune handbook. They show the skills that heroes learn from the runes of each
// colour.

const [WIDTH, HEIGHT] = [190, 108];

const framedScene = ([light, dark]: GradientColors, body: string) =>
  clip(
    boxOutline(2, 2, WIDTH - 4, HEIGHT - 4, 16),
    rect(0, 0, WIDTH, HEIGHT, 0, gradient([light, dark])) + at(95, 60, rays(150, 14, '#fff', 0.4)) + body,
  ) + path(boxOutline(2, 2, WIDTH - 4, HEIGHT - 4, 16), 'none', ink(4));

const pullLines = (x: number, side: 1 | -1) =>
  line(`M${x} 44l${16 * side} -8M${x} 62h${20 * side}M${x} 80l${16 * side} 8`, '#fff', 5, { opacity: 0.85 });

/** A bulldog that doesn't let go of a boot. */
const bitingBulldog = () =>
  at(64, 56, dogHead('bulldog', 'closed'), 0.72) + at(112, 80, sticker('hiking-boot', 62), 1, -20) + pullLines(152, 1);

const eatingCorgi = () =>
  at(104, 56, dogHead('corgi', 'happy'), 0.72) +
  at(42, 70, sticker('poultry-leg', 58), 1, -30) +
  at(162, 40, sticker('red-heart', 30)) +
  at(174, 80, sticker('red-heart', 20));

const BRICK_POSITIONS = [0, 1, 2].flatMap((row) =>
  Array.from({ length: 6 }, (_, i) => [i * 38 - (row % 2) * 19, 66 + row * 17] as const),
);

/** A dog behind a brick wall. */
const dogBehindWall = () =>
  at(96, 48, dogHead('shiba', 'happy'), 0.7) +
  BRICK_POSITIONS.map(([x, y]) => rect(x, y, 38, 17, 3, gradient(['#E8926A', '#C4603F']), ink(3))).join('');

export const RUNE_SKILL_PICTURES = {
  hong: framedScene(['#FFB29C', '#E2412B'], bitingBulldog()),
  lv: framedScene(['#D2F58E', '#55AD33'], eatingCorgi()),
  lan: framedScene(['#A9E4FF', '#3388DC'], dogBehindWall()),
} as const;

export const RUNE_SKILL_PICTURE_SIZE = [WIDTH, HEIGHT] as const;

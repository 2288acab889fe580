/*
 * Draws a towel on a peg at each side as a string of SVG, with a glow and a washing line to go
 * with it. Later parts of a string cover earlier ones, so the fringe comes first and the pegs
 * last. The glow strokes the towel's own outline, so both keep the same shape.
 */
import { at, circle, clip, gradient, INK, ink, line, path, rect } from './core';
import type { GradientColors } from './palette';

const WIDTH = 208;
const LENGTH = 292;
/**
 * Only the lower edge follows LENGTH. The x values are fixed, so a new WIDTH needs new numbers
 * here and in the fringe.
 */
const TOWEL_OUTLINE = `M10 22C60 30 148 30 198 22L202 ${LENGTH - 8}C150 ${LENGTH + 4} 58 ${LENGTH + 4} 6 ${LENGTH - 8}Z`;

const clothesPeg = (x: number) =>
  rect(x - 8, 4, 16, 40, 6, gradient(['#FFE0A8', '#C98A4B']), ink(4)) + line(`M${x} 10V38`, '#8A5A34', 2.4);

/**
 * The strands start at y = 284, behind the towel's lower edge, and end at 300. Their x runs from
 * 16 to 192.
 */
const FRINGE_PATH = Array.from({ length: 17 }, (_, i) => `M${16 + i * 11} ${LENGTH - 8}v16`).join('');

/** Towel on two pegs. Text goes on its white upper part. */
export const towel = ([light, dark]: GradientColors) =>
  line(FRINGE_PATH, INK, 7) +
  line(FRINGE_PATH, light, 3.4) +
  path(TOWEL_OUTLINE, gradient(['#FFFDF4', '#F3E4C8']), ink(5)) +
  clip(
    TOWEL_OUTLINE,
    rect(0, LENGTH - 62, WIDTH, 12, 0, light) +
      rect(0, LENGTH - 44, WIDTH, 30, 0, gradient([light, dark])) +
      path(`M0 0H26C20 90 30 200 18 ${LENGTH + 10}H0Z`, dark, { opacity: 0.16 }),
  ) +
  at(WIDTH / 2, 92, circle(0, 0, 46, gradient([light, dark]), ink(4)) + circle(0, 0, 37, '#FFFFFF', { opacity: 0.4 })) +
  clothesPeg(40) +
  clothesPeg(WIDTH - 40);

/**
 * The extra 14 makes the height 306, which leaves room for the fringe.
 */
export const TOWEL_SIZE = { width: WIDTH, height: LENGTH + 14 } as const;

/** Glow around the selected towel. */
export const towelGlow = () =>
  [30, 22, 14, 7]
    .map((width) =>
      path(TOWEL_OUTLINE, 'none', {
        stroke: '#FFF07A',
        'stroke-width': width,
        opacity: 0.3,
        'stroke-linejoin': 'round',
      }),
    )
    .join('');

/** Washing line for three towels, highest in the middle. The pegs of the middle towel are at y = 0. */
export const washingLine = () =>
  line('M0 126Q60 124 124 118H340Q372 60 480 0H600Q712 60 744 118H960Q1020 124 1080 126', INK, 9) +
  line('M0 126Q60 124 124 118H340Q372 60 480 0H600Q712 60 744 118H960Q1020 124 1080 126', '#F3E4C8', 4);

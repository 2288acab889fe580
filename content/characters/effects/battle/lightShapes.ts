import { circle, ellipse, gradient, line, path } from '../../../art/core';
import { sparkle, spikedOutline } from '../../../art/marks';

// This file draws shapes of light, centred on (0, 0) and without ink outline. They are white, because each effect tints
// them. Soft shapes are drawn small, and the effects enlarge them.

const WHITE = '#FFFFFF';

/** Star-shaped flash of a hit. */
export const hitStar = path(spikedOutline(16, [52, 25, 40, 25]), WHITE);

export const spark = sparkle(17, WHITE);

export const lightRing = circle(0, 0, 44, 'none', { stroke: WHITE, 'stroke-width': 9 });

/** Bubble that is large enough for a unit. */
export const protectiveBubble =
  circle(0, 0, 74, WHITE, { opacity: 0.16 }) +
  circle(0, 0, 74, 'none', { stroke: WHITE, 'stroke-width': 5, opacity: 0.9 }) +
  line('M-54 -18C-48 -38 -34 -50 -14 -54', WHITE, 8) +
  circle(38, 38, 5, WHITE);

/** A ring on the ground. */
export const groundRing = ellipse(0, 0, 44, 14, 'none', { stroke: WHITE, 'stroke-width': 7 });

export const glow = [26, 22, 18, 14, 10, 6].map((radius) => circle(0, 0, radius, WHITE, { opacity: 0.24 })).join('');

/** Trail of a blade that comes from the right. */
export const bladeArc = path('M62 -72C-8 -78 -66 -42 -66 14C-66 40 -54 60 -36 72C-46 14 -8 -46 62 -72Z', WHITE);

export const scratch = path('M42 -56C0 -44 -36 -8 -42 56C-10 22 18 -12 42 -56Z', WHITE);

export const streak = path('M-64 0Q-20 -15 64 0Q-20 15 -64 0Z', WHITE);

export const lightningBolt = path('M10 -150L-24 -62L2 -68L-20 0L34 -88L8 -82L34 -150Z', WHITE);

/** Column of light that stands on the ground. */
export const lightBeam =
  path(
    'M-22 0L-27 -84L27 -84L22 0Z',
    gradient([
      [0, WHITE, 0],
      [1, WHITE, 0.7],
    ]),
  ) + ellipse(0, 0, 22, 6, WHITE, { opacity: 0.7 });

export const windCurl = line('M-50 8C-40 -20 10 -26 18 -6C22 8 4 14 0 2M-30 20C0 30 34 22 50 -4', WHITE, 6);

/** Sound waves of a loud voice, to the left. */
export const soundWaves = line(
  'M-8 -16C-18 -8 -18 8 -8 16M-22 -30C-40 -14 -40 14 -22 30M-37 -44C-62 -22 -62 22 -37 44',
  WHITE,
  7,
);

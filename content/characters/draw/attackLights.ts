import { circle, ellipse, gradient, ink, path } from '../../art/core';
import type { AttackStyle } from './weapons';

// This file draws the light of an attack. The light is centred on the middle of the area that the dog's weapon reaches.

const starBurst = (light: string) =>
  path(
    'M0 -62L12 -24L44 -44L26 -11L66 0L26 11L44 44L12 24L0 62L-12 24L-44 44L-26 11L-66 0L-26 -11L-44 -44L-12 -24Z',
    light,
    {
      opacity: 0.7,
    },
  ) +
  path(
    'M0 -46L9 -18L32 -32L19 -8L48 0L19 8L32 32L9 18L0 46L-9 18L-32 32L-19 8L-48 0L-19 -8L-32 -32L-9 -18Z',
    '#FFE14A',
  ) +
  circle(0, 0, 17, '#FFFDF0');

export const ATTACK_LIGHTS: Record<AttackStyle, (light: string) => string> = {
  slash: (light) =>
    path('M-62 -92C8 -96 66 -52 66 18C66 46 56 66 40 82C50 10 10 -56 -62 -92Z', light, { opacity: 0.75 }) +
    path('M-44 -86C14 -82 56 -44 58 18C58 40 54 54 46 68C48 4 14 -56 -44 -86Z', '#FFFDF0'),
  thrust: (light) =>
    path('M-70 0L20 -15L86 0L20 15Z', light, { opacity: 0.75 }) + path('M-44 0L24 -7L80 0L24 7Z', '#FFFDF0'),
  cast: starBurst,
  shoot: starBurst,
};

/** Glow that rises from the ground while a dog prepares a skill. */
export const skillAura = (light: string) =>
  path(
    'M-74 0L-92 -170L92 -170L74 0Z',
    gradient([
      [0, light, 0],
      [1, light, 0.5],
    ]),
  ) +
  [-58, -30, 4, 34, 60]
    .map((x, i) => path(`M${x - 4} -8L${x} ${-96 - (i % 3) * 26}L${x + 4} -8Z`, '#FFFDF0', { opacity: 0.7 }))
    .join('') +
  ellipse(0, 0, 78, 18, light, { opacity: 0.6 }) +
  ellipse(0, 0, 60, 12, '#FFFDF0', { opacity: 0.75 });

/** Sparkle around legendary characters. */
export const legendarySparkle = () =>
  path('M0 -17C2 -4 4 -2 17 0C4 2 2 4 0 17C-2 4 -4 2 -17 0C-4 -2 -2 -4 0 -17Z', '#FFF7B0', ink(2.6));

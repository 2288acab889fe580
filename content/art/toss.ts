import { at, clip, ellipse, gradient, INK, ink, path } from './core';
import { dressed, withoutParts } from './heads';
import { paw } from './marks';
import { RED } from './palette';

// This file draws a blanket in which dogs toss a character to celebrate.

const BLANKET_OUTLINE = 'M-168 0Q0 46 168 0C160 18 156 30 152 46Q0 92 -152 46C-156 30 -160 18 -168 0Z';

/** Blanket held by two dogs at its upper corners. */
export const heldBlanket = () =>
  path(BLANKET_OUTLINE, gradient(RED), ink()) +
  clip(BLANKET_OUTLINE, [-96, -32, 32, 96].map((x) => at(x, 47 - x ** 2 / 620, paw('#FFD76A'), 0.8)).join('')) +
  path('M-158 6Q0 52 158 6', 'none', { stroke: '#FFB59E', 'stroke-width': 3, opacity: 0.8 });

/** Dog that pulls to the left with its teeth. Feet at (0, 0). */
export const pullingDog = (id: string) =>
  ellipse(0, -2, 62, 10, INK, { opacity: 0.22 }) +
  at(0, 0, dressed(id, withoutParts('weapon', 'shield', 'pennants', 'hat', 'ribbon', 'mouth'), 'closed'), 0.62, -10);

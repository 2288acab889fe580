import { card } from './boxes';
import { at, ellipse, gradient, ink, line, path, rect } from './core';
import type { GradientColors } from './palette';

// This file draws a cupboard in which bosses are locked up, seen from inside.

/** Compartment of the cupboard, with its door ajar at the left. */
export const compartment = (
  w: number,
  h: number,
  [wall, edge, door]: readonly [GradientColors, string, GradientColors],
) =>
  card(w, h, wall, edge) +
  path(`M4 6L18 14V${h - 22}L4 ${h - 12}Z`, gradient(door), ink(3.4)) +
  [17, h - 24].map((y) => rect(1.5, y - 4, 8, 8, 2, '#FFD76A', ink(2.4))).join('');

/** Pair of eyes that shine in the dark. */
export const glowingEyes = () =>
  [-11, 11]
    .map((x) => ellipse(x, 0, 7.5, 6.5, gradient(['#FFF38A', '#FFC32E'])) + ellipse(x + 1.5, 0.5, 2, 5.4, '#2A130D'))
    .join('');

/** Broom that stands in the cupboard in place of a defeated boss. */
export const broom = () =>
  at(
    0,
    0,
    rect(-4, -78, 8, 118, 4, gradient(['#D99A5B', '#9A5E30'], 'right'), ink(3.4)) +
      path('M-10 36H10L24 76C10 82 -10 82 -24 76Z', gradient(['#FFDE82', '#E0A23C']), ink(3.6)) +
      line('M-8 50L-12 72M0 50V74M8 50L12 72', '#B97A28', 2.6) +
      line('M-11 42H11', '#E5482D', 5),
    0.84,
    14,
  );

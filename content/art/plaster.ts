import { at, circle, gradient, ink, rect } from './core';

/** Sticking plaster, centred on (0, 0). */
export const plaster = (scale = 1, angle = 0): string =>
  at(
    0,
    0,
    rect(-23, -9, 46, 18, 9, gradient(['#FFDDB5', '#F0AE7A']), ink(3.6)) +
      rect(-8, -7.4, 16, 14.8, 2, '#FFF1DC') +
      [-16, 16].map((x) => circle(x, -2.6, 1.4, '#B9713F') + circle(x, 3, 1.4, '#B9713F')).join(''),
    scale,
    angle,
  );

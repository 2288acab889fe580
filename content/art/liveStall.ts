import { at, boxOutline, circle, gradient, INK, ink, line, path, rect, stroke } from './core';
import { label } from './lettering';
import { CREAM } from './palette';
import { sticker } from './stickers';

// This file draws the shop of the live stream.

/** Stall in the lower part of the screen. Its lower end is outside the picture. */
export const stall = (width: number, height: number) => {
  const stallOutline = (inset: number, radius: number) =>
    boxOutline(inset, inset, width - 2 * inset, height + 80, radius);
  return (
    path(stallOutline(1, 42), INK, { opacity: 0.3 }) +
    path(stallOutline(8, 36), gradient(['#FF8FB8', '#C9507E']), ink()) +
    path(stallOutline(27, 26), gradient(CREAM), ink(4))
  );
};

/** Background of the row in which the goods move past. */
export const goodsRow = (width: number, height: number) =>
  rect(1.5, 1.5, width - 3, height - 3, 21, '#FFDCE6', stroke('#F0A5BF', 3));

/** Tag with the discount. */
export const priceTag = () => rect(-31, -17, 62, 34, 9, gradient(['#FF7A5C', '#C4301F']), ink(3.6));

export const soldOut = () =>
  rect(-66, -28, 132, 56, 12, '#FFF6E2', stroke('#D23A25', 5)) + label('已抢光', 36, '#D23A25', '#FFF6E2');

/** Yellow cart that pulls the goods to the left. */
export const cart = () =>
  at(-22, -40, sticker('package', 50, 3), 1, -12) +
  at(22, -38, sticker('package', 42, 3), 1, 9) +
  line('M56 -34L76 -46', INK, 14) +
  line('M56 -34L76 -46', '#8A5432', 6) +
  path('M-62 -34H60L48 22H-50Z', gradient(['#FFE96A', '#F7A823']), ink()) +
  line('M-52 -24H50', '#fff', 4, { opacity: 0.7 }) +
  [-32, 30].map((x) => circle(x, 36, 13, INK) + circle(x, 36, 5, '#FFF3D6')).join('');

/** Parcels for the goods that are offered from midnight on. */
export const tomorrowsParcels = () =>
  at(-30, 16, sticker('package', 66, 3.4)) +
  at(32, 18, sticker('package', 62, 3.4)) +
  at(2, -28, sticker('package', 58, 3.4), 1, -6);

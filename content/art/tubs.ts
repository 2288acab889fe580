import { dogHead, pellet, roundPaw } from './bath';
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { bowl } from './marks';
import { BRASS } from './palette';
import { sticker } from './stickers';

// This file draws the tubs in which the dogs bathe in food.

const TUB_OUTLINE = 'M22 566H698L710 1010C714 1052 694 1060 664 1063Q360 1080 56 1063C26 1060 6 1052 10 1010Z';

/** The food bowl of the home screen, enlarged to serve as a window. */
export const bathtub = () =>
  ellipse(360, 1066, 356, 24, INK, { opacity: 0.45 }) +
  path(TUB_OUTLINE, gradient(['#F2583C', '#B92B1E']), ink(6)) +
  clip(
    TUB_OUTLINE,
    path('M22 560H38L27 1040H0Z', '#fff', { opacity: 0.22 }) +
      path('M-9 1028Q360 1048 729 1028V1100H-9Z', gradient(['#6B3A26', '#42200F']), ink()),
  ) +
  path(TUB_OUTLINE, 'none', ink(6)) +
  rect(5, 536, 710, 54, 27, gradient(['#FF9C7D', '#E8492F']), ink(6)) +
  rect(40, 546, 420, 6, 3, '#fff', { opacity: 0.55 });

/** Cream-coloured tray on the side of the bowl. */
export const bowlTray = (width: number, height: number) =>
  rect(2.5, 2.5, width - 5, height - 5, 26, gradient(['#FFF6E2', '#FBE5BA']), ink()) +
  rect(8.5, 8.5, width - 17, height - 17, 21, 'none', { stroke: '#fff', 'stroke-width': 3, opacity: 0.85 });

/** Dark plate with a golden rim, on which a time is shown. */
export const brassPlate = (width: number, height: number) =>
  rect(2, 2, width - 4, height - 4, 20, gradient(BRASS), ink(4)) +
  rect(9, 9, width - 18, height - 18, 14, gradient(['#5A3020', '#42200F']), ink(3));

/** Dog in its old bath, which is too small. */
export const tightBath = () => at(0, -44, dogHead('bulldog', 'hurt'), 1.2) + at(0, 14, bowl()) + pawPair(62);
/** Dog in its larger bath after an upgrade. */
export const wideBath = () =>
  [-99, -66, 66, 99].map((x) => pellet(x, -30)).join('') +
  at(4, -52, dogHead('bulldog', 'closed') + at(6, -74, sticker('tangerine', 50, 3))) +
  at(0, -8, bowl(), 1.5) +
  at(0, -22, pawPair(76));

const pawPair = (x: number) => [-x, x].map((side) => at(side, 16, roundPaw(17, '#FBEBD6'))).join('');

/** Swim ring around a friend's avatar. */
export function swimRing() {
  const drawStripe = (angle: number) => at(0, 0, path('M-13 -70H13L9 -42H-9Z', '#F2583C'), 1, angle);
  const ringPath = 'M-68 0A68 68 0 1 0 68 0A68 68 0 1 0 -68 0ZM-42 0A42 42 0 1 1 42 0A42 42 0 1 1 -42 0Z';
  return (
    path(ringPath, gradient(['#FFFFFF', '#FFE3C2']), { 'fill-rule': 'evenodd' }) +
    clip(ringPath, [45, 135, 225, 315].map(drawStripe).join('')) +
    [68, 42].map((radius) => circle(0, 0, radius, 'none', ink())).join('') +
    line('M-50 -28A57 57 0 0 1 -20 -54', '#fff', 6, { opacity: 0.9 })
  );
}

/** A tub full of food, seen from above. */
export function poolOfFood(width: number, height: number) {
  const outline = boxOutline(6, 6, width - 12, height - 12, 36);
  const rows = Array.from({ length: Math.ceil(height / 26) + 1 }, (_, row) =>
    Array.from({ length: Math.ceil(width / 33) + 1 }, (_, i) =>
      pellet(i * 33 + (row % 2) * 16, row * 26 + ((i * 7 + row) % 5) * 2),
    ).join(''),
  );
  return (
    path(outline, '#8A5227') +
    clip(outline, rows.join('')) +
    path(outline, 'none', ink(12)) +
    path(outline, 'none', { stroke: '#F2583C', 'stroke-width': 6 })
  );
}

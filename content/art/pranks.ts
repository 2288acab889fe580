/*
 * Draws the props of each prank and, separately, the room behind them, as strings of SVG markup.
 * `bakery` builds the room on each call, whereas the table of pictures is computed once, when the
 * module loads. The constants and helpers that the table uses must therefore stay above it. Some
 * helpers take a position in the picture; others draw around their own (0, 0) and are placed with
 * `at`.
 */
import { cake, creamOnNose } from './cakeTrap';
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { paw } from './marks';
import { sticker } from './stickers';
import { basket, COUNTER_Y, PET_JOBS, room } from './workshops';

// This file draws the pranks that masters and pets play on each other. Each picture is 560 × 300, with the floor at y =
// 270.

const FLOOR_Y = 270;

/**
 * The dark colour is repeated at 0.08, so the first 8 % stay plain. The change to the light colour
 * within the next 1 % looks like a hard edge instead of a blend.
 */
const FLOORBOARD_COLORS: readonly Stop[] = [
  [0, '#8A4B2E'],
  [0.08, '#8A4B2E'],
  [0.09, '#D99A5E'],
  [1, '#A8683A'],
];

/** Background of all pranks: the bakery after work. */
export const bakery = (): string =>
  clip(
    boxOutline(0, 0, 560, 300, 22),
    at(-60, FLOOR_Y - COUNTER_Y + 10, room(PET_JOBS.qingjing_02, 0)) +
      rect(0, FLOOR_Y - 28, 560, 58, 0, gradient(FLOORBOARD_COLORS)),
  ) + path(boxOutline(2, 2, 556, 296, 20), 'none', ink(4));

/**
 * The position is that of the larger heart. The smaller one follows 34 to the right and 26 higher:
 * `hearts(300, 96)` puts it at (334, 70).
 */
const hearts = (x: number, y: number) =>
  at(x, y, sticker('red-heart', 30, 2.4), 1, -12) + at(x + 34, y - 26, sticker('red-heart', 22, 2), 1, 14);
/**
 * The highlight scales with the radius. For r = 20 at (300, 74), it is centred on (293, 66).
 */
const soapBubble = (x: number, y: number, r: number) =>
  circle(x, y, r, '#CFF3FF', { opacity: 0.7, stroke: '#fff', 'stroke-width': 3 }) +
  ellipse(x - r * 0.35, y - r * 0.4, r * 0.26, r * 0.16, '#fff');
/**
 * A single puff. Larger clouds consist of several overlapping ones, such as those at (470, 250)
 * and (500, 262) in `hat`.
 */
const dustCloud = (x: number, y: number, r: number) => circle(x, y, r, '#FFFFFF', { opacity: 0.85 });
/**
 * The band is drawn last to hide the open lower edge of the crown.
 */
const chefHat = () =>
  path(
    'M-46 0C-50 -28 -84 -34 -78 -66C-74 -92 -40 -96 -30 -84C-20 -108 24 -108 32 -84C46 -96 80 -88 78 -62C78 -34 48 -28 46 0Z',
    gradient(['#FFFFFF', '#E3EAF6']),
    ink(4.6),
  ) + rect(-50, -14, 100, 26, 8, '#F4F7FC', ink(4.4));
/**
 * The lower edge is at y = 6. In `nap`, at scale 1.2, it comes to about y = 245 and so overlaps
 * the top of the cushion at 240. The paw prints aren't clipped and must stay inside the outline.
 */
const blanket = () =>
  path('M-96 6C-92 -34 -40 -44 10 -38C62 -34 98 -22 100 6Z', gradient(['#8FDCFF', '#3D86D6']), ink(4.6)) +
  [-60, -18, 26, 66].map((x, i) => at(x, -14 + (i % 2) * 8, paw('#FFF6DC'), 0.5)).join('');
const snoreLetters = (x: number, y: number) =>
  [0, 1, 2]
    .map((i) => {
      // The diagonal goes back by exactly the width of the upper bar, so both bars start at the
      // same x. Each letter is larger, further right and higher than the one before: the bars are
      // 12, 16 and 20 wide.
      const letterPath = `M${x + i * 24} ${y - i * 26}h${12 + i * 4}l${-12 - i * 4} ${14 + i * 4}h${12 + i * 4}`;
      // Both strokes grow by the same amount, which leaves a dark rim of 3.5 on each side of every
      // letter.
      return line(letterPath, INK, 12 + i) + line(letterPath, '#FFF6DC', 5 + i);
    })
    .join('');

/** Counter of the bakery. A dog dozes behind it. */
const counter = (x: number, width: number) =>
  rect(x, FLOOR_Y - 62, width, 80, 12, gradient(['#B9713F', '#8A4B2E']), ink(4.4)) +
  rect(x - 10, FLOOR_Y - 76, width + 20, 24, 10, gradient(['#FFE9C2', '#EBC78C']), ink(4.4));

/** Drawings by the picture names in the table of pranks. */
export const PRANK_PICTURES: Readonly<Record<string, string>> = {
  cake: at(282, FLOOR_Y - 4, cake(), 0.9) + at(404, 142, creamOnNose(), 0.9) + hearts(470, 70),
  belly: hearts(300, 96),
  hat:
    at(404, 142, chefHat(), 1.1, 8) +
    dustCloud(470, 250, 26) +
    dustCloud(500, 262, 20) +
    dustCloud(320, 262, 18) +
    dustCloud(452, 228, 12),
  bubble:
    soapBubble(250, 120, 26) +
    soapBubble(300, 74, 20) +
    soapBubble(290, 168, 16) +
    soapBubble(480, 70, 24) +
    soapBubble(510, 150, 14) +
    soapBubble(262, 206, 12),
  flour:
    counter(64, 200) +
    dustCloud(190, 150, 15) +
    dustCloud(206, 158, 9) +
    snoreLetters(232, 90) +
    dustCloud(322, 206, 13) +
    dustCloud(306, 190, 7) +
    dustCloud(300, 214, 9),
  slipper: at(
    470,
    FLOOR_Y - 2,
    at(-20, -74, sticker('thong-sandal', 62, 3), 1, -20) +
      at(30, -80, sticker('thong-sandal', 62, 3), 1, 26) +
      basket(0),
    0.9,
  ),
  heart: at(280, 158, sticker('red-heart', 96, 4, '#8E4A1C') + at(-4, 2, paw('#FFE3D0'), 1.1)) + hearts(478, 84),
  nap:
    rect(250, FLOOR_Y - 30, 270, 34, 16, gradient(['#FFF9E8', '#F0D7A4']), ink(4.4)) +
    at(414, FLOOR_Y - 32, blanket(), 1.2) +
    snoreLetters(262, 130),
};

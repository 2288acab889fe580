/*
 * Composes two comic figures of a dog and the school things around them as strings of SVG markup.
 * Both figures start from a dressed husky, drop the parts that would be in the way and get new
 * sleeves and paws drawn over it. Later shapes cover earlier ones, so the sums run from back to
 * front. The sheet and the pencil stretch to a given size, but their fixed measures set a lower
 * limit.
 */
import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { dressed, removePart } from './heads';
import { sticker } from './stickers';

// This file draws a school scene. One dog eats its homework, another one measures its height.

const CHALK = '#F7FBEF';
const BLUE = '#4C9BEF';
const WHITE = '#F6F9FF';

/** Striped classroom wall. */
export const wall = (width: number, height: number) =>
  rect(0, 0, width, height, 0, gradient(['#F9D98E', '#F3B968'])) +
  Array.from({ length: 10 }, (_, i) => rect(i * 76, 0, 38, height, 0, '#fff', { opacity: 0.13 })).join('');

/** Blackboard. Origin: upper left corner of the frame. */
export const board = (width: number, height: number) =>
  rect(0, 8, width, height, 20, INK, { opacity: 0.22 }) +
  rect(0, 0, width, height, 20, gradient(['#C98A4B', '#8A5230']), ink(5)) +
  rect(20, 20, width - 40, height - 40, 8, gradient(['#3F8A6C', '#2B6850']), ink(4)) +
  path(`M24 24H${width * 0.45}L${width * 0.26} ${height - 24}H24Z`, '#fff', { opacity: 0.07 }) +
  line(`M${width * 0.34} ${height * 0.3}q30 -22 60 0t60 0`, CHALK, 4, { opacity: 0.35 });

/**
 * The radius scales the corner points and not the finished picture, so small crumbs keep an
 * outline of 2.6. For r = 10 the corners are (-10, -10), (10, -6), (5, 10) and (-8, 6).
 */
const crumb = (x: number, y: number, r: number, angle: number) =>
  at(x, y, path(`M${-r} ${-r}L${r} ${-r * 0.6}L${r * 0.5} ${r}L${-r * 0.8} ${r * 0.6}Z`, '#fff', ink(2.6)), 1, angle);

/**
 * The arms mirror about x = 4, not 0: side 1 runs from 24 to 50, side -1 from -16 to -42. The blue
 * stroke over a wider one of ink leaves an edge of 5 on both sides.
 */
const sleeve = (side: 1 | -1) => {
  const arm = `M${4 + 20 * side} -82Q${4 + 64 * side} -72 ${4 + 46 * side} -50`;
  return line(arm, INK, 27) + line(arm, BLUE, 17);
};
const holdingPaw = (side: 1 | -1) =>
  circle(4 + 42 * side, -48, 13, WHITE, ink()) +
  line(`M${4 + 36 * side} -52h${-5 * side}M${4 + 36 * side} -45h${-5 * side}`, INK, 2.6);

/**
 * Must come after the sleeves and before the cheeks and paws: the cheeks hide its upper corners,
 * so it seems to stick in the mouth, and the paws lie on its edges.
 */
const homework =
  path(
    'M-32 -104Q-26 -116 -18 -109Q-11 -119 -3 -111Q6 -121 14 -111Q22 -119 29 -109Q38 -114 42 -102L52 -22H-44Z',
    gradient(['#FFFFFF', '#FFF3D9']),
    ink(4.4),
  ) + line('M-26 -86H36M-29 -70H39M-32 -54H8', '#9CCBEA', 4);
const cheek = (x: number) =>
  ellipse(x, -112, 17, 13, WHITE) +
  ellipse(x, -114, 10, 6, '#FF7F6B', { opacity: 0.5 }) +
  path(`M${x - 15} -106Q${x} -92 ${x + 15} -106`, 'none', ink(4));

/** Dog that has eaten its homework. Origin: the feet. */
export const homeworkEater = () =>
  dressed(
    'husky_page',
    {
      weapon: removePart,
      pawFar: removePart,
      armFar: removePart,
      armNear: removePart,
      pawNear: removePart,
      tail: removePart,
      mouth: removePart,
    },
    'happy',
  ) +
  sleeve(-1) +
  sleeve(1) +
  homework +
  cheek(-34) +
  cheek(52) +
  holdingPaw(-1) +
  holdingPaw(1) +
  [
    [-100, -170, 9, 20],
    [-80, -126, 7, 60],
    [84, -176, 8, 30],
    [76, -100, 6, 80],
  ]
    .map(([x, y, r, angle]) => crumb(x, y, r, angle))
    .join('');

const BOOKS = [
  ['#E5644A', '#A92A20', 150, 0],
  ['#4F9BE0', '#2A5CB8', 134, -8],
  ['#F2B33C', '#C97A18', 142, 6],
] as const;

const book = ([light, dark, width, shift]: (typeof BOOKS)[number], i: number) => {
  // The tops are at -26, -52 and -78. The dog in measuringDog is placed at y -78, so another book
  // or another thickness needs a change there too.
  const [left, top] = [shift - width / 2, -26 * (i + 1)];
  return (
    rect(left, top, width, 26, 5, gradient([light, dark]), ink(4.4)) +
    rect(left + width - 26, top + 6, 26, 14, 2, '#FFF9E8', ink(3.4)) +
    line(`M${left + 14} ${top + 8}V${top + 18}`, '#FFF2A6', 4)
  );
};

/**
 * Ends at (44, -206), where the paw is drawn last and covers the open end of the sleeve.
 */
const LONG_ARM = 'M30 -78C66 -92 92 -130 88 -176C86 -196 66 -206 44 -206';

/**
 * Dog that stands on its chewed books and holds a paw over its head to look taller. Origin: the desk below the books.
 */
export const measuringDog = () =>
  ellipse(0, 2, 96, 12, INK, { opacity: 0.25 }) +
  BOOKS.map(book).join('') +
  at(
    0,
    -78,
    dressed('husky_page', { weapon: removePart, armFar: removePart, pawFar: removePart }) +
      line(LONG_ARM, INK, 28) +
      line(LONG_ARM, BLUE, 18) +
      path('M52 -220C34 -226 4 -222 -4 -210C-6 -200 4 -196 14 -197L52 -194C64 -196 66 -216 52 -220Z', WHITE, ink(4.6)) +
      line('M4 -209h10M8 -202h8', INK, 2.6),
    0.96,
  );

/** Shelf on which the gift for the next level lies. */
export const shelf = () =>
  rect(4, 16, 172, 8, 4, INK, { opacity: 0.22 }) + rect(0, 0, 176, 18, 6, gradient(['#C98A4B', '#8A5230']), ink(4.6));

export const giftBox = () => sticker('wrapped-gift', 96, 2.4);

/** Sheet of an exercise book, with bites out of its right edge if `isEaten`. */
export function homeworkSheet(width: number, height: number, isEaten = false) {
  // Each entry is the end point and the radius of an arc. At 300 by 130 the edge goes from (240,
  // 0) through (216, 34), (248, 70) and (204, 100) to (228, 130). The first three y values are
  // fixed, so the height must be above 100.
  const bites = [
    [width - 84, 34, 30],
    [width - 52, 70, 28],
    [width - 96, 100, 30],
    [width - 72, height, 24],
  ];
  // The last 0 before the end point is the sweep flag. It makes the arcs curve to the left, into
  // the sheet; 1 would give bumps.
  const edge = isEaten ? bites.map(([x, y, r]) => `A${r} ${r} 0 0 0 ${x} ${y}`).join('') : `V${height}`;
  const outline = `M12 0H${isEaten ? width - 60 : width}${edge}H12Q0 ${height} 0 ${height - 12}V12Q0 0 12 0Z`;
  // The lines lie at y 28, 58, 88 and 118 whatever the height. The clip drops those below a
  // shorter sheet and stops them at the bites.
  const ruledLines = Array.from({ length: 4 }, (_, i) =>
    rect(0, 28 + i * 30, width, 2, 0, '#9CCBEA', { opacity: 0.5 }),
  );
  return (
    path(outline, INK, { opacity: 0.25, transform: 'translate(3 7)' }) +
    path(outline, gradient(isEaten ? ['#F4EBD6', '#E6D8B8'] : ['#FFFFFF', '#FFF7E2']), ink(4)) +
    clip(outline, ruledLines.join('') + rect(42, 0, 2.6, height, 0, '#F2876A', { opacity: 0.75 })) +
    [0.22, 0.5, 0.78].map((share) => circle(21, height * share, 7.5, '#8A5230', ink(3))).join('')
  );
}

/** Pencil with its tip to the right. The part between eraser and tip can be stretched. */
export const pencil = (width: number, height: number) => {
  // The eraser ends at x 30 and the point takes the last 40 units, so the body gets width - 70, or
  // 130 at a width of 200. A width of 70 or less leaves no body.
  const tip = width - 40;
  const middle = height / 2;
  return (
    path(`M30 2H${tip}V${height - 2}H30Z`, gradient(['#FFF08A', '#FFC93C', '#F09A22']), ink(4)) +
    path(`M30 2H14a12 12 0 0 0 -12 12V${height - 14}a12 12 0 0 0 12 12H30Z`, gradient(['#FF9FB0', '#E8657E']), ink(4)) +
    rect(26, 2, 12, height - 4, 3, gradient(['#F4F8FF', '#9FB1CD']), ink(3.4)) +
    path(`M${tip} 2L${width - 2} ${middle}L${tip} ${height - 2}Z`, '#FFE3B8', ink(4)) +
    path(`M${width - 14} ${middle - 5}L${width - 2} ${middle}L${width - 14} ${middle + 5}Z`, INK, ink(2))
  );
};

/** Ruler behind a progress bar. */
export const ruler = (width: number, height: number) =>
  rect(2, 2, width - 4, height - 4, 10, gradient(['#F7DDA6', '#DDAA62']), ink(4.6));
/** Marks of a ruler. They are drawn over the progress bar. */
export const rulerMarks = (width: number) =>
  Array.from({ length: 33 }, (_, i) => line(`M${16 + (i * (width - 32)) / 32} 2v${i % 4 ? 8 : 15}`, '#8A5230', 3)).join(
    '',
  );

/**
 * The middle colour sits at 0.3, so the lightest tones fill a narrow band and the rest darkens
 * slowly.
 */
export const desk = (width: number, height: number) =>
  rect(
    0,
    0,
    width,
    height,
    0,
    gradient([
      [0, '#E8B277'],
      [0.3, '#D1935A'],
      [1, '#9A6038'],
    ]),
  );

export const stampFrame = () => rect(-62, -25, 124, 50, 12, 'none', { stroke: '#D44C31', 'stroke-width': 4.5 });

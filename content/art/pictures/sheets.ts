import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, stroke } from '../core';
import { paw, sparkle, star } from '../marks';
import { BRASS, type GradientColors } from '../palette';
import { type Picture, picture, placeOnPanelsPage } from '../picture';

// This file contains the pictures above lists of attributes.

const [WIDTH, HEIGHT] = [580, 170];

const scene = (path: string, body: string) =>
  picture(
    path,
    WIDTH,
    HEIGHT,
    clip(boxOutline(0, 0, WIDTH, HEIGHT, 18), body) +
      rect(1.5, 1.5, WIDTH - 3, HEIGHT - 3, 17, 'none', stroke('#DDB577', 3)),
  );

const rulerMarks = (count: number, step: number, length: (i: number) => number) =>
  path(Array.from({ length: count }, (_, i) => `M${(i + 1) * step} 0v${length(i)}`).join(''), 'none', {
    ...stroke('#A8571B', 2.5),
    opacity: 0.75,
  });

const measuringTape = () =>
  rect(2, 2, WIDTH - 4, 42, 9, gradient(['#FFE98A', '#FFC84A']), stroke('#C98A2B', 3)) +
  at(
    170,
    4,
    rulerMarks(38, 10, (i) => ((i + 1) % 5 ? 6 : 11)),
  ) +
  rect(WIDTH - 22, 2, 20, 42, 6, gradient(['#F4F6FA', '#A9B2C2']), stroke('#7F8AA0', 3));

/** Wall with height marks. */
const heightMarkWall = () =>
  rect(0, 0, WIDTH, HEIGHT, 0, gradient(['#C9EEE4', '#9AD8CB'])) +
  [34, 70, 106].map((y) => line(`M0 ${y}H${WIDTH}`, '#FFFFFF', 3, { opacity: 0.7 })).join('') +
  rect(0, 142, WIDTH, 28, 0, gradient(['#E9C58C', '#D3A468'])) +
  at(178, 0, rect(0, -6, 34, 150, 5, gradient(['#FFE98A', '#FFC84A']), ink(4))) +
  path(Array.from({ length: 13 }, (_, i) => `M212 ${10 + i * 10}h${i % 3 ? -9 : -17}`).join(''), 'none', {
    ...stroke('#A8571B', 3),
  }) +
  // Results of earlier measurements, which are lower on the wall.
  [
    [440, 108, 0.62],
    [486, 84, 0.8],
    [536, 54, 1],
  ]
    .map(([x, y, scale]) => at(x, y, paw('#4FA596'), scale) + line(`M${x - 20} ${y + 24}H${x + 20}`, '#4FA596', 4))
    .join('') +
  ellipse(290, 152, 62, 9, INK, { opacity: 0.2 });

const STUD_COLORS: readonly GradientColors[] = [
  ['#9FE4FF', '#2E86D6'],
  ['#FFAFA2', '#D9262F'],
  ['#C5EE6A', '#5DA72C'],
];

/** Collar with the runes as studs. */
const runeCollar = () => {
  const height = (x: number) => 58 + 40 * Math.sin((Math.PI * x) / WIDTH);
  const band = `M-20 ${height(0)}Q${WIDTH / 2} 140 ${WIDTH + 20} ${height(WIDTH)}`;
  return (
    rect(0, 0, WIDTH, HEIGHT, 0, gradient(['#FFE7B8', '#FFD08A'])) +
    path(band, 'none', ink(66)) +
    path(band, 'none', stroke('#A0613D', 56)) +
    Array.from({ length: 9 }, (_, i) => {
      const x = 34 + i * 64;
      return at(x, height(x), circle(0, 0, 17, gradient(STUD_COLORS[i % 3]), ink(4)) + circle(-5, -6, 4, '#fff'));
    }).join('') +
    at(WIDTH / 2, 140, circle(0, 0, 22, gradient(BRASS), ink(4.5)) + paw('#A8571B'), 0.9)
  );
};

/** Constellation in the shape of a dog, from the nose along the back to the tail. */
const DOG_STARS = [
  [160, 62],
  [204, 34],
  [236, 58],
  [330, 66],
  [384, 34],
  [404, 20],
] as const;
const LEG_LINES = [
  [236, 58, 226, 132],
  [330, 66, 344, 132],
  [160, 62, 214, 78],
  [214, 78, 236, 58],
] as const;

const constellation = () =>
  rect(0, 0, WIDTH, HEIGHT, 0, gradient(['#1F2F78', '#4A46A8', '#7E62C4'])) +
  Array.from({ length: 26 }, (_, i) =>
    circle((i * 137) % WIDTH, (i * 61) % HEIGHT, 1.4 + (i % 3) * 0.7, '#fff', { opacity: 0.7 }),
  ).join('') +
  line(`M${DOG_STARS.map(([x, y]) => `${x} ${y}`).join('L')}`, '#BFD4FF', 3.5, { opacity: 0.8 }) +
  LEG_LINES.map(([x, y, toX, toY]) => line(`M${x} ${y}L${toX} ${toY}`, '#BFD4FF', 3.5, { opacity: 0.8 })).join('') +
  DOG_STARS.map(([x, y]) => at(x, y, star(9))).join('') +
  LEG_LINES.map(([, , x, y]) => at(x, y, star(8))).join('') +
  at(488, 58, sparkle(16)) +
  at(92, 116, sparkle(11));

export default [
  ...placeOnPanelsPage([picture('resources/ui/common/tape', WIDTH, 46, measuringTape())]),
  scene('hero/ui/yardstick', heightMarkWall()),
  scene('hero/ui/studs', runeCollar()),
  scene('summoner/ui/constellation', constellation()),
] satisfies Picture[];

import { at, gradient, INK, ink, path, rect } from '../core';
import { flame, lightStreaks } from '../marks';
import { centeredPicture, type Picture, picture, stretchedPicture } from '../picture';

const WIDTH = 496;
const HEIGHT = 96;
/** Depth of the notches at both ends of the banner. */
const NOTCH_DEPTH = 28;

const bannerOutline = (inset = 0) =>
  `M${inset} ${inset}H${WIDTH - inset}L${WIDTH - NOTCH_DEPTH - inset} ${HEIGHT / 2}L${WIDTH - inset} ${HEIGHT - inset}` +
  `H${inset}L${NOTCH_DEPTH + inset} ${HEIGHT / 2}Z`;

const STREAK_POSITIONS = [
  [30, 16, 300, 9],
  [90, 36, 420, 5],
  [0, 62, 380, 12],
  [140, 80, 300, 6],
];

/** Banner behind the name of a skill. */
const banner =
  at(0, 9, path(bannerOutline(), INK, { opacity: 0.24 })) +
  path(bannerOutline(), '#FFC93C', ink(5)) +
  path(
    bannerOutline(8),
    gradient(
      [
        [0, '#8E1B12'],
        [0.45, '#D8392A'],
        [1, '#FF8A3A'],
      ],
      'right',
    ),
    ink(3),
  ) +
  lightStreaks(bannerOutline(10), STREAK_POSITIONS, '#FFE7A0', 0.22);

/** Pictures that are shown at single units in a fight. */
export default [
  // Bar above a unit. It is white, because the game tints each bar in its own colour.
  stretchedPicture('battle/ui/line', [2, 2, 2, 2], (w, h) => rect(0, 0, w, h, 2, '#fff'), [4, 0]),
  centeredPicture('battle/ui/anger_full', 34, 40, at(0, 14, flame(), 0.46)),
  picture('battle/ui/banner', WIDTH, HEIGHT, banner, 12),
] satisfies Picture[];

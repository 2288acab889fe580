import { at, gradient, INK, ink, line, path, rect } from '../core';
import { flame, rush } from '../marks';
import { centered, type Picture, picture, stretched } from '../picture';

/** The band reaches so far beyond its origin to the left that its end never comes into sight. */
const TAIL = 120;
const WIDTH = 470;
const HEIGHT = 96;

/** Both ends of the band lie outside of `inset`; the right one leans. */
const band = (width: number, inset = 0) =>
  `M${-TAIL - 10} ${inset}H${width - inset * 0.3}L${width - 34 + inset * 0.3} ${HEIGHT - inset}H${-TAIL - 10}Z`;

const STREAKS = [
  [-90, 14, 390, 9],
  [40, 34, 420, 5],
  [-100, 62, 470, 12],
  [90, 80, 300, 6],
  [210, 22, 260, 4],
];

/** What a skill's name is called out on. */
const banner =
  at(0, 8, path(band(WIDTH + 26), INK, { opacity: 0.25 })) +
  path(band(WIDTH + 26), '#FFC93C', ink()) +
  path(
    band(WIDTH),
    gradient(
      [
        [0, '#8E1B12'],
        [0.45, '#D8392A'],
        [1, '#FF8A3A'],
      ],
      'right',
    ),
    ink(),
  ) +
  rush(band(WIDTH, 3), STREAKS, '#FFE7A0', 0.22) +
  line(`M${-TAIL} 8H${WIDTH - 8}M${-TAIL} ${HEIGHT - 8}H${WIDTH - 38}`, '#FFD76A', 3);

/** What belongs to single fighters of a battle. */
export default [
  // White, so that each bar over a fighter can have its own colour.
  stretched('battle/ui/line', [2, 2, 2, 2], (w, h) => rect(0, 0, w, h, 2, '#fff'), [4, 0]),
  centered('battle/ui/anger_full', 34, 40, at(0, 14, flame(), 0.46)),
  picture('battle/ui/banner', WIDTH + 30, HEIGHT, banner, TAIL),
] satisfies Picture[];

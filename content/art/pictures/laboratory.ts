import { at } from '../core';
import * as laboratory from '../laboratory';
import { plus } from '../marks';
import { centered, onPage, type Picture, picture, stretched } from '../picture';

const ui = (name: string) => `activity/ui/338/${name}`;

/** Extension of the scene above and below, for tall screens. */
const MORE = 200;

/** Parts of the glass dog: width, height, whether it is on the far side, and bubbles. */
const PIECES = {
  tail: [52, 146, false],
  leg: [
    82,
    142,
    false,
    [
      [6, -16, 7],
      [-8, 28, 5],
      [10, 42, 4],
    ],
  ],
  far_leg: [76, 138, true],
  belly: [
    300,
    136,
    false,
    [
      [-56, 18, 8],
      [-14, -10, 6],
      [24, 24, 10],
      [66, -4, 6],
      [-86, -6, 6],
    ],
  ],
  neck: [
    88,
    126,
    false,
    [
      [-8, 6, 7],
      [-28, 30, 5],
    ],
  ],
  ear: [66, 152, false],
  far_ear: [62, 146, true],
  head: [198, 122, false],
} as const;

const RIMS = {
  none: ['#8A5A78', '#5A3450'],
  hong: ['#FF8A72', '#C4301F'],
  lv: ['#B4E870', '#4C9A2C'],
  lan: ['#8AD0FF', '#2F62B2'],
} as const;

export default onPage('laboratory', [
  picture(ui('kitchen'), 720, 1280 + 2 * MORE, at(0, MORE, laboratory.kitchen(MORE))),
  picture(ui('table'), 720, 400 + MORE, laboratory.table(400 + MORE)),
  ...Object.entries(PIECES).flatMap(([name, [width, height, isFar, bubbles]]) => [
    centered(ui(`${name}_liquid`), width, height, laboratory.liquid(width, height)),
    centered(ui(name), width + 8, height + 8, laboratory.glass(width, height, isFar, bubbles)),
  ]),
  centered(ui('knot_liquid'), 36, 36, laboratory.liquid(36, 36)),
  centered(ui('knot'), 44, 44, laboratory.knot()),
  centered(ui('nose'), 50, 50, laboratory.nose()),
  ...laboratory.FACE_NAMES.map((name) => centered(ui(`face_${name}`), 170, 110, laboratory.face(name))),
  centered(ui('funnel'), 230, 290, laboratory.funnel()),
  centered(ui('cushion'), 180, 130, laboratory.cushion()),
  centered(ui('halo'), 220, 220, laboratory.halo()),
  centered(ui('drop'), 36, 48, laboratory.drop()),
  centered(ui('ghost'), 132, 132, laboratory.emptyRuneSlot()),
  centered(ui('plus'), 70, 70, plus(22, '#FFF6DC', 13)),
  centered(ui('arrow'), 84, 80, laboratory.arrow()),
  ...Object.entries(RIMS).map(([name, colors]) =>
    stretched(ui(`rim_${name}`), [30, 30, 30, 34], (width, height) => laboratory.rim(width, height, colors)),
  ),
]) satisfies Picture[];

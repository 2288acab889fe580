import * as boxes from '../boxes';
import { at, boxOutline, circle, clip, gradient, INK, ink, line, path } from '../core';
import { label } from '../lettering';
import * as living from '../livingRoom';
import { crown } from '../marks';
import type { Fade } from '../palette';
import { centered, onPage, type Picture, picture, stretched } from '../picture';

const ui = (name: string) => `rank/ui/rank/${name}`;
const common = (name: string) => `resources/ui/common/common/${name}`;

const ROOM = [636, 500] as const;

/** The feet of a seat stand 52 above the lower edge: below them is the shadow. */
const seat = (name: string, width: number, height: number, { back, front }: living.Seat): Picture[] => [
  picture(ui(`${name}_back`), width, height, at(width / 2, height - 52, back)),
  picture(ui(`${name}_front`), width, height, at(width / 2, height - 52, front)),
];

const row = (name: string, colors: Fade, edge: string) =>
  stretched(common(name), [24, 24, 24, 29], (w, h) => boxes.card(w, h, colors, edge), [4, 60]);

export default [
  ...onPage('rank', [
    picture(
      ui('room'),
      ...ROOM,
      clip(boxOutline(0, 0, ROOM[0], ROOM[1] + 40, 20), living.room(...ROOM)) + line(`M0 498H${ROOM[0]}`, INK, 4.5),
    ),
    ...seat('sofa', 400, 318, living.sofa),
    ...seat('armchair', 200, 228, living.armchair),
    ...seat('basket', 200, 138, living.basket),
    centered(ui('plate1'), 214, 132, living.placePlate(0, 214)),
    centered(ui('plate2'), 190, 132, living.placePlate(1, 190)),
    centered(ui('plate3'), 190, 132, living.placePlate(2, 190)),
    picture(ui('dream'), 560, 300, living.dream(560, 300), 6),
    picture(ui('rug'), 632, 350, living.rug(632, 350)),
    picture(ui('long_rug'), 632, 450, living.rug(632, 450)),
    stretched(ui('own'), [26, 26, 26, 32], (w, h) => boxes.bar(w, h, 20, ['#237F79', '#12524F'], 0.35), [4, 30]),
    centered(ui('crown'), 48, 36, at(0, 2, crown(), 0.3)),
  ]),
  // Rows of what each place pays; the third and all others share theirs with the runes.
  row('phb_img_mcdi1', ['#FFF3A0', '#FFD057'], '#C98A1B'),
  row('phb_img_mcdi2', ['#F4F8FF', '#CBD7EA'], '#8193B5'),
  // Medals of the first three
  centered(ui('phb_img_diyiming'), 84, 96, medal('1', ['#FFF3A0', '#F7A823'])),
  centered(ui('phb_img_dierming'), 84, 96, medal('2', ['#FFFFFF', '#A9B8D0'])),
  centered(ui('phb_img_disanming'), 84, 96, medal('3', ['#FFC79A', '#C9713A'])),
] satisfies Picture[];

function medal(place: string, colors: Fade) {
  return (
    path('M-26 -40H-4L8 -4H-14ZM26 -40H4L-8 -4H14Z', '#E5482D', ink(4)) +
    circle(0, 12, 28, gradient(colors), ink(4)) +
    circle(0, 12, 20, 'none', { stroke: INK, 'stroke-width': 2.5, opacity: 0.3 }) +
    at(0, 12, label(place, 32, '#FFFBEA'))
  );
}

import * as boxes from '../boxes';
import { at, ellipse, gradient, ink, rect } from '../core';
import { label } from '../lettering';
import { emptyStar, star } from '../marks';
import { type GradientColors, QUALITIES } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPanelsPage } from '../picture';

const commonPath = (name: string) => `resources/ui/common/${name}`;

const STAR_COLORS: [small: string, big: string, colors: GradientColors, edge: string][] = [
  ['xingxing', 'dxxjin', ['#FFF07A', '#FFAE1F'], '#FFD23F'],
  ['xxzi', 'dxxzi', ['#F3C4FF', '#A24ADB'], '#D48CF5'],
  ['xxcheng', 'dxxcheng', ['#FFC58A', '#EE6A1A'], '#FF9A4A'],
  ['xxhong', 'dxxhong', ['#FFA79A', '#D3202C'], '#F4605A'],
];

const smallStar = (name: string, body: string) =>
  centeredPicture(commonPath(`star/common_img_${name}`), 28, 28, at(0, 1, body));
const bigStar = (name: string, body: string) =>
  centeredPicture(commonPath(`star/common_img_${name}`), 44, 44, at(0, 1, body));

const GRADES = ['N', 'N+', 'R', 'SR', 'SSR', 'UR', 'LR'];

function gradeBadge(quality: number) {
  const { frame, ground } = QUALITIES[quality];
  const name = GRADES[quality];
  const body =
    rect(2, 2, 68, 52, 14, gradient(frame), ink(4)) +
    rect(8, 8, 56, 40, 9, gradient(ground)) +
    at(36, 28, label(name, name.length > 2 ? 26 : 31, '#FFF8D8'));
  return picture(commonPath(`grade/${quality + 1}`), 72, 56, body);
}

/** Frames, stars and marks of item cells. */
export default [
  ...QUALITIES.flatMap((_, quality) => [
    // Frames for cells of items and of heroes.
    ...['wppzk', 'pinzhikuang'].map((kind) =>
      picture(commonPath(`item_frame/common_img_${kind}_${quality}`), 112, 112, boxes.cell(quality, 112), 20),
    ),
    ...placeOnPanelsPage([
      picture(commonPath(`item_frame/common_img_newpinzhikuang_${quality}`), 168, 168, boxes.cell(quality, 168), 24),
    ]),
    gradeBadge(quality),
  ]),
  picture(commonPath('item_frame/chosen'), 112, 112, boxes.selectionRing(112), 12),
  picture(commonPath('item_frame/glow'), 112, 112, rewardGlow(), 20),
  picture(commonPath('item_frame/empty'), 112, 112, boxes.emptyItemSlot(112)),

  ...STAR_COLORS.flatMap(([small, big, colors, edge]) => [
    smallStar(small, star(8.5, colors, edge)),
    bigStar(big, star(12, colors, edge)),
  ]),
  smallStar('xingxing3', emptyStar(8.5)),
  bigStar('dxxhei', emptyStar(12)),
  centeredPicture(commonPath('star/large'), 52, 52, at(0, 1, star(17))),
  centeredPicture(commonPath('star/large_empty'), 52, 52, at(0, 1, emptyStar(17))),

  centeredPicture(commonPath('shadow'), 140, 30, ellipse(0, 0, 66, 13, '#1D3A1E', { opacity: 0.28 })),
] satisfies Picture[];

/** Light around a valuable reward. The engine tints it. */
function rewardGlow() {
  const rings = [
    [20, 0.07],
    [16, 0.09],
    [12, 0.12],
    [8, 0.18],
    [4, 0.4],
  ];
  return rings
    .map(([over, opacity]) => rect(-over, -over, 112 + 2 * over, 112 + 2 * over, 22 + over, '#fff', { opacity }))
    .join('');
}

import { at, circle, clip, ellipse, gradient, group, INK, ink, line, path, rect, stroke } from './core';
import { label } from './lettering';
import { paw } from './marks';
import type { GradientColors } from './palette';

/** Drawing of a seat for one of the best players in a ranking. */
export interface SeatDrawing {
  /** Part behind the player's dog. */
  back: string;
  /** Part in front of the player's dog. */
  front: string;
}

const drawBothSides = (draw: (side: -1 | 1) => string): string => draw(-1) + draw(1);
const shadow = (y: number, width: number) => ellipse(0, y, width, width * 0.2, '#1D1A2E', { opacity: 0.26 });

/** Height of the floor above the lower edge of the picture. */
const FLOOR_HEIGHT = 122;

export const livingRoom = (width: number, height: number): string =>
  rect(0, 0, width, height, 0, gradient(['#2E8C93', '#6CC3B4'])) +
  Array.from({ length: 9 }, (_, i) =>
    rect(i * 76 + 18, 0, 34, height - FLOOR_HEIGHT, 0, '#fff', { opacity: 0.07 }),
  ).join('') +
  Array.from({ length: 12 }, (_, i) =>
    at(34 + (i % 6) * 114, 76 + Math.floor(i / 6) * 130, paw('#FFFFFF22'), 1.1, i % 2 ? 14 : -14),
  ).join('') +
  // Light cone on the seat of the first rank.
  path(
    `M${width / 2 - 40} 0h80l120 ${height - 70}h-320Z`,
    gradient([
      [0, '#FFF3B0', 0.75],
      [1, '#FFF3B0', 0],
    ]),
  ) +
  rect(0, height - FLOOR_HEIGHT - 14, width, 14, 0, '#FFF6E2') +
  rect(0, height - FLOOR_HEIGHT, width, FLOOR_HEIGHT, 0, gradient(['#C98A4B', '#A3652F'])) +
  [26, 60, 98].map((y) => rect(0, height - FLOOR_HEIGHT + y, width, 3, 0, '#7A4520', { opacity: 0.5 })).join('');

const SOFA_COLORS: readonly GradientColors[] = [
  ['#F2583C', '#B4281C'],
  ['#FF7A5C', '#D2382A'],
];
const SOFA_BUTTONS = [
  [-66, -176],
  [66, -176],
  [-66, -120],
  [66, -120],
  [0, -206],
];

/** Sofa for the first rank. The origin of all seats is on the floor, in the middle. */
export const sofa: SeatDrawing = {
  back:
    shadow(10, 196) +
    drawBothSides((side) => rect(side * 126 - 11, -12, 22, 24, 6, gradient(['#FFD76A', '#D98518']), ink(4))) +
    path(
      'M-130 -60V-176C-130 -250 -70 -232 0 -262C70 -232 130 -250 130 -176V-60Z',
      gradient(SOFA_COLORS[0]),
      ink(5.4),
    ) +
    line('M-112 -76V-174C-110 -224 -64 -214 0 -240C64 -214 110 -224 112 -174V-76', '#FFD76A', 5) +
    SOFA_BUTTONS.map(([x, y]) => circle(x, y, 8, '#FFD76A', ink(3.4))).join(''),
  front:
    rect(-122, -74, 244, 56, 22, gradient(SOFA_COLORS[1]), ink()) +
    rect(-104, -68, 170, 5, 2.5, '#fff', { opacity: 0.5 }) +
    drawBothSides(
      (side) =>
        rect(side * 142 - 30, -118, 60, 114, 28, gradient(SOFA_COLORS[1]), ink(5.4)) +
        circle(side * 142, -88, 17, gradient(SOFA_COLORS[0]), ink(4)) +
        circle(side * 142, -88, 5, '#FFD76A'),
    ) +
    rect(-116, -24, 232, 18, 8, gradient(SOFA_COLORS[0]), ink(4.4)),
};

const ARMCHAIR_COLORS: readonly GradientColors[] = [
  ['#7CA4F0', '#3C5FBE'],
  ['#9DC0FF', '#5078D6'],
];

/** Armchair for the second rank. */
export const armchair: SeatDrawing = {
  back:
    shadow(8, 92) +
    drawBothSides((side) => rect(side * 58 - 8, -10, 16, 18, 5, '#8A5A36', ink(4))) +
    path('M-66 -40V-130C-66 -184 66 -184 66 -130V-40Z', gradient(ARMCHAIR_COLORS[0]), ink()),
  front:
    rect(-60, -56, 120, 42, 17, gradient(ARMCHAIR_COLORS[1]), ink(4.6)) +
    drawBothSides((side) => rect(side * 74 - 21, -92, 42, 88, 20, gradient(ARMCHAIR_COLORS[1]), ink())) +
    rect(-58, -18, 116, 14, 6, gradient(ARMCHAIR_COLORS[0]), ink(4)),
};

const WICKER = 'M-94 -52C-92 -6 -70 4 0 4C70 4 92 -6 94 -52C60 -30 -60 -30 -94 -52Z';

/** Dog basket for the third rank. */
export const dogBasket: SeatDrawing = {
  back: shadow(8, 92) + ellipse(0, -52, 92, 26, '#8A5426', ink()) + ellipse(0, -50, 74, 18, '#FFE3B8'),
  front:
    path(WICKER, gradient(['#E2AA62', '#B0722F'])) +
    clip(
      WICKER,
      Array.from({ length: 13 }, (_, i) => line(`M${i * 16 - 96} -50L${i * 15 - 88} 6`, '#8A5426', 3.4)).join('') +
        line('M-92 -20Q0 -2 92 -20', '#8A5426', 3.4),
    ) +
    path(WICKER, 'none', ink()),
};

/** Rug behind the list of all other ranks, with a fringe at both ends. */
export const rug = (w: number, h: number): string =>
  drawBothSides((side) =>
    Array.from({ length: Math.floor((h - 40) / 24) }, (_, i) =>
      line(`M${side < 0 ? 12 : w - 12} ${i * 24 + 30}h${side * 9}`, '#C4694A', 6),
    ).join(''),
  ) +
  rect(14, 2, w - 28, h - 4, 18, '#E58A62', ink(4)) +
  rect(23, 11, w - 46, h - 22, 12, 'none', { ...stroke('#FFE3B8', 4), 'stroke-dasharray': '14 10' });

const MEDALS: readonly (readonly [light: string, dark: string, rim: string])[] = [
  ['#FFE98A', '#FDB022', '#8A3D0C'],
  ['#EEF4FF', '#A9BBD8', '#465A80'],
  ['#F5C79A', '#C98148', '#6E3A14'],
];

const namePlate = (w: number, h: number, rank: 0 | 1 | 2): string =>
  rect(2, 7, w - 4, h - 9, 18, INK, { opacity: 0.28 }) +
  rect(2, 2, w - 4, h - 9, 18, gradient(['#6B3A26', '#42200F']), ink(4)) +
  rect(7, 7, w - 14, h - 19, 14, 'none', stroke(MEDALS[rank][1], 3));

/**
 * Name plate in front of a seat, with a medal that shows the rank. The centre of the medal is 42 pixels above (0, 0).
 */
export const rankPlate = (rank: 0 | 1 | 2, width: number): string => {
  const [light, dark, rim] = MEDALS[rank];
  return (
    at(-width / 2, -37, namePlate(width, 81, rank)) +
    at(0, -42, circle(0, 0, 20, gradient([light, dark]), ink(4)) + label(String(rank + 1), 27, '#fff', rim, 3.4))
  );
};

/** Dream bubble that shows ranking rewards. Two small bubbles lead down to the dreaming dog. */
export const dreamBubble = (width: number, height: number): string => {
  const cloudBottom = height - 62;
  const edge = Array.from({ length: 9 }, (_, i) => 50 + (i * (width - 100)) / 8);
  const cloud =
    edge.map((x) => ellipse(x, 44, 44, 32, CLOUD) + ellipse(x, cloudBottom - 34, 44, 32, CLOUD)).join('') +
    rect(12, 44, width - 24, cloudBottom - 78, 34, CLOUD) +
    ellipse(width / 2 - 118, height - 36, 22, 15, CLOUD) +
    ellipse(width / 2 - 96, height - 12, 11, 8, CLOUD);
  return group(cloud, ink(9)) + cloud;
};
const CLOUD = '#FFFDF4';

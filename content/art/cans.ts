import { at, circle, clip, ellipse, gradient, group, INK, ink, line, path, rect, type Stop } from './core';
import { sausage } from './fishing';
import { paw } from './marks';
import { BRASS, type GradientColors, STEEL } from './palette';
import * as scenery from './scenery';
import { sticker } from './stickers';
import { backdrop } from './tallScene';

// This file draws cans of food at a picnic, and the things around them.

const BLANKET_COLORS = ['#FFF6E2', '#F2685A'] as const;
const SKY: readonly Stop[] = [
  [0, '#3AA9EE'],
  [0.6, '#9FE0FB'],
  [1, '#FFF3CE'],
];
const GRASS_GRADIENT = gradient(['#B9E76C', '#6CB945']);

/** Landscape behind all picnics. `horizonY` is the y at which the meadow begins. */
const picnicLandscape = (horizonY: number) =>
  backdrop(horizonY + 200, SKY, 0) +
  at(360, 300, scenery.rays(680, 20, '#FFFBE0', 0.36)) +
  at(110, 230, scenery.cloud(), 0.8) +
  at(640, 200, scenery.cloud(), 0.7) +
  at(
    0,
    horizonY - 400,
    path(
      'M-160 400L-60 330L0 380L110 300L190 366L300 280L410 372L520 296L610 366L720 310L790 370L880 330V560H-160Z',
      gradient(['#B9C9F2', '#D6E6F6']),
    ) +
      at(118, 388, scenery.castle(), 0.66) +
      path('M-160 400C160 350 560 350 880 400V560H-160Z', gradient(['#9BD9A2', '#7CC97F'])) +
      scenery.scatter(
        [
          [28, 400, 0.6],
          [216, 380, 0.5],
          [620, 386, 0.7],
          [684, 396, 0.9],
        ],
        () => scenery.pine(),
      ),
  );

/**
 * Checked blanket in perspective, from its far edge to its near edge. `rows` contains the y of each horizontal stripe.
 */
function blanket(far: readonly [y: number, left: number, right: number], near: typeof far, rows: readonly number[]) {
  const [y0, l0, r0] = far;
  const [y1, l1, r1] = near;
  const outline = `M${l0} ${y0}H${r0}L${r1} ${y1}H${l1}Z`;
  const column = (i: number, count: number) => [l0 + ((r0 - l0) * i) / count, l1 + ((r1 - l1) * i) / count];
  const stripes = Array.from({ length: 5 }, (_, i) => {
    const [[a, b], [c, d]] = [column(2 * i, 10), column(2 * i + 1, 10)];
    return path(`M${a} ${y0}H${c}L${d} ${y1}H${b}Z`, BLANKET_COLORS[1], { opacity: 0.5 });
  });
  const horizontalStripes = rows.map((y, i) =>
    rect(l1, y, r1 - l1, 22 + i * 18, 0, BLANKET_COLORS[1], { opacity: 0.42 }),
  );
  return (
    path(outline, INK, { opacity: 0.2, transform: 'translate(0 10)' }) +
    path(outline, BLANKET_COLORS[0]) +
    clip(outline, [...stripes, ...horizontalStripes].join(''))
  );
}

/** Picnic with one large can. */
export const oneCanPicnic = () =>
  picnicLandscape(400) +
  path('M-160 430C160 396 560 396 880 430V900H-160Z', GRASS_GRADIENT) +
  blanket([520, 34, 686], [800, -80, 800], [540, 606, 690]) +
  at(30, 500, scenery.flower('#fff'), 1.3) +
  at(690, 496, scenery.flower('#FF9DB0'), 1.3) +
  at(690, 566, scenery.grassTuft(), 1.2);

/** Picnic as the background of a fight between two teams. */
export const battleground = () =>
  picnicLandscape(330) +
  path('M-160 340C160 310 560 310 880 340V900H-160Z', GRASS_GRADIENT) +
  blanket([360, 70, 650], [790, -60, 780], [372, 474, 620]);

/** Picnic with three small cans. */
export const threeCanPicnic = () =>
  picnicLandscape(250) +
  path('M-160 262C160 236 560 236 880 262V460H-160Z', GRASS_GRADIENT) +
  blanket([236, 60, 660], [400, -30, 750], [246, 310]);

const OPENING_OUTLINE =
  'M160 430H566C594 430 606 438 614 454L640 510C646 526 640 532 620 532H100C80 532 74 526 80 510L106 454C114 438 126 430 160 430Z';
const RIM_OUTLINE =
  'M150 416H570C604 416 618 428 628 448L660 512C668 534 656 546 628 546H92C64 546 52 534 60 512L92 448C102 428 116 416 150 416Z';
const SIDE_OUTLINE =
  'M58 520C52 546 66 562 94 562H626C654 562 668 546 662 520L650 650C648 672 634 682 612 682H108C86 682 72 672 70 650Z';

/** The open can with its food, drawn in the coordinates of a screen 720 wide. */
export const openCanPicture = () =>
  ellipse(360, 686, 330, 22, INK, { opacity: 0.28 }) +
  path(SIDE_OUTLINE, gradient(['#E8564A', '#A8242C']), ink(6)) +
  clip(
    SIDE_OUTLINE,
    rect(0, 552, 720, 16, 0, '#DCE6F4') +
      rect(0, 656, 720, 40, 0, gradient(STEEL)) +
      path('M40 500H120L140 700H40Z', INK, { opacity: 0.14 }) +
      rect(0, 574, 720, 5, 0, BRASS[0]) +
      rect(0, 644, 720, 5, 0, BRASS[0]),
  ) +
  path(SIDE_OUTLINE, 'none', ink(6)) +
  at(180, 612, circle(0, 0, 30, '#FFF6E2', ink(4.4)) + at(0, 1, paw('#D2382A'), 0.86)) +
  path(RIM_OUTLINE, gradient(STEEL), ink(6)) +
  clip(OPENING_OUTLINE, rect(0, 400, 720, 160, 0, gradient(['#5A1E14', '#A8482A'])) + canFood()) +
  path(OPENING_OUTLINE, 'none', ink(4.4));

/**
 * Food and treasures in the can. They fill the whole width of the can, because the lid opens further while the can
 * ripens.
 */
const canFood = () =>
  [0, 180, 360]
    .map((x, i) =>
      at(
        x,
        0,
        at(140, 470, sausage(), 0.62, -70) +
          at(204, 462, sausage(), 0.62, -104) +
          at(176, 488, sticker('meat-on-bone', 84), 1, -14) +
          at(246, 500, sticker(i % 2 ? 'coin' : 'gem-stone', 62), 1, 10) +
          at(112, 506, sticker('bone', 62), 1, 22) +
          at(206, 524, sticker('coin', 42)),
      ),
    )
    .join('');

/**
 * Flat part of the lid. The picture is as wide as the whole opening, and the game shows less of it as the lid rolls up.
 */
export const canLid = () =>
  clip(
    OPENING_OUTLINE,
    rect(0, 400, 720, 160, 0, gradient(['#E6EEFA', '#B4C3DC'])) +
      [180, 340, 430, 560].map((x) => path(`M${x} 400h46l-40 160h-46Z`, '#fff', { opacity: 0.5 })).join(''),
  );

/** The rolled-up part of the lid. Its lower end is at (0, 0). */
export const rolledLid = () =>
  path(
    'M-42 0L-20 -88A30 30 0 0 1 40 -88L42 0Z',
    gradient(
      [
        [0, '#8497B8'],
        [0.35, '#FBFDFF'],
        [0.6, '#C3D0E6'],
        [1, '#7F93B4'],
      ],
      'right',
    ),
    ink(),
  ) +
  circle(0, 0, 42, gradient(STEEL), ink()) +
  line('M30 4A30 30 0 1 1 0 -28A22 22 0 1 1 -20 4A14 14 0 1 0 6 -10', '#5E7091', 5);

/** Key that rolls up the lid. It turns around (0, 0). */
export const canKey = () =>
  rect(-5, -4, 10, 50, 5, gradient(BRASS), ink(4)) +
  circle(0, 62, 26, 'none', { stroke: INK, 'stroke-width': 19 }) +
  circle(0, 62, 26, 'none', { stroke: '#FFC93C', 'stroke-width': 10 });

/** Visible smell above the can. */
export const smellLine = () => line('M0 0c-20 -18 20 -36 0 -54s20 -36 0 -50', '#FFFDF0', 9, { opacity: 0.55 });

interface CanColors {
  body: GradientColors;
  mark: string;
}

/** Colours of the five levels of cans. */
export const CAN_COLORS: readonly CanColors[] = [
  { body: ['#D99A5E', '#8E5426'], mark: '#8E5426' },
  { body: ['#9FB6D6', '#52698E'], mark: '#52698E' },
  { body: ['#FFC94A', '#C97A12'], mark: '#C4301F' },
  { body: ['#62D9C8', '#1B7F7A'], mark: '#1B7F7A' },
  { body: ['#B68CF5', '#5B34A8'], mark: '#7C3BBB' },
];

/** A small, partly opened can. It stands on y = 0. */
export const smallCan = ({ body, mark }: CanColors) =>
  path('M-78 -56H78L70 0C68 8 -68 8 -70 0Z', gradient(body), ink(5.4)) +
  path('M-62 -84H62L84 -56C86 -46 -86 -46 -84 -56Z', gradient(STEEL), ink()) +
  clip('M-56 -80H10V-54H-74Z', rect(-90, -90, 120, 50, 0, '#7A2E18')) +
  at(-44, -82, sausage(), 0.34, -70) +
  at(-18, -84, sausage(), 0.34, -96) +
  at(2, -76, sticker('meat-on-bone', 42)) +
  circle(24, -62, 18, gradient(STEEL), ink(4.4)) +
  line('M34 -62A10 10 0 1 1 24 -72', '#5E7091', 4) +
  circle(0, -22, 19, '#FFF6E2', ink(4)) +
  at(0, -21, paw(mark), 0.54);

/** Dashed outline where a can is missing. */
export const missingCan = () =>
  group(path('M-70 -52H70L62 0C60 6 -60 6 -62 0Z', '#5B3A20', { opacity: 0.28 }), {}) +
  path('M-70 -52H70L62 0C60 6 -60 6 -62 0Z', 'none', {
    stroke: '#FFF6E2',
    'stroke-width': 4,
    'stroke-dasharray': '14 10',
    'stroke-linecap': 'round',
  }) +
  at(0, -26, paw('#FFF6E2'), 0.7);

/** Cushion for one hero of a team. The colours are those of the hero's quality. */
export const heroCushion = (colors: GradientColors) =>
  path('M-62 -2C-52 -22 52 -22 62 -2C68 8 60 24 50 24C20 30 -20 30 -50 24C-60 24 -68 8 -62 -2Z', INK, {
    opacity: 0.22,
    transform: 'translate(0 7)',
  }) +
  path(
    'M-62 -2C-52 -22 52 -22 62 -2C68 8 60 24 50 24C20 30 -20 30 -50 24C-60 24 -68 8 -62 -2Z',
    gradient(colors),
    ink(4.4),
  ) +
  circle(-60, 20, 6.5, BRASS[0], ink(3.4)) +
  circle(60, 20, 6.5, BRASS[0], ink(3.4)) +
  ellipse(0, 0, 42, 9, '#fff', { opacity: 0.3 });

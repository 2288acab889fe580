/*
 * Composes a stall in layers from back to front: wall, trader, sweet jar, counter, and last the
 * cloth roof. The trader and the jar stand 4 pixels below the counter's upper edge, so the board
 * drawn after them hides their lowest part. The trader's figure is lowered by 56 and clipped at
 * that edge, while the cheeks and paws are added outside the clip. A style record supplies the
 * figure, sweet and colours. The night sky is a separate picture that shares no state with the
 * stall.
 */
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { figureWithoutArms } from './heads';
import { type GradientColors, LEATHER } from './palette';
import { halos } from './scenery';
import { sticker } from './stickers';
import { backdrop } from './tallScene';

// This file draws market traders and their stalls. The traders are paid in sweets.

const AWNING_COLORS: readonly GradientColors[] = [
  ['#FF8B6A', '#D23A25'],
  ['#FFF9E8', '#F6DDAE'],
];

/** Cloth roof of the stall, with a scalloped edge. */
function awning(width: number, colors: readonly GradientColors[]) {
  // The colours repeat along the stripes, so two colour pairs alternate and the last stripe gets
  // the second pair. The list needs at least one pair, since a remainder by zero gives no valid
  // index.
  const count = 10;
  const stripeWidth = width / count;
  // The arc's horizontal radius is half a stripe, so each scallop is exactly half an ellipse. It
  // hangs from y = 42 down to y = 64. At a width of 720 a stripe is 72 wide.
  return Array.from({ length: count }, (_, i) =>
    path(
      `M${i * stripeWidth} 0H${(i + 1) * stripeWidth}V42a${stripeWidth / 2} 22 0 0 1 ${-stripeWidth} 0Z`,
      gradient(colors[i % colors.length]),
      ink(4.6),
    ),
  ).join('');
}

/** Trader with full cheeks, leaning on the counter. Origin: edge of the counter. */
const trader = (id: string, sweet: string) =>
  clip(boxOutline(-150, -300, 300, 300, 0), at(0, 56, figureWithoutArms(id, 'happy'))) +
  circle(-46, -62, 23, '#FFB9A0', ink(4)) +
  circle(58, -62, 23, '#FFB9A0', ink(4)) +
  line('M10 -54L-34 -6', INK, 10) +
  line('M10 -54L-34 -6', '#FFFDF4', 5) +
  at(20, -62, sticker(sweet, 34, 2.6)) +
  [-66, 70].map((x) => circle(x, -4, 18, '#FFF2DC', ink(4.6))).join('');

/**
 * Each entry is x, y and angle, measured from the middle of the jar's bottom, with negative y
 * upwards. The highest centre is at -72, which leaves room below the lid, whose lower edge is at
 * -96.
 */
const SWEET_POSITIONS = [
  [-26, -18, 0],
  [2, -16, 40],
  [26, -20, -30],
  [-14, -44, 70],
  [16, -46, 10],
  [-30, -66, -20],
  [8, -72, 30],
] as const;

/** Jar with the sweets that the trader has earned. */
const sweetJar = (sweet: string) =>
  path('M-46 0C-56 -10 -56 -84 -40 -100H40C56 -84 56 -10 46 0Z', '#DFF6FF', { ...ink(4.6), 'fill-opacity': 0.8 }) +
  SWEET_POSITIONS.map(([x, y, angle]) => at(x, y, sticker(sweet, 30, 2), 1, angle)).join('') +
  rect(-44, -114, 88, 18, 8, gradient(LEATHER), ink(4)) +
  line('M-34 -84V-30', '#fff', 6, { opacity: 0.7 });

/**
 * One sweet name serves both the trader's lollipop and the jar. The cloth pairs are used in turn
 * for the stripes of the roof.
 */
interface StallStyle {
  readonly keeper: string;
  readonly sweet: string;
  readonly wall: GradientColors;
  readonly cloth: readonly GradientColors[];
}

/**
 * The key type is a plain string, so a misspelt key isn't reported as such. It gives undefined,
 * and the stall then fails when it unpacks the style.
 */
export const STALLS: Readonly<Record<string, StallStyle>> = {
  sweets: { keeper: 'retriever_farmer', sweet: 'candy', wall: ['#7A3B52', '#4A2038'], cloth: AWNING_COLORS },
  pumpkins: {
    keeper: 'dalmatian_night',
    sweet: 'jack-o-lantern',
    wall: ['#3F3A86', '#27235A'],
    cloth: [
      ['#FFB458', '#DC6A1B'],
      ['#6A5CC0', '#43368E'],
    ],
  },
};

/** Height of the board that covers the front of the counter. */
const COUNTER_HEIGHT = 56;

/** Market stall. The shelves are shown below it. */
export const stall = (width: number, height: number, { keeper, sweet, wall, cloth }: StallStyle) =>
  clip(
    boxOutline(0, 0, width, height, 26),
    rect(0, 0, width, height, 0, gradient(wall)) +
      Array.from({ length: 8 }, (_, i) => rect(i * 92, 0, 4, height, 0, INK, { opacity: 0.2 })).join('') +
      at(width - 150, height - COUNTER_HEIGHT + 4, trader(keeper, sweet), 0.7) +
      at(width - 276, height - COUNTER_HEIGHT + 4, sweetJar(sweet), 0.88) +
      rect(
        -10,
        height - COUNTER_HEIGHT,
        width + 20,
        COUNTER_HEIGHT + 10,
        6,
        gradient(['#D79A5E', '#8F5633']),
        ink(4.6),
      ) +
      rect(0, height - COUNTER_HEIGHT + 6, width, 5, 2, '#fff', { opacity: 0.4 }) +
      awning(width, cloth),
  ) +
  path(boxOutline(0, 0, width, height, 26), 'none', ink()) +
  ellipse(width / 2, height + 6, width / 2 - 20, 5, INK, { opacity: 0.2 });

/**
 * The second number is how far a lantern sags; it is multiplied by 0.9 and added to 136. The
 * middle lantern is at y = 177.4, so its thread starts at 137.4, close to the string at y = 140.
 * Change these values together with the curve of the string.
 */
const LANTERN_POSITIONS = [
  [70, 0],
  [210, 34],
  [360, 46],
  [510, 34],
  [650, 0],
] as const;

/**
 * The origin is the middle of the body. The cap comes after the ribs and the thread to cover their
 * ends.
 */
const lantern = () =>
  line('M0 -40V-26', INK, 4) +
  ellipse(0, 0, 30, 26, gradient(['#FF8B6A', '#C4301F']), ink(4)) +
  line('M-12 -24C-18 -8 -18 8 -12 24M12 -24C18 -8 18 8 12 24', '#8E1B12', 3) +
  rect(-12, -30, 24, 8, 3, gradient(['#FFE88A', '#F7A823']), ink(3)) +
  line('M0 28V44', '#FFD23F', 5);

/** Night sky with a full moon. */
export const moonlight = () =>
  backdrop(1280, ['#171B4E', '#3B3F9A', '#8A6AC8']) +
  at(
    570,
    190,
    halos(
      [
        [170, 0.08],
        [140, 0.1],
        [116, 0.14],
      ],
      '#FFF6C0',
    ) + circle(0, 0, 92, gradient(['#FFF9D2', '#FFD76A'])),
  ) +
  line('M-10 90Q360 190 730 90', INK, 5) +
  LANTERN_POSITIONS.map(([x, low]) => at(x, 136 + low * 0.9, lantern())).join('') +
  path('M0 520C200 480 520 480 720 520V1280H0Z', gradient(['#5E6AC0', '#27235A']));

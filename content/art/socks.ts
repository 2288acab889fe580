/*
 * Supplies the sign-in picture as separate markup strings: garden, post, line, socks, pegs and
 * thief, which callers put in place. `sock` and `emptyPegs` put their pegs at the same two points,
 * so one can replace the other without the pegs moving. `SOCK_COLORS` serves both the hanging
 * socks and those that the thief wears.
 */
import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { dressed, removePart } from './heads';
import { tick } from './marks';
import type { GradientColors } from './palette';
import { castle, cloud, flower, grassTuft, halos, pine, scatter } from './scenery';
import { backdrop } from './tallScene';

// This file draws the monthly sign-in: rewards in socks on a washing line. A dog steals one sock each day.

/** Colours of the socks by quality, from green to red: light, dark, heel. */
export const SOCK_COLORS: Readonly<Record<number, GradientColors>> = {
  2: ['#B8E86A', '#68B03A', '#4E8F28'],
  3: ['#A9DEFF', '#4796E0', '#2F76BC'],
  4: ['#E6BCFF', '#9A5CDC', '#7A3FBC'],
  5: ['#FFD08A', '#F08A2C', '#C9681A'],
  6: ['#FFB0A2', '#E0443A', '#B42A2A'],
};

/**
 * `sock` uses this outline as fill, as clip and as ink line. The stripes and the coloured circle
 * extend beyond the sock and rely on the clip. The ink line follows them, as they would otherwise
 * cover its inner half.
 */
const SOCK_OUTLINE = 'M-27 0H27V46C27 60 42 62 50 72C58 86 48 102 30 102H-2C-20 102 -30 90 -28 72Z';
const sockCuff = (x: number, y: number, width: number, height: number) =>
  rect(x, y, width, height, 9, gradient(['#FFFDF2', '#F3DDB6']), ink(4));

const clothesPeg = (x: number) =>
  rect(x - 5, -15, 10, 27, 4, gradient(['#F3C98E', '#B97A40']), ink(3.2)) + line(`M${x - 3} -2h6`, INK, 2.6);

/** Sock that hangs from (0, 0). */
export const sock = ([light, dark, heel]: GradientColors) =>
  path(SOCK_OUTLINE, gradient([light, dark])) +
  clip(
    SOCK_OUTLINE,
    [18, 34].map((y) => rect(-40, y, 100, 7, 0, '#fff', { opacity: 0.3 })).join('') +
      circle(52, 96, 24, heel) +
      path('M-40 0H-16L-18 110H-40Z', INK, { opacity: 0.1 }),
  ) +
  path(SOCK_OUTLINE, 'none', ink(4.4)) +
  sockCuff(-33, -5, 66, 27) +
  clothesPeg(-24) +
  clothesPeg(24);

/** Empty pegs with a tick, in place of a claimed sock. */
export const emptyPegs = () =>
  clothesPeg(-24) + clothesPeg(24) + circle(0, 46, 27, '#FFFDF2', { opacity: 0.5 }) + at(1, 46, tick(24, '#4E9F3F', 8));

const SKY_COLORS: readonly Stop[] = [
  [0, '#3FB0F2'],
  [0.6, '#A9E3FB'],
  [1, '#F0F6D8'],
];
/**
 * The radii shrink from 220 to 25, and the circles overlap. Each is nearly transparent, but in the
 * middle all 40 add up to an opacity of about 76 percent. No more than 44 rings fit before the
 * radius reaches 0.
 */
const SUN_RINGS = Array.from({ length: 40 }, (_, i) => [220 - 5 * i, 0.035] as const);
/**
 * These feet lie below the meadow's upper edge, which runs between y = 1012 and 1030. The meadow
 * is drawn later and hides the trunks.
 */
const PINE_POSITIONS = [
  [60, 1046, 0.8],
  [120, 1042, 0.6],
  [660, 1040, 0.8],
] as const;
/**
 * The colour is a fourth value that `scatter` wouldn't hand to its callback, so these spots are
 * mapped directly.
 */
const FLOWER_POSITIONS = [
  [40, 1110, 1.6, '#fff'],
  [430, 1092, 1.6, '#FF9DB0'],
  [420, 1250, 1.8, '#FFD24A'],
  [30, 1240, 1.8, '#FF9DB0'],
] as const;

/** Background of the garden. */
export const gardenBackground = () =>
  backdrop(1070, SKY_COLORS) +
  at(620, 170, halos(SUN_RINGS, '#FFF8D0')) +
  scatter(
    [
      [330, 250, 0.7],
      [90, 270, 0.5],
    ],
    cloud,
  ) +
  at(330, 1040, castle(), 0.56) +
  scatter(PINE_POSITIONS, () => pine(['#7FCBA0', '#66B48E'])) +
  path('M0 1030C160 1006 560 1006 720 1030V1290H0Z', gradient(['#B9E76C', '#5DA83E'])) +
  scatter(
    [
      [18, 1074, 1.2],
      [34, 1070, 0.8],
      [440, 1200, 1.1],
      [60, 1180, 1],
      [702, 1074, 1.2],
    ],
    () => grassTuft(),
  ) +
  FLOWER_POSITIONS.map(([x, y, size, color]) => at(x, y, flower(color), size)).join('');

export const linePost = () => rect(-9, 0, 18, 870, 8, gradient(['#D89A58', '#8A5426'], 'right'), ink(4.6));

/** Line between both posts. The middle between its ends is at (0, 0). */
export const washingLine = () => {
  // A quadratic curve reaches just half the depth of its control point, so the rope sags 17 pixels
  // in the middle. At x = 172, halfway to a post, it is 12.75 pixels below the ends.
  const rope = 'M-344 0Q0 34 344 0';
  return line(rope, INK, 8) + line(rope, '#FFF3D2', 3.6);
};

/**
 * Ignores the third colour of a quality. `sockThief` draws these socks after the dog, so they
 * cover its ears and fill the places of the removed paws. Their coordinates are fixed and don't
 * follow the figure.
 */
const wornSock = ([light, dark]: GradientColors, x: number, y: number, angle: number) =>
  at(
    x,
    y,
    path('M-17 -34H17V6C17 22 -17 22 -17 6Z', gradient([light, dark]), ink(4.4)) +
      sockCuff(-20, -38, 40, 14) +
      rect(-14, -12, 28, 6, 0, '#fff', { opacity: 0.35 }),
    1,
    angle,
  );

/** Dog that wears stolen socks on its ears and paws. Feet at (0, 0). */
export const sockThief = () =>
  ellipse(0, 2, 73, 11, INK, { opacity: 0.28 }) +
  dressed(
    'retriever_guard',
    {
      weapon: removePart,
      shield: removePart,
      hat: removePart,
      ribbon: removePart,
      pawNear: removePart,
      pawFar: removePart,
    },
    'happy',
  ) +
  wornSock(SOCK_COLORS[6], -76, -104, 12) +
  wornSock(SOCK_COLORS[3], 84, -106, -10) +
  wornSock(SOCK_COLORS[5], -50, -38, 24) +
  wornSock(SOCK_COLORS[4], 62, -40, -30);

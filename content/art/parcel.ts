import { at, circle, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { label } from './lettering';
import { ear, paw } from './marks';
import type { GradientColors } from './palette';
import * as scenery from './scenery';
import { sticker } from './stickers';

// This file draws the parcel in which a new hero arrives. Origin: middle of the rim.

const CARDBOARD: GradientColors = ['#F4C888', '#DB9C56'];
const FLAP_COLORS: GradientColors = ['#FCE0B2', '#EDBC80'];
const STAMP_COLOR = '#A8442B';

const warningText = () =>
  at(0, 32, label('内有猛犬', 40, STAMP_COLOR, STAMP_COLOR, 0, 0.4)) +
  [-152, 152].map((x) => at(x, 32, paw(STAMP_COLOR), 0.95)).join('');

/** Parts behind the hero: open lid, inside of the parcel, and toys. */
export const parcelBack = () =>
  path('M-238 -46H238L262 -98H-262Z', gradient(['#D2934F', '#B87A3E']), ink()) +
  path('M-284 0L-238 -46H238L284 0Z', gradient(['#4E2913', '#85502A']), ink()) +
  at(-164, -34, sticker('bone', 78), 1, -30) +
  at(180, -26, sticker('teddy-bear', 82), 1, 10);

const frontWall = () =>
  ellipse(0, 296, 316, 20, '#8A5A1E', { opacity: 0.4 }) +
  path('M-284 0H284L272 296H-272Z', gradient(CARDBOARD), ink(6)) +
  path('M-280 62H280V76H-280Z', INK, { opacity: 0.2 });

/** Parts in front of the hero: front wall and open flaps. */
export function parcelFront() {
  const sideFlap = path('M-284 0L-238 -46L-326 -40L-374 12Z', gradient(FLAP_COLORS), ink());
  return (
    at(0, 0, sideFlap) +
    at(0, 0, sideFlap, [-1, 1]) +
    frontWall() +
    path('M-284 0H284L298 62H-298Z', gradient(FLAP_COLORS), ink()) +
    warningText()
  );
}

/** Closed parcel. Its seal has the given colours. */
export const closedParcel = ([light, dark]: GradientColors) =>
  frontWall() +
  path('M-284 0L-250 -54H250L284 0Z', gradient(['#FFEBC8', '#F0C48A']), ink()) +
  path('M-284 0H284V62H-284Z', gradient(FLAP_COLORS), ink()) +
  path('M-44 -54H44L50 0V96H-50V0Z', gradient([light, dark]), { ...ink(4.5), 'fill-opacity': 0.92 }) +
  at(0, 36, circle(0, 0, 46, gradient([light, dark]), ink()) + at(0, 2, paw('#FFF6DC'), 1.35)) +
  at(0, 150, warningText());

const balloon = (colors: GradientColors) =>
  line('M0 52C-8 76 10 92 0 120', '#FFFBEA', 3.4, { opacity: 0.9 }) +
  at(-22, -24, ear(), 0.5) +
  at(22, -24, ear(), [-0.5, 0.5]) +
  path(
    'M0 46C-28 32 -38 8 -38 -8C-38 -32 -20 -46 0 -46C20 -46 38 -32 38 -8C38 8 28 32 0 46Z',
    gradient(colors),
    ink(4.5),
  ) +
  path('M-7 53L0 44L7 53Z', colors[1], ink(4)) +
  ellipse(-15, -22, 7, 11, '#fff', { opacity: 0.7 });

const SKY_COLORS: readonly Stop[] = [
  [0, '#1E86E8'],
  [0.45, '#5FC0F8'],
  [0.8, '#FFF0C2'],
];
const GRASS: readonly Stop[] = [
  [0, '#B9E76C'],
  [0.3, '#7CC24C'],
  [1, '#3E8A3E'],
];
const GLOW_RINGS = [
  [400, 0.1],
  [330, 0.14],
  [260, 0.18],
  [190, 0.24],
  [130, 0.3],
] as const;
const FLOWER_POSITIONS = [
  [54, 1140, 1.2],
  [664, 1150, 1.2],
  [118, 1236, 1.3],
  [598, 1240, 1.3],
] as const;
const PETAL_COLORS = ['#FF9DB0', '#FFFFFF', '#FFFFFF', '#FFD24A'];

/** Sunny landscape behind every new hero. */
export const sunnyLandscape = () =>
  rect(0, 0, 720, 900, 0, gradient(SKY_COLORS)) +
  at(360, 520, scenery.rays(1000, 22, '#FFFFFF', 0.5) + scenery.halos(GLOW_RINGS, '#FFF6C8')) +
  at(122, 600, scenery.castle(), 1.08) +
  path('M0 660C120 610 260 640 360 640S600 606 720 656V900H0Z', gradient(['#A6E08E', '#7CC97F'])) +
  path('M0 730C160 690 560 690 720 730V1280H0Z', gradient(GRASS)) +
  ellipse(360, 1066, 380, 80, '#EFDB98') +
  scenery.scatter(
    FLOWER_POSITIONS.map(([x, y, k]) => [x - 24, y + 6, k] as const),
    () => scenery.grassTuft('#57A53F'),
  ) +
  scenery.scatter(FLOWER_POSITIONS, (i) => scenery.flower(PETAL_COLORS[i])) +
  at(44, 322, balloon(['#FF8A68', '#D9322A']), 0.95, -8) +
  at(674, 312, balloon(['#C58CFF', '#7D45D0']), 0.95, 8);

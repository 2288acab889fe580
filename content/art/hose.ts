import { at, circle, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { sparkle, tick } from './marks';
import { BRASS, type GradientColors } from './palette';
import * as scenery from './scenery';
import { backdrop } from './tallScene';

// This file draws a boss that has swallowed gifts. Damage squeezes the gifts out of the boss through a hose.

/** Straight part of the hose: its left end, y of its middle line, and thickness. */
export const HOSE = { start: 100, y: 742, thick: 80 } as const;
const { start, y } = HOSE;
const BEND_PATH = `M340 566C270 440 46 500 48 640C50 ${y - 14} 70 ${y} ${start + 2} ${y}`;

interface DuskColors {
  sky: readonly Stop[];
  mountains: string;
  pines: GradientColors;
  ground: readonly [GradientColors, GradientColors];
  walls: GradientColors;
  roofs: GradientColors;
}

const DUSK_COLORS = {
  field: {
    sky: [
      [0, '#2B2468'],
      [0.45, '#7C49B0'],
      [0.8, '#F08A8A'],
      [1, '#FFC9A0'],
    ],
    mountains: '#8A5AB8',
    pines: ['#4B3590', '#3C2A78'],
    ground: [
      ['#7354B4', '#46317F'],
      ['#46317F', '#2B1D5C'],
    ],
    walls: ['#B08AD8', '#7A5CB8'],
    roofs: ['#D0648C', '#9A4478'],
  },
  world: {
    sky: [
      [0, '#0E2A4E'],
      [0.45, '#1F6F8E'],
      [0.8, '#7FD6A8'],
      [1, '#FFF0B0'],
    ],
    mountains: '#3F8FA0',
    pines: ['#1F5668', '#184456'],
    ground: [
      ['#3E8C8A', '#1E5663'],
      ['#1E5663', '#123A48'],
    ],
    walls: ['#9AD4D0', '#5E9EA8'],
    roofs: ['#F0A05C', '#C06A3C'],
  },
} as const satisfies Record<string, DuskColors>;

const SPARKS = [
  [60, 250, 8],
  [330, 190, 6],
  [420, 170, 9],
  [590, 420, 6],
  [200, 300, 5],
] as const;
const PINES: readonly scenery.ScenerySpot[] = [
  [16, 660, 1.2],
  [84, 660, 0.8],
  [190, 660, 0.9],
  [540, 660, 0.8],
  [704, 660, 1.3],
];

/** Field at dusk, down to y = `height`. */
export function duskBackground(name: keyof typeof DUSK_COLORS, height: number) {
  const { sky, mountains, pines, ground, walls, roofs }: DuskColors = DUSK_COLORS[name];
  return (
    backdrop(height, sky) +
    at(384, 470, scenery.rays(820, 22, '#FFE9F0', 0.24), 1, 5) +
    SPARKS.map(([x, top, radius]) => at(x, top, sparkle(radius))).join('') +
    path('M0 640L90 520L170 600L270 470L380 610L480 500L580 600L660 520L720 590V800H0Z', mountains, { opacity: 0.7 }) +
    at(606, 640, scenery.castle(walls, roofs), 0.7) +
    scenery.scatter(PINES, () => scenery.pine(pines)) +
    path('M0 640C160 612 560 612 720 640V1606H0Z', gradient(ground[0])) +
    path('M0 860H720V1606H0Z', gradient(ground[1]), { opacity: 0.5 }) +
    ellipse(392, 654, 190, 30, '#1D1240', { opacity: 0.3 })
  );
}

const hoseTube = (d: string, extraAttributes = {}) =>
  line(d, INK, 80, extraAttributes) + line(d, '#7E64D8', 70, extraAttributes) + line(d, '#2E2068', 50, extraAttributes);
const hoseRibs = (d: string) =>
  line(d, '#C9B4FF', 70, { 'stroke-dasharray': '5 21', 'stroke-linecap': 'butt', opacity: 0.42 });
const FLAT_ENDS = { 'stroke-linecap': 'butt' };

/** Bend of the hose, from behind the boss to the straight part. It is drawn full or empty. */
export const hoseBend = (isFull: boolean) =>
  hoseTube(BEND_PATH, FLAT_ENDS) +
  (isFull ? line(BEND_PATH, '#F59C26', 44, FLAT_ENDS) + at(0, -8, line(BEND_PATH, '#FFE26A', 20, FLAT_ENDS)) : '') +
  hoseRibs(BEND_PATH);

/** Straight part of the hose, which can be stretched. The middle line is at `height` / 2. */
export const straightHose = (width: number, height: number) => {
  const middle = height / 2;
  const band = (thickness: number, color: string) => rect(0, middle - thickness / 2, width, thickness, 0, color);
  return band(80, INK) + band(70, '#7E64D8') + band(50, '#2E2068');
};

/** Rib of the hose. Tiled over everything inside the hose. */
export const hoseRib = () => rect(20, 0, 5, 70, 0, '#C9B4FF', { opacity: 0.42 });

/** Progress bar inside the hose, with a round end. Shows the damage. */
export const damageBar = (width: number, height: number) =>
  path(`M0 0H${width - height / 2}a${height / 2} ${height / 2} 0 0 1 0 ${height}H0Z`, '#F59C26') +
  path(`M0 4H${width - height / 2 - 4}a10 10 0 0 1 0 20H0Z`, '#FFE26A');

export const nozzle = () =>
  path('M10 -42L90 -64V64L10 42Z', gradient(['#4B3E86', '#2F2760']), ink(5)) +
  rect(0, -46, 24, 92, 8, gradient(BRASS), ink(4.4));

/** Bulge where a gift is still inside the hose. */
export const hoseBulge = () =>
  ellipse(0, 0, 57, 55, INK) +
  ellipse(0, 0, 52, 50, gradient(['#A98CF2', '#6A4CC4'])) +
  ellipse(0, 0, 42, 40, '#2E2068');

const WRAPPINGS: readonly (readonly [...GradientColors, string])[] = [
  ['#8FDCFF', '#3D9BE6', '#FFF6E2'],
  ['#D6A4FF', '#9457E0', '#FFE98A'],
  ['#FFC56E', '#EE7A1A', '#FFF6E2'],
  ['#FF9C7D', '#D9262F', '#FFE98A'],
  ['#FFF3A0', '#F5B414', '#F2583C'],
];

export function wrappedGift(i: number) {
  const [light, dark, ribbon] = WRAPPINGS[i];
  const paper = gradient([light, dark]);
  return (
    rect(-27, -16, 54, 42, 7, paper, ink(4.4)) +
    rect(-6, -16, 12, 42, 0, ribbon, ink(3)) +
    rect(-32, -26, 64, 18, 6, paper, ink(4.4)) +
    rect(-7, -26, 14, 18, 0, ribbon, ink(3)) +
    path('M0 -26C-10 -46 -32 -42 -26 -28ZM0 -26C10 -46 32 -42 26 -28Z', ribbon, ink(3.6)) +
    rect(-24, -22, 14, 4, 2, '#fff', { opacity: 0.7 })
  );
}
export const GIFT_COUNT = WRAPPINGS.length;

export const claimedMark = () => circle(0, 0, 16, gradient(['#BDEB6E', '#5FB83A']), ink(3.6)) + tick(16, '#fff', 5);

/** Drops below the place where a gift fell out. */
export const dripLines = () => line('M-16 0v14M0 2v22M16 0v14', '#FFE98A', 5);

/** Poster that shows the next boss. Origin: the nail. */
export const poster = () =>
  rect(-64, 0, 128, 192, 8, INK, { opacity: 0.3, transform: 'translate(4 7)' }) +
  rect(-64, 0, 128, 192, 8, gradient(['#FFF3D0', '#E8C98E']), ink(4.4)) +
  rect(-46, 68, 92, 84, 8, gradient(['#8A7AE0', '#43348C']), ink(3.6)) +
  circle(0, 0, 9, gradient(['#FF8A68', '#C4301F']), ink(3.4));

import { at, circle, gradient, INK, ink, line, path, rect, type Stop } from './core';
import type { GradientColors } from './palette';
import { castle, cloud, pine, pseudoRandom, rays, scatter } from './scenery';

// This file draws the player's leader, a marshal, who fishes for heroes in a meadow. The scene uses screen coordinates
// and is 720 wide.

/** Horizontal sausage. Origin: the centre. */
export const sausage = () =>
  path('M-40 0L-54 -8L-51 0L-54 8ZM40 0L54 -8L51 0L54 8Z', '#D9583E', ink(4)) +
  rect(-42, -15, 84, 30, 15, gradient(['#FF9C74', '#C43E2A']), ink(4.6)) +
  line('M-26 -7H10', '#fff', 5, { opacity: 0.7 }) +
  line('M-14 5l7 5M6 5l7 5M26 3l5 5', '#8E1B12', 3, { opacity: 0.6 });

/** Fishing rod with a sausage as bait. Fits into 72 × 72. */
export const bait = () => {
  const stick = 'M-24 24L17 -28';
  return (
    line('M17 -28V4', INK, 3.4) +
    line(stick, INK, 13) +
    line(stick, '#C98242', 6) +
    circle(-12, 9, 8, gradient(['#FFE26A', '#F09A22']), ink(3.6)) +
    at(13, 10, sausage(), 0.46, -24)
  );
};

/** Row of ten sausages, shown over the button that costs ten of them. */
export const sausageChain = (width: number) =>
  Array.from({ length: 10 }, (_, i) => at((width * (i - 4.5)) / 10, 0, sausage(), width / 820, i % 2 ? -38 : 38)).join(
    '',
  );

export interface GrassStrip {
  /** Average y of the wavy upper edge. */
  readonly y: number;
  /** y of the lower edge. */
  readonly bottom: number;
  readonly colors: GradientColors;
  readonly bladeHeight: number;
  readonly bladeWidth: number;
  readonly waveHeight: number;
  readonly seed: number;
}

/** Strips of grass from back to front. */
export const GRASS_STRIPS: readonly GrassStrip[] = [
  { y: 552, bottom: 640, colors: ['#C9EE7C', '#BCE573'], bladeHeight: 18, bladeWidth: 15, waveHeight: 6, seed: 1 },
  { y: 584, bottom: 720, colors: ['#A8DF63', '#93CF58'], bladeHeight: 26, bladeWidth: 19, waveHeight: 8, seed: 2 },
  { y: 640, bottom: 830, colors: ['#8CD052', '#63AE42'], bladeHeight: 36, bladeWidth: 23, waveHeight: 9, seed: 3 },
  { y: 752, bottom: 900, colors: ['#6DBB43', '#3F8F38'], bladeHeight: 46, bladeWidth: 27, waveHeight: 9, seed: 4 },
  { y: 826, bottom: 960, colors: ['#4FA53C', '#2F7A34'], bladeHeight: 50, bladeWidth: 31, waveHeight: 8, seed: 6 },
];

/** Width of the additional grass beyond each edge of the screen. It is needed because the grass sways. */
export const SWAY_MARGIN = 24;

/** y above which no blade of the meadow reaches. */
export const topOfGrass = ({ y, bladeHeight, waveHeight }: GrassStrip): number =>
  Math.floor(y - waveHeight - 1.25 * bladeHeight - 4);

export function grass({ y, bottom, colors, bladeHeight, bladeWidth, waveHeight, seed }: GrassStrip) {
  const edge = (x: number) => y + Math.sin(x / 74 + seed * 2) * waveHeight;
  const point = (px: number, py: number) => `${px.toFixed(1)} ${py.toFixed(1)}`;
  const rightEdge = 720 + SWAY_MARGIN;
  let blades = `M${-SWAY_MARGIN} ${bottom}V${edge(-SWAY_MARGIN).toFixed(1)}`;
  let light = '';
  for (let x = -SWAY_MARGIN, i = 0; x < rightEdge; x += bladeWidth, i++) {
    const height = bladeHeight * (0.55 + pseudoRandom(i, seed) * 0.7);
    const tip = x + bladeWidth * (0.8 + (pseudoRandom(i, seed + 5) - 0.5) * 0.6);
    const [left, right] = [edge(x), edge(x + bladeWidth)];
    blades +=
      `Q${point(x + bladeWidth * 0.12, left - height * 0.5)} ${point(tip, left - height)}` +
      `Q${point(x + bladeWidth * 0.78, right - height * 0.4)} ${point(x + bladeWidth, right)}`;
    if (pseudoRandom(i, seed + 9) > 0.35) continue;
    light += `M${point(x + bladeWidth * 0.4, left + height * 0.7)}Q${point(x + bladeWidth * 0.45, left)} ${point(tip - 2, left - height * 0.72)}`;
  }
  return path(`${blades}V${bottom}Z`, gradient(colors)) + line(light, '#FFFFD0', 3.4, { opacity: 0.3 });
}

export const blade = () => path('M0 -26Q11 -6 3 22Q-9 4 0 -26Z', '#9BDB5A');

const SKY: readonly Stop[] = [
  [0, '#3AA9EE'],
  [0.16, '#3AA9EE'],
  [0.55, '#9FE0FB'],
  [0.72, '#FFF3CE'],
];
const PINES = [
  [268, 512, 0.5],
  [300, 514, 0.62],
  [540, 504, 0.5],
  [680, 514, 0.6],
] as const;
const CLOUDS = [
  [620, 330, 0.7],
  [300, 330, 0.5],
] as const;

/** Landscape behind the grass. `above` is the height of additional sky for tall screens. */
export const horizon = (above: number) =>
  rect(0, -above, 720, 700 + above, 0, gradient(SKY)) +
  at(420, 470, rays(580, 22, '#FFFBE0', 0.42)) +
  scatter(CLOUDS, cloud) +
  path(
    'M0 520L90 420L170 480L270 380L390 490L500 410L590 486L670 430L720 470V640H0Z',
    gradient(['#B9C9F2', '#D6E6F6']),
  ) +
  at(610, 512, castle(), 0.72) +
  path('M0 520C120 480 260 500 360 512C480 480 620 490 720 512V700H0Z', gradient(['#A5DC96', '#7CC97F'])) +
  scatter(PINES, () => pine());

/** Wooden pier that leads into the grass. Origin: its end. */
export const pier = () =>
  [-206, -50]
    .map(
      (x) =>
        rect(x, 20, 26, 190, 8, gradient(['#B87E4A', '#7C4A28']), ink(4.6)) +
        line(`M${x - 2} 62h30M${x - 2} 74h30`, '#FFF0CB', 6),
    )
    .join('') +
  Array.from({ length: 6 }, (_, i) =>
    rect(-44 - i * 42, 0, 44, 22, 5, gradient(i % 2 ? ['#E3B27C', '#C18C52'] : ['#F0C894', '#D3A066']), ink(4)),
  ).join('') +
  rect(-254, 19, 256, 15, 5, gradient(['#A8683C', '#7A4528']), ink(4));

/** Fishing rod. Origin: the handle. The tip is at 370, -330. */
export const rod = () =>
  line('M0 0C20 -176 134 -342 370 -330', INK, 17) +
  line('M0 0C20 -176 134 -342 370 -330', '#C98A4B', 9) +
  line('M10 -76C40 -206 144 -342 344 -334', '#F3C78E', 3) +
  line('M-3 22L6 -54', INK, 24) +
  line('M-3 22L6 -54', '#E5482D', 15);

/** The marshal's paw around the handle. */
export const pawGrip = () => circle(0, 0, 14, '#FFF0CB', ink()) + line('M-4 5v7M4 4v7', INK, 2.6);

export const fishingLine = () => rect(-2.5, 0, 5, 100, 0, '#FFFDF4') + rect(-1.2, 0, 2.4, 100, 0, INK);

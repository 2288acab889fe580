import { characterOf } from '../characters/roster';
import { at, circle, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { leaningFigureOf } from './heads';
import { castle, cloud, pine, pseudoRandom, rays, scatter } from './scenery';
import { backdrop } from './tallScene';

// This file draws a race of hot-air balloons. Each balloon looks like the head of its passenger.

const SKY: readonly Stop[] = [
  [0, '#2F9BE8'],
  [0.55, '#9FE0FB'],
  [0.82, '#FFF3CE'],
];

/** Sky down to y = 960. */
export const sky = () => backdrop(960, SKY) + at(360, 380, rays(900, 26, '#FFFBE0', 0.32), 1, 4);

const CLOUDS = [
  [110, 210, 0.7],
  [640, 470, 0.9],
  [60, 560, 0.7],
  [400, 640, 0.6],
  [250, 60, 0.5],
] as const;

/** Clouds that scroll repeatedly, so the left and right edges match. */
export const clouds = () => `<g opacity="0.85">${scatter(CLOUDS, cloud)}</g>`;

/** Land far below. Starts at y = 0 and can be tiled horizontally. */
export const land = () =>
  path('M0 80L80 30L160 60L260 10L380 70L480 10L590 66L680 20L720 80V200H0Z', gradient(['#B9C9F2', '#D6E6F6'])) +
  at(600, 86, castle(), 0.62) +
  path('M0 92C160 60 560 60 720 92V480H0Z', gradient(['#B4E27A', '#5FAE40'])) +
  line('M500 80C440 110 560 140 470 180S300 220 340 280S260 380 320 480', '#8FD8F6', 20, { opacity: 0.9 }) +
  Array.from({ length: 9 }, (_, i) =>
    at(
      20 + pseudoRandom(i, 3) * 680,
      110 + pseudoRandom(i, 6) * 110,
      pine(['#5FB07E', '#468F66']),
      0.34 + pseudoRandom(i, 2) * 0.14,
    ),
  ).join('');

const ROPES = [
  [-66, 52, -46],
  [-30, 74, -20],
  [34, 74, 24],
  [70, 52, 50],
] as const;

/** Ropes between balloon and basket. Origin: middle of the balloon. */
export function ropes() {
  const ropeLines = ROPES.map(([x, y, end]) => `M${x} ${y}L${end} 168`).join('');
  return line(ropeLines, INK, 9) + line(ropeLines, '#FFE7B0', 4);
}

export const basket = () =>
  path('M-60 166H64L52 226H-48Z', gradient(['#E3B27C', '#A86C38']), ink(6)) +
  line('M-50 186H56M-48 206H52', '#8A5426', 4.6, { 'stroke-dasharray': '14 10' }) +
  rect(-66, 158, 136, 16, 8, gradient(['#F3CE98', '#C18C52']), ink());

/** Wind lines beside fast balloons. */
export const wind = () => line('M-60 -40h-60M-30 0h-80M-50 40h-50', '#fff', 7, { opacity: 0.75 });

/** Marshal who shovels coal into the stove of the player's own balloon. */
export const coalShoveler = () =>
  at(-16, 170, leaningFigureOf(characterOf('summoner_marshal'), 60), 0.5) +
  rect(22, 122, 48, 40, 9, gradient(['#7E8CA8', '#46526E']), ink(4.6)) +
  line('M-56 168L14 118', INK, 12) +
  line('M-56 168L14 118', '#C98A4B', 5.6) +
  at(
    18,
    112,
    path('M-16 -12H16L12 14H-12Z', gradient(['#DCE6F4', '#8497B8']), ink(4)) +
      circle(-4, -12, 8, '#3A3846', ink(3)) +
      circle(7, -13, 7, '#4A4658', ink(3)),
    1,
    -36,
  ) +
  circle(-22, 146, 9, '#FFF0CB', ink(4));

export const fire = () =>
  path('M0 0C20 26 28 44 18 62C14 74 -14 74 -18 62C-26 44 -12 32 0 0Z', gradient(['#FFE14A', '#FF7A2C']), ink(4.4)) +
  path('M0 34C8 46 10 54 6 62C4 67 -4 67 -6 62C-10 52 -4 46 0 34Z', '#FFF9C8');

/** A lump of coal, as an icon. */
export const coal = () =>
  path('M-34 12L-38 -8L-20 -30L8 -34L32 -18L38 8L22 30L-14 32Z', '#3A3846', ink(5)) +
  path('M-20 -30L-4 -8L8 -34ZM-4 -8L32 -18L38 8L10 12Z', '#5C586E') +
  path('M-38 -8L-4 -8L10 12L-14 32L-34 12Z', '#4A4658') +
  line('M-18 -22l10 10M14 -22l10 6', '#A9A4C4', 4) +
  ellipse(-18, 6, 5, 3, '#8A86A4');

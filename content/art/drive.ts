import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { headWithCollar } from './heads';
import { paw } from './marks';
import { castle, cloud, halos, rays, scatter } from './scenery';
import { backdrop } from './tallScene';

// This file draws a dog that drives a car around a hydrant. The hydrant is the petrol station.

/** Edges of the road, measured from the centre of the scene. */
const [LEFT, RIGHT, TOP, BOTTOM] = [-150, 150, -244, 75];

const SKY: readonly Stop[] = [
  [0, '#3AA9EE'],
  [0.7, '#A9E3FB'],
  [1, '#FFF3CE'],
];
const MESAS = [
  [-30, 190, 216, '#F0B9A0', '#E3A08A'],
  [520, 240, 206, '#F0B9A0', '#E3A08A'],
  [130, 110, 248, '#F6CDB2', '#EDB89C'],
] as const;
const STONES = Array.from({ length: 30 }, (_, i) => [(i * 271) % 720, 330 + ((i * 157) % 700), 0.7 + (i % 5) * 0.15]);
const CACTUSES = [
  [40, 470, 1],
  [690, 830, 0.9],
  [176, 1000, 0.8],
] as const;

const cactus = () =>
  path(
    'M-9 0V-58a9 9 0 0 1 18 0V0ZM-9 -16H-24a8 8 0 0 1 -8 -8V-40a7 7 0 0 1 14 0V-30H-9ZM9 -26H18V-44a7 7 0 0 1 14 0V-22a9 9 0 0 1 -9 9H9Z',
    gradient(['#8ED062', '#4E9F4A']),
  );

/** Desert in the size of the lowest screen. */
export const desert = () =>
  backdrop(360, SKY) +
  at(470, 240, rays(620, 20, '#FFFBE0', 0.5)) +
  at(
    470,
    244,
    halos(
      [
        [60, 0.3],
        [52, 0.4],
      ],
      '#FFF6C8',
    ) + circle(0, 0, 44, '#FFF6C8'),
  ) +
  scatter(
    [
      [90, 214, 0.6],
      [640, 200, 0.6],
      [250, -60, 0.9],
      [560, -150, 0.8],
      [110, -200, 0.7],
    ],
    cloud,
  ) +
  at(300, 290, castle(), 0.54) +
  MESAS.map(([x, width, y, light, dark]) =>
    path(
      `M${x} 310L${x + width * 0.12} ${y + 24}L${x + width * 0.2} ${y}H${x + width * 0.82}L${x + width * 0.9} ${y + 30}L${x + width} 310Z`,
      gradient([light, dark]),
    ),
  ).join('') +
  path('M0 292Q180 272 360 286T720 284V1290H0Z', gradient(['#FCE6B0', '#F2C982', '#DFA25C'])) +
  STONES.map(([x, y, size]) => at(x, y, ellipse(0, 0, 16, 5, '#C98B4A', { opacity: 0.28 }), size)).join('') +
  scatter(CACTUSES, cactus);

/** Rectangular race track. Its coordinates are relative to the centre of the scene. */
export function road() {
  const roadPath = `M${LEFT} ${TOP}H${RIGHT}V${BOTTOM}H${LEFT}Z`;
  const lane = (color: string, width: number, extraAttributes = {}) =>
    path(roadPath, 'none', { stroke: color, 'stroke-width': width, 'stroke-linejoin': 'round', ...extraAttributes });
  return (
    lane('#A66A34', 104, { opacity: 0.35, transform: 'translate(0 8)' }) +
    lane(INK, 104) +
    lane('#FFF6E2', 95) +
    lane('#E8492F', 95, { 'stroke-dasharray': '20 20' }) +
    lane(INK, 78) +
    lane('#6E6690', 72) +
    lane('#837BA8', 60) +
    lane('#FFF6DC', 5, { 'stroke-dasharray': '20 18' })
  );
}

const BRASS = ['#FFE88A', '#F7A823'] as const;
const HYDRANT_OUTLINE = 'M-46 92V-22C-46 -62 -30 -80 0 -80C30 -80 46 -62 46 -22V92Z';
const HOSE = 'M76 12C116 20 116 92 84 104C66 110 62 74 64 58';

/** Hydrant that serves as petrol station. The plate for the number is centred at 0, 32. */
export const hydrant = () =>
  ellipse(0, 112, 88, 17, '#8A5A2C', { opacity: 0.35 }) +
  ([-1, 1] as const)
    .map(
      (side) =>
        path(`M${42 * side} -12H${70 * side}V34H${42 * side}Z`, gradient(['#F2583C', '#A92A20']), ink()) +
        rect(side > 0 ? 66 : -84, -20, 18, 62, 8, gradient(BRASS), ink(4.6)),
    )
    .join('') +
  rect(-60, 86, 120, 24, 10, gradient(['#F2583C', '#A92A20']), ink()) +
  path(HYDRANT_OUTLINE, gradient(['#FF7A5C', '#C4301F']), ink(5.4)) +
  clip(
    HYDRANT_OUTLINE,
    path('M-60 -90H-26V100H-60Z', INK, { opacity: 0.12 }) + line('M26 -50V80', '#fff', 8, { opacity: 0.25 }),
  ) +
  rect(-56, -34, 112, 18, 9, gradient(['#FF9C7D', '#D23A25']), ink(4.6)) +
  path('M-14 -80V-98H14V-80Z', gradient(BRASS), ink(4.6)) +
  line(HOSE, INK, 15) +
  line(HOSE, '#4A5876', 7) +
  rect(-56, -10, 112, 84, 16, gradient(['#42200F', '#5A3020']), ink(4));

const wheel = (x: number) => circle(x, -16, 20, '#3A3348', ink(4.6)) + circle(x, -16, 9, '#DCE6F4', ink(3.4));

/** Car. Origin: below the wheels. */
export const car = () =>
  path(
    'M-92 -22C-98 -44 -88 -64 -66 -66H34C44 -66 46 -58 54 -52L86 -46C98 -42 98 -30 94 -20Z',
    gradient(['#F2583C', '#B92B1E']),
    ink(),
  ) +
  path('M-88 -40H92', 'none', { stroke: '#FFD76A', 'stroke-width': 5 }) +
  path('M34 -66L52 -92L60 -90L50 -58Z', '#BFE9FB', ink(4)) +
  circle(86, -38, 7, '#FFF6B0', ink(3.4)) +
  path('M-16 -62H22V-34H-10Z', 'none', ink(3.4)) +
  at(-52, -42, paw('#FFE7A0'), 0.5) +
  wheel(-54) +
  wheel(56);

/** Scarf that flies behind the driver. Origin: the neck. */
export const scarf = () =>
  path('M0 0C-30 -12 -46 0 -62 -8C-52 -20 -54 -30 -40 -32C-26 -34 -8 -22 6 -14Z', '#FFC93C', ink(4));

export const dust = () =>
  [
    [0, 0, 15],
    [-22, -6, 10],
    [-40, 2, 7],
  ]
    .map(([x, y, r]) => ellipse(x, y, r * 1.3, r, '#FFF3D9', { opacity: 0.9 }))
    .join('');

/** Head of the driver. Origin: the neck. */
export const driver = () => at(0, 84, headWithCollar('corgi_cannon', {}, 'happy', 'shout'));

/** Arrow that points to a prize. Drawn pointing up, around its centre. */
export const arrow = (isLit: boolean) =>
  path('M-17 11L0 -13L17 11Z', isLit ? gradient(['#FFF07A', '#FDB022']) : '#FFF6E2', ink(4));

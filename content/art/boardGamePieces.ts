import { at, circle, ellipse, gradient, INK, ink, line, path, rect, stroke } from './core';
import { paw } from './marks';

// This file draws pieces and tools of the board games. Each is centred on (0, 0) unless stated otherwise.

/** Petrol can for a dog's car. */
export const petrolCan = () =>
  path('M-8 -26V-36H16V-24', 'none', { stroke: INK, 'stroke-width': 12, 'stroke-linejoin': 'round' }) +
  path('M-8 -26V-36H16V-24', 'none', { stroke: '#FFC93C', 'stroke-width': 5 }) +
  path(
    'M-24 -18L-14 -28H20a6 6 0 0 1 6 6V24a6 6 0 0 1 -6 6H-18a6 6 0 0 1 -6 -6Z',
    gradient(['#FF7A5C', '#C4301F']),
    ink(4.4),
  ) +
  at(1, 4, paw('#FFE7A0'), 0.74) +
  line('M-14 -14V14', '#fff', 4, { opacity: 0.55 });

export const pearl = (radius: number) =>
  circle(0, 0, radius, gradient(['#FFFFFF', '#C9B8F0']), ink(radius * 0.19)) +
  ellipse(-radius * 0.3, -radius * 0.36, radius * 0.3, radius * 0.2, '#fff');

const pips = (positions: readonly (readonly [number, number])[], size: number) =>
  positions.map(([x, y]) => at(x, y, paw('#E5482D'), size)).join('');

/** Positions of the pips for each number. A face reaches from -1 to 1 in both directions. */
const PIP_POSITIONS: Readonly<Record<number, readonly (readonly [number, number])[]>> = {
  1: [[0, 0]],
  2: [
    [-0.45, 0.45],
    [0.45, -0.45],
  ],
  3: [
    [-0.52, 0.52],
    [0, 0],
    [0.52, -0.52],
  ],
  4: [-0.46, 0.46].flatMap((x) => [-0.46, 0.46].map((y) => [x, y] as const)),
  5: [[0, 0], ...[-0.54, 0.54].flatMap((x) => [-0.54, 0.54].map((y) => [x, y] as const))],
  6: [-0.44, 0.44].flatMap((x) => [-0.6, 0, 0.6].map((y) => [x, y] as const)),
};

/** Pips on a face of the die. `transform` is the SVG matrix that tilts the face. */
const dieFace = (num: number, transform: string, size: number) =>
  `<g transform="matrix(${transform})">${pips(
    PIP_POSITIONS[num].map(([x, y]) => [x * 27, y * 27]),
    size * (num > 3 ? 0.42 : 0.56),
  )}</g>`;

/** Die with paw prints as pips. `num` is on the top face. */
export const die = (num = 1) => {
  const [left, right] = num === 2 || num === 3 ? [4, 6] : [2, 3];
  return (
    path('M-58 -22L0 -50L58 -22V38L0 68L-58 38Z', '#fff', stroke(INK, 11)) +
    path('M-58 -22L0 -50L58 -22L0 6Z', gradient(['#FFFFFF', '#FFF3D9'])) +
    path('M-58 -22L0 6V68L-58 38Z', gradient(['#FBE6C2', '#EBCB98'])) +
    path('M58 -22L0 6V68L58 38Z', gradient(['#F3D6A6', '#D9B278'])) +
    line('M-56 -21L0 6L56 -21M0 6V66', '#C99A5C', 3.6) +
    dieFace(num, '1 0.5 -1 0.5 0 -22', 0.86) +
    dieFace(left, '1 0.5 0 1.05 -29 22', 0.8) +
    dieFace(right, '1 -0.5 0 1.05 29 22', 0.8)
  );
};

/** Toy hammer. The end of its handle is at (0, 18). */
export const toyHammer = () =>
  rect(-5, -66, 11, 84, 5, gradient(['#FFC93C', '#D98518']), ink(4.4)) +
  rect(-40, -104, 82, 50, 16, gradient(['#FF7A5C', '#C4301F']), ink(5)) +
  [-46, 31].map((x) => rect(x, -108, 17, 58, 8, gradient(['#FFE88A', '#F7A823']), ink(4.4))).join('') +
  at(0, -78, paw('#FFE7A0'), 0.62);

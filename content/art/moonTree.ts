import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { dressed, withoutParts } from './heads';
import { paw } from './marks';
import { axe, goldenTreetop, moonNight } from './moonNight';
import { BRASS, type GradientColors } from './palette';
import { castle, glow } from './scenery';

// This file draws a tree on the moon that the marshal tries to cut down. The tree grows again, and laughs.

const EARTH_OUTLINE = 'M-78 0a78 78 0 1 0 156 0a78 78 0 1 0 -156 0Z';

/** The planet Earth, seen from the moon. */
const earth = () =>
  glow(150, '#8FDCFF', 0.7, 24) +
  path(EARTH_OUTLINE, gradient(['#7FD3F6', '#2F78C2'])) +
  clip(
    EARTH_OUTLINE,
    path('M-90 -22C-50 -62 -10 -42 0 -12S50 8 90 -22V88H-90Z', '#8FD254') +
      ellipse(30, -56, 40, 16, '#8FD254') +
      ellipse(-30, 38, 46, 12, '#fff', { opacity: 0.7 }) +
      ellipse(40, 30, 34, 9, '#fff', { opacity: 0.7 }),
  ) +
  at(-6, -30, castle(), 0.3);

const CRATERS = [
  [70, 600, 40],
  [250, 640, 24],
  [660, 620, 46],
  [430, 662, 30],
] as const;

/** Surface and sky of the moon, down to y = 700. */
export const moonSurface = () =>
  moonNight(700, '#7B6CC4', 49) +
  at(120, 292, earth()) +
  path('M0 550C160 490 560 490 720 560V760H0Z', gradient(['#FFF3C4', '#E3BE74'])) +
  CRATERS.map(
    ([x, y, r]) => ellipse(x, y, r, r * 0.3, '#D3A85C') + ellipse(x, y + 3, r * 0.84, r * 0.22, '#C4954A'),
  ).join('');

const TRUNK = 'M-74 0C-40 -30 -52 -130 -60 -230H60C50 -130 44 -30 84 0C40 14 -40 14 -74 0Z';

const plaster = () =>
  rect(-36, -13, 72, 26, 13, '#FFD9C0', ink(4)) + rect(-13, -12, 26, 24, 3, '#FFF0E4') + at(0, 1, paw('#E0705C'), 0.36);

const cheek = (side: number) => ellipse(side * 46, -132, 11, 7, '#FF7F6B', { opacity: 0.6 });

const laughingMouth = (width: number, depth: number) =>
  path(`M${-width} -134Q0 -124 ${width} -134C${width} ${depth} ${-width} ${depth} ${-width} -134Z`, '#8E2B2B', ink());

/** Trunk, which laughs when it is hit. Origin: the foot. */
export const trunk = (isHit: boolean) =>
  path(TRUNK, gradient(['#B87842', '#7A4528']), ink(6)) +
  clip(
    TRUNK,
    path('M-90 -240h50c-10 90 -4 190 -30 250h-40Z', INK, { opacity: 0.14 }) +
      line('M34 -200q8 60 0 100M16 -60q2 30 14 50', '#5A2E1C', 5, { opacity: 0.5 }),
  ) +
  (isHit
    ? line('M-42 -164l18 8l-18 8M42 -164l-18 8l18 8', INK, 7) +
      laughingMouth(30, -84) +
      ellipse(0, -104, 16, 8, '#FF8F8A')
    : line('M-38 -156q12 -20 24 0M14 -156q12 -20 24 0', INK, 7) +
      laughingMouth(26, -98) +
      ellipse(0, -112, 13, 7, '#FF8F8A')) +
  cheek(-1) +
  cheek(1) +
  at(20, -66, plaster(), 1, -14) +
  at(-22, -34, plaster(), 1, 12);

const LEAVES = [
  [-130, -262, 64],
  [-78, -336, 72],
  [8, -372, 78],
  [96, -330, 72],
  [146, -258, 62],
  [-40, -262, 70],
  [54, -262, 74],
] as const;

export const treetop = () => goldenTreetop(LEAVES, [8, -300, 180, 120], 20);

/** Corgi dressed as the moon rabbit, with a mortar. */
export function moonRabbit() {
  const ear = (side: number) =>
    at(
      side * 26,
      -196,
      path('M-20 30C-30 -30 -22 -92 0 -104C22 -92 30 -30 20 30Z', '#fff', ink()) +
        path('M-8 16C-14 -30 -8 -70 0 -80C8 -70 14 -30 8 16Z', '#FFB3CC'),
      1,
      side * 9,
    );
  const band = path('M-56 -186C-30 -206 36 -206 60 -186L58 -174C34 -190 -30 -190 -54 -174Z', '#F2685A', ink(4));
  const corgi = dressed('corgi_rookie', withoutParts('weapon', 'earFar', 'earNear', 'armFar', 'pawFar'), 'happy', 'oh');
  return (
    ellipse(0, 2, 56, 9, INK, { opacity: 0.22 }) +
    at(0, 0, ear(-1) + ear(1) + corgi + band, 0.74) +
    at(
      76,
      -4,
      path('M-38 -50H38L28 4H-28Z', gradient(['#C9D2E8', '#8490B4']), ink()) +
        ellipse(0, -50, 38, 11, '#FFF6DC', ink(4.6)),
    )
  );
}

/** Pestle for the mortar. Origin: the paw that holds it. */
export const pestle = () =>
  rect(-9, -26, 18, 84, 8, gradient(['#C98A4B', '#7D4325'], 'right'), ink(4.6)) + circle(0, -12, 12, '#FFF6E8', ink());

/** Marshal as an astronaut, without the arm that swings the axe. Origin: the feet. */
export const woodcutter = () => dressed('summoner_astronaut', withoutParts('weapon', 'armNear', 'pawNear'));

/** Axe that the marshal swings. Origin: the paw that holds it. */
export const swungAxe = () => at(0, -38, axe(['#E6EAF2', '#8D97AC']), [-1, 1]);

export const woodChip = () => path('M-9 -4L8 -7L10 4L-6 7Z', '#F0C48A', ink(3));

const tooth = () =>
  path(
    'M-30 -26C-34 -52 -8 -46 0 -38C8 -46 34 -52 30 -26C28 -4 24 34 14 36C6 38 6 12 0 10C-6 12 -6 38 -14 36C-24 34 -28 -4 -30 -26Z',
    gradient(['#FFFFFF', '#E3E9F4']),
    ink(),
  ) + line('M-18 -28q2 -8 10 -8', '#B9C8E0', 4);

/** Tools for cutting down the tree. Origin: the centre. */
export const TOOLS = {
  tooth: tooth(),
  axe_stone: at(14, 0, axe(['#E6EAF2', '#8D97AC']), 0.78, 24),
  axe_gold: at(14, 0, axe(BRASS), 0.78, 24),
  axe_moon: at(14, 0, axe(['#E0F4FF', '#8C78F0']), 0.78, 24),
} as const;

const LOG_COLORS = {
  log: ['#FFF9E8', '#F6DFB2'],
  log_best: ['#FFF6C8', '#FFE08A'],
  log_closed: ['#F8EEDA', '#EBDAB8'],
} as const satisfies Record<string, GradientColors>;
export const LOG_NAMES = Object.keys(LOG_COLORS) as (keyof typeof LOG_COLORS)[];

/** List row in the shape of a log, 680 × 122. The tool is shown on the cut end. */
export function logRow(name: keyof typeof LOG_COLORS) {
  const bark = 'M62 0H642a36 61 0 0 1 0 122H62Z';
  return (
    at(0, 7, path(bark, INK, { opacity: 0.28 })) +
    path(bark, gradient(['#A8683C', '#6B3A22']), ink()) +
    rect(98, 13, 560, 96, 18, gradient(LOG_COLORS[name]), { stroke: '#5A2E1C', 'stroke-width': 3 }) +
    line('M178 7h70M398 7h110M278 116h90', '#D9A06A', 4, { opacity: 0.7 }) +
    ellipse(62, 61, 62, 61, gradient(['#F6D3A0', '#DDA868']), ink()) +
    [50, 37].map((r) => circle(62, 61, r, 'none', { stroke: '#C28848', 'stroke-width': 3.4 })).join('')
  );
}

/** Background of the list. Can be stretched horizontally. */
export const logListBackground = (height: number) =>
  rect(0, 0, 8, height, 0, gradient(['#3B3A86', '#22215C'])) +
  rect(0, 0, 8, 5, 0, INK) +
  rect(0, 5, 8, 4, 0, '#A9A6F0', { opacity: 0.6 });

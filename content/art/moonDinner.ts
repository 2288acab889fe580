import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { dressed, withoutParts } from './heads';
import { paw } from './marks';
import { axe, CRUST, goldenTreetop, moonCake, moonNight, plate } from './moonNight';
import { glow } from './scenery';

// This file draws a dinner at the moon festival. Two hungry dogs have invited the moon. The parts of the moon are drawn
// around the moon's centre.

export const sky = (height: number) =>
  moonNight(height, '#C586C4') +
  at(360, 572, glow(350, '#FFE9A0', 0.66, 40)) +
  path(`M0 742C160 706 560 706 720 742V${height}H0Z`, gradient(['#5A52A8', '#2E2C72']));

const MOON_RADIUS = 186;
const MOON_OUTLINE = `M${-MOON_RADIUS} 0a${MOON_RADIUS} ${MOON_RADIUS} 0 1 0 ${2 * MOON_RADIUS} 0a${MOON_RADIUS} ${MOON_RADIUS} 0 1 0 ${-2 * MOON_RADIUS} 0Z`;

const LEAVES = [
  [-96, -92, 46],
  [-56, -146, 52],
  [8, -170, 56],
  [70, -144, 52],
  [106, -92, 46],
  [-30, -96, 52],
  [40, -96, 54],
] as const;

/** Tree that grows on the moon's head. Origin: foot of the trunk. */
export const moonTreeHair = () =>
  path('M-44 12C-26 -14 -28 -50 -30 -90H30C26 -50 26 -14 46 12Z', gradient(['#B87842', '#7A4528']), ink(5.4)) +
  goldenTreetop(LEAVES, [6, -116, 120, 68], 16);

const SPOT_POSITIONS = [
  [-120, -70, 26],
  [-70, -130, 16],
  [118, 72, 24],
  [130, -78, 18],
  [-140, 60, 18],
] as const;

/** Moon with a face. The pupils are separate pictures, because they move. */
export const moonWithFace = () =>
  path(MOON_OUTLINE, gradient(['#FFFBDC', '#FFD874']), ink(6)) +
  clip(
    MOON_OUTLINE,
    SPOT_POSITIONS.map(([x, y, r]) => ellipse(x, y, r, r * 0.8, '#F0BE58', { opacity: 0.75 })).join('') +
      path(`M${-MOON_RADIUS} ${-MOON_RADIUS}h70c-70 110 -50 260 60 ${2 * MOON_RADIUS}h-130Z`, INK, { opacity: 0.07 }),
  ) +
  ellipse(-50, -34, 25, 32, '#fff', ink()) +
  ellipse(46, -34, 23.5, 32, '#fff', ink()) +
  line('M-86 -84Q-62 -104 -30 -92M24 -96Q54 -108 78 -84', '#A8641C', 8) +
  [-98, 94].map((x) => ellipse(x, 22, 22, 13, '#FF8A68', { opacity: 0.55 })).join('') +
  line('M-42 40Q-28 28 -14 40T14 40T42 38', INK, 6.5);

export const pupil = () => ellipse(0, 0, 12, 16, '#2A130D') + circle(-3, -7, 4.6, '#fff');

export const sweatDrop = () => path('M0 -24c-15 26 -17 42 0 46c17 -4 15 -20 0 -46Z', '#BFEBFF', ink(4));

const NAPKIN_OUTLINE = 'M-138 104Q0 160 138 104Q84 190 0 262Q-84 190 -138 104Z';

/** Napkin around the moon's neck. */
export function napkin() {
  const bow = path(
    'M0 0C10 -26 38 -30 44 -12C48 4 24 14 0 0ZM0 0C14 8 30 30 20 40C6 44 -4 22 0 0Z',
    gradient(['#FFFFFF', '#E3E9F8']),
    ink(4.6),
  );
  const dots = Array.from({ length: 24 }, (_, i) => {
    const row = Math.floor(i / 8);
    return circle((i % 8) * 36 + (row % 2) * 18 - 126, 138 + row * 30, 6, '#E5482D');
  });
  return (
    at(-146, 98, bow, [-1, 1], -24) +
    at(146, 98, bow, 1, 24) +
    path(NAPKIN_OUTLINE, gradient(['#FFFFFF', '#E3E9F8']), ink()) +
    clip(NAPKIN_OUTLINE, dots.join(''))
  );
}

/** Laughing corgi, who stands behind the table. Origin: the feet. */
export const happyHost = () => dressed('corgi_rookie', withoutParts('weapon'), 'happy', 'shout');

export const hungryHost = () =>
  at(0, 0, dressed('bulldog_wall', withoutParts('weapon', 'shield', 'pawFar', 'pawNear'), 'open', 'shout'), [-1, 1]);

const SILVER_COLORS = ['#F4F8FF', '#A9B8D0'] as const;
const fist = () => circle(0, 24, 17, '#FBEBD6', ink(6)) + line('M-6 28v9M3 29v9', INK, 3.2);

export const fork = () =>
  rect(-6, -36, 12, 108, 6, gradient(SILVER_COLORS, 'right'), ink(4.6)) +
  path('M-22 -84V-44C-22 -24 22 -24 22 -44V-84H12V-52H5V-84H-5V-52H-12V-84Z', gradient(SILVER_COLORS), ink(4.6)) +
  fist();

export const knife = () =>
  rect(-7, 0, 14, 72, 6, gradient(['#C98A4B', '#7D4325'], 'right'), ink(4.6)) +
  path('M-8 4V-70C4 -90 20 -70 16 -30L12 4Z', gradient(SILVER_COLORS), ink(4.6)) +
  fist();

const PAWS = [
  [40, 92],
  [360, 112],
  [680, 92],
  [360, 290],
  [28, 452],
  [692, 452],
  [360, 462],
] as const;

/** Table whose upper edge is near y = 0. It ends 20 pixels below `height`, so that its lower edge isn't visible. */
export const table = (height: number) =>
  path(`M-10 22C160 -2 560 -2 730 22V${height + 20}H-10Z`, gradient(['#F2583C', '#D23A28', '#A3241A']), ink(5.4)) +
  line('M-10 38C160 14 560 14 730 38', '#FFD76A', 6) +
  PAWS.map(([x, y]) => at(x, y, paw('#FFD76A'), 1.1))
    .map((each) => `<g opacity="0.22">${each}</g>`)
    .join('');

const pawImprint = () => at(0, 0, paw('#C9752A'), [0.9, 0.56]);

/** Plate with moon cakes in front of the moon. */
export const moonCakePlate = () =>
  ellipse(0, 84, 128, 26, '#5A1410', { opacity: 0.35 }) +
  at(0, 74, plate(252, 56)) +
  at(-54, 46, moonCake(pawImprint()), 0.84) +
  at(54, 46, moonCake(pawImprint()), 0.84) +
  at(0, 2, moonCake(pawImprint()), 0.84);

/** Served plate. Each one is a button that opens a part of the festival. */
const servedPlate = (food: string) =>
  ellipse(0, 14, 160, 104, '#5A1410', { opacity: 0.4 }) +
  ellipse(0, 0, 158, 102, gradient(['#FFFFFF', '#C9D6EE']), ink(5.4)) +
  ellipse(0, -2, 138, 86, 'none', { stroke: '#6E9BE8', 'stroke-width': 6 }) +
  ellipse(0, 2, 112, 66, gradient(['#DDE6F6', '#FFFFFF'])) +
  food;

const TWIG_PATH = 'M-96 34Q-20 30 52 -30';
const TWIG_LEAVES = [
  [-60, 26, -50],
  [-22, 32, 130],
  [2, 6, -60],
  [34, 2, 110],
  [46, -34, 20],
] as const;
const BUDS = [
  [-40, 14],
  [-8, 22],
  [16, -12],
  [30, 20],
  [58, -8],
  [-66, 44],
] as const;

/** Blooming twig of the moon's tree. */
const twig = () =>
  line(TWIG_PATH, INK, 11) +
  line(TWIG_PATH, '#A8683C', 6) +
  TWIG_LEAVES.map(([x, y, angle]) =>
    at(x, y, path('M0 0C-16 -12 -14 -34 0 -46C14 -34 16 -12 0 0Z', gradient(['#C8EC7A', '#5FA83A']), ink(4)), 1, angle),
  ).join('') +
  BUDS.map(([x, y]) => circle(x, y, 10, '#FFE07A', ink(3.6)) + circle(x - 2, y - 2, 3.4, '#FFFDE8')).join('');

export const DISHES = {
  tree: servedPlate(at(40, 12, twig()) + at(-26, -18, axe(['#E6EAF2', '#8D97AC']), 1.1, 52)),
  cake: servedPlate(at(0, -18, moonCake(pawImprint(), CRUST), 1.34)),
} as const;

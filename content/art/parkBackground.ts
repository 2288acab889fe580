import { BOARD_STONES, toBoardPosition } from '#rules/activities/dice';
import { at, ellipse, gradient, ink, line, path, rect, type Stop } from './core';
import { dressed, withoutParts } from './heads';
import { paw } from './marks';
import { castle, cloud, scatter, tree } from './scenery';
import { sticker } from './stickers';
import { backdrop } from './tallScene';

// This file draws the dice game: a path around a pond in a park. A dog fetches the die from the water.

const SKY_COLORS: readonly Stop[] = [
  [0, '#3AA9EE'],
  [0.7, '#B6E7FB'],
  [1, '#FFF3CE'],
];
/** Position at which the path starts. */
const [START_X, START_Y] = [294, 1000];
const PATH_CORNERS = BOARD_STONES.map(([walk]) => toBoardPosition(walk))
  .map(({ x, y }) => `${START_X + x} ${START_Y - y}`)
  .join('L');
const POND_OUTLINE =
  'M186 858C176 812 232 778 294 780C364 780 412 812 400 856C388 896 340 908 294 908C240 908 196 898 186 858Z';

const walkingPath = (color: string, width: number, extraAttributes = {}) =>
  path(`M${PATH_CORNERS}Z`, 'none', {
    stroke: color,
    'stroke-width': width,
    'stroke-linejoin': 'round',
    ...extraAttributes,
  });

/** Park in the size of the lowest screen. */
export const parkBackground = () =>
  backdrop(360, SKY_COLORS) +
  scatter(
    [
      [470, 120, 0.6],
      [140, 20, 0.7],
      [600, -90, 0.9],
      [220, -180, 0.8],
    ],
    cloud,
  ) +
  path('M0 318L110 238L200 298L310 218L430 308L560 238L650 292L720 258V400H0Z', gradient(['#B9C9F2', '#D6E6F6'])) +
  at(610, 330, castle(), 0.5) +
  path('M0 330C160 306 300 312 400 318C520 306 640 312 720 322V420H0Z', gradient(['#A5DC96', '#8AD07A'])) +
  rect(0, 346, 720, 944, 0, gradient(['#B4E46C', '#86CC50', '#58A53E'])) +
  Array.from({ length: 11 }, (_, i) =>
    at(30 + i * 66, 366 + (i % 2) * 8, tree(['#6FC065', '#4EA457']), 0.42 + (i % 3) * 0.05),
  ).join('') +
  walkingPath('#5E9E34', 92, { opacity: 0.35, transform: 'translate(0 8)' }) +
  walkingPath('#D9B878', 78) +
  walkingPath('#F7E6AE', 68) +
  path(POND_OUTLINE, '#F7E6AE', { transform: 'translate(0 -5)' }) +
  path(POND_OUTLINE, gradient(['#7FD8F2', '#3C9EDB'])) +
  line('M206 842q12 -7 24 0t24 0M330 886q12 -7 24 0M350 836q10 -5 20 0', '#fff', 4, { opacity: 0.6 });

/** Stone of the path. It has a paw print if the player has already been on it. */
export const pathStone = (state: 'plain' | 'walked' | 'start') => {
  const colors = { plain: ['#FFFFFF', '#F3DDB2'], walked: ['#FFE98A', '#FDBB3A'], start: ['#FF9C7D', '#E8492F'] };
  return (
    ellipse(0, 6, 33, 22, '#9C6C36') +
    ellipse(0, 0, 33, 22, gradient(colors[state]), ink(3.8)) +
    (state === 'walked' ? at(0, 0, paw('#C9761A'), [0.62, 0.45]) : '')
  );
};

export const startPlate = () => rect(-46, -17, 92, 34, 17, gradient(['#F2583C', '#C4301F']), ink(4));

export const parkBuilding = (icon: string) => ellipse(0, 34, 36, 10, '#2E5A26', { opacity: 0.3 }) + sticker(icon, 74);

const UNDERWATER_PARTS = ['aura', 'tail', 'legFar', 'legNear', 'weapon', 'armFar', 'pawFar', 'strike'];

/** Swimming dog, visible from the chest up. Origin: the water line. */
export const swimmingDog = () =>
  at(0, 34, dressed('corgi_rookie', withoutParts(...UNDERWATER_PARTS), 'happy', 'shout'));

/** Ripples around the swimming dog. */
export const ripples = () =>
  ellipse(0, 0, 84, 18, '#2469B4', { opacity: 0.35 }) +
  line('M-70 2q18 -10 36 0t36 0t36 0t28 0', '#fff', 6) +
  [
    [-74, -22, 6],
    [78, -26, 7],
    [-88, -44, 4],
    [96, -48, 4],
  ]
    .map(([x, y, radius]) => ellipse(x, y, radius, radius * 1.3, '#E2F6FF', ink(2.6)))
    .join('');

/** Dog that sleeps on a picnic blanket. */
export const sleepingDog = () =>
  path('M-86 -14L30 -40L92 -2L-28 30Z', '#C4301F', { transform: 'translate(0 6)' }) +
  path('M-86 -14L30 -40L92 -2L-28 30Z', gradient(['#FF7A5C', '#E8492F']), ink(4)) +
  line('M-47 -22L12 20M-9 -31L52 9M-66 0L50 -27M-48 16L72 -14', '#FFF0CE', 5, { opacity: 0.8 }) +
  at(34, 8, sticker('sandwich', 36)) +
  at(
    40,
    0,
    dressed('samoyed_nurse', withoutParts('weapon', 'hat', 'pawFar', 'armFar', 'aura', 'strike'), 'closed'),
    0.44,
    -82,
  );

export const shadow = () => ellipse(0, 0, 44, 13, '#2E3A1E', { opacity: 0.35 });

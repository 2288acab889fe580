import { bone } from './bath';
import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { dressed, withoutParts } from './heads';
import { BRASS, COCOA } from './palette';
import { castle, cloud, flower, grassTuft, pine, pseudoRandom } from './scenery';

// This file draws dogs that dig a shaft, level by level. On the meadow above, the earth that they throw out hits
// another dog.

const EARTH: readonly Stop[] = [
  [0, '#A0673C'],
  [0.2, '#80492F'],
  [0.6, '#5C3038'],
  [1, '#3B2138'],
];
const EARTH_DEPTH = 1200;
const SOIL = ['#B27746', '#D9A06A'] as const;
const [SHAFT_X, SHAFT_HALF_WIDTH] = [360, 68];

/** y of the meadow in the scene. */
export const MEADOW_Y = 446;
/** Height of one level of the shaft, in pixels. */
export const LEVEL_HEIGHT = 148;

const shaftWall = gradient(['#4A2619', '#331812']);
const rung = (y: number) => at(SHAFT_X, y, at(0, 0, bone(), 1, 45), [1.06, 0.56]);

/** Earth below the meadow. It gets darker with depth. */
const soil = () => rect(0, 0, 720, EARTH_DEPTH, 0, gradient(EARTH));

const stones = (height: number) =>
  Array.from({ length: Math.round(height / 18) }, (_, i) => {
    const [x, y, r] = [pseudoRandom(i, 3) * 720, 20 + pseudoRandom(i, 7) * (height - 40), 4 + pseudoRandom(i, 11) * 9];
    return ellipse(x, y, r * 1.5, r, i % 3 ? '#2A130D' : '#FFDFA8', { opacity: 0.15 });
  }).join('');

/** Section of the earth. `top` is its distance below the meadow. */
export const earth = (top: number, height: number) => at(0, -top, soil()) + stones(height);

const flyingEarth = (
  [
    [372, 402, 12],
    [400, 360, 9],
    [440, 338, 12],
    [482, 336, 8],
    [350, 368, 8],
    [332, 410, 9],
  ] as const
)
  .map(([x, y, r], i) => ellipse(x, y, r * 1.2, r, SOIL[i % 2], ink(3)))
  .join('');

const earthHeap =
  path(
    `M442 ${MEADOW_Y}C464 ${MEADOW_Y - 74} 538 ${MEADOW_Y - 78} 586 ${MEADOW_Y + 2}Z`,
    gradient(['#C68C56', '#8F5633']),
    ink(4.6),
  ) +
  [
    [462, 424, 9],
    [500, 398, 7],
    [538, 424, 8],
  ]
    .map(([x, y, r]) => ellipse(x, y, r * 1.5, r, '#E3B27C', { opacity: 0.6 }))
    .join('');

/** Clod of earth on the dog's head. */
const earthClod =
  path(
    'M-54 -186C-48 -222 -20 -236 6 -236C38 -236 56 -216 60 -186C40 -176 34 -188 18 -180C0 -172 -12 -188 -28 -180C-38 -176 -48 -178 -54 -186Z',
    gradient(['#C68C56', '#8F5633']),
    ink(),
  ) + ellipse(-8, -218, 14, 6, '#E3B27C', { opacity: 0.7 });

const GRASS = `M0 -10Q180 -24 360 -12T720 -12V26Q660 44 620 24Q560 48 500 26Q440 46 380 26Q300 50 240 26Q180 44 120 26Q60 46 0 26Z`;

const land = (sky: number) =>
  rect(
    0,
    -sky,
    720,
    MEADOW_Y + 60 + sky,
    0,
    gradient([
      [0, '#3AA9EE'],
      [0.7, '#B6E7FB'],
      [1, '#FFF3CE'],
    ]),
  ) +
  at(60, 320, cloud(), 0.9) +
  at(460, 316, cloud(), 0.8) +
  at(
    0,
    104,
    path('M0 290L110 210L200 270L310 190L430 280L560 210L650 264L720 230V400H0Z', gradient(['#B9C9F2', '#D6E6F6'])) +
      at(628, 300, castle(), 0.52) +
      path('M0 306C160 280 300 290 400 296C520 280 640 290 720 300V400H0Z', gradient(['#A5DC96', '#7CC97F'])) +
      at(40, 304, pine(), 0.5) +
      at(690, 302, pine(), 0.5),
  );

const shaftEntrance = (depth: number) =>
  path(
    `M${SHAFT_X - SHAFT_HALF_WIDTH - 12} ${MEADOW_Y - 14}C${SHAFT_X - SHAFT_HALF_WIDTH + 4} ${MEADOW_Y + 30} ${SHAFT_X - SHAFT_HALF_WIDTH} ${MEADOW_Y + 60} ${SHAFT_X - SHAFT_HALF_WIDTH} ${depth}H${SHAFT_X + SHAFT_HALF_WIDTH}C${SHAFT_X + SHAFT_HALF_WIDTH} ${MEADOW_Y + 60} ${SHAFT_X + SHAFT_HALF_WIDTH - 4} ${MEADOW_Y + 30} ${SHAFT_X + SHAFT_HALF_WIDTH + 12} ${MEADOW_Y - 14}Z`,
    gradient(['#7A4A30', '#4A2619']),
    ink(),
  ) + rung(MEADOW_Y + 24);

/**
 * Meadow with the entrance to the shaft. It ends at y = `depth`. `sky` is the height of additional sky for tall
 * screens.
 */
export const meadow = (depth: number, sky: number) =>
  clip(
    `M0 ${-sky}H720V${depth}H0Z`,
    land(sky) +
      at(0, MEADOW_Y, soil() + path(GRASS, gradient(['#A9E063', '#5FAF3F']))) +
      shaftEntrance(depth + 10) +
      earthHeap +
      flyingEarth +
      at(
        628,
        MEADOW_Y + 4,
        dressed('bulldog_thief', withoutParts('weapon', 'hat', 'ribbon'), 'shock') + earthClod,
        0.68,
      ) +
      at(150, MEADOW_Y + 4, dressed('poodle_sweet', withoutParts('weapon'), 'happy'), 0.66) +
      at(40, MEADOW_Y - 2, grassTuft(), 1.1) +
      at(270, MEADOW_Y - 2, grassTuft(), 0.9) +
      at(64, MEADOW_Y - 10, flower('#FF9DB0')) +
      at(232, MEADOW_Y - 10, flower('#fff'), 0.9),
  );

const CHAMBER = { width: 236, height: 122 } as const;

const chamber = (x: number, isPaid: boolean) =>
  rect(
    x,
    0,
    CHAMBER.width,
    CHAMBER.height,
    30,
    gradient(isPaid ? ['#FFE88A', '#E8961F'] : ['#C98F58', '#9C6336']),
    ink(4.6),
  ) +
  rect(
    x + 9,
    9,
    CHAMBER.width - 18,
    CHAMBER.height - 18,
    22,
    gradient(isPaid ? ['#8B3FA8', '#54226F'] : [...COCOA]),
    ink(3.4),
  );

const tunnel = (from: number, to: number) =>
  rect(from, 42, to - from, 38, 0, '#4A2619') + line(`M${from} 42H${to}M${from} 80H${to}`, INK, 4.6);

/**
 * Chamber for a level's free reward. If the player has reached the level, the picture also shows a part of the shaft
 * and a tunnel to the chamber.
 */
export const freeChamber = (isReached: boolean) =>
  (isReached
    ? rect(SHAFT_X - SHAFT_HALF_WIDTH, -13, 2 * SHAFT_HALF_WIDTH, LEVEL_HEIGHT, 0, shaftWall) +
      line(
        `M${SHAFT_X - SHAFT_HALF_WIDTH} -13V${LEVEL_HEIGHT - 13}M${SHAFT_X + SHAFT_HALF_WIDTH} -13V${LEVEL_HEIGHT - 13}`,
        INK,
        5,
      ) +
      [-6, 43, 92].map(rung).join('') +
      tunnel(250, SHAFT_X - SHAFT_HALF_WIDTH + 2)
    : '') +
  chamber(18, false) +
  lamp(isReached);

const lamp = (isLit: boolean) =>
  circle(SHAFT_X, 36, isLit ? 35 : 32, gradient(isLit ? ['#FFE98A', '#FDB93A'] : ['#8F5F52', '#5F3A3C']), ink(4.6));

/** Chamber for a level's paid reward. */
export const paidChamber = (isReached: boolean) =>
  (isReached ? tunnel(SHAFT_X + SHAFT_HALF_WIDTH - 2, 470) : '') + chamber(466, true);

const hindLeg =
  path('M36 30C58 12 60 -14 52 -38L28 -36C32 -16 24 -4 10 2Z', '#F0954A', ink()) +
  at(
    41,
    -46,
    ellipse(0, 0, 16, 17, '#FFF6E8', ink()) +
      ellipse(0, 4, 6.8, 5.6, '#F7A79B') +
      [-7.4, 0, 7.4].map((x) => circle(x, -7 + Math.abs(x) * 0.4, 3, '#F7A79B')).join(''),
    1,
    14,
  );

/** Dog digging head first into the next level. Origin: the end of the shaft. */
export const digger = () =>
  path(
    `M${-SHAFT_HALF_WIDTH} -75V20Q${-SHAFT_HALF_WIDTH} 70 0 70Q${SHAFT_HALF_WIDTH} 70 ${SHAFT_HALF_WIDTH} 20V-75Z`,
    shaftWall,
  ) +
  line(
    `M${-SHAFT_HALF_WIDTH} -75V20Q${-SHAFT_HALF_WIDTH} 70 0 70Q${SHAFT_HALF_WIDTH} 70 ${SHAFT_HALF_WIDTH} 20V-75`,
    INK,
    5,
  ) +
  at(
    0,
    0,
    hindLeg +
      at(0, 0, hindLeg, [-1, 1]) +
      path('M-44 46C-50 10 -34 -22 2 -22C38 -22 54 10 48 46Z', '#F0954A', ink()) +
      path('M-26 46C-30 14 -16 -8 2 -8C20 -8 34 14 30 46Z', '#FFF6E8') +
      path('M-9 -18C-16 -34 -8 -50 4 -50C16 -50 20 -34 13 -18Z', '#F0954A', ink()) +
      path('M-4 -38C-2 -47 10 -47 11 -38Q4 -32 -4 -38Z', '#FFF6E8'),
    1.06,
  ) +
  ellipse(0, 50, 66, 17, SOIL[0], ink(4.4)) +
  ellipse(-12, 45, 34, 6, SOIL[1]);

const sealOutline = Array.from({ length: 28 }, (_, i) => {
  const [angle, radius] = [(i * Math.PI) / 14, i % 2 ? 56 : 66];
  return `${i ? 'L' : 'M'}${(Math.cos(angle) * radius).toFixed(1)} ${(Math.sin(angle) * radius).toFixed(1)}`;
}).join('');

/** Seal that shows the value of the paid rewards. */
export const seal = () =>
  path(`${sealOutline}Z`, gradient(['#F2583C', '#C4301F']), ink(4.6)) +
  circle(0, 0, 48, 'none', { stroke: BRASS[0], 'stroke-width': 3 });

/** Wooden background of the buttons. */
export const planks = (height: number) =>
  rect(-10, 4, 740, height + 20, 0, gradient(['#96583A', '#5A2E1C']), ink()) + rect(0, 9, 720, 4, 0, '#D79A6A');

import { breedShape } from '../characters/draw/breeds';
import { eyeDrawings, mouthDrawings } from '../characters/draw/face';
import { EAR_DRAWINGS, headWithoutFace } from '../characters/draw/head';
import { at, boxOutline, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { sausage } from './fishing';
import { tick } from './marks';
import { COCOA, type GradientColors } from './palette';
import { castle, cloud, flower, grassTuft, pine, rays, scatter, stone } from './scenery';

// This file draws the weekly sign-in: a long dog whose pullover gets one piece longer every day.

const FUR_COLOR = '#C8763A';
const DARK_FUR_COLOR = '#A95F2C';
const DACHSHUND = { ...breedShape('retriever'), fur: FUR_COLOR, dark: '#8E4A20', pale: '#FFD9A8' };

/** Head that looks to the right, centred on (0, 0). */
export const weekHead = (mood: 'open' | 'happy') =>
  headWithoutFace(DACHSHUND) +
  at(4, 0, EAR_DRAWINGS.flop(DACHSHUND), [-0.9, 1]) +
  EAR_DRAWINGS.flop(DACHSHUND) +
  mouthDrawings(DACHSHUND).shout +
  eyeDrawings(DACHSHUND)[mood];

/** Half the height of the dog's body. */
export const HALF_BODY_HEIGHT = 52;

/** Slice of the body, drawn across its direction. Many slices form the dog. */
export const bodySlice = (kind: 'wool' | 'stripe') => {
  const [width, innerHalfHeight] = [20, HALF_BODY_HEIGHT - 5];
  const woolColor = kind === 'wool' ? '#EF5A40' : '#FFF0CE';
  return (
    rect(-width / 2, -HALF_BODY_HEIGHT, width, 2 * HALF_BODY_HEIGHT, 0, INK) +
    rect(-width / 2, -innerHalfHeight, width, 2 * innerHalfHeight, 0, woolColor) +
    rect(-width / 2, 13 - innerHalfHeight, width, 8, 0, '#fff', { opacity: 0.4 }) +
    rect(-width / 2, innerHalfHeight - 15, width, 15, 0, INK, { opacity: 0.13 }) +
    [-5, 4]
      .map((x) =>
        rect(x, -innerHalfHeight, 2.4, 2 * innerHalfHeight, 0, '#8E1B12', { opacity: kind === 'wool' ? 0.2 : 0.08 }),
      )
      .join('')
  );
};

/** Rear end of the dog. The pullover begins at (0, 0). */
export const dogRear = () =>
  line('M-44 -18C-82 -20 -94 -66 -74 -100', INK, 24) +
  line('M-44 -18C-82 -20 -94 -66 -74 -100', FUR_COLOR, 14) +
  path(
    `M4 ${-HALF_BODY_HEIGHT}C-72 ${-HALF_BODY_HEIGHT} -72 ${HALF_BODY_HEIGHT} 4 ${HALF_BODY_HEIGHT}Z`,
    FUR_COLOR,
    ink(),
  ) +
  rect(-12, -HALF_BODY_HEIGHT - 2, 20, 2 * HALF_BODY_HEIGHT + 4, 9, '#FFF0CE', ink(4.4));

/** Paw below the body. */
export const dogPaw = (isFar: boolean) =>
  path('M-15 -10V26C-15 36 -8 38 0 38H14C26 38 24 22 15 20V-10Z', isFar ? DARK_FUR_COLOR : FUR_COLOR, ink());

const SKY_COLORS: readonly Stop[] = [
  [0, '#49B6F3'],
  [1, '#BDEBFC'],
];
const GARDEN_PATH = 'M78 300H472A117 117 0 0 1 472 534H88C-2 534 -12 698 108 730C178 748 258 752 318 752';
const TUFT_POSITIONS = [
  [28, 420, 0.9],
  [608, 740, 1],
  [14, 860, 1.1],
  [622, 860, 1.1],
  [298, 416, 0.8],
] as const;
const FLOWER_POSITIONS = [
  [68, 416, 1, '#fff'],
  [378, 420, 1, '#FF9DB0'],
  [428, 408, 0.8, '#FFD24A'],
  [48, 820, 1.2, '#FF9DB0'],
  [598, 790, 1.2, '#fff'],
  [558, 900, 1.2, '#FFD24A'],
] as const;

/** Background: a garden, and the path along which the long dog lies. */
export const garden = () =>
  clip(
    boxOutline(0, 0, 636, 956, 20),
    rect(0, 0, 636, 260, 0, gradient(SKY_COLORS)) +
      at(318, 200, rays(440, 18, '#FFFBE0', 0.5)) +
      scatter(
        [
          [78, 96, 0.66],
          [558, 110, 0.7],
        ],
        cloud,
      ) +
      at(154, 232, castle(), 0.5) +
      path('M0 220C158 190 378 196 636 212V960H0Z', gradient(['#C4EC78', '#96D458', '#62B044'])) +
      at(570, 220, pine(), 0.6) +
      at(608, 226, pine(), 0.7) +
      line(GARDEN_PATH, '#D2B06A', 112, { opacity: 0.6 }) +
      line(GARDEN_PATH, '#F7E6AE', 98) +
      scatter(TUFT_POSITIONS, () => grassTuft()) +
      FLOWER_POSITIONS.map(([x, y, size, color]) => at(x, y, flower(color), 1.5 * size)).join('') +
      at(228, 426, stone(), 0.7) +
      at(580, 912, stone(), 0.8),
  );

/** Position and angle of each sausage in the bowl. */
// biome-ignore format: as many to a line as fit
const SAUSAGE_POSITIONS = [
  [-78, -34, -50], [-36, -66, 62], [6, -78, -70], [48, -64, 58], [86, -34, 40], [-58, -8, 18], [-8, -36, -12],
  [44, -14, -24], [0, -4, 8], [88, 2, -6],
] as const;

/** Bowl of sausages, with its rim at y = 0. It is the reward of the last day and stands for ten draws of new heroes. */
export const sausageBowl = () =>
  ellipse(0, 76, 150, 18, INK, { opacity: 0.25 }) +
  SAUSAGE_POSITIONS.map(([x, y, angle]) => at(x, y, sausage(), 1.02, angle)).join('') +
  path('M-128 4H128L150 68C152 82 -152 82 -150 68Z', gradient(['#F2583C', '#B92B1E']), ink(5.4)) +
  rect(-134, -8, 268, 24, 12, gradient(['#FF9C7D', '#E8492F']), ink()) +
  rect(-114, -3, 190, 5, 2.5, '#fff', { opacity: 0.5 }) +
  rect(-66, 24, 132, 42, 21, gradient(COCOA), ink(4));

/** Card of a day, with room for its number above and its reward below. */
export const dayCard = (frame: GradientColors, ground: GradientColors) =>
  rect(-48, -44, 96, 100, 20, INK, { opacity: 0.25 }) +
  rect(-48, -50, 96, 100, 20, gradient(frame), ink(4)) +
  rect(-39, -41, 78, 82, 14, gradient(ground)) +
  rect(-32, -36, 40, 4, 2, '#fff', { opacity: 0.6 });

export const dayPlate = () => rect(-50, -17, 100, 34, 17, gradient(COCOA), ink(3.4));

export const tickMark = (size: number) => tick(size, INK, size * 0.44) + tick(size, '#B6F070', size * 0.25);

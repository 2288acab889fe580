import { STEEL_GRADIENT } from '../characters/draw/materials';
import { figureOf } from '../characters/figures';
import { drawAtRest } from '../characters/rig/figure';
import { characterOf } from '../characters/roster';
import { at, circle, ellipse, gradient, INK, ink, line, path } from './core';
import * as scenery from './scenery';
import { sticker } from './stickers';

// This file draws the training ground, where recruits lift the shield on which a hero stands. Origin: middle of the
// shield.

/** Colour of the meadow, which also fills the area below the picture. */
export const GRASS = '#63AE41';

/** Size of the training ground. `above` and `below` are the heights above and below the middle of the shield. */
export const YARD = { width: 720, above: 680, below: 330 };

const PINES = [
  [160, -62, 0.8],
  [206, -56, 0.6],
  [-210, -62, 0.6],
] as const;

/**
 * Training ground with rays of light. The sky behind it is a separate picture, because its height depends on the
 * screen.
 */
export function trainingGround() {
  return (
    at(0, -162, scenery.rays(500, 18, '#FFF8D6', 0.42), 1, 6) +
    at(70, -442, scenery.cloud(), 0.7) +
    at(-210, -312, scenery.cloud(), 0.6) +
    path(
      'M-360 -92L-270 -182L-190 -122L-100 -212L10 -102L110 -182L200 -112L280 -172L360 -112V50H-360Z',
      gradient(['#B9C9F2', '#D6E6F6']),
    ) +
    at(-164, -86, scenery.castle(), 0.7) +
    path(
      'M-360 -72C-280 -112 -190 -102 -110 -84C-20 -112 70 -106 150 -82C230 -106 300 -86 360 -86V140H-360Z',
      gradient(['#9BD9A2', '#7CC97F']),
    ) +
    scenery.scatter(PINES, () => scenery.pine()) +
    path('M-360 -22C-200 -56 200 -56 360 -22V330H-360Z', gradient(['#B9E76C', '#7CC24C', GRASS])) +
    ellipse(0, 78, 262, 64, '#EFDB98') +
    at(-224, 88, scenery.grassTuft(), 0.8) +
    at(-210, 84, scenery.flower('#FF9DB0'), 0.9) +
    at(-256, 44, scenery.grassTuft(), 0.8) +
    at(-242, 40, scenery.flower('#fff'), 0.9)
  );
}

const STUD_ANGLES = [0.35, 0.75, 1.15, 2, 2.4, 2.8];
const studs = STUD_ANGLES.flatMap((angle) =>
  [1, -1].map((side) => ellipse(Math.cos(angle) * 174, side * Math.sin(angle) * 27.5, 4.5, 3, '#7385A5')),
);

/** Shield in side view. The hero stands on it. */
export const liftedShield = () =>
  path('M-190 0V12A190 32 0 0 0 190 12V0Z', gradient(['#B7C4DA', '#7385A5']), ink(4.5)) +
  ellipse(0, 0, 190, 32, STEEL_GRADIENT, ink(4.5)) +
  ellipse(0, -1, 158, 23, gradient(['#F2735A', '#D8432E']), ink(3)) +
  path('M-156.5 -1A156.5 21.5 0 0 1 0 -22.5V20.5A156.5 21.5 0 0 1 -156.5 -1Z', '#FFE9BF') +
  studs.join('') +
  [-190, -120, 120, 190]
    .map((x) => at(x, 38 - Math.abs(x) / 10, circle(0, 0, 11, '#fff', ink(4)) + line('M-3 -9V-4M3 -9V-4', INK, 2.4)))
    .join('');

/** Character with raised arms. Origin: middle of the head. */
function liftingCharacter(id: string, fur: string) {
  const body = figureOf(characterOf(id)).parts.filter(({ bone }) => !/^(arm|weapon|tail)/.test(bone));
  const arms = 'M-60 80V-62M60 80V-62';
  return line(arms, INK, 32) + line(arms, fur, 23) + at(-2, 136, drawAtRest(body));
}

/** One of the two recruits who lift the shield. The strong one looks happy, and the other one sweats. */
export const recruit = (isStrong: boolean) =>
  isStrong
    ? at(0, 0, liftingCharacter('corgi_rookie', '#FFE9C4'), 0.58)
    : at(0, 0, liftingCharacter('retriever_guard', '#F7C873'), [-0.58, 0.58]) +
      at(52, 4, sticker('sweat-droplets', 28, 2.4), 1, 30);

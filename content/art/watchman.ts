import { figureOf } from '../characters/figures';
import { drawAtRest } from '../characters/rig/figure';
import { at, circle, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { paw } from './marks';
import { BRASS, type GradientColors } from './palette';

// This file draws the night watchman, who guides new players and lights up the place to tap.

const CAP_COLORS: GradientColors = ['#5FA8F2', '#2A5CB8'];

/** The watchman's size relative to a hero in a fight. */
export const WATCHMAN_SIZE = 1.9;

const { parts } = figureOf({
  id: 'watchman',
  name: '',
  kind: 'keeper',
  job: 'mage',
  quality: 1,
  look: { breed: 'samoyed', wear: 'vest', clothColors: ['#5FA8F2', '#2A5CB8'] },
});
const isOnHead = ({ bone }: { bone: string }) => bone === 'head';
/** Whether a part belongs to the raised arm that holds the lamp. This arm is a separate drawing. */
const isRaisedArm = ({ name }: { name: string }) => name === 'armFar' || name === 'pawFar';

const WATCHMAN_CAP = at(
  3,
  -142,
  path('M-44 -48C-62 -62 -58 -86 -30 -92C-10 -97 18 -97 38 -92C64 -86 66 -62 50 -48Z', gradient(CAP_COLORS), ink()) +
    path('M-44 -60C-46 -74 -34 -84 -14 -88C-28 -78 -34 -70 -34 -60Z', '#fff', { opacity: 0.35 }) +
    path('M-46 -54C-20 -66 26 -66 52 -54L50 -38C26 -48 -20 -48 -45 -38Z', '#24457F', ink(4.4)) +
    path('M-30 -42C-8 -48 24 -48 44 -41C42 -28 26 -26 8 -27C-10 -27 -26 -30 -30 -42Z', '#1F2C52', ink(4.4)) +
    circle(8, -70, 14, gradient(BRASS), ink(4)) +
    at(8, -70, paw('#A3410F'), 0.46),
  0.82,
);

/** Body of the watchman, without his head and his raised arm. Origin: his feet. */
export const watchmanBody = () => drawAtRest(parts.filter((part) => !isOnHead(part) && !isRaisedArm(part)));
/** Head of the watchman. Origin: his feet. */
export const watchmanHead = () => drawAtRest(parts.filter(isOnHead)) + WATCHMAN_CAP;

/** Raised arm of the watchman, without the lamp. Origin: his feet. */
export const watchmanArm = () =>
  path('M28 -86C48 -82 68 -96 74 -120L98 -112C96 -84 66 -54 34 -58Z', '#4C93E6', ink()) +
  at(87, -120, circle(0, 0, 12, '#fff', ink()) + line('M1 4V10M6 2L7 8', INK, 2.4));

/** Upright lamp. The paw that holds it is at (0, 0). */
export const watchmanLamp = () =>
  rect(-11, -34, 22, 66, 7, gradient(['#FF8A68', '#C4301F'], 'right'), ink(4.4)) +
  rect(-11, -12, 22, 7, 2, '#FFD76A') +
  path('M-11 -34L-20 -56H20L11 -34Z', gradient(BRASS), ink(4.4)) +
  ellipse(0, -57, 20, 7, '#FFFDE6', ink(4));

/** Pointing paw that shows where to tap. Its tip is at (0, 0) and points up. */
export const pointingPaw = () =>
  at(
    16,
    0,
    rect(-26, 96, 62, 30, 9, gradient(CAP_COLORS), ink(5)) +
      rect(-26, 100, 62, 6, 3, '#FFD76A') +
      path(
        'M-29 12C-29 -5 -3 -5 -3 12V42C3 34 15 36 16 46C22 38 33 42 33 54C41 52 47 60 45 72C44 92 32 103 8 103C-14 103 -26 94 -34 80L-50 62C-56 51 -45 42 -36 50L-29 58Z',
        gradient(['#FFFFFF', '#E2ECF8']),
        ink(5.5),
      ) +
      line('M-3 44V58M16 48V62M33 56V67', INK, 3.6),
  );

/** Background of the watchman's speech. */
export const speechBoard = (w: number, h: number) =>
  rect(2.5, 8, w - 5, h - 10, 30, INK, { opacity: 0.4 }) +
  rect(2.5, 2.5, w - 5, h - 11, 30, gradient(['#FFFFFF', '#FFF0D0']), ink(5)) +
  rect(9.5, 9.5, w - 19, h - 25, 24, 'none', { stroke: '#DDB577', 'stroke-width': 3 });

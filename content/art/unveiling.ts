import { at, circle, gradient, INK, ink, line, path, rect } from './core';
import { headWithoutParts } from './heads';
import { BRASS } from './palette';
import { pullingDog } from './toss';

// This file draws the pop-up that announces a new feature. The feature stands under a cloth. A pup pulls the cloth off
// and gets tangled in it.

const [LIGHT_RED, DARK_RED] = ['#F2583C', '#B92B1E'];

/** One fold of the cloth. The folds lie side by side. */
export const clothFold = (width: number, height: number) =>
  rect(0, 0, width, height, 0, gradient([DARK_RED, LIGHT_RED, '#FF8A6A', LIGHT_RED, DARK_RED], 'right')) +
  rect(0, height - 24, width, 14, 0, gradient(BRASS)) +
  rect(0, height - 27, width, 3.5, 0, INK) +
  rect(0, height - 11, width, 3.5, 0, INK) +
  circle(width / 2, height - 5, 5, '#F7A823', ink(3)) +
  rect(0, 0, width, 5, 0, INK);

/** Pup that runs backwards with the cloth's hem between its teeth. */
export const runningPup = () => at(0, 0, pullingDog('retriever_farmer'), [-1, 1]);

/** The pup tangled in the cloth. The middle of its lower edge is at (0, 0). */
export const tangledPup = () =>
  path(
    'M-70 0C-84 -34 -58 -58 -40 -52C-30 -74 34 -76 44 -54C66 -58 84 -28 70 0Z',
    gradient([LIGHT_RED, DARK_RED]),
    ink(),
  ) +
  at(0, -72, headWithoutParts('retriever_farmer', ['hat', 'ribbon'], 'hurt'), 0.62) +
  path(
    'M-62 -36C-30 -66 34 -20 62 -44C66 -24 40 -6 4 -8C-28 -8 -58 -14 -62 -36Z',
    gradient(['#FF8A6A', LIGHT_RED]),
    ink(4.4),
  ) +
  path('M-48 -96C-40 -132 36 -134 50 -98C24 -110 -22 -108 -48 -96Z', gradient([LIGHT_RED, DARK_RED]), ink(4.4)) +
  line('M-50 -10Q0 4 54 -10', '#FFD76A', 5);

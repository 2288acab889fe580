import { figureOf } from '../characters/figures';
import { drawAtRest } from '../characters/rig/figure';
import { characterOf } from '../characters/roster';
import { at, circle, clip, gradient, INK, ink, line, path, rect, stroke } from './core';
import type { Scene } from './duels';
import { headOf } from './heads';
import { paw, sparkle } from './marks';
import * as scenery from './scenery';
import { sticker } from './stickers';

// This file draws the scenes of the two game modes that are open only at certain times of the day.

export const HALF_CARD = { width: 338, height: 308 } as const;
const { width, height } = HALF_CARD;

const STARS = [
  [40, 96, 8],
  [306, 44, 9],
  [60, 170, 7],
  [236, 36, 6],
  [310, 180, 8],
] as const;

/** Head of a sleeping dog. Origin: the middle of the head. */
export function sleepingHead() {
  const head = figureOf(characterOf('retriever_guard'))
    .parts.filter(({ bone, name }) => bone === 'head' && name !== 'hat')
    .map((part) =>
      part.name === 'eyes' && typeof part.drawing !== 'string' ? { ...part, drawing: part.drawing.closed } : part,
    );
  const cap =
    path(
      'M-52 -34C-40 -84 14 -104 62 -90C92 -80 106 -54 102 -28C90 -46 74 -54 56 -34C30 -52 -24 -52 -52 -34Z',
      gradient(['#6FC4FF', '#2F6FD0']),
      ink(),
    ) +
    path('M-60 -26C-36 -50 40 -50 64 -26L62 -12C38 -32 -36 -32 -58 -12Z', '#FFF6E2', ink()) +
    circle(102, -24, 13, '#FFF6E2', ink()) +
    at(10, -70, sparkle(12)) +
    at(54, -66, sparkle(8));
  return at(-2, 136, drawAtRest(head)) + cap;
}

export const dreamScene = (): Scene => ({
  back:
    rect(0, 0, width, height, 0, gradient(['#35308F', '#8A5BD6', '#FFB0D2'])) +
    STARS.map(([x, y, radius]) => at(x, y, sparkle(radius))).join('') +
    at(236, 124, sticker('crescent-moon', 150, 0)) +
    at(30, 268, scenery.cloud(), 1.3) +
    at(320, 280, scenery.cloud(), 1.3),
  front: at(166, 202, scenery.cloud(), 1.9) + at(156, 142, sleepingHead(), 0.8),
});

const CLIFF_OUTLINE = 'M0 0H78C72 30 92 54 84 84C76 112 62 122 72 152C82 186 96 200 84 320H0Z';

const cliff = () =>
  path(CLIFF_OUTLINE, '#B9623C') +
  clip(
    CLIFF_OUTLINE,
    path('M0 78L110 58V80L0 104ZM0 156L110 138V152L0 174Z', '#E09A6C') +
      path('M0 0H34C28 60 46 110 28 170C34 220 44 260 38 320H0Z', '#8E4426', { opacity: 0.4 }),
  );

/** Board that the canyon's guard leans on. Origin: the centre. */
const board = () =>
  rect(-96, -28, 192, 58, 14, '#5E341E', ink(4.6)) +
  rect(-93.5, -25.5, 187, 48, 12, gradient(['#E3A468', '#A8683C'])) +
  rect(-82, -22, 164, 4, 2, '#fff', { opacity: 0.5 });

const paws = (fur: string, edge: string) =>
  [-82, 80]
    .map((x) => circle(x, -24, 14, fur, stroke(edge, 4.6)) + line(`M${x - 4} -22V-14M${x + 4} -22V-14`, edge, 2.6))
    .join('');

export const canyonScene = (): Scene => ({
  back:
    rect(0, 0, width, height, 0, gradient(['#F0A070', '#FFD9A8', '#FFF6DC'])) +
    path('M60 230L104 150H128L146 178L170 132H200L226 168H244L290 230Z', '#F0C29C') +
    cliff() +
    at(width, 0, cliff(), [-1, 1]) +
    path(`M0 222C100 204 240 204 ${width} 222V320H0Z`, gradient(['#F7D79A', '#D9A05C'])),
  front:
    at(170, 140, headOf('bulldog_wall') + at(11, -4, sticker('sunglasses', 92)), 0.92) +
    at(170, 212, board() + at(0, 0, paw('#7A4229'), 0.9), 1, -3) +
    at(170, 212, paws('#FBEBD6', INK)),
});

/**
 * Wooden sign for the times when the canyon is closed. It covers the board of the guard. The paws that hold it are
 * grey.
 */
export const restSign = () => at(0, 0, board(), 1, -3) + paws('#ECECEC', '#2A2A2A');

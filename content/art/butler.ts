import { characterOf } from '../characters/roster';
import { at, boxOutline, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { cheeringFigure } from './heads';
import { sparkle } from './marks';
import { rays } from './scenery';
import { sticker } from './stickers';

// This file draws a butler who lifts the telephone receiver before it rings.

export const LOBBY = { width: 632, height: 236 } as const;

const bowTie = () =>
  path('M0 0L-17 -11V11ZM0 0L17 -11V11Z', gradient(['#F2583C', '#B92B1E']), ink(3.6)) +
  ellipse(0, 0, 5, 6, '#FFD76A', ink(2.8));

const table = () =>
  rect(-6, 0, 12, 70, 4, '#8A4B2E', ink(4)) +
  rect(-64, -8, 128, 15, 7, gradient(['#E3A468', '#A8683C']), ink(4.4)) +
  at(0, -34, sticker('telephone', 64)) +
  line('M-44 -70L-52 -82M0 -80V-94M44 -70L52 -82', '#FFE27A', 5);

export const lobby = () => {
  const { width, height } = LOBBY;
  return (
    clip(
      boxOutline(0, 0, width, height, 22),
      rect(0, 0, width, height, 0, gradient(['#5A2C86', '#B05AA8'])) +
        at(486, 120, rays(560, 20, '#FFE9A8', 0.34)) +
        rect(0, height - 40, width, 40, 0, gradient(['#F2583C', '#B92B1E'])) +
        rect(0, height - 42, width, 4, 0, '#FFD76A') +
        at(46, 40, sparkle(12)) +
        at(330, 150, sparkle(9)) +
        at(72, 176, sparkle(8)),
    ) +
    rect(0, 0, width, height, 22, 'none', ink(4)) +
    ellipse(504, height - 14, 60, 9, INK, { opacity: 0.3 }) +
    at(384, height - 76, table(), 0.9) +
    at(
      504,
      height - 14,
      cheeringFigure(characterOf('collie_bard'), at(0, 0, sticker('telephone-receiver', 62), 1, 20)),
      0.98,
    ) +
    at(506, height - 98, bowTie())
  );
};

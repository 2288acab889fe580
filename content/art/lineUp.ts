import { at, boxOutline, clip, gradient, INK, ink, path, rect, stroke } from './core';
import { frontRowSpectator } from './frontRow';
import { paw } from './marks';

// This file draws a police line-up: the suspects stand in front of height marks, and witnesses watch from the dark.

export const ROOM_SIZE = { width: 580, height: 396 } as const;

const { width, height } = ROOM_SIZE;
const FLOOR_Y = 248;

const HEIGHT_MARKS = Array.from({ length: 6 }, (_, i) => {
  const y = 52 + i * 38;
  return i % 2
    ? rect(0, y, width, 3, 0, '#B4C3E0')
    : rect(0, y, width, 6, 0, '#8FA3CC') + at(20, y - 14, paw('#8FA3CC'), 0.6);
}).join('');

const WITNESSES = [
  [82, 404, 'up', '#F09A4A', '#FBD9B0', -6],
  [286, 416, 'low', '#C9A07C', '#8E6244', 5],
  [494, 404, 'up', '#8FA0B8', '#E8EEF6', 6],
] as const;

/** Room of the line-up. Its upper corners are rounded like those of a window. */
export const lineUpRoom = () =>
  clip(
    boxOutline(0, 0, width, height + 30, 20),
    rect(0, 0, width, height, 0, gradient(['#F4F7FF', '#CFDAF0'])) +
      HEIGHT_MARKS +
      rect(0, FLOOR_Y, width, height, 0, gradient(['#8E7BC4', '#5F4F97'])) +
      rect(0, FLOOR_Y, width, 5, 0, '#fff', { opacity: 0.35 }) +
      rect(0, height - 48, width, 60, 0, '#2A1440', { opacity: 0.5 }) +
      WITNESSES.map(([x, y, kind, fur, ear, angle]) =>
        at(x, y, frontRowSpectator(kind, { fur, ear }), 0.62, angle),
      ).join('') +
      rect(0, height - 4.5, width, 4.5, 0, INK),
  );

/** Light that falls on all suspects. */
export const spotlight = () =>
  path(`M118 0L-30 ${FLOOR_Y + 46}H${width + 30}L${width - 118} 0Z`, '#FFFBE0', { opacity: 0.5 });

export const crate = () => rect(2, 2, 88, 46, 7, gradient(['#E3A468', '#A8683C']), ink(4));
export const nameBoard = () => rect(2, 2, 90, 36, 7, gradient(['#FFFFFF', '#F2E3C2']), ink(3.6));

/** Chalk outline in place of a missing character. Origin: the feet. */
export const chalkOutline = () =>
  path(
    'M-30 0C-44 -40 -36 -84 -40 -108C-44 -134 -20 -146 0 -146C20 -146 44 -134 40 -108C36 -84 44 -40 30 0Z',
    '#FFFFFF55',
    { ...stroke('#fff', 5), 'stroke-dasharray': '13 9' },
  );

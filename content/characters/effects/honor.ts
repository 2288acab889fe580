import { circle } from '../../art/core';
import { sparkle } from '../../art/marks';
import type { EffectPart } from './effect';

// This file creates the camera flashes on the red carpet.

const DURATION = 4;
const cameraFlash = [46, 34, 22, 12].map((radius) => circle(0, 0, radius, '#FFFDF0', { opacity: 0.4 })).join('');

/** Flashes go off one after another around the character on the carpet. */
export const cameraFlashes = (): EffectPart[] =>
  (
    [
      [-232, 74, 0.3],
      [176, -96, 0.9],
      [-150, -60, 1.5],
      [-232, 74, 1.9],
      [230, -30, 2.6],
      [-232, 74, 3.2],
    ] as const
  ).flatMap(([x, y, time]): EffectPart[] =>
    [cameraFlash, sparkle(64, '#FFFFFF')].map((drawing) => ({
      drawing,
      at: [x, y] as const,
      seen: [time, time + 0.3] as const,
      fade: [
        [0, 0],
        [time, 1, 'jump'],
        [time + 0.3, 0, 'out'],
        [DURATION, 0],
      ],
    })),
  );

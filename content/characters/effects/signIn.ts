import { circle, ellipse, gradient, ink, path } from '../../art/core';
import { paw, sparkle } from '../../art/marks';
import { sticker } from '../../art/stickers';
import { boneTracks } from '../rig/action';
import { appearAt, type EffectPart } from './effect';

// Effects of the guild sign-in: water flies from the hydrant into the guild's trough. Positions are relative to the
// sign-in button or to the middle of the trough.

/** Position of the hydrant, relative to the trough. */
const HYDRANT_OFFSET = { x: 320, y: -96 };
const FLIGHT_DURATION = 0.34;

const waterDrop = (): string =>
  path('M0 -24C14 -4 20 6 20 14A20 20 0 0 1 -20 14C-20 6 -14 -4 0 -24Z', gradient(['#D8F6FF', '#4FB4EE']), ink(3.6)) +
  ellipse(-7, 8, 5, 8, '#fff', { opacity: 0.75 });

/** A paw presses the sign-in button. */
export const buttonPress = (): EffectPart[] => [
  {
    drawing: paw('#FFFFFF'),
    motion: boneTracks(0.5, [
      [0, 'linear', { grow: 4, y: -40 }],
      [0.14, 'in', { grow: 1.9 }],
      [0.22, 'out', { grow: 2.1 }],
      [0.5, 'linear', { grow: 2.1 }],
    ]),
    fade: [
      [0, 0],
      [0.1, 1, 'linear'],
      [0.34, 1],
      [0.5, 0, 'linear'],
    ],
  },
  ...[-70, 70].map(
    (x): EffectPart => ({
      drawing: sparkle(16),
      motion: boneTracks(0.5, [
        [0.14, 'linear', { grow: 0.2 }],
        [0.3, 'out', { x, y: -26 }],
        [0.5, 'in', { x: x * 1.2, y: -34, grow: 0.1 }],
      ]),
      fade: appearAt(0.14),
      seen: [0.14, 0.5],
    }),
  ),
];

/** Objects fly from the hydrant to the trough, one after the other. */
function flyingObjects(drawings: readonly string[]): EffectPart[] {
  const end = FLIGHT_DURATION + 0.07 * drawings.length;
  return drawings.map((drawing, i) => {
    const start = 0.07 * i;
    const horizontalDirection = (i % 3) - 1;
    return {
      drawing,
      motion: boneTracks(end, [
        [0, 'linear', { ...HYDRANT_OFFSET, grow: 0.4 }],
        [start, 'linear', { ...HYDRANT_OFFSET, grow: 0.4 }],
        [
          start + FLIGHT_DURATION / 2,
          'out',
          { x: HYDRANT_OFFSET.x / 2, y: HYDRANT_OFFSET.y - 90 - 24 * horizontalDirection, turn: -40 },
        ],
        [start + FLIGHT_DURATION, 'in', { x: 50 * horizontalDirection, grow: 0.8 }],
        [end, 'linear', { x: 50 * horizontalDirection, grow: 0.8 }],
      ]),
      seen: [start, start + FLIGHT_DURATION],
    };
  });
}

export const flyingDrops = (): EffectPart[] => flyingObjects(Array.from({ length: 5 }, waterDrop));
/** Drops of water and a bone fly to the trough. This effect is for members with a rank in the guild. */
export const flyingDropsWithBone = (): EffectPart[] =>
  flyingObjects([waterDrop(), waterDrop(), sticker('bone', 52, 3), waterDrop(), waterDrop(), waterDrop(), waterDrop()]);

/** Water splashes while the trough fills. */
export const waterSplash = (): EffectPart[] =>
  Array.from({ length: 9 }, (_, i): EffectPart => {
    const x = (i - 4) * 42;
    return {
      drawing: i % 2 ? sparkle(14) : circle(0, 0, 9, '#BDEBFF', ink(3)),
      motion: boneTracks(0.5, [
        [0, 'linear', { x: x / 3, grow: 0.5 }],
        [0.22, 'out', { x, y: i % 2 ? -64 : -44 }],
        [0.5, 'in', { x: x * 1.2, y: 8, grow: 0.5 }],
      ]),
      fade: [
        [0, 1],
        [0.36, 1],
        [0.5, 0, 'linear'],
      ],
    };
  });

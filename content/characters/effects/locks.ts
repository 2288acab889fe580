/*
 * Animates a lock that shakes, grows and breaks into two halves, with a flash and five sparks.
 * Everything hinges on BURST_TIME: the whole lock is seen before it, the halves, sparks and flash
 * from it on. All motions use END_TIME as their duration, which keeps the parts in step.
 */
import { clip } from '../../art/core';
import { hitFlash, sparkle } from '../../art/marks';
import { sticker } from '../../art/stickers';
import { boneTracks } from '../rig/action';
import { appearAt, type EffectPart } from './effect';

const BURST_TIME = 0.22;
const END_TIME = 0.8;

const lock = () => sticker('locked', 46);

/** Left or right half of the lock, torn along a jagged line. */
const lockHalf = (side: -1 | 1) => clip(`M-4 -40L5 -14L-6 0L6 12L-3 40H${side * 40}V-40Z`, lock());

/**
 * Both halves begin at rest, so their jagged edges meet, then rise apart and tumble down. The side
 * mirrors the flight: the left half ends at x = -62, turned by -300, the right one at 62, turned
 * by 300.
 */
const flyingHalf = (side: -1 | 1): EffectPart => ({
  drawing: lockHalf(side),
  motion: boneTracks(END_TIME, [
    [BURST_TIME, 'linear', 0],
    [BURST_TIME + 0.16, 'out', { x: side * 30, y: -38, turn: side * 70 }],
    [END_TIME, 'in', { x: side * 62, y: 96, turn: side * 300 }],
  ]),
  seen: [BURST_TIME, END_TIME],
  fade: [
    [0, 1],
    [END_TIME - 0.2, 1],
    [END_TIME, 0, 'linear'],
  ],
});

const burstSpark = (angle: number): EffectPart => {
  // Unit vector of an angle in radians, with y pointing down. The spark at 4.7 flies almost
  // straight up to y = -52, then sinks to -62 + 14 = -48 while it shrinks to nothing.
  const [x, y] = [Math.cos(angle), Math.sin(angle)];
  return {
    drawing: sparkle(15, '#FFE46B'),
    motion: boneTracks(END_TIME, [
      [BURST_TIME, 'linear', { grow: 0.4 }],
      [BURST_TIME + 0.2, 'out', { x: x * 52, y: y * 52, grow: 1.1, turn: 60 }],
      [END_TIME, 'smooth', { x: x * 62, y: y * 62 + 14, grow: 0, turn: 120 }],
    ]),
    seen: [BURST_TIME, END_TIME],
  };
};

/** A lock swells until it bursts. */
export const lockBurst = (): EffectPart[] => [
  {
    drawing: hitFlash(34),
    motion: boneTracks(END_TIME, [
      [BURST_TIME, 'linear', { grow: 0.3 }],
      [BURST_TIME + 0.16, 'out', { grow: 1.5 }],
    ]),
    fade: [...appearAt(BURST_TIME), [BURST_TIME + 0.08, 1], [BURST_TIME + 0.22, 0, 'linear']],
    seen: [BURST_TIME, BURST_TIME + 0.24],
  },
  ...[-0.5, 0.6, 2.4, 3.6, 4.7].map(burstSpark),
  flyingHalf(-1),
  flyingHalf(1),
  {
    drawing: lock(),
    motion: boneTracks(END_TIME, [
      [0.05, 'out', { turn: -12, grow: 1.08 }],
      [0.1, 'smooth', { turn: 13, grow: 1.16 }],
      [0.15, 'smooth', { turn: -12, grow: 1.24 }],
      [BURST_TIME, 'smooth', { turn: 6, grow: 1.4 }],
    ]),
    seen: [0, BURST_TIME],
  },
];

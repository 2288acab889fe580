/*
 * Builds the light around stars on the path: a pulse for the next star, a burst when a star lights
 * up, and rising letters for the sleeper. The pulse and the letters end in the state in which they
 * begin, so they can loop, while the burst fades to nothing. Offsets in the motions are relative
 * to the part's `at`, or to the star's centre where `at` is absent.
 */
import { at, circle, gradient, line, stroke } from '../../art/core';
import { paw, sparkle } from '../../art/marks';
import { type BoneKeyframe, boneTracks, sineKeyframes, toPointKeyframes } from '../rig/action';
import type { EffectPart } from './effect';

// This file creates the effects on the path of stars. Each effect is centred on its star.

const starRing = (radius: number, width: number, opacity = 1) =>
  circle(0, 0, radius, 'none', { ...stroke('#FFF3A0', width), opacity });

/** The next star pulses, and two sparks circle it. */
export function nextStarPulse(): EffectPart[] {
  const duration = 2.4;
  // The sparkle is drawn 66 pixels above the centre and the part itself has no `at`, so turning
  // the part carries the sparkle along the ring. `lag` is an angle in degrees here; a full 360
  // degrees brings the loop back to its start.
  const circlingSpark = (lag: number): EffectPart => ({
    drawing: at(0, -66, sparkle(13)),
    motion: {
      turn: [
        [0, lag, 'linear'],
        [duration, lag + 360, 'linear'],
      ],
    },
  });
  return [
    {
      drawing: starRing(66, 5) + starRing(66, 14, 0.3),
      fade: sineKeyframes(duration, duration / 2, 0.3, 0, 0.7),
      motion: { size: toPointKeyframes(sineKeyframes(duration, duration / 2, 0.03, 0, 1), (v) => [v, v]) },
    },
    circlingSpark(0),
    circlingSpark(180),
  ];
}

const fadeOut = (from: number, until: number): BoneKeyframe[] => [
  [0, 1],
  [from, 1],
  [until, 0, 'out'],
];

/** A star lights up: a ring of light, and paw prints that fly apart. */
export function starLightingUp(): EffectPart[] {
  const duration = 0.7;
  const count = 7;
  const prints = Array.from({ length: count }, (_, i): EffectPart => {
    // Subtracting a quarter turn sends the first print straight up. Even indexes become paws and
    // odd ones sparkles, so 7 pieces are 4 paws and 3 sparkles.
    const angle = (i / count) * Math.PI * 2 - Math.PI / 2;
    const offsetAt = (length: number) => ({ x: Math.cos(angle) * length, y: Math.sin(angle) * length });
    // Each piece starts 40 pixels out, so the offsets of 62 and 72 take it to about 102 and 112
    // pixels from the centre. It begins to fade at 0.4 seconds, when the fast part of the flight
    // is over.
    return {
      drawing: i % 2 ? sparkle(18) : at(0, 0, paw('#FFE98A'), 0.7),
      at: [Math.round(Math.cos(angle) * 40), Math.round(Math.sin(angle) * 40)],
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.4 }],
        [0.4, 'out', { ...offsetAt(62), grow: 1.1, turn: 50 }],
        [duration, 'linear', { ...offsetAt(72), grow: 0.5, turn: 70 }],
      ]),
      fade: fadeOut(0.4, duration),
    };
  });
  // The parts vanish in turn: the disc at 0.3 seconds, the ring at 0.5 and the prints at 0.7.
  return [
    {
      drawing: starRing(58, 12),
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.6 }],
        [duration, 'out', { grow: 1.8 }],
      ]),
      fade: fadeOut(0.1, 0.5),
    },
    { drawing: circle(0, 0, 56, gradient(['#FFFFFF', '#FFF6C4'])), fade: fadeOut(0.06, 0.3) },
    ...prints,
  ];
}

const Z_PATH = 'M-8 -9H8L-8 9H8';

/** Letters Z that rise from the sleepwalking marshal. */
export const risingSleepLetters = (): EffectPart[] =>
  [0, 1, 2].map((i): EffectPart => {
    const duration = 2.4;
    const start = i * 0.8;
    // Seconds since the letter last started, wrapped to the loop. Adding `duration` avoids a
    // negative remainder: with `start` = 1.6, time 0 gives 0.8.
    const elapsedAt = (time: number): number => (time - start + duration) % duration;
    // Each `start` must equal one of these times exactly, because the restart is found by
    // `elapsedAt(time) === 0`. For `start` = 0.8 the elapsed times are 1.6, 0, 0.8 and 1.6, so the
    // first and last keys match and the loop closes.
    const keyTimes = [0, 0.8, 1.6, 2.4];
    // The wide dark line under the narrow light one forms an outline. At its restart a letter
    // jumps back to the origin, small and transparent; the check of `time` keeps the key at 0 from
    // being a jump.
    return {
      drawing: line(Z_PATH, '#1B1C55', 9) + line(Z_PATH, '#E8ECFF', 4.4),
      motion: {
        move: keyTimes.map((time) => [
          time,
          elapsedAt(time) * 14,
          -elapsedAt(time) * 26,
          time && elapsedAt(time) === 0 ? 'jump' : 'linear',
        ]),
        size: keyTimes.map((time) => [
          time,
          0.5 + elapsedAt(time) * 0.4,
          0.5 + elapsedAt(time) * 0.4,
          time && elapsedAt(time) === 0 ? 'jump' : 'linear',
        ]),
      },
      fade: keyTimes.map((time) => [
        time,
        elapsedAt(time) === 0 ? 0 : 1,
        time && elapsedAt(time) === 0 ? 'jump' : 'linear',
      ]),
    };
  });

/*
 * Builds the effects for inserted coins and for an opening ball, each a list of drawings with
 * their own motion and fade. The effects are looked up by key, and `kaiqiu` is also the event name
 * that givePrizeAction sends.
 */
import { machineToken } from '../../art/balls';
import { circle, gradient } from '../../art/core';
import { sparkle } from '../../art/marks';
import { appearAt, type EffectPart, type Effects } from '../effects/effect';
import { boneTracks } from '../rig/action';

/**
 * The keys are fractions of this time: a coin that starts at x = -180 is at -63 after 60% of it,
 * then ends at x = 0.
 */
const FLIGHT_DURATION = 0.36;

/** A coin flies from the pressed button into the machine's mouth. */
const flyingCoin = (isGold: boolean, x: number): EffectPart => ({
  drawing: machineToken(isGold),
  at: [0, 380],
  motion: boneTracks(FLIGHT_DURATION, [
    [0, 'linear', { x, y: 290, grow: 0.9, turn: -200 }],
    [FLIGHT_DURATION * 0.6, 'out', { x: x * 0.35, y: -40, grow: 1.3, turn: 60 }],
    [FLIGHT_DURATION, 'in', { grow: 0.5, turn: 200 }],
  ]),
  fade: [
    [0, 1],
    [FLIGHT_DURATION - 0.06, 1],
    [FLIGHT_DURATION, 0],
  ],
});

/**
 * Shared by the flash and the sparkles, so that both end together.
 */
const BURST_DURATION = 0.5;

/** A ball opens at 0, 0. */
const openingBall = (): EffectPart[] => [
  {
    drawing: circle(0, 0, 60, gradient(['#FFFFFF', '#FFF3A0'])),
    motion: boneTracks(BURST_DURATION, [
      [0, 'linear', { grow: 0.4 }],
      [BURST_DURATION, 'out', { grow: 2.4 }],
    ]),
    fade: [
      [0, 0.9],
      [0.2, 0.8],
      [BURST_DURATION, 0],
    ],
  },
  ...Array.from({ length: 10 }, (_, i): EffectPart => {
    // The half step puts the first sparkle at 18 degrees and the others 36 degrees apart.
    const angle = ((i + 0.5) / 10) * Math.PI * 2;
    // Odd sparkles fly farther and are larger, which gives two rings of five.
    const distance = i % 2 ? 170 : 120;
    // A sparkle reaches its full distance at 0.35, then sinks by 20 while it shrinks.
    return {
      drawing: sparkle(i % 2 ? 22 : 16),
      motion: boneTracks(BURST_DURATION, [
        [0, 'linear', { grow: 0.3 }],
        [BURST_DURATION * 0.7, 'out', { x: Math.cos(angle) * distance, y: Math.sin(angle) * distance, turn: 80 }],
        [
          BURST_DURATION,
          'linear',
          { x: Math.cos(angle) * distance, y: Math.sin(angle) * distance + 20, grow: 0.1, turn: 110 },
        ],
      ]),
      fade: appearAt(0.02),
    };
  }),
];

export const machineEffects = (): Effects => ({
  toubi_1: [flyingCoin(false, -180)],
  toubi_2: [flyingCoin(true, 144)],
  kaiqiu: openingBall(),
});

import { at, circle, path } from '../../art/core';
import { boneTracks } from '../rig/action';
import { appearAt, type EffectPart } from './effect';
import { HEADS_FROM_BEHIND } from './headsFromBehind';

/** Time at which the boss lands, in seconds. */
const LANDING_TIME = 0.3;
/** Duration of the whole introduction in seconds. */
export const INTRODUCTION_DURATION = 3.4;

/** Heroes that come up to watch, and duck when the boss lands. */
export const watchingHeroes = (): EffectPart[] =>
  HEADS_FROM_BEHIND.map(([drawing, x, y, scale], i) => ({
    drawing: at(0, 0, drawing, scale),
    at: [x, y],
    motion: boneTracks(INTRODUCTION_DURATION, [
      [0, 'linear', { y: 170 }],
      [0.14 + i * 0.02, 'linear', { y: 170 }],
      [LANDING_TIME, 'out', 0],
      [LANDING_TIME + 0.05, 'out', { y: -34, squash: -0.06 }],
      [LANDING_TIME + 0.2, 'in', { y: 14, squash: 0.1 }],
      [LANDING_TIME + 0.36, 'smooth', i % 2 ? 3 : -3],
      [1.4 + i * 0.07, 'smooth', { y: 5, turn: i % 2 ? -2 : 2 }],
      [2.2 + i * 0.07, 'smooth', { y: -2, turn: i % 2 ? 2 : -2 }],
      [INTRODUCTION_DURATION, 'smooth', { y: 4 }],
    ]),
    // Opacity of the heads. The heads stay invisible until the plate covers the place where they appear.
    fade: appearAt(0.14),
  }));

const CLOD_DRAWING = path('M-9 5L-6 -6L5 -8L10 3L2 8Z', '#B5572C');
const CLOD_POSITIONS = [-250, -190, -120, 130, 200, 255];
const DUST_POSITIONS = [-210, -165, -110, 120, 170, 215];

/** Dust and clods that fly to all sides when the boss lands. */
export const landingDust = (): EffectPart[] => [
  ...DUST_POSITIONS.map((x, i): EffectPart => {
    const start = { x: -x * 0.6, grow: 0.3 };
    return {
      drawing: circle(0, 0, 30 - (i % 3) * 6, '#FFE3A8'),
      at: [x + 50, -84 - (i % 2) * 12],
      motion: boneTracks(INTRODUCTION_DURATION, [
        [0, 'linear', start],
        [LANDING_TIME, 'linear', start],
        [LANDING_TIME + 0.3, 'out', 0],
        [LANDING_TIME + 0.8, 'smooth', { x: x * 0.12, y: -22, grow: 0.3 }],
        [INTRODUCTION_DURATION, 'linear', { x: x * 0.12, y: -22, grow: 0.3 }],
      ]),
      fade: [
        [0, 0],
        [LANDING_TIME, 1, 'jump'],
        [LANDING_TIME + 0.3, 1],
        [LANDING_TIME + 0.8, 0],
      ],
    };
  }),
  ...CLOD_POSITIONS.map((x, i): EffectPart => {
    const start = { x: -x * 0.5, y: 30 };
    const endPose = { x: x * 0.2, y: 30, turn: 200 };
    return {
      drawing: CLOD_DRAWING,
      at: [x + 50, -90],
      motion: boneTracks(INTRODUCTION_DURATION, [
        [0, 'linear', start],
        [LANDING_TIME, 'linear', start],
        [LANDING_TIME + 0.22, 'out', { y: -90 - (i % 3) * 34, turn: 90 }],
        [LANDING_TIME + 0.5, 'in', endPose],
        [INTRODUCTION_DURATION, 'linear', endPose],
      ]),
      fade: [
        [0, 0],
        [LANDING_TIME, 1, 'jump'],
        [LANDING_TIME + 0.46, 1],
        [LANDING_TIME + 0.5, 0],
      ],
    };
  }),
];

/*
 * Builds the animated light on item cells: a lasting frame for rewards to claim, a short burst for
 * new items, and a glint that sweeps across. Each effect is a list of parts from back to front, so
 * the order in the returned arrays decides what covers what. Movement is added to the `at` of a
 * part, so a target position on the cell must have `at` subtracted first. Qualities count from 1,
 * while `QUALITIES` is indexed from 0.
 */
import { circle, gradient, path, rect, stroke } from '../../art/core';
import { sparkle } from '../../art/marks';
import { ORANGE_QUALITY, QUALITIES } from '../../art/palette';
import { type BoneKeyframe, boneTracks, sineKeyframes, toPointKeyframes } from '../rig/action';
import type { Point } from '../rig/figure';
import type { EffectPart } from './effect';

// This file creates effects on an item cell. The cell is 112 × 112 pixels and centred on (0, 0).

const cellFrame = (width: number, color: string, opacity = 1, halfSize = 56) =>
  rect(-halfSize, -halfSize, halfSize * 2, halfSize * 2, halfSize * 0.4, 'none', { ...stroke(color, width), opacity });

/** Light around the cell. It becomes weaker towards the outside. */
const cellHalo = (color: string) =>
  [6, 12, 18, 24].map((width) => cellFrame(width, color, 0.2, 54 + width / 2)).join('');

/**
 * Both axes get the same value, so a sparkle keeps its proportions while its size changes.
 */
const twinkling = (duration: number, lag: number) => ({
  size: toPointKeyframes(sineKeyframes(duration, duration, 0.5, lag, 0.55), (v) => [v, v]),
});

/** Effect for a reward that can be claimed: a pulsing golden frame with two lights running around it. */
export function claimableCell(): EffectPart[] {
  const duration = 1.8;
  const corners: Point[] = [
    [-54, -54],
    [54, -54],
    [54, 54],
    [-54, 54],
  ];
  const createRunningLight = (first: number): EffectPart => {
    const [startX, startY] = corners[first];
    return {
      drawing: [13, 9, 5].map((radius) => circle(0, 0, radius, '#FFFDE0', { opacity: 0.5 })).join(''),
      at: corners[first],
      motion: {
        move: [0, 1, 2, 3, 4].map((step) => {
          // The index wraps after corner 3: a light with `first` = 2 visits corners 2, 3, 0, 1 and
          // 2. Ending where it began lets the loop repeat without a visible jump.
          const [x, y] = corners[(first + step) % 4];
          // The part's `at` already holds the first corner, so that corner is subtracted here.
          // With `first` = 2, step 1 gives a move of -108, 0 at 0.45 seconds.
          return [(step * duration) / 4, x - startX, y - startY, 'linear'] as const;
        }),
      },
    };
  };
  // The two lights start at opposite corners and run at the same speed, so they stay half a lap
  // apart.
  return [
    { drawing: cellHalo('#FFD94A'), fade: sineKeyframes(duration, duration / 2, 0.3, 0, 0.7) },
    { drawing: cellFrame(7, '#FFC52B') + cellFrame(3, '#FFF7B0') },
    createRunningLight(0),
    createRunningLight(2),
    { drawing: sparkle(15), at: [46, -50], motion: twinkling(duration, 0) },
    { drawing: sparkle(11), at: [-48, 46], motion: twinkling(duration, 0.9) },
  ];
}

/** Effect for a new item. `quality` is from 1 (white) to 7 (legend). Better items get more sparks. */
export function newItemCell(quality: number): EffectPart[] {
  const duration = 0.6;
  // A quality of 0 would find no entry here, and destructuring it would throw.
  const { frame: colors } = QUALITIES[quality - 1];
  const count = 2 + quality;
  const sparks = Array.from({ length: count }, (_, i): EffectPart => {
    // The half step spreads the sparks evenly without placing one at angle 0. Quality 2 gives 4
    // sparks, at 45, 135, 225 and 315 degrees.
    const angle = ((i + 0.5) / count) * Math.PI * 2;
    // Flight distances add to the 34 pixels of the start: a spark is about 86 pixels from the
    // centre at 0.5 seconds and 90 at the end.
    return {
      drawing: sparkle(quality > ORANGE_QUALITY ? 17 : 13, colors[0]),
      at: [Math.round(Math.cos(angle) * 34), Math.round(Math.sin(angle) * 34)],
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.3 }],
        [0.5, 'out', { x: Math.cos(angle) * 52, y: Math.sin(angle) * 52, grow: 0.9, turn: 90 }],
        [duration, 'linear', { x: Math.cos(angle) * 56, y: Math.sin(angle) * 56, grow: 0.2, turn: 110 }],
      ]),
      fade: fade(0.3, duration),
    };
  });
  const ring: EffectPart = {
    drawing: cellFrame(12, colors[0]),
    motion: boneTracks(duration, [
      [0, 'linear', { grow: 0.6 }],
      [duration, 'out', { grow: 1.5 }],
    ]),
    fade: fade(0.1, 0.45),
  };
  const flash: EffectPart = { drawing: rect(-58, -58, 116, 116, 24, '#fff'), fade: fade(0.08, 0.26) };
  // The flash covers the ring but stays behind the sparks, and appears only for qualities above
  // `ORANGE_QUALITY`.
  return [ring, ...(quality > ORANGE_QUALITY ? [flash] : []), ...sparks];
}

/**
 * Holds full opacity until `start`, then falls to 0 at `end`. The functions above can use this
 * constant because they are called only after the module has loaded.
 */
const fade = (start: number, end: number): BoneKeyframe[] => [
  [0, 1],
  [start, 1],
  [end, 0, 'out'],
];

/** A glint passes over the item. From orange quality on, the cell glows, too. */
export function itemGlint(quality: number): EffectPart[] {
  const duration = 2.4;
  const { frame: colors } = QUALITIES[quality - 1];
  // The band crosses the cell in the first 0.7 seconds and is transparent by then. This hides the
  // jump back to the left at the end; the remaining 1.7 seconds are a pause between glints.
  const band: EffectPart = {
    drawing: path(
      'M-20 46L4 -46L26 -46L2 46Z',
      gradient(
        [
          [0, '#FFFFFF', 0],
          [0.5, '#FFFFFF', 0.75],
          [1, '#FFFFFF', 0],
        ],
        'right',
      ),
    ),
    motion: boneTracks(duration, [
      [0, 'linear', { x: -32 }],
      [0.7, 'smooth', { x: 30 }],
      [duration, 'jump', { x: -32 }],
    ]),
    fade: [
      [0, 0],
      [0.2, 1],
      [0.5, 1],
      [0.7, 0],
      [duration, 0],
    ],
  };
  const glow: EffectPart = { drawing: cellHalo(colors[0]), fade: sineKeyframes(duration, duration, 0.35, 0, 0.6) };
  // Lags of 0, 0.8 and 1.6 divide the 2.4 seconds into thirds, which keeps the sparkles out of
  // step.
  const sparks: EffectPart[] = [
    { drawing: sparkle(14), at: [44, -46], motion: twinkling(duration, 0) },
    { drawing: sparkle(10), at: [-46, -34], motion: twinkling(duration, 0.8) },
    { drawing: sparkle(12), at: [-40, 46], motion: twinkling(duration, 1.6) },
  ];
  return [...(quality > ORANGE_QUALITY ? [glow] : []), band, ...(quality === 7 ? sparks : [])];
}

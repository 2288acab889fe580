/*
 * Gives gift effects a common visibility window, whose fade-out ends exactly when the part is
 * hidden, and a puff of smoke built on it.
 */
import { circle, ellipse } from '../../../art/core';
import { type BoneKeyframe, boneTracks } from '../../rig/action';
import type { EffectPart } from '../effect';

/** Makes a drawing visible from one time to another, with a fade-out at the end. */
export const visibleBetween = (from: number, until: number, fade = 0.3): Pick<EffectPart, 'fade' | 'seen'> => ({
  fade: [
    [from, 1],
    [until - fade, 1],
    [until, 0, 'linear'],
  ] satisfies BoneKeyframe[],
  seen: [from, until],
});

/**
 * Each row is x, y and radius of one overlapping circle; the flat ellipse then shades the
 * underside.
 */
const smoke = () =>
  [
    [0, 0, 34],
    [-34, 10, 26],
    [32, 12, 28],
    [6, -20, 26],
  ]
    .map(([x, y, r]) => circle(x, y, r, '#FFF6EC'))
    .join('') + ellipse(4, 22, 44, 12, '#E3D3DC', { opacity: 0.8 });

/**
 * Waits at a fifth of its size until start, spreads quickly for 0.4, then drifts, rises by 30 and
 * fades over the remaining 0.6.
 */
export const smokePuff = (x: number, y: number, start: number, drift: number, size = 1): EffectPart => ({
  drawing: smoke(),
  at: [x, y],
  motion: boneTracks(start + 1, [
    [0, 'linear', { grow: 0.2 }],
    [start, 'linear', { grow: 0.2 }],
    [start + 0.4, 'out', { x: drift * 0.7, grow: 1.2 * size }],
    [start + 1, 'linear', { x: drift, y: -30, grow: 1.6 * size }],
  ]),
  ...visibleBetween(start, start + 1, 0.6),
});

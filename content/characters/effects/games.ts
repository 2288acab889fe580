import { at, circle, stroke } from '../../art/core';
import { juiceDrop } from '../../art/fruitPups';
import { bigWord, SILVER_WORD_COLORS } from '../../art/lettering';
import { hitFlash, sparkle } from '../../art/marks';
import { boneTracks } from '../rig/action';
import type { EffectPart, Effects } from './effect';

// This file creates the effects of the mini-games.

const aroundCircle = (count: number, makePart: (angle: number, i: number) => EffectPart) =>
  Array.from({ length: count }, (_, i) => makePart((i * 2 * Math.PI) / count, i));

/** A drawing flies out from the middle and disappears. */
const flyingOut = (drawing: string, angle: number, distance: number, seconds: number): EffectPart => ({
  drawing,
  lean: (angle * 180) / Math.PI + 90,
  motion: boneTracks(seconds, [
    [0, 'linear', { grow: 0.3, x: (Math.cos(angle) * distance) / 3, y: (Math.sin(angle) * distance) / 3 }],
    [seconds, 'out', { grow: 0.8, x: Math.cos(angle) * distance, y: Math.sin(angle) * distance }],
  ]),
  fade: [
    [0, 1],
    [seconds * 0.6, 1, 'linear'],
    [seconds, 0, 'linear'],
  ],
});

const growingDrawing = (drawing: string, from: number, to: number, seconds: number): EffectPart => ({
  drawing,
  motion: boneTracks(seconds, [
    [0, 'linear', { grow: from }],
    [seconds, 'out', { grow: to }],
  ]),
  fade: [
    [0, 0.9],
    [seconds, 0, 'linear'],
  ],
});

/** Duration of the juice spray after two fruits have merged, in seconds. */
const SPRAY_DURATION = 0.45;
export const juiceSpray = (): EffectPart[] => [
  growingDrawing(circle(0, 0, 92, 'none', stroke('#FFFFFF', 14)), 0.7, 1.35, SPRAY_DURATION),
  ...aroundCircle(10, (angle, i) => flyingOut(juiceDrop(), angle, i % 2 ? 150 : 124, SPRAY_DURATION)),
];

const RATING_DURATION = 0.6;
/** Word that rates the player's tap. It pops up at the target ring and rises. */
const risingRating = (word: string): EffectPart => ({
  drawing: word,
  motion: boneTracks(RATING_DURATION, [
    [0, 'linear', { grow: 0.6 }],
    [0.09, 'back', { grow: 1.12 }],
    [0.16, 'smooth', 0],
    [RATING_DURATION, 'in', { y: -34 }],
  ]),
  fade: [
    [0, 1],
    [0.42, 1, 'linear'],
    [RATING_DURATION, 0, 'linear'],
  ],
});

export const ratingEffects = (): Effects => ({
  perfect: [
    ...aroundCircle(8, (angle, i) => flyingOut(sparkle(i % 2 ? 20 : 13), angle, 150, RATING_DURATION)),
    risingRating(bigWord('完美', 66)),
  ],
  good: [risingRating(bigWord('不错', 54))],
  miss: [risingRating(bigWord('哎呀', 46, SILVER_WORD_COLORS))],
});

const HIT_DURATION = 0.3;
/** Effects for toys that land in the opponent's stomach: a light hit and a strong one. */
export const swallowEffects = (): Record<string, EffectPart[]> => ({
  'activity/spine/ui_wsjnanguajizhong_1': [growingDrawing(at(0, 0, hitFlash(44)), 0.4, 1.1, HIT_DURATION)],
  'activity/spine/ui_wsjnanguajizhong_2': [
    growingDrawing(at(0, 0, hitFlash(70)), 0.4, 1.3, HIT_DURATION),
    ...aroundCircle(8, (angle) => flyingOut(sparkle(20), angle, 190, HIT_DURATION)),
  ],
});

import { circle, gradient } from '../../art/core';
import { sparkle, star } from '../../art/marks';
import { boneTracks } from '../rig/action';
import type { EffectPart } from './effect';

// This file creates the effects of a flame. The middle of the flame is at 0, 0.

const SPARK_COLORS = ['#FFF3A0', '#FFC93C', '#FF9A3C'];

/** Sparks that rise past a burning flame, as a loop. */
export function risingSparks(): EffectPart[] {
  const count = 9;
  const duration = 3.6;
  const riseDuration = 1.8;
  return Array.from({ length: count }, (_, i): EffectPart => {
    const start = (i / count) * (duration - riseDuration);
    // Spreads the sparks by the golden ratio, so that sparks that start one after the other don't rise side by side.
    const x = Math.round(((i * 0.618) % 1) * 320 - 160);
    const sway = i % 2 ? 16 : -16;
    return {
      drawing: circle(0, 0, 4 + (i % 3), SPARK_COLORS[i % 3]),
      at: [x, 90],
      motion: boneTracks(duration, [
        [start, 'linear', 0],
        [start + riseDuration / 2, 'smooth', { x: sway, y: -120, grow: 1.2 }],
        [start + riseDuration, 'smooth', { x: -sway, y: -250, grow: 0.4 }],
        [duration, 'jump', 0],
      ]),
      fade: [
        [0, 0],
        [start, 0],
        [start + 0.2, 1],
        [start + riseDuration - 0.4, 0.9],
        [start + riseDuration, 0],
        [duration, 0],
      ],
    };
  });
}

/** A torch catches fire: a flash, and sparks in all directions. */
export function ignitionFlash(): EffectPart[] {
  const duration = 0.9;
  const count = 12;
  const sparks = Array.from({ length: count }, (_, i): EffectPart => {
    const angle = ((i + 0.5) / count) * Math.PI * 2;
    const distance = i % 2 ? 250 : 190;
    const [x, y] = [Math.cos(angle) * distance, Math.sin(angle) * distance * 0.9];
    return {
      drawing: i % 3 ? sparkle(22, SPARK_COLORS[i % 3]) : star(13),
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.3 }],
        [0.45, 'out', { x, y, grow: 1.1, turn: 60 }],
        [duration, 'in', { x: x * 1.08, y: y + 60, grow: 0.2, turn: 120 }],
      ]),
    };
  });
  return [
    {
      drawing: circle(0, 0, 120, gradient(['#FFFFFF', '#FFE98A'])),
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.3 }],
        [0.3, 'out', { grow: 1.5 }],
        [duration, 'linear', { grow: 1.5 }],
      ]),
      fade: [
        [0, 0.9],
        [0.3, 0],
        [duration, 0],
      ],
    },
    ...sparks,
  ];
}

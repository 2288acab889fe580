/*
 * Builds nine small particles that fan out sideways in three staggered waves, each with its own
 * motion and fade, all finished at the common end time.
 */
import { circle, ellipse, gradient, ink } from '../../art/core';
import { sparkle } from '../../art/marks';
import { boneTracks } from '../rig/action';
import type { EffectPart } from './effect';

const DURATION = 0.7;

const bubble = (radius: number): string =>
  circle(0, 0, radius, gradient(['#FFFFFF', '#F3C8FF']), { ...ink(3.6), opacity: 0.92 }) +
  ellipse(-radius * 0.3, -radius * 0.36, radius * 0.3, radius * 0.2, '#fff');

/** Bubbles that rise from a funnel after something was thrown in. */
export const boilingBubbles = (): EffectPart[] =>
  Array.from({ length: 9 }, (_, i): EffectPart => {
    // Runs from -1 at i = 0 through 0 at i = 4 to 1 at i = 8, which makes the fan symmetrical.
    const side = (i - 4) / 4;
    // Gives starts of 0, 0.09 and 0.18. The same i % 3 sets the height, so later waves climb
    // further, to -90, -130 and -170.
    const start = (i % 3) * 0.09;
    return {
      drawing: i % 3 === 1 ? sparkle(20, '#FFF6B8') : bubble(9 + 3 * (i % 4)),
      motion: boneTracks(DURATION, [
        [0, 'linear', { x: 40 * side, y: 20, grow: 0.2 }],
        [start, 'linear', { x: 40 * side, y: 20, grow: 0.2 }],
        [start + 0.24, 'out', { x: 84 * side, y: -60 - 34 * (i % 3) }],
        [DURATION, 'linear', { x: 104 * side, y: -90 - 40 * (i % 3), grow: 1.2 }],
      ]),
      fade: [
        [0, start > 0 ? 0 : 1],
        [start + 0.01, 1, 'jump'],
        [0.5, 1],
        [DURATION, 0, 'out'],
      ],
    };
  });

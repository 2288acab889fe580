/*
 * Builds two separate effects from keyframed parts: a star that lands and bursts, and a glow that
 * sweeps over a card. In the first, the ring and splinters exist from time 0 but stay invisible
 * until `FALL_DURATION`, when the big star reaches the middle. The second doesn't use the shared
 * times and runs on its own, shorter duration.
 */
import { circle, gradient, path, rect, stroke } from '../../art/core';
import { sparkle, star } from '../../art/marks';
import { type BoneKeyframe, boneTracks } from '../rig/action';
import { appearAt, type EffectPart } from './effect';

// This file creates the effects of relic upgrades.

const FALL_DURATION = 0.28;
const DURATION = 1;

/**
 * Hides a part until the star lands. `from` must be later than `FALL_DURATION` to keep the keys in
 * order; the callers pass 0.38 and 0.75.
 */
const fadeOutAfterFall = (from: number, until: number): BoneKeyframe[] => [
  [0, 0],
  [FALL_DURATION, 1, 'jump'],
  [from, 1],
  [until, 0, 'out'],
];

/** A star falls from the sky into the arms of the figure at 0, 0. */
export function fallingStar(): EffectPart[] {
  const count = 10;
  const splinters = Array.from({ length: count }, (_, i): EffectPart => {
    // Ten splinters are 36° apart. The extra 0.3 radians turn the whole circle by about 17°, so
    // none flies exactly along an axis.
    const angle = (i / count) * Math.PI * 2 + 0.3;
    const distance = (length: number) => ({ x: Math.cos(angle) * length, y: Math.sin(angle) * length });
    // The splinters reach 210, 250 or 290 by turns, then drift 40 further while they shrink and
    // fade.
    return {
      drawing: i % 2 ? sparkle(26) : star(13),
      motion: boneTracks(DURATION, [
        [0, 'linear', { grow: 0.3 }],
        [FALL_DURATION, 'jump', { grow: 0.4 }],
        [FALL_DURATION + 0.4, 'out', { ...distance(210 + (i % 3) * 40), grow: 1.1, turn: 80 }],
        [DURATION, 'linear', { ...distance(250 + (i % 3) * 40), grow: 0.5, turn: 120 }],
      ]),
      fade: fadeOutAfterFall(0.75, DURATION),
    };
  });
  return [
    {
      drawing: circle(0, 0, 120, 'none', { ...stroke('#FFF3A0', 22) }),
      motion: boneTracks(DURATION, [
        [0, 'linear', { grow: 0.2 }],
        [FALL_DURATION, 'jump', { grow: 0.4 }],
        [DURATION, 'out', { grow: 2.2 }],
      ]),
      fade: fadeOutAfterFall(FALL_DURATION + 0.1, 0.85),
    },
    ...splinters,
    {
      drawing: star(62),
      motion: boneTracks(DURATION, [
        [0, 'linear', { x: 190, y: -270, grow: 0.7, turn: -200 }],
        [FALL_DURATION, 'in', { grow: 1.2 }],
        [FALL_DURATION + 0.12, 'out', { squash: 0.2, grow: 1.3 }],
        [FALL_DURATION + 0.3, 'back', { grow: 1 }],
        [DURATION, 'in', { grow: 0.2 }],
      ]),
      fade: [
        [0, 1],
        [0.85, 1],
        [DURATION, 0],
      ],
    },
  ];
}

/** Golden glow for a new engraving on a card of 298 × 74, centred at 0, 0. */
export function engravingGlow(): EffectPart[] {
  const duration = 0.7;
  const [width, height] = [298, 74];
  // Widens the box equally on all sides and adds the same amount to the corner radius, so the
  // outlines stay parallel. With 3, the box starts at -152, -40, measures 304 × 80 and has radius
  // 21.
  const glowBox = (extraSize: number, fill: string, more = {}) =>
    rect(
      -width / 2 - extraSize,
      -height / 2 - extraSize,
      width + 2 * extraSize,
      height + 2 * extraSize,
      18 + extraSize,
      fill,
      more,
    );
  // The sparks start from left to right, from 0.08 to 0.36. A start must stay below 0.5, where the
  // fade-out begins, so there is room for 11 sparks at this spacing in time.
  const sparks = Array.from({ length: 8 }, (_, i): EffectPart => {
    const x = -130 + i * 37;
    return {
      drawing: sparkle(i % 2 ? 18 : 12),
      at: [x, i % 2 ? -18 : 20],
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.2 }],
        [0.08 + i * 0.04, 'jump', { grow: 0.3 }],
        [duration, 'out', { y: -38, grow: 1, turn: 90 }],
      ]),
      fade: [...appearAt(0.08 + i * 0.04), [0.5, 1], [duration, 0, 'out']],
    };
  });
  return [
    {
      drawing: glowBox(0, gradient(['#FFF9C8', '#FFC52B'])),
      fade: [
        [0, 1],
        [0.14, 0.9],
        [0.5, 0, 'out'],
      ],
    },
    {
      drawing: path('M-34 40L-6 -40H34L6 40Z', '#FFFFFF', { opacity: 0.85 }),
      motion: boneTracks(duration, [
        [0, 'linear', { x: -130 }],
        [0.42, 'out', { x: 126 }],
        [duration, 'linear', { x: 126 }],
      ]),
      fade: [
        [0, 1],
        [0.3, 1],
        [0.42, 0],
      ],
    },
    {
      drawing: glowBox(3, 'none', stroke('#FFD94A', 7)),
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 1 }],
        [duration, 'out', { grow: 1.08 }],
      ]),
      fade: [
        [0, 1],
        [0.35, 1],
        [duration, 0, 'out'],
      ],
    },
    ...sparks,
  ];
}

/*
 * Draws a paw, a heart and a bone as rows of dots and lets each burst from a rising spark in front
 * of a dark background. The shape functions only compute points, which one helper turns into a
 * drawing; a second helper puts that drawing on a timeline with its spark and flash. All parts
 * share one clock, and the last shape is gone at 2.75, just before the background at 2.8.
 */
import { at, circle, line } from '../../../art/core';
import { sparkle } from '../../../art/marks';
import { glow } from '../../../art/scenery';
import { boneTracks } from '../../rig/action';
import type { EffectPart } from '../effect';
import { visibleBetween } from './giftParts';

/** Sparks along an outline. */
const sparkDots = (points: readonly (readonly [number, number])[], colors: readonly string[]) =>
  points.map(([x, y], i) => circle(x, y, i % 3 ? 7 : 10, colors[i % colors.length])).join('');

/**
 * Dividing by count, not count - 1, leaves out the closing point, which would double the first.
 * That first point lies at the right end: 0, 36 with radii 58 and 44 starts at 58, 36.
 */
const ellipsePoints = (x: number, y: number, rx: number, ry: number, count: number) =>
  Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * Math.PI * 2;
    return [Math.round(x + Math.cos(angle) * rx), Math.round(y + Math.sin(angle) * ry)] as const;
  });

/**
 * The pad and the toes go through one call, so the cycle of sizes and colors runs on across them.
 * With three colors, the large dots always get the first one.
 */
const pawOfSparks = () =>
  sparkDots(
    [
      ...ellipsePoints(0, 36, 58, 44, 14),
      ...ellipsePoints(-76, -26, 20, 26, 7),
      ...ellipsePoints(-28, -66, 20, 27, 7),
      ...ellipsePoints(28, -66, 20, 27, 7),
      ...ellipsePoints(76, -26, 20, 26, 7),
    ],
    ['#FFE14A', '#FFFFFF', '#FFB02E'],
  );

const boneOfSparks = () => {
  // Degrees around a knob centred at 74, -26 with radius 26. For example, -70 gives the point 83,
  // -50.
  const knobAngles = [-160, -115, -70, -25, 20].map((angle) => (angle * Math.PI) / 180);
  const quarterPoints = [
    ...[12, 38].map((x) => [x, -16] as const),
    ...knobAngles.map(
      (angle) => [74 + Math.round(Math.cos(angle) * 26), Math.round(Math.sin(angle) * 26) - 26] as const,
    ),
  ];
  // Mirrors the seven points into four quarters, 28 in all. None lies on an axis, so no two
  // mirrored dots coincide.
  const points = [-1, 1].flatMap((x) =>
    [-1, 1].flatMap((y) => quarterPoints.map(([px, py]) => [x * px, y * py] as const)),
  );
  return at(0, 0, sparkDots(points, ['#9FF3FF', '#FFFFFF', '#5FC6FF']), 1, -24);
};

const heartOfSparks = () =>
  sparkDots(
    Array.from({ length: 26 }, (_, i) => {
      // Heart curve, with y negated because the screen's y grows downwards. At i = 0 it gives 0,
      // -27, the notch, and at i = 13 it gives 0, 92, the tip.
      const t = (i / 26) * Math.PI * 2;
      const y = 13 * Math.cos(t) - 5 * Math.cos(2 * t) - 2 * Math.cos(3 * t) - Math.cos(4 * t);
      return [Math.round(16 * Math.sin(t) ** 3 * 5.4), Math.round(-y * 5.4)] as const;
    }),
    ['#FF7FB0', '#FFFFFF', '#FF5A8A'],
  );

/** Dark background, without which the sparks wouldn't be visible. */
const darkBackground = () => glow(110, '#1B1446', 0.92, 16);

const rocketSpark = () => at(0, 0, sparkle(20, '#FFF6B8')) + line('M0 16V60', '#FFE14A', 7, { opacity: 0.7 });

const FLIGHT_DURATION = 0.45;

/** A firework rocket rises and bursts into a shape of sparks. */
function firework(start: number, x: number, y: number, shape: string): EffectPart[] {
  // Hinge of all three parts: the spark disappears at the moment the flash and the shape appear.
  const burstTime = start + FLIGHT_DURATION;
  return [
    {
      drawing: rocketSpark(),
      at: [x, y],
      motion: boneTracks(burstTime, [
        [0, 'linear', { x: -x * 0.7, y: 320 - y }],
        [start, 'linear', { x: -x * 0.7, y: 320 - y }],
        [burstTime, 'out', 0],
      ]),
      seen: [start, burstTime],
    },
    {
      drawing: circle(0, 0, 60, '#FFFBE8'),
      at: [x, y],
      motion: boneTracks(burstTime + 0.3, [
        [burstTime, 'linear', { grow: 0.3 }],
        [burstTime + 0.3, 'out', { grow: 1.6 }],
      ]),
      fade: [
        [burstTime, 0.9],
        [burstTime + 0.3, 0, 'linear'],
      ],
      seen: [burstTime, burstTime + 0.3],
    },
    {
      drawing: shape,
      at: [x, y],
      motion: boneTracks(burstTime + 1.4, [
        [burstTime, 'linear', { grow: 0.1 }],
        [burstTime + 0.35, 'out', { grow: 0.9 }],
        [burstTime + 1.4, 'linear', { y: 24, grow: 1 }],
      ]),
      ...visibleBetween(burstTime, burstTime + 1.4, 0.6),
    },
  ];
}

/** Fireworks in front of a night sky: a paw, a heart and a bone. */
export const fireworks = (): EffectPart[] => [
  {
    drawing: darkBackground(),
    motion: { size: [[0, 3.3, 3.6]] },
    fade: [
      [0, 0],
      [0.4, 1, 'linear'],
      [2.2, 1],
      [2.8, 0, 'linear'],
    ],
  },
  ...firework(0.2, -92, -140, pawOfSparks()),
  ...firework(0.55, 92, -110, heartOfSparks()),
  ...firework(0.9, 0, 40, boneOfSparks()),
];

/*
 * Draws a sports car with a dog in it and plays its visit: it races in from the left, brakes, hops
 * twice, rolls back a little and shoots off to the right. Speed lines, exhaust and smoke are
 * separate parts whose times follow the car's steps, so a change to the car's timing has to be
 * repeated in them.
 */
import { at, circle, clip, ellipse, gradient, ink, line, path, rect } from '../../../art/core';
import { headWithoutParts } from '../../../art/heads';
import { flame, paw } from '../../../art/marks';
import { STEEL } from '../../../art/palette';
import { boneTracks } from '../../rig/action';
import type { EffectPart } from '../effect';
import { smokePuff, visibleBetween } from './giftParts';

/**
 * Only x varies, since the height is fixed to suit the car's base line. The cross reaches 14 from
 * the centre and stays within the rim of 19.
 */
const carWheel = (x: number) =>
  circle(x, -34, 36, '#3A3348', ink(5.4)) +
  circle(x, -34, 19, gradient(STEEL), ink(4)) +
  line(`M${x - 14} -34H${x + 14}M${x} -48V-20`, '#7F93B4', 5) +
  circle(x, -34, 5, '#E8492F');

/**
 * Closed path that fills the body, clips the stripe and the shine, and is stroked again afterwards
 * because those cover part of the first outline.
 */
const CAR_OUTLINE =
  'M-186 -44C-196 -84 -170 -104 -126 -106L-60 -110H26L84 -98C140 -92 186 -80 194 -52C198 -36 190 -26 176 -26H-168C-180 -26 -184 -34 -186 -44Z';

/** Car that drives to the right. Its wheels stand on y = 0. */
const car = () =>
  path('M-196 -150H-120L-126 -136H-190ZM-172 -136L-164 -100M-140 -136L-140 -104', '#FFC93C', ink()) +
  at(-6, -146, headWithoutParts('corgi_cannon', [], 'happy', 'shout'), 0.92) +
  path('M52 -104L88 -152L100 -148L92 -98Z', '#BFE9FB', ink(4.4)) +
  path(CAR_OUTLINE, gradient(['#FF8A5C', '#E8392F', '#A31F2A']), ink(6)) +
  clip(
    CAR_OUTLINE,
    rect(-200, -74, 400, 10, 0, '#FFD76A') +
      path('M-130 -106C-60 -118 60 -112 120 -94L100 -88C40 -100 -60 -104 -124 -96Z', '#fff', { opacity: 0.45 }),
  ) +
  path(CAR_OUTLINE, 'none', ink(6)) +
  path('M-66 -108C-60 -84 -30 -78 -4 -78S48 -84 54 -104Z', '#5A1A20', ink(4.6)) +
  at(-34, -50, paw('#FFF2C4'), 0.9) +
  ellipse(178, -62, 12, 9, '#FFF6B0', ink(4)) +
  carWheel(-114) +
  carWheel(116);

const exhaust = () => at(0, 0, flame(), [0.8, 1.1], -90);

const speedLines = () => line('M-150 -30H-40M-170 0H-70M-140 30H-20', '#FFFFFF', 8, { opacity: 0.85 });

/** A dog drives past in a sports car. */
export function sportsCar(): EffectPart[] {
  // The car is gone at 2.15 and waits in its end pose. The last puff outlives this value, from
  // 1.69 to 2.69.
  const DURATION = 2.5;
  // The end pose is set at 2.15 and again at the end, which keeps the car off screen instead of
  // letting it move on.
  const [startPose, endPose] = [{ x: -700 }, { x: 760, turn: -7 }];
  // Smoke drifts forwards from 0.4 for the braking and backwards from 1.45 for the start. The
  // exhaust is seen from 1.55 to 2.15 and reaches x 760 at the same time as the car, so it stays
  // behind the tail. Speed lines end at 0.7, when the car has stopped racing.
  return [
    ...[0, 1, 2].map((i) => smokePuff(60 + 46 * i, 128, 0.4 + 0.07 * i, 90)),
    {
      drawing: speedLines(),
      at: [-190, 60],
      motion: boneTracks(0.7, [
        [0, 'linear', { x: -600 }],
        [0.45, 'out', 0],
        [0.7, 'linear', { x: 200 }],
      ]),
      ...visibleBetween(0.05, 0.7, 0.25),
    },
    {
      drawing: exhaust(),
      at: [-206, 84],
      motion: boneTracks(DURATION, [
        [1.55, 'linear', { grow: 0.4 }],
        [1.7, 'back', { x: 10, grow: 2 }],
        [2.15, 'in', { x: 760, grow: 2.2 }],
        [DURATION, 'linear', { x: 760 }],
      ]),
      seen: [1.55, 2.15],
    },
    {
      drawing: car(),
      at: [0, 126],
      motion: boneTracks(DURATION, [
        [0, 'linear', startPose],
        [0.45, 'out', { x: 30, turn: 6 }],
        [0.65, 'smooth', { turn: -2 }],
        [0.8, 'smooth', 0],
        [0.95, 'out', { y: -26, squash: -0.04 }],
        [1.08, 'in', { squash: 0.06 }],
        [1.2, 'out', { y: -14 }],
        [1.32, 'in', { squash: 0.03 }],
        [1.6, 'smooth', { x: -34, turn: 1 }],
        [2.15, 'in', endPose],
        [DURATION, 'linear', endPose],
      ]),
    },
    ...[0, 1, 2, 3].map((i) => smokePuff(-150 + 40 * i, 128, 1.45 + 0.08 * i, -100, 1.2)),
  ];
}

/*
 * Draws a rocket with a dog at its window and animates its arrival, trembling and launch. Ship and
 * fire are separate parts that follow the same steps until launch, so the flame can pulse and
 * flare by itself without leaving the hull. Smoke puffs mark the arrival and the launch.
 */
import { at, circle, clip, gradient, INK, ink, line, path, rect } from '../../../art/core';
import { headWithoutParts } from '../../../art/heads';
import { flame } from '../../../art/marks';
import { BRASS, RED, STEEL } from '../../../art/palette';
import { boneTracks, type PoseStep } from '../../rig/action';
import type { EffectPart } from '../effect';
import { smokePuff } from './giftParts';

/**
 * Used to fill the hull, to clip the paint on it and to draw the outline once more, because the
 * clipped paint covers the inner half of the first stroke.
 */
const HULL_OUTLINE = 'M0 -190C56 -150 72 -70 66 10C64 44 54 76 46 92H-46C-54 76 -64 44 -66 10C-72 -70 -56 -150 0 -190Z';
/**
 * Side is -1 or 1 and mirrors each x coordinate. The fins are drawn before the hull, which hides
 * their inner edges.
 */
const rocketFin = (side: number) =>
  path(
    `M${side * 60} 12C${side * 104} 36 ${side * 112} 84 ${side * 104} 122C${side * 84} 104 ${side * 60} 96 ${side * 44} 92Z`,
    gradient(RED),
    ink(),
  );

/** Rocket that points up. The fire comes out at (0, 100). */
const rocketShip = () =>
  rocketFin(-1) +
  rocketFin(1) +
  path(HULL_OUTLINE, gradient(['#FFFFFF', '#CBD6EC'], 'right'), ink(6)) +
  clip(
    HULL_OUTLINE,
    path('M-80 -200H80V-116C40 -104 -40 -104 -80 -116Z', gradient(['#FF7A5C', '#C4301F'])) +
      line('M-80 -116C-40 -104 40 -104 80 -116', INK, 5) +
      rect(-80, 58, 160, 14, 0, '#E8492F') +
      path('M-80 -200H-34C-50 -100 -50 20 -34 100H-80Z', INK, { opacity: 0.12 }),
  ) +
  path(HULL_OUTLINE, 'none', ink(6)) +
  circle(0, -34, 47, gradient(BRASS), ink()) +
  clip(
    'M-36 -34a36 36 0 1 0 72 0a36 36 0 1 0 -72 0Z',
    circle(0, -34, 36, '#7FD3F6') + at(-2, -22, headWithoutParts('husky_page', ['hat'], 'happy', 'shout'), 0.5),
  ) +
  circle(0, -34, 36, 'none', ink(4.6)) +
  line('M-20 -54a26 26 0 0 1 14 -10', '#fff', 6, { opacity: 0.9 }) +
  path('M-34 92H34L26 108H-26Z', gradient(STEEL), ink());

const rocketFire = () => at(0, 0, flame(), [1.5, -2.2]);

/** The rocket comes up, trembles, and leaves through the top of the screen. */
export function rocket(): EffectPart[] {
  const DURATION = 3;
  // Must stay above 1.205, the time of the last tremble, to keep the steps in order. The launch
  // steps and the second row of smoke move with it.
  const LAUNCH_TIME = 1.3;
  // Twelve jolts, 0.055 apart, that switch between x -5 for even i and x 5 for odd i.
  const trembling = Array.from({ length: 12 }, (_, i): PoseStep => [0.6 + i * 0.055, 'linear', { x: i % 2 ? 5 : -5 }]);
  const poseAboveScreen = { y: -980 };
  const steps: PoseStep[] = [
    [0, 'linear', { y: 620 }],
    [0.5, 'out', 0],
    ...trembling,
    [LAUNCH_TIME, 'smooth', { y: 24, squash: 0.05 }],
  ];
  // Both parts are above the screen at 2.0 and hold that pose to the end. The outer puffs of each
  // row start later, for example 1.35 in the middle and 1.45 at the edges at launch.
  return [
    {
      drawing: rocketFire(),
      at: [0, 150],
      motion: boneTracks(DURATION, [
        ...steps.slice(0, -1).map(([time, ease, pose], i): PoseStep => {
          // Adds a size to each shared pose; the plain 0 turns into an object with grow alone. The
          // crouch step is left out, as the fire replaces it with its own.
          return [time, ease, { ...(typeof pose === 'object' ? pose : {}), grow: i % 2 ? 0.7 : 0.9 }];
        }),
        [LAUNCH_TIME, 'smooth', { y: 10, grow: 0.5 }],
        [LAUNCH_TIME + 0.15, 'out', { y: -20, grow: 1.8 }],
        [LAUNCH_TIME + 0.7, 'in', { ...poseAboveScreen, grow: 2.2 }],
        [DURATION, 'linear', poseAboveScreen],
      ]),
    },
    {
      drawing: rocketShip(),
      at: [0, 40],
      motion: boneTracks(DURATION, [
        ...steps,
        [LAUNCH_TIME + 0.15, 'out', { y: -20, squash: -0.06 }],
        [LAUNCH_TIME + 0.7, 'in', poseAboveScreen],
        [DURATION, 'linear', poseAboveScreen],
      ]),
    },
    ...[-2, -1, 0, 1, 2].map((i) => smokePuff(i * 60, 236 - 10 * Math.abs(i), 0.55 + 0.06 * Math.abs(i), i * 50, 1.1)),
    ...[-2, -1, 0, 1, 2].map((i) => smokePuff(i * 46, 220, LAUNCH_TIME + 0.05 + 0.05 * Math.abs(i), i * 90, 1.6)),
  ];
}

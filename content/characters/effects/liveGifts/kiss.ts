/*
 * Shows a dog that pops up, licks the screen and drops away, leaving a wet trace and rising
 * hearts. Head, tongue, trace and hearts are separate parts on one clock, so the lick looks right
 * only while their times agree: the head swings forward at 0.66, between the tongue's appearance
 * at 0.5 and its full stretch at 0.72.
 */
import { at, clip, ellipse, gradient, ink, line, path } from '../../../art/core';
import { headWithoutParts } from '../../../art/heads';
import { pseudoRandom } from '../../../art/scenery';
import { boneTracks } from '../../rig/action';
import type { EffectPart } from '../effect';
import { visibleBetween } from './giftParts';

/** Head of the dog. Its tongue is a drawing of its own. */
const kissingDog = () => at(0, 0, headWithoutParts('retriever_guard', ['hat'], 'happy', 'shout'), 1.8);

/**
 * Serves as both the shape and the clip of the shading, so the shadow cannot spill over the edge.
 * It reaches upwards from the root at 0, 0, the point that has to stay in the mouth while the
 * tongue grows.
 */
const TONGUE_OUTLINE = 'M-24 0C-28 -90 -70 -200 -62 -300C-58 -372 58 -372 62 -300C70 -200 28 -90 24 0Q0 16 -24 0Z';

/** Tongue with its root at (0, 0). */
const tongue = () =>
  path(TONGUE_OUTLINE, gradient(['#FFA3A8', '#F2717E']), ink(6)) +
  clip(TONGUE_OUTLINE, path('M-80 -380H-36C-52 -240 -16 -100 -10 10H-80Z', '#D94F63', { opacity: 0.35 })) +
  line('M0 -30C-4 -120 4 -200 0 -290', '#C4485C', 6, { opacity: 0.7 }) +
  ellipse(26, -318, 14, 22, '#fff', { opacity: 0.55, transform: 'rotate(24 26 -318)' });

/** Wet trace of the tongue on the screen. */
const wetTrace = () =>
  path('M-58 170C-74 60 -66 -70 -50 -160C-30 -200 40 -196 54 -150C70 -50 66 70 50 176Z', '#E9FAFF', {
    opacity: 0.5,
  }) +
  line('M-34 150C-46 40 -40 -60 -26 -140M14 160C20 60 22 -40 12 -150', '#FFFFFF', 9, { opacity: 0.75 }) +
  ellipse(34, 196, 9, 14, '#E9FAFF', { opacity: 0.7 }) +
  ellipse(-40, 196, 7, 11, '#E9FAFF', { opacity: 0.7 });

const heart = () =>
  path(
    'M0 26C-40 -2 -34 -32 -14 -32C-4 -32 0 -24 0 -20C0 -24 4 -32 14 -32C34 -32 40 -2 0 26Z',
    gradient(['#FF8FA8', '#E8395A']),
    ink(4),
  ) + ellipse(-14, -18, 5, 8, '#fff', { opacity: 0.7, transform: 'rotate(30 -14 -18)' });

/** A kiss: a dog licks the screen. */
export function kiss(): EffectPart[] {
  // Leaves room for the last of the seven hearts, which is visible from 1.34 to 2.44.
  const DURATION = 2.5;
  // Place of the head. The tongue's root is offset from it by 22, 46 and follows any change,
  // unlike the trace.
  const [x, y] = [-140, 190];
  const poseOffScreen = { x: -120, y: 420 };
  const createRisingHeart = (_: unknown, i: number): EffectPart => {
    const start = 0.8 + i * 0.09;
    // Shared by position, drift and turn, so that a heart's movement matches its side. A random
    // value of 0.9 gives 0.4: it is shifted by 20, drifts to x 64 and turns to 12, then to -16.
    const side = pseudoRandom(i, 3) - 0.5;
    return {
      drawing: heart(),
      at: [-90 + 38 * i + 50 * side, 150 - 34 * i + 120 * (pseudoRandom(i, 8) - 0.5)],
      motion: boneTracks(start + 1.1, [
        [0, 'linear', { grow: 0.2 }],
        [start, 'linear', { grow: 0.2 }],
        [start + 0.25, 'back', { y: -40, grow: 1.1 + pseudoRandom(i, 5) * 0.6, turn: 30 * side }],
        [start + 1.1, 'linear', { x: 160 * side, y: -200 - 120 * pseudoRandom(i, 6), grow: 1, turn: -40 * side }],
      ]),
      ...visibleBetween(start, start + 1.1),
    };
  };
  // Trace and tongue have the same lean of 48. The trace starts to show at 0.62, once the tongue
  // is on its way out, and stays until 1.7, when the dog has already left at 1.6.
  return [
    {
      drawing: wetTrace(),
      at: [36, 92],
      lean: 48,
      fade: [
        [0, 0],
        [0.62, 0],
        [0.8, 1, 'linear'],
        [1.7, 1],
        [DURATION, 0, 'linear'],
      ],
    },
    {
      drawing: kissingDog(),
      at: [x, y],
      motion: boneTracks(DURATION, [
        [0, 'linear', poseOffScreen],
        [0.35, 'back', { turn: -6 }],
        [0.5, 'smooth', { x: -12, turn: -14 }],
        [0.66, 'out', { x: 10, y: -8, turn: 4 }],
        [1.1, 'linear', { x: 10, y: -6, turn: 0 }],
        [1.3, 'smooth', { turn: -6 }],
        [1.6, 'in', poseOffScreen],
        [DURATION, 'linear', poseOffScreen],
      ]),
    },
    {
      drawing: tongue(),
      at: [x + 22, y + 46],
      lean: 48,
      motion: boneTracks(1.26, [
        [0, 'linear', { grow: 0.1 }],
        [0.5, 'linear', { grow: 0.1, turn: 14 }],
        [0.72, 'out', { turn: 6 }],
        [0.9, 'smooth', { turn: -8 }],
        [1.08, 'smooth', { turn: 5 }],
        [1.26, 'in', { grow: 0.1 }],
      ]),
      seen: [0.5, 1.26],
    },
    ...Array.from({ length: 7 }, createRisingHeart),
  ];
}

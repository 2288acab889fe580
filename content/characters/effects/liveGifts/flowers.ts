/*
 * Draws a bunch of flowers in two halves with a dog's head between them, then animates the group
 * coming up, waving and sinking again while petals fly off. The two halves share anchor and steps,
 * and must go on doing so to look like one bunch. Petals are independent parts with staggered
 * starts and pseudo-random paths.
 */
import { at, circle, ellipse, gradient, group, INK, ink, line, path } from '../../../art/core';
import { headWithoutParts } from '../../../art/heads';
import { pupPaw } from '../../../art/pup';
import { flower, pseudoRandom } from '../../../art/scenery';
import { boneTracks, type PoseStep } from '../../rig/action';
import type { EffectPart } from '../effect';
import { visibleBetween } from './giftParts';

/**
 * Stem and blossom are each drawn twice, first in ink and then in color on top. The stem's widths
 * of 13 and 6 leave an outline of 3.5 on either side. All stems with the same root start at one
 * point, and the bend scales with x, so a flower at x = 0 gets a straight stem.
 */
const flowerWithStem = (x: number, y: number, size: number, color: string, root = 120) =>
  line(`M0 ${root}Q${x * 0.3} ${root * 0.3} ${x} ${y}`, INK, 13) +
  line(`M0 ${root}Q${x * 0.3} ${root * 0.3} ${x} ${y}`, '#5DA72C', 6) +
  at(x, y, group(flower(INK), ink(3)) + flower(color), size);

/** Back half of a bunch of flowers that a dog has dug out. */
const bunchBack = () =>
  flowerWithStem(-92, -92, 4.4, '#FF8FB8') +
  flowerWithStem(0, -136, 4.8, '#FFC93C') +
  flowerWithStem(96, -88, 4.4, '#C79BFF');

/**
 * A side of 1 or -1 mirrors the leaf, with its tip at x 104 or -104, while both begin and end at
 * 0, 96.
 */
const leaf = (side: number) =>
  path(
    `M0 96C${side * 40} 88 ${side * 96} 60 ${side * 104} 16C${side * 62} 14 ${side * 20} 40 0 96Z`,
    '#6DB945',
    ink(4.6),
  );

/** Front half of the bunch, with earth on its roots and the paws that hold it. */
const bunchFront = () =>
  leaf(-1) +
  leaf(1) +
  flowerWithStem(-62, 18, 3.8, '#FFFFFF') +
  flowerWithStem(64, 22, 3.8, '#FF9C7D') +
  line('M-14 150q-16 14 -12 38M0 150q4 22 -4 48M14 150q14 16 14 36', INK, 9) +
  line('M-14 150q-16 14 -12 38M0 150q4 22 -4 48M14 150q14 16 14 36', '#C9975A', 4) +
  path(
    'M-42 118C-50 146 -30 168 0 168C30 168 50 146 42 118C20 108 -20 108 -42 118Z',
    gradient(['#8F5633', '#5E341E']),
    ink(),
  ) +
  circle(-18, 140, 4, '#B98450') +
  circle(12, 150, 3, '#B98450') +
  at(-40, 116, pupPaw(), 0.8, 12) +
  at(40, 116, pupPaw(), 0.8, -12);

/** Head of the dog that dug out the flowers, with earth on its face. */
const diggingDog = () =>
  at(0, 0, headWithoutParts('retriever_farmer', ['hat'], 'happy', 'shout'), 1.25) +
  at(-8, 18, ellipse(0, 0, 9, 6, '#6B3F24', { opacity: 0.8 }) + circle(16, 4, 4, '#6B3F24', { opacity: 0.8 })) +
  at(26, -70, flower('#FFFFFF'), 2.4);

const petal = (color: string) => path('M0 -11C9 -8 10 6 0 11C-10 6 -9 -8 0 -11Z', color, ink(2.6));

/** A dog comes up with the flowers that it has dug out, waves them and leaves. */
export function flowers(): EffectPart[] {
  // Covers the dog and the bunch, which are below the screen from 2.5. The petals time themselves,
  // and the last one lands at 3.25.
  const DURATION = 3;
  const poseBelowScreen = { y: 520 };
  const bunchSteps: PoseStep[] = [
    [0, 'linear', poseBelowScreen],
    [0.45, 'back', 0],
    [1, 'smooth', { turn: -5 }],
    [1.25, 'smooth', { turn: 6 }],
    [1.5, 'smooth', { turn: -6 }],
    [1.75, 'smooth', { turn: 5 }],
    [2.1, 'smooth', 0],
    [2.5, 'in', poseBelowScreen],
    [DURATION, 'linear', poseBelowScreen],
  ];
  // Holds still and unseen until its start, is flung up within 0.4, and falls past its starting
  // height for the remaining 1.0.
  const createFallingPetal = (_: unknown, i: number): EffectPart => {
    const start = 0.95 + i * 0.06;
    // Widens the value to both directions: 0.25 becomes -0.5, which sends the petal to x -75 and
    // then -110 while it spins to -210.
    const side = pseudoRandom(i, 7) * 2 - 1;
    return {
      drawing: petal(['#FF8FB8', '#FFC93C', '#C79BFF', '#FFFFFF', '#FF9C7D'][i % 5]),
      motion: boneTracks(start + 1.4, [
        [0, 'linear', { y: 20 }],
        [start, 'linear', { y: 20 }],
        [start + 0.4, 'out', { x: 150 * side, y: -150 - 110 * pseudoRandom(i, 2), turn: 120 * side }],
        [start + 1.4, 'in', { x: 220 * side, y: 260, turn: 420 * side }],
      ]),
      ...visibleBetween(start, start + 1.4),
    };
  };
  // The dog becomes visible at 0.7, after the bunch has arrived at 0.45, and pops up to full size
  // by 0.95. The first petal leaves at that same moment.
  return [
    { drawing: bunchBack(), at: [0, 90], motion: boneTracks(DURATION, bunchSteps) },
    {
      drawing: diggingDog(),
      at: [0, 40],
      motion: boneTracks(DURATION, [
        [0, 'linear', { y: 560, grow: 0.5 }],
        [0.7, 'linear', { y: 90, grow: 0.5 }],
        [0.95, 'back', 0],
        [1.25, 'smooth', { turn: -8 }],
        [1.75, 'smooth', { turn: 8 }],
        [2.1, 'smooth', 0],
        [2.5, 'in', poseBelowScreen],
        [DURATION, 'linear', poseBelowScreen],
      ]),
      seen: [0.7, DURATION],
    },
    { drawing: bunchFront(), at: [0, 90], motion: boneTracks(DURATION, bunchSteps) },
    ...Array.from({ length: 16 }, createFallingPetal),
  ];
}

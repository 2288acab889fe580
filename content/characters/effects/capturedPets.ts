import { eyes, fallenCrate, pawWithPlate } from '../../art/cakeTrap';
import { PET_JOBS } from '../../art/workshops';
import { boneTracks } from '../rig/action';
import { STROKE_HIT_TIME, STROKE_SECONDS } from '../rig/workActions';
import type { EffectPart, Effects } from './effect';

// This file creates the effects of captured pets: crumbs from their work, and the cake trap.

/** Distance that each crumb flies, as x and y. */
// biome-ignore format: as many to a line as fit
const CRUMB_OFFSETS = [[-70, -44], [-46, -74], [-16, -58], [20, -80], [48, -52], [74, -34]] as const;

/** Crumbs that fly up each time the pet's paw hits the workpiece at (0, 0). */
const flyingCrumbs = (drawing: string): EffectPart[] =>
  CRUMB_OFFSETS.map(([x, y], i) => ({
    drawing,
    motion: boneTracks(STROKE_SECONDS, [
      [STROKE_HIT_TIME, 'linear', { grow: 0.5 }],
      [STROKE_HIT_TIME + 0.22, 'out', { x, y, turn: 60, grow: 1 + (i % 3) * 0.2 }],
      [STROKE_HIT_TIME + 0.46, 'in', { x: x * 1.4, y: y * 0.2, turn: 130, grow: 0.8 }],
      [STROKE_SECONDS, 'jump', { x: x * 1.4, y: y * 0.2 }],
    ]),
    fade: [
      [0, 0],
      [STROKE_HIT_TIME, 1, 'jump'],
      [STROKE_HIT_TIME + 0.28, 1],
      [STROKE_HIT_TIME + 0.46, 0, 'linear'],
    ],
  }));

const effectFileOf = (job: string) => (job === 'qingjing_06' ? 'qj_06' : job);

const LOOP_DURATION = 2.4;

/** A pet in the trap: the crate shakes, and eyes blink inside. */
function trappedPet(): EffectPart[] {
  const rockingMotion = boneTracks(LOOP_DURATION, [
    [1.2, 'linear', 0],
    [1.28, 'out', { turn: -2, y: -6 }],
    [1.38, 'in', 0],
    [1.46, 'out', { turn: 2, y: -4 }],
    [1.56, 'in', 0],
  ]);
  return [
    { drawing: fallenCrate(), motion: rockingMotion },
    {
      drawing: eyes(true),
      at: [0, -72],
      motion: rockingMotion,
      fade: [
        [0, 1],
        [0.5, 0, 'jump'],
        [0.62, 1, 'jump'],
        [0.8, 0, 'jump'],
        [0.92, 1, 'jump'],
      ],
    },
    {
      drawing: eyes(false),
      at: [0, -72],
      motion: rockingMotion,
      fade: [
        [0, 0],
        [0.5, 1, 'jump'],
        [0.62, 0, 'jump'],
        [0.8, 1, 'jump'],
        [0.92, 0, 'jump'],
      ],
    },
  ];
}

/** A pet has eaten the cake and holds out the empty plate. */
function petWithEmptyPlate(): EffectPart[] {
  const hoppingMotion = boneTracks(LOOP_DURATION, [
    [0.1, 'out', { y: -8, squash: -0.02 }],
    [0.2, 'in', { squash: 0.02 }],
    [0.3, 'smooth', 0],
  ]);
  const plateMotion = boneTracks(LOOP_DURATION, [
    [0, 'linear', { y: 70 }],
    [0.24, 'back', 0],
    [0.7, 'smooth', { turn: -7 }],
    [1, 'smooth', { turn: 7 }],
    [1.3, 'smooth', { turn: -7 }],
    [1.6, 'smooth', 0],
    [2.2, 'in', { y: 70 }],
    [LOOP_DURATION, 'linear', { y: 70 }],
  ]);
  return [
    { drawing: pawWithPlate(), at: [60, -186], motion: plateMotion },
    { drawing: fallenCrate(), motion: hoppingMotion },
    {
      drawing: eyes(true),
      at: [0, -72],
      motion: hoppingMotion,
      fade: [
        [0, 1],
        [1.4, 0, 'jump'],
        [1.54, 1, 'jump'],
      ],
    },
  ];
}

export const PET_EFFECTS: Readonly<Record<string, Effects>> = {
  ...Object.fromEntries(
    Object.entries(PET_JOBS).map(([name, { crumb }]) => [
      `friendPet/ui/spine/${name}/${effectFileOf(name)}`,
      { daiji: flyingCrumbs(crumb) },
    ]),
  ),
  'friendPet/ui/spine/ui_zhuabu/ui_zhuabu': { daiji: trappedPet(), kuqi: petWithEmptyPlate() },
};

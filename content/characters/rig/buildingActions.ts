import { ROLE_ACTION } from '#extension/component/modelEnums';
import { type Action, type PoseKeyframe, poses } from './action';
import { hitFlashPoses, hurtFace, landing } from './hitFlash';
import type { LumpBone } from './softBodyActions';

type FortAction = Action<LumpBone>;

/** Attack of a building, which can't move: its gem gathers light and throws it. */
const blow = (hit: number, height: number): PoseKeyframe<LumpBone>[] => [
  [hit - 0.09, 'out', { body: { squash: 0.06 }, cap: { y: 8, grow: 0.9 }, limbNear: -6, limbFar: 6 }],
  [hit, 'in', { body: { squash: -0.05 }, cap: { y: -height, grow: 1.25 }, limbNear: 10, limbFar: -10 }],
  [hit + 0.16, 'smooth', { body: { squash: 0.02 }, cap: { y: 3 }, limbNear: -3, limbFar: 3 }],
  ...hitFlashPoses(hit),
];

const attack: FortAction = { bones: poses(0.6, blow(0.17, 12)), ...landing(0.17) };

const tremble = (start: number, end: number, force: number): PoseKeyframe<LumpBone>[] =>
  Array.from({ length: Math.round((end - start) / 0.05) }, (_, i) => {
    const x = (i % 2 ? 1 : -1) * force * ((i + 1) * 0.2);
    return [start + i * 0.05, 'smooth', { body: { x }, limbNear: -x * 2, limbFar: x * 2 }];
  });

const skill: FortAction = { bones: poses(1.2, [...tremble(0.05, 0.5, 2), ...blow(0.65, 30)]), ...landing(0.65) };

const hurt: FortAction = {
  bones: poses(0.4, [
    [0.05, 'out', { body: { x: -4 }, lump: -5, cap: { turn: 6, y: -6 }, limbNear: -12, limbFar: 10 }],
    [0.14, 'smooth', { body: { x: 3 }, lump: 3, cap: -4 }],
    [0.24, 'smooth', { lump: -1, limbNear: 4, limbFar: -4 }],
  ]),
  shows: hurtFace(0.3),
};

/** Shakes harder and harder, then sinks into the ground. A building that bursts instead is hidden before that. */
const fall: FortAction = {
  bones: poses(0.9, [
    ...tremble(0.04, 0.5, 3),
    [0.54, 'out', { body: { squash: -0.08 }, lump: 0, cap: { y: -20, turn: 20 }, limbNear: -30, limbFar: 30 }],
    [0.74, 'in', { body: { squash: 0.3 }, lump: 9, cap: { y: 8, turn: 50 }, limbNear: -60, limbFar: 60 }],
    [0.9, 'smooth', { body: { squash: 0.26 }, lump: 8, cap: { y: 6, turn: 46 }, limbNear: -58, limbFar: 58 }],
  ]),
  shows: { eyes: [[0, 'hurt']], mouth: [[0, 'oh']] },
};

/** Actions of towers and crystals, which can't jump like other enemies. */
export const FORT_ACTIONS: Readonly<Record<string, FortAction>> = {
  [ROLE_ACTION.GJ]: attack,
  [ROLE_ACTION.JN]: skill,
  [ROLE_ACTION.SJ]: hurt,
  [ROLE_ACTION.SW]: fall,
};

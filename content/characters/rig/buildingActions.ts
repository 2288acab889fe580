/*
 * Gives buildings their attack, skill, hurt and fall actions on the bones of soft bodies. Since a
 * building stays in place, its cap does the work of a weapon: hitPoses pulls it down, then throws
 * it up at the moment of the hit. tremblePoses adds a growing shake before the skill and the fall.
 * Poses, face and flash all take the same hit time, so they have to be changed together.
 */
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { type Action, animateBones, type PoseKeyframe } from './action';
import { hitFaceAndFlash, hitFlashPoses, hurtFace } from './hitFlash';
import type { SoftBodyBone } from './softBodyActions';

type BuildingAction = Action<SoftBodyBone>;

/** Attack of a building, which can't move: its gem gathers light and throws it. */
const hitPoses = (hitTime: number, height: number): PoseKeyframe<SoftBodyBone>[] => [
  [hitTime - 0.09, 'out', { body: { squash: 0.06 }, cap: { y: 8, grow: 0.9 }, limbNear: -6, limbFar: 6 }],
  [hitTime, 'in', { body: { squash: -0.05 }, cap: { y: -height, grow: 1.25 }, limbNear: 10, limbFar: -10 }],
  [hitTime + 0.16, 'smooth', { body: { squash: 0.02 }, cap: { y: 3 }, limbNear: -3, limbFar: 3 }],
  ...hitFlashPoses(hitTime),
];

const attackAction: BuildingAction = { bones: animateBones(0.6, hitPoses(0.17, 12)), ...hitFaceAndFlash(0.17) };

/**
 * Makes one pose every 0.05 s. Rounding the count absorbs small errors of the division and spans
 * that don't fit exactly: 0.04 to 0.5 gives 9.2 and so 9 poses, the last one at 0.44.
 */
const tremblePoses = (start: number, end: number, strength: number): PoseKeyframe<SoftBodyBone>[] =>
  Array.from({ length: Math.round((end - start) / 0.05) }, (_, i) => {
    // The side changes with each pose while the distance grows by a fifth of `strength`. With a
    // strength of 2 the body moves to -0.4, 0.8, -1.2 and so on, up to -3.6 in the ninth pose.
    const x = (i % 2 ? 1 : -1) * strength * ((i + 1) * 0.2);
    return [start + i * 0.05, 'smooth', { body: { x }, limbNear: -x * 2, limbFar: x * 2 }];
  });

/**
 * The last shake is at 0.45 and the first pose of the hit at 0.56, so the two lists don't overlap.
 * The cap rises by 30 here, against 12 in the normal attack.
 */
const skillAction: BuildingAction = {
  bones: animateBones(1.2, [...tremblePoses(0.05, 0.5, 2), ...hitPoses(0.65, 30)]),
  ...hitFaceAndFlash(0.65),
};

const hurtAction: BuildingAction = {
  bones: animateBones(0.4, [
    [0.05, 'out', { body: { x: -4 }, lump: -5, cap: { turn: 6, y: -6 }, limbNear: -12, limbFar: 10 }],
    [0.14, 'smooth', { body: { x: 3 }, lump: 3, cap: -4 }],
    [0.24, 'smooth', { lump: -1, limbNear: 4, limbFar: -4 }],
  ]),
  shows: hurtFace(0.3),
};

/** Shakes harder and harder, then sinks into the ground. Buildings that burst are hidden before they sink. */
const fallAction: BuildingAction = {
  bones: animateBones(0.9, [
    ...tremblePoses(0.04, 0.5, 3),
    [0.54, 'out', { body: { squash: -0.08 }, lump: 0, cap: { y: -20, turn: 20 }, limbNear: -30, limbFar: 30 }],
    [0.74, 'in', { body: { squash: 0.3 }, lump: 9, cap: { y: 8, turn: 50 }, limbNear: -60, limbFar: 60 }],
    [0.9, 'smooth', { body: { squash: 0.26 }, lump: 8, cap: { y: 6, turn: 46 }, limbNear: -58, limbFar: 58 }],
  ]),
  shows: { eyes: [[0, 'hurt']], mouth: [[0, 'oh']] },
};

/** Actions of towers and crystals, which can't jump like other enemies. */
export const BUILDING_ACTIONS: Readonly<Record<string, BuildingAction>> = {
  [ROLE_ACTION.GJ]: attackAction,
  [ROLE_ACTION.JN]: skillAction,
  [ROLE_ACTION.SJ]: hurtAction,
  [ROLE_ACTION.SW]: fallAction,
};

import { ROLE_POSE } from '#extension/component/modelEnums';
import { type Action, animateBones, type PoseKeyframe } from './action';
import type { BipedBone } from './bipedBones';

/** A pose that doesn't change while it is played. */
const constantPose = (pose: PoseKeyframe<BipedBone>[2]) =>
  animateBones<BipedBone>(
    1,
    [0, 1].map((time) => [time, 'linear', pose] as const),
  );

const LAUGHING_FACE: Action['shows'] = { eyes: [[0, 'happy']], mouth: [[0, 'shout']] };
/**
 * Hides the weapon and the mouth of a dog that holds something with its teeth. The mouth is hidden because the object's
 * picture includes one.
 */
const HIDE_WEAPON_AND_MOUTH: Action['shows'] = { weapon: [[0, null]], mouth: [[0, null]] };
const PAW_IN_FRONT: Action['front'] = [[0, ['armFar', 'pawFar']]];

/** Poses that can be played on top of an action. Each pose names only the bones that it changes. */
export const bipedPoses: Record<string, Action<BipedBone>> = {
  [ROLE_POSE.LAUGH]: { bones: {}, shows: LAUGHING_FACE },
  [ROLE_POSE.EMPTY_PAWS]: { bones: {}, shows: { weapon: [[0, null]] } },
  [ROLE_POSE.HOLD_UP_PRIZE]: {
    bones: constantPose({ armFar: { turn: -64, x: 14, y: -2 } }),
    shows: { ...LAUGHING_FACE, weapon: [[0, null]] },
    front: PAW_IN_FRONT,
  },
  [ROLE_POSE.PULL_ROPE]: {
    bones: constantPose({ armFar: -58, armNear: -20, legFar: -24, legNear: 14, head: -4, cape: -10 }),
    shows: HIDE_WEAPON_AND_MOUTH,
    front: PAW_IN_FRONT,
  },
  [ROLE_POSE.PULLED_BY_ROPE]: {
    bones: constantPose({ head: -62, armFar: -60, armNear: 50, legNear: 30, legFar: -14, cape: 20, tail: -20 }),
    shows: { ...HIDE_WEAPON_AND_MOUTH, eyes: [[0, 'hurt']] },
    front: PAW_IN_FRONT,
  },
  [ROLE_POSE.HANG]: {
    bones: constantPose({
      armNear: { turn: 118, x: -38, y: -62 },
      armFar: { turn: -96, x: 42, y: -62 },
      legNear: 14,
      legFar: -16,
      cape: -8,
    }),
    shows: { ...LAUGHING_FACE, eyes: [[0, 'open']], weapon: [[0, null]] },
  },
};

/** Poses of enemies without arms and neck: only their faces change. */
export const softBodyPoses: Record<string, Action> = {
  [ROLE_POSE.LAUGH]: { bones: {}, shows: { mouth: [[0, 'shout']] } },
  [ROLE_POSE.EMPTY_PAWS]: { bones: {} },
  [ROLE_POSE.HOLD_UP_PRIZE]: { bones: {}, shows: { mouth: [[0, 'shout']] } },
  [ROLE_POSE.PULL_ROPE]: { bones: {}, shows: { mouth: [[0, null]] } },
  [ROLE_POSE.PULLED_BY_ROPE]: { bones: {}, shows: { mouth: [[0, null]], eyes: [[0, 'hurt']] } },
  [ROLE_POSE.HANG]: { bones: {} },
};

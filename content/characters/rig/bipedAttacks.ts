/*
 * Builds the normal attack and the skill of a two-legged character for each weapon style. Both
 * share one plan: body poses common to all styles, with the arm poses of the style spread into
 * them at the moments of drawing back, hitting and following through. Soft parts get a delayed
 * copy of the swing, and createWeaponHit adds face, flash, hit event and drawing order. All of
 * these are timed from the second of the hit, which is repeated in several calls and must stay the
 * same in each.
 */
import type { AttackStyle } from '../draw/weapons';
import {
  type Action,
  animateBones,
  type BoneKeyframe,
  type BoneMotions,
  delayKeyframes,
  type PoseKeyframe,
} from './action';
import type { BipedBone } from './bipedBones';
import { hitFaceAndFlash, hitFlashPoses } from './hitFlash';

type BipedPose = PoseKeyframe<BipedBone>[2];

/** Poses of the arm with the weapon: drawn back, hitting, and following through. */
const SWING_POSES: Record<AttackStyle, readonly [drawn: BipedPose, gone: BipedPose, after: BipedPose]> = {
  slash: [
    { armFar: { turn: -78, x: 8, y: -4 }, weapon: 28 },
    { armFar: { turn: 10, x: 6 }, weapon: 38 },
    { armFar: { turn: 20, x: 4 }, weapon: 48 },
  ],
  thrust: [
    { armFar: { turn: -14, x: -20, y: 2 }, weapon: 74 },
    { armFar: { turn: -26, x: 16 }, weapon: 80 },
    { armFar: { turn: -26, x: 17 }, weapon: 80 },
  ],
  cast: [
    { armFar: { turn: -74, x: 6 }, weapon: 26 },
    { armFar: -36, weapon: 62 },
    { armFar: -30, weapon: 56 },
  ],
  shoot: [
    { armFar: { turn: -18, x: 4 }, weapon: 18 },
    { armFar: { turn: -26, x: -14 }, weapon: 24, hips: -8, head: -4 },
    { armFar: { turn: -20, x: -8 }, weapon: 20, hips: -6 },
  ],
};

/** Distance of the lunge in an attack. Shooters hardly move. */
const LUNGE_DISTANCE: Record<AttackStyle, number> = { slash: 30, thrust: 34, cast: 16, shoot: 6 };

/** Leans back for 80 ms, lunges for 90 ms, then returns to rest. */
export function attackAction(style: AttackStyle): Action<BipedBone> {
  // The poses of the style are spread last below, so they win over the common ones. For 'shoot',
  // the hips turn to -8 at the hit instead of 13 and the head to -4 instead of 3, which makes a
  // recoil out of the lunge.
  const [drawnBack, hitting, followingThrough] = SWING_POSES[style];
  const x = LUNGE_DISTANCE[style];
  // The hit is at 0.17, and this number appears in the swing of the soft parts, the hitting pose,
  // the flash poses and createWeaponHit. Moving only one of them would separate the blow from its
  // flash or its event.
  return {
    bones: {
      ...softPartMotions([0.08, -10], [0.17, 34], [0.3, -14], [0.44, 5], [0.56, 0]),
      ...animateBones<BipedBone>(0.6, [
        [0.08, 'out', { body: { x: -7, squash: 0.06 }, hips: -9, head: -5, armNear: -16, ...drawnBack }],
        [0.17, 'in', { body: { x, squash: -0.05 }, hips: 13, head: 3, legNear: 26, legFar: -24, ...hitting }],
        [0.22, 'smooth', { body: { x, squash: 0.04 }, hips: 14, head: 9, armNear: 40, ...followingThrough }],
        [0.36, 'smooth', { body: { squash: -0.02 }, hips: -3, head: -4, legNear: 0, legFar: 0, armNear: -6 }],
        ...hitFlashPoses(0.17),
      ]),
    },
    ...createWeaponHit(0.17, style),
  };
}

/** Gathers strength, leaps, and strikes from above. */
export function skillAction(style: AttackStyle): Action<BipedBone> {
  // Uses the same arm poses as the normal attack, but holds the drawn-back one from 0.58 to 0.64,
  // while the body is in the air.
  const [drawnBack, hitting, followingThrough] = SWING_POSES[style];
  const x = LUNGE_DISTANCE[style];
  // Kept in a constant because its `shows` and `fades` are needed again below. Spreading is
  // shallow: the `shows` and `fades` written there replace the whole objects, so without spreading
  // the old ones into them, the open mouth, the flash and the bow's drawings would be lost.
  const weaponHit = createWeaponHit(0.72, style);
  // The leap covers part of the lunge before the blow: for 'slash', with a distance of 30, the
  // body is at 7.5, then 10, and at 30 when it hits at 0.72. The aura has faded to 0 at 0.7, the
  // moment it is hidden, so it doesn't vanish abruptly and is gone before the hit.
  return {
    bones: {
      ...softPartMotions([0.36, -8], [0.56, -30], [0.7, 40], [0.9, -14], [1.06, 5], [1.2, 0]),
      ...animateBones<BipedBone>(1.3, [
        [0.2, 'out', { body: { squash: 0.1 }, hips: -4, head: 6, armNear: 24, armFar: 18, aura: { grow: 0.5 } }],
        [
          0.4,
          'smooth',
          {
            body: { squash: 0.14 },
            hips: -6,
            head: 8,
            legNear: 0,
            legFar: 0,
            armFar: 22,
            weapon: 10,
            aura: { grow: 1.1 },
          },
        ],
        [
          0.58,
          'out',
          { body: { x: x / 4, y: -58, squash: -0.08 }, hips: -12, head: -8, legNear: 34, legFar: -20, ...drawnBack },
        ],
        [0.64, 'smooth', { body: { x: x / 3, y: -60, squash: -0.04 }, hips: -14, armNear: -40, ...drawnBack }],
        [0.72, 'in', { body: { x, squash: -0.06 }, hips: 14, head: 6, legNear: 22, legFar: -22, ...hitting }],
        [0.8, 'out', { body: { x, squash: 0.15 }, hips: 15, head: 12, armNear: 44, ...followingThrough }],
        [1.06, 'smooth', { body: { squash: -0.03 }, hips: -3, head: -4, legNear: 0, legFar: 0, armNear: -6 }],
        ...hitFlashPoses(0.72),
      ]),
    },
    ...weaponHit,
    shows: {
      ...weaponHit.shows,
      eyes: [
        [0, 'open'],
        [0.08, 'closed'],
        [0.46, 'open'],
      ],
      aura: [
        [0, 'light'],
        [0.7, null],
      ],
    },
    fades: {
      ...weaponHit.fades,
      aura: [
        [0, 0],
        [0.2, 1],
        [0.46, 1],
        [0.7, 0],
      ],
    },
  };
}

/** How soft parts follow a swing of the body: delay in seconds, and factor for the angle. */
const SOFT_PARTS: readonly (readonly [bone: BipedBone, lag: number, factor: number])[] = [
  ['earNear', 0.03, -0.4],
  ['earFar', 0.04, -0.4],
  ['ribbon', 0.05, -0.5],
  ['tail', 0.03, -0.7],
  ['tailTip', 0.07, -0.6],
  ['cape', 0.03, 0.8],
  ['capeMid', 0.07, 0.7],
  ['capeHem', 0.11, 0.6],
  ['wingNear', 0.02, 0.6],
  ['wingFar', 0.02, -0.6],
];

/**
 * Puts the rest angle at second 0 in front, so callers give only the later swings. Each part gets
 * its own version: a swing of 34 at 0.17 turns the near ear by -13.6 at 0.2 and the hem of the
 * cape by 20.4 at 0.28. Callers spread the result before their own tracks, so that those can
 * replace single bones.
 */
export const softPartMotions = (...swing: BoneKeyframe[]): BoneMotions<BipedBone> =>
  Object.fromEntries(
    SOFT_PARTS.map(([bone, delay, factor]) => [bone, { turn: delayKeyframes([[0, 0], ...swing], delay, factor) }]),
  );

/**
 * Face, flash and weapon for a hit at second `hitTime`. Around that time, the arm with the weapon is drawn in front of
 * the head.
 */
function createWeaponHit(hitTime: number, style: AttackStyle): Omit<Action, 'bones'> {
  // `shows` is taken out because it gets merged below; `rest` holds the fades and the hit event.
  const { shows, ...rest } = hitFaceAndFlash(hitTime);
  // The bow stays empty for 0.36 s after the shot, from 0.17 to 0.53 in a normal attack. The names
  // match the drawings that bipedFigure gives to a weapon with a `spent` drawing.
  const bowDrawings = [
    [0, 'loaded'],
    [hitTime, 'spent'],
    [hitTime + 0.36, 'loaded'],
  ] as const;
  // For other styles the condition is false, and spreading false adds nothing, so the weapon keeps
  // its one drawing. `front` lists names of parts, not bones. In a normal attack it applies from
  // 0.03 to 0.34; `hitTime` must be above 0.14, or the change would come before the action starts.
  return {
    ...rest,
    shows: { ...shows, ...(style === 'shoot' && { weapon: bowDrawings }) },
    front: [
      [0, []],
      [hitTime - 0.14, ['armFar', 'weapon', 'pawFar', 'strike']],
      [hitTime + 0.17, []],
    ],
  };
}

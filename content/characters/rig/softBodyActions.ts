/*
 * Creates the animations that enemies without a neck share. Looping motions are built from sine
 * waves, while hops, attacks and reactions are lists of poses at given seconds. The gait chooses
 * the way of moving and adds a drift to the idle animation of floating enemies; the other actions
 * are the same for all gaits. Attack and skill share one lunge, which takes its start time and
 * height as parameters. `softBodyActions` gathers the results under the keys of `ROLE_ACTION`.
 */
import { ROLE_ACTION } from '#extension/component/modelEnums';
import {
  type Action,
  animateBones,
  type BoneMotions,
  type PoseKeyframe,
  sineKeyframes,
  toPointKeyframes,
} from './action';
import { hitFaceAndFlash, hitFlashPoses, hurtFace } from './hitFlash';

export type Gait = 'hop' | 'float' | 'roll';

/**
 * A figure needn't have all of these bones: foam defines no limb joints, and only the vacuum has
 * wheels. Shared tracks can therefore name bones that a figure lacks.
 */
export type SoftBodyBone =
  'body' | 'lump' | 'face' | 'cap' | 'limbNear' | 'limbFar' | 'wheelNear' | 'wheelFar' | 'strike';
type SoftBodyAction = Action<SoftBodyBone>;

/**
 * Twice the 1.6 seconds of the breathing waves, so that two breaths fill the loop and its end
 * meets its start. Change both together.
 */
const IDLE_DURATION = 3.2;

/** Breathes like jelly: upper parts move a little later than lower ones. */
const breathingTracks: BoneMotions<SoftBodyBone> = {
  lump: { size: toPointKeyframes(sineKeyframes(IDLE_DURATION, 1.6, 0.028), (v) => [1 - v, 1 + v]) },
  face: { move: toPointKeyframes(sineKeyframes(IDLE_DURATION, 1.6, 1.4, 0.1), (v) => [v / 2, -v]) },
  cap: {
    turn: sineKeyframes(IDLE_DURATION, IDLE_DURATION, 3, 0.2),
    move: toPointKeyframes(sineKeyframes(IDLE_DURATION, 1.6, 2.4, 0.16), (v) => [0, -v]),
  },
  limbNear: { turn: sineKeyframes(IDLE_DURATION, 1.6, 5, 0.1) },
  limbFar: { turn: sineKeyframes(IDLE_DURATION, 1.6, -3, 0.25) },
};

/**
 * For gaits other than "float", the condition is false and spreading it adds no track. The eyes
 * close for 0.12 seconds, once per loop.
 */
const idleAction = (gait: Gait): SoftBodyAction => ({
  bones: {
    ...breathingTracks,
    ...(gait === 'float' && {
      body: { move: toPointKeyframes(sineKeyframes(IDLE_DURATION, IDLE_DURATION, 6, 0.2, -8), (v) => [0, v]) },
    }),
  },
  shows: {
    eyes: [
      [0, 'open'],
      [2.4, 'closed'],
      [2.52, 'open'],
    ],
  },
});

const HOP_DURATION = 0.56;
/**
 * Crouches, rises by 26, then stretches slightly on the way down. The cap and limbs move against
 * the body's phase: the cap sinks by 5 in the crouch and lifts by 7 in the air, which makes them
 * look loose.
 */
const hopTracks = animateBones<SoftBodyBone>(HOP_DURATION, [
  [0.1, 'out', { body: { squash: 0.14 }, cap: { y: 5 }, limbNear: 10, limbFar: -10 }],
  [0.3, 'out', { body: { y: -26, squash: -0.1 }, lump: 5, cap: { y: -7 }, limbNear: -18, limbFar: 18 }],
  [0.46, 'in', { body: { squash: -0.04 }, lump: -2, cap: { y: -4 }, limbNear: 6, limbFar: -6 }],
]);

/**
 * These entries are built when the module loads, before execution reaches `createWheelTurn` below.
 * That works because function declarations are hoisted; as a `const` arrow function it would have
 * to stand above. While rolling, the lump bounces with a period of 0.25, twice per turn of the
 * wheels.
 */
const MOVE_ACTIONS: Record<Gait, SoftBodyAction> = {
  hop: { bones: hopTracks },
  float: {
    bones: {
      body: { move: toPointKeyframes(sineKeyframes(0.8, 0.8, 5, 0, -10), (v) => [0, v]) },
      lump: { turn: sineKeyframes(0.8, 0.8, 3, 0.1, 8) },
      cap: { turn: sineKeyframes(0.8, 0.8, 4, 0.2, -6) },
      limbNear: { turn: sineKeyframes(0.8, 0.4, 12, 0, 14) },
      limbFar: { turn: sineKeyframes(0.8, 0.4, 12, 0.1, 14) },
    },
  },
  roll: {
    bones: {
      wheelNear: { turn: createWheelTurn(0.5) },
      wheelFar: { turn: createWheelTurn(0.5) },
      lump: {
        turn: sineKeyframes(0.5, 0.5, 1.5, 0, 3),
        move: toPointKeyframes(sineKeyframes(0.5, 0.25, 1.6), (v) => [0, v]),
      },
      limbFar: { turn: sineKeyframes(0.5, 0.5, 5, 0.1) },
    },
  },
};

/** Creates one full turn of a wheel in four steps. With fewer steps, the wheel could turn backwards. */
function createWheelTurn(duration: number) {
  // For a duration of 0.5, the keys are 0, 90, 180, 270 and 360 degrees at 0, 0.125, 0.25, 0.375
  // and 0.5 seconds. Linear steps keep the speed even, and 360 looks like 0, so the loop has no
  // visible jump.
  return [0, 1, 2, 3, 4].map((quarter) => [(quarter * duration) / 4, quarter * 90, 'linear'] as const);
}

/** Leans back, then lunges forward. */
const lungePoses = (start: number, height: number): PoseKeyframe<SoftBodyBone>[] => [
  [
    start,
    'out',
    { body: { x: -8, y: -height / 4, squash: 0.1 }, lump: -12, cap: { turn: -8, y: 3 }, limbFar: -24, limbNear: -14 },
  ],
  [
    start + 0.09,
    'in',
    { body: { x: 30, y: -height / 3, squash: -0.1 }, lump: 14, cap: { turn: 10, y: -6 }, limbFar: 8 },
  ],
  [
    start + 0.14,
    'out',
    { body: { x: 32, squash: 0.14 }, lump: 12, face: { x: 3, y: 3 }, cap: { turn: 14, y: 6 }, limbNear: 16 },
  ],
  [
    start + 0.3,
    'smooth',
    { body: { squash: -0.04 }, lump: -3, face: { y: -1 }, cap: { turn: -6, y: -3 }, limbFar: -4, limbNear: -4 },
  ],
  ...hitFlashPoses(start + 0.09),
];

/**
 * The lunge starts at 0.08 and its flash poses 0.09 later, so the face and flash get 0.17. If the
 * start changes, this number must change with it.
 */
const attackAction: SoftBodyAction = { bones: animateBones(0.6, lungePoses(0.08, 30)), ...hitFaceAndFlash(0.17) };

/**
 * Crouches deeper and deeper while trembling 3 to each side, then makes the same lunge from a
 * greater height: with 130, the body is at y = -130 / 3, about -43, instead of -10 in the plain
 * attack. The flash time is again the start plus 0.09: 0.56 + 0.09 = 0.65.
 */
const skillAction: SoftBodyAction = {
  bones: animateBones(1.2, [
    [0.14, 'out', { body: { squash: 0.16 }, cap: { y: 6 }, lump: 0, limbNear: 12, limbFar: 0 }],
    [0.2, 'smooth', { body: { x: -3, squash: 0.18 } }],
    [0.26, 'smooth', { body: { x: 3, squash: 0.19 } }],
    [0.32, 'smooth', { body: { x: -3, squash: 0.2 } }],
    [0.38, 'smooth', { body: { x: 3, squash: 0.2 }, cap: { y: 8 }, limbNear: 16, limbFar: 0 }],
    ...lungePoses(0.56, 130),
  ]),
  ...hitFaceAndFlash(0.65),
};

/**
 * The second pose swings the lump, cap and limbs past their rest position, to the opposite side of
 * the first, so the blow seems to wobble through the body.
 */
const hurtAction: SoftBodyAction = {
  bones: animateBones(0.4, [
    [0.05, 'out', { body: { x: -8, squash: 0.1 }, lump: -8, cap: { turn: -14, y: -6 }, limbNear: -16, limbFar: 14 }],
    [0.2, 'smooth', { body: { x: -3, squash: -0.05 }, lump: 3, cap: { turn: 6, y: 2 }, limbNear: 5, limbFar: -5 }],
  ]),
  shows: hurtFace(0.3),
};

/** Jumps with fright, then melts into a flat heap. */
const fallAction: SoftBodyAction = {
  bones: animateBones(0.9, [
    [
      0.12,
      'out',
      { body: { x: -12, y: -20, squash: -0.14 }, lump: -14, cap: { turn: -12, y: -16 }, limbNear: -20, limbFar: 20 },
    ],
    [0.34, 'in', { body: { x: -20, squash: 0 }, lump: -6, cap: { turn: 6, y: -4 } }],
    [0.46, 'out', { body: { x: -20, squash: 0.4 }, lump: 0, cap: { turn: 16, y: 8 } }],
    [0.6, 'smooth', { body: { x: -20, squash: 0.3 }, cap: { turn: 10, y: 4 } }],
    [0.9, 'smooth', { body: { x: -20, squash: 0.38 }, lump: 0, cap: { turn: 14, y: 6 }, limbNear: -30, limbFar: 30 }],
  ]),
  shows: { eyes: [[0, 'hurt']], mouth: [[0, 'oh']] },
};

/**
 * The move, attack, skill, hurt and fall actions are the same objects for every figure, so callers
 * mustn't modify them. The fall has its last pose at its full length of 0.9 seconds, so it ends as
 * a flat heap instead of standing up again.
 */
export const softBodyActions = (gait: Gait): Record<string, SoftBodyAction> => ({
  [ROLE_ACTION.DJ]: idleAction(gait),
  [ROLE_ACTION.PB]: MOVE_ACTIONS[gait],
  [ROLE_ACTION.GJ]: attackAction,
  [ROLE_ACTION.JN]: skillAction,
  [ROLE_ACTION.SJ]: hurtAction,
  [ROLE_ACTION.SW]: fallAction,
});

/*
 * Defines how a two-legged character stands, runs, gets hurt, falls and cheers, and collects these
 * actions with the attacks under the keys of ROLE_ACTION. Steady motion is made of sine waves that
 * share one duration and differ in delay, so that loose parts trail behind the body. One-off
 * motion is made of timed poses, with softPartMotions adding the swing of ears, tail and cape.
 * Where tracks are spread into one object, a later entry for a bone replaces the earlier one
 * completely.
 */
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { AttackStyle } from '../draw/weapons';
import {
  type Action,
  animateBones,
  type BoneTracks,
  type PoseKeyframe,
  sineKeyframes,
  toPointKeyframes,
} from './action';
import { attackAction, skillAction, softPartMotions } from './bipedAttacks';
import type { BipedBone } from './bipedBones';
import { hurtFace } from './hitFlash';

type BipedAction = Action<BipedBone>;

/**
 * Seconds in one round of standing still. The wave lengths used with it, 3.2, 1.6 and 0.64, fit
 * into it one, two and five times, so the waves end where they began. A new duration or wave
 * length has to keep that.
 */
const IDLE_DURATION = 3.2;

/**
 * Width and height get the same value, so a spark keeps its shape. It swings by 0.4 around 0.6,
 * from 0.2 to 1, and so never disappears completely.
 */
const twinkleSize = (delay: number) =>
  toPointKeyframes(sineKeyframes(IDLE_DURATION, 1.6, 0.4, delay, 0.6), (v) => [v, v]);

/**
 * Breathing runs upwards through the body with growing delays: torso 0.4, head 0.5, arms 0.55 and
 * weapon 0.7. The constants next to `v` keep the motion on one side of rest: the neck moves by
 * -0.8 - v with v between -0.8 and 0.8, so it rises by up to 1.6 and never sinks below its joint.
 * The cape's delays grow towards the hem in the same way, which makes a wave run down the cloth.
 */
const idleAction: BipedAction = {
  bones: {
    torso: { size: toPointKeyframes(sineKeyframes(IDLE_DURATION, 1.6, 0.0125, 0.4), (v) => [1 - v / 2, 1.0125 + v]) },
    neck: { move: toPointKeyframes(sineKeyframes(IDLE_DURATION, 1.6, 0.8, 0.4), (v) => [0, -0.8 - v]) },
    head: {
      move: toPointKeyframes(sineKeyframes(IDLE_DURATION, 1.6, 1, 0.5), (v) => [0, -1 - v]),
      turn: sineKeyframes(IDLE_DURATION, IDLE_DURATION, 1.6, 0.3),
    },
    armNear: { turn: sineKeyframes(IDLE_DURATION, 1.6, 3, 0.55) },
    armFar: { turn: sineKeyframes(IDLE_DURATION, 1.6, -2.4, 0.55) },
    weapon: { turn: sineKeyframes(IDLE_DURATION, 1.6, 1.6, 0.7) },
    tail: { turn: sineKeyframes(IDLE_DURATION, 0.64, 10) },
    tailTip: { turn: sineKeyframes(IDLE_DURATION, 0.64, 8, 0.1) },
    cape: { turn: sineKeyframes(IDLE_DURATION, 1.6, 2, 0.2, 1) },
    capeMid: { turn: sineKeyframes(IDLE_DURATION, 1.6, 3.5, 0.45) },
    capeHem: { turn: sineKeyframes(IDLE_DURATION, 1.6, 5, 0.7) },
    ribbon: { turn: sineKeyframes(IDLE_DURATION, 1.6, 5, 0.3) },
    wingNear: { turn: sineKeyframes(IDLE_DURATION, 1.6, 7, 0.1) },
    wingFar: { turn: sineKeyframes(IDLE_DURATION, 1.6, -7, 0.1) },
    sparkNear: { size: twinkleSize(0) },
    sparkFar: { size: twinkleSize(0.5) },
    sparkLow: { size: twinkleSize(1) },
    // Now and then an ear twitches.
    ...animateBones<BipedBone>(IDLE_DURATION, [
      [1.9, 'linear', { earNear: 0 }],
      [1.98, 'out', { earNear: -10, earFar: 0 }],
      [2.06, 'smooth', { earNear: 4, earFar: 8 }],
      [2.16, 'smooth', { earNear: -5, earFar: -3 }],
      [2.3, 'smooth', { earNear: 0, earFar: 0 }],
    ]),
  },
  shows: {
    eyes: [
      [0, 'open'],
      [2.7, 'closed'],
      [2.83, 'open'],
    ],
  },
};

/**
 * Seconds for two steps, one with each leg. The body bounces with half this length, once for each
 * step.
 */
const RUN_CYCLE = 0.48;
/**
 * The lift runs a quarter of a cycle apart from the swing, so the foot moves in a loop instead of
 * back and forth on one line. With `v` between -4 and 4, v - 4 lies between -8 and 0, so the leg
 * is lifted but never pushed below its rest position.
 */
const legTracks = (delay: number): BoneTracks => ({
  turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE, 40, delay),
  move: toPointKeyframes(sineKeyframes(RUN_CYCLE, RUN_CYCLE, 4, delay + RUN_CYCLE / 4), (v) => [0, v - 4]),
});

/**
 * The far leg is half a cycle, 0.24 s, behind the near leg, and the near arm swings against the
 * near leg. The last argument of many waves shifts their middle: the cape swings by 4 around 20,
 * so it streams out behind instead of hanging. The body gets narrower by the same amount as it
 * gets taller, which looks like springing.
 */
const runAction: BipedAction = {
  bones: {
    body: {
      move: toPointKeyframes(sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 4.5, 0.03), (v) => [0, -4.5 - v]),
      size: toPointKeyframes(sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 0.03, 0.03), (v) => [1 - v, 1 + v]),
    },
    hips: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE, 2, 0, 9) },
    head: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 2.5, 0.08, -5) },
    legNear: legTracks(0),
    legFar: legTracks(RUN_CYCLE / 2),
    armNear: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE, 34, RUN_CYCLE / 2, 10) },
    armFar: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE, 10, 0, -6) },
    weapon: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE, 5, 0.06, 6) },
    tail: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 9, 0, -12) },
    tailTip: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 10, 0.05, -8) },
    earNear: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 6, 0.06, -7) },
    earFar: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 6, 0.08, -7) },
    cape: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 4, 0.04, 20) },
    capeMid: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 8, 0.09, 12) },
    capeHem: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 12, 0.14, 8) },
    ribbon: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 9, 0.06) },
    wingNear: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE, 14, 0, 6) },
    wingFar: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE, -14, 0, -6) },
  },
};

/** Runs ahead of the others and points forward. */
export const chargeAction: BipedAction = {
  bones: {
    ...runAction.bones,
    armFar: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE / 2, 5, 0, -44) },
    weapon: { turn: sineKeyframes(RUN_CYCLE, RUN_CYCLE, 4, 0.06, 24) },
  },
  shows: { mouth: [[0, 'shout']] },
};

/**
 * The soft parts swing at 0.06, just after the body is knocked back at 0.05. The hurt face ends at
 * 0.3, before the action's 0.4 s are over.
 */
const hurtAction: BipedAction = {
  bones: {
    ...softPartMotions([0.06, -22], [0.2, 10], [0.34, 0]),
    ...animateBones<BipedBone>(0.4, [
      [0.05, 'out', { body: { x: -8, squash: 0.07 }, hips: -10, head: -9, armNear: 30, armFar: -24, weapon: -12 }],
      [0.2, 'smooth', { body: { x: -3, squash: -0.02 }, hips: 3, head: 4, armNear: -4, armFar: 4, weapon: 4 }],
    ]),
  },
  shows: hurtFace(0.3),
};

/**
 * The feet are knocked away and the body falls. It doesn't move backwards, because the units in the last row would
 * leave the screen.
 */
const fallAction: BipedAction = {
  bones: animateBones<BipedBone>(0.9, [
    [0.1, 'out', { body: { x: -4, y: -14, turn: -12 }, head: -12, legNear: -20, legFar: -34 }],
    [0.22, 'smooth', { body: { x: 16, y: -60, turn: -44 }, earNear: 16, earFar: 16, tail: 20, cape: -20 }],
    [0.38, 'in', { body: { x: 50, y: -72, turn: -84 }, head: -4, earNear: -12, earFar: -12 }],
    [0.46, 'out', { body: { x: 54, y: -84, turn: -80 }, legNear: -40, legFar: -52, earNear: 6, earFar: 6 }],
    [0.56, 'in', { body: { x: 54, y: -74, turn: -88 }, head: -8, legNear: -10, legFar: -26 }],
    [0.9, 'smooth', { body: { x: 54, y: -74, turn: -88 }, head: -8, armNear: 84, armFar: -100, weapon: -34 }],
    [0.9, 'smooth', { legNear: -14, legFar: -30, earNear: 0, earFar: 0, tail: 24, cape: -10 }],
  ]),
  shows: { eyes: [[0, 'hurt']], mouth: [[0, 'oh']] },
};

/** Seconds for two hops of joy and a pause. The arms stay up. */
const CHEER_DURATION = 1.5;
/**
 * One hop from `start`: crouch, highest point at 0.28, landing at 0.44, upright at 0.54. The
 * second hop therefore starts at 0.54. The two entries for the highest point share a time but name
 * different bones, so neither overrides the other.
 */
const hopPoses = (start: number): PoseKeyframe<BipedBone>[] => [
  [
    start + 0.1,
    'out',
    { body: { squash: 0.11 }, head: 5, legNear: 0, legFar: 0, armNear: 84, armFar: { turn: -54, x: 8 }, weapon: 52 },
  ],
  [start + 0.28, 'out', { body: { y: -44, squash: -0.07 }, head: -7, legNear: 22, legFar: -20 }],
  [start + 0.28, 'out', { armNear: 112, armFar: { turn: -84, x: 8 }, weapon: 84 }],
  [
    start + 0.44,
    'in',
    { body: { squash: 0.09 }, head: 4, legNear: 0, legFar: 0, armNear: 90, armFar: { turn: -60, x: 8 }, weapon: 56 },
  ],
  [start + 0.54, 'smooth', { body: 0, head: 0 }],
];
/**
 * Used for both the first and the last pose of the cheer, so the arms end exactly where they began
 * and the action can repeat without a jerk.
 */
const ARMS_UP_POSE: PoseKeyframe<BipedBone>[2] = { armNear: 98, armFar: { turn: -68, x: 8 }, weapon: 64 };

/**
 * The swing times 0.1, 0.28 and 0.44 are those of the hop, and 0.64, 0.82 and 0.98 are the same
 * plus 0.54, so they have to change together with hopPoses. The tail comes last on purpose: its
 * wagging replaces the track that softPartMotions made for it, while the tip of the tail keeps
 * that track.
 */
const cheerAction: BipedAction = {
  bones: {
    ...softPartMotions(
      [0.1, -8],
      [0.28, 26],
      [0.44, -20],
      [0.64, -8],
      [0.82, 26],
      [0.98, -20],
      [1.2, 6],
      [CHEER_DURATION, 0],
    ),
    ...animateBones<BipedBone>(CHEER_DURATION, [
      [0, 'linear', ARMS_UP_POSE],
      ...hopPoses(0),
      ...hopPoses(0.54),
      [CHEER_DURATION, 'smooth', ARMS_UP_POSE],
    ]),
    tail: { turn: sineKeyframes(CHEER_DURATION, CHEER_DURATION / 5, 16) },
  },
  shows: { eyes: [[0, 'happy']], mouth: [[0, 'shout']] },
  front: [[0, ['armFar', 'weapon', 'pawFar', 'armNear', 'pawNear']]],
};

/**
 * Only the attack and the skill are built for the style. The other actions are single objects
 * shared by all two-legged characters, so changing one in place would change it for everyone.
 */
export const bipedActions = (style: AttackStyle): Record<string, BipedAction> => ({
  [ROLE_ACTION.DJ]: idleAction,
  [ROLE_ACTION.PB]: runAction,
  [ROLE_ACTION.GJ]: attackAction(style),
  [ROLE_ACTION.JN]: skillAction(style),
  [ROLE_ACTION.SJ]: hurtAction,
  [ROLE_ACTION.SW]: fallAction,
  [ROLE_ACTION.QZ]: cheerAction,
});

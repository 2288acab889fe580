import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { AttackStyle } from '../draw/weapons';
import { type Action, type BoneTracks, type PoseKeyframe, poses, spread, wave } from './action';
import { attack, skill, softPartMotions } from './bipedAttacks';
import type { BipedBone } from './bipedBones';
import { hurtFace } from './hitFlash';

type BipedAction = Action<BipedBone>;

const REST = 3.2;

const twinkle = (lag: number) => spread(wave(REST, 1.6, 0.4, lag, 0.6), (v) => [v, v]);

const idle: BipedAction = {
  bones: {
    torso: { size: spread(wave(REST, 1.6, 0.0125, 0.4), (v) => [1 - v / 2, 1.0125 + v]) },
    neck: { move: spread(wave(REST, 1.6, 0.8, 0.4), (v) => [0, -0.8 - v]) },
    head: {
      move: spread(wave(REST, 1.6, 1, 0.5), (v) => [0, -1 - v]),
      turn: wave(REST, REST, 1.6, 0.3),
    },
    armNear: { turn: wave(REST, 1.6, 3, 0.55) },
    armFar: { turn: wave(REST, 1.6, -2.4, 0.55) },
    weapon: { turn: wave(REST, 1.6, 1.6, 0.7) },
    tail: { turn: wave(REST, 0.64, 10) },
    tailTip: { turn: wave(REST, 0.64, 8, 0.1) },
    cape: { turn: wave(REST, 1.6, 2, 0.2, 1) },
    capeMid: { turn: wave(REST, 1.6, 3.5, 0.45) },
    capeHem: { turn: wave(REST, 1.6, 5, 0.7) },
    ribbon: { turn: wave(REST, 1.6, 5, 0.3) },
    wingNear: { turn: wave(REST, 1.6, 7, 0.1) },
    wingFar: { turn: wave(REST, 1.6, -7, 0.1) },
    sparkNear: { size: twinkle(0) },
    sparkFar: { size: twinkle(0.5) },
    sparkLow: { size: twinkle(1) },
    // Now and then an ear twitches.
    ...poses<BipedBone>(REST, [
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

const STEP = 0.48;
const stride = (lag: number): BoneTracks => ({
  turn: wave(STEP, STEP, 40, lag),
  move: spread(wave(STEP, STEP, 4, lag + STEP / 4), (v) => [0, v - 4]),
});

const run: BipedAction = {
  bones: {
    body: {
      move: spread(wave(STEP, STEP / 2, 4.5, 0.03), (v) => [0, -4.5 - v]),
      size: spread(wave(STEP, STEP / 2, 0.03, 0.03), (v) => [1 - v, 1 + v]),
    },
    hips: { turn: wave(STEP, STEP, 2, 0, 9) },
    head: { turn: wave(STEP, STEP / 2, 2.5, 0.08, -5) },
    legNear: stride(0),
    legFar: stride(STEP / 2),
    armNear: { turn: wave(STEP, STEP, 34, STEP / 2, 10) },
    armFar: { turn: wave(STEP, STEP, 10, 0, -6) },
    weapon: { turn: wave(STEP, STEP, 5, 0.06, 6) },
    tail: { turn: wave(STEP, STEP / 2, 9, 0, -12) },
    tailTip: { turn: wave(STEP, STEP / 2, 10, 0.05, -8) },
    earNear: { turn: wave(STEP, STEP / 2, 6, 0.06, -7) },
    earFar: { turn: wave(STEP, STEP / 2, 6, 0.08, -7) },
    cape: { turn: wave(STEP, STEP / 2, 4, 0.04, 20) },
    capeMid: { turn: wave(STEP, STEP / 2, 8, 0.09, 12) },
    capeHem: { turn: wave(STEP, STEP / 2, 12, 0.14, 8) },
    ribbon: { turn: wave(STEP, STEP / 2, 9, 0.06) },
    wingNear: { turn: wave(STEP, STEP, 14, 0, 6) },
    wingFar: { turn: wave(STEP, STEP, -14, 0, -6) },
  },
};

/** Runs ahead of the others and points forward. */
export const charge: BipedAction = {
  bones: {
    ...run.bones,
    armFar: { turn: wave(STEP, STEP / 2, 5, 0, -44) },
    weapon: { turn: wave(STEP, STEP, 4, 0.06, 24) },
  },
  shows: { mouth: [[0, 'shout']] },
};

const hurt: BipedAction = {
  bones: {
    ...softPartMotions([0.06, -22], [0.2, 10], [0.34, 0]),
    ...poses<BipedBone>(0.4, [
      [0.05, 'out', { body: { x: -8, squash: 0.07 }, hips: -10, head: -9, armNear: 30, armFar: -24, weapon: -12 }],
      [0.2, 'smooth', { body: { x: -3, squash: -0.02 }, hips: 3, head: 4, armNear: -4, armFar: 4, weapon: 4 }],
    ]),
  },
  shows: hurtFace(0.3),
};

/** The feet are knocked away and the body falls on the spot, so that even the last row stays on the screen. */
const fall: BipedAction = {
  bones: poses<BipedBone>(0.9, [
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
const CHEER = 1.5;
const hop = (start: number): PoseKeyframe<BipedBone>[] => [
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
const armsUp: PoseKeyframe<BipedBone>[2] = { armNear: 98, armFar: { turn: -68, x: 8 }, weapon: 64 };

const cheer: BipedAction = {
  bones: {
    ...softPartMotions([0.1, -8], [0.28, 26], [0.44, -20], [0.64, -8], [0.82, 26], [0.98, -20], [1.2, 6], [CHEER, 0]),
    ...poses<BipedBone>(CHEER, [[0, 'linear', armsUp], ...hop(0), ...hop(0.54), [CHEER, 'smooth', armsUp]]),
    tail: { turn: wave(CHEER, CHEER / 5, 16) },
  },
  shows: { eyes: [[0, 'happy']], mouth: [[0, 'shout']] },
  front: [[0, ['armFar', 'weapon', 'pawFar', 'armNear', 'pawNear']]],
};

export const bipedActions = (style: AttackStyle): Record<string, BipedAction> => ({
  [ROLE_ACTION.DJ]: idle,
  [ROLE_ACTION.PB]: run,
  [ROLE_ACTION.GJ]: attack(style),
  [ROLE_ACTION.JN]: skill(style),
  [ROLE_ACTION.SJ]: hurt,
  [ROLE_ACTION.SW]: fall,
  [ROLE_ACTION.QZ]: cheer,
});

import { ROLE_ACTION } from '#extension/component/modelEnums';
import { type Action, type Motions, type PoseKeyframe, poses, spread, wave } from './action';
import { hitFlashPoses, hurtFace, landing } from './hitFlash';

export type Gait = 'hop' | 'float' | 'roll';

export type LumpBone = 'body' | 'lump' | 'face' | 'cap' | 'limbNear' | 'limbFar' | 'wheelNear' | 'wheelFar' | 'strike';
type LumpAction = Action<LumpBone>;

const REST = 3.2;

/** Breathes like jelly: upper parts move a little later than lower ones. */
const breathing: Motions<LumpBone> = {
  lump: { size: spread(wave(REST, 1.6, 0.028), (v) => [1 - v, 1 + v]) },
  face: { move: spread(wave(REST, 1.6, 1.4, 0.1), (v) => [v / 2, -v]) },
  cap: {
    turn: wave(REST, REST, 3, 0.2),
    move: spread(wave(REST, 1.6, 2.4, 0.16), (v) => [0, -v]),
  },
  limbNear: { turn: wave(REST, 1.6, 5, 0.1) },
  limbFar: { turn: wave(REST, 1.6, -3, 0.25) },
};

const idle = (gait: Gait): LumpAction => ({
  bones: {
    ...breathing,
    ...(gait === 'float' && {
      body: { move: spread(wave(REST, REST, 6, 0.2, -8), (v) => [0, v]) },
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

const HOP = 0.56;
const hop = poses<LumpBone>(HOP, [
  [0.1, 'out', { body: { squash: 0.14 }, cap: { y: 5 }, limbNear: 10, limbFar: -10 }],
  [0.3, 'out', { body: { y: -26, squash: -0.1 }, lump: 5, cap: { y: -7 }, limbNear: -18, limbFar: 18 }],
  [0.46, 'in', { body: { squash: -0.04 }, lump: -2, cap: { y: -4 }, limbNear: 6, limbFar: -6 }],
]);

const MOVES: Record<Gait, LumpAction> = {
  hop: { bones: hop },
  float: {
    bones: {
      body: { move: spread(wave(0.8, 0.8, 5, 0, -10), (v) => [0, v]) },
      lump: { turn: wave(0.8, 0.8, 3, 0.1, 8) },
      cap: { turn: wave(0.8, 0.8, 4, 0.2, -6) },
      limbNear: { turn: wave(0.8, 0.4, 12, 0, 14) },
      limbFar: { turn: wave(0.8, 0.4, 12, 0.1, 14) },
    },
  },
  roll: {
    bones: {
      wheelNear: { turn: rolling(0.5) },
      wheelFar: { turn: rolling(0.5) },
      lump: { turn: wave(0.5, 0.5, 1.5, 0, 3), move: spread(wave(0.5, 0.25, 1.6), (v) => [0, v]) },
      limbFar: { turn: wave(0.5, 0.5, 5, 0.1) },
    },
  },
};

/** One full turn in quarters. With longer steps, the wheel could turn back instead of forward. */
function rolling(duration: number) {
  return [0, 1, 2, 3, 4].map((quarter) => [(quarter * duration) / 4, quarter * 90, 'linear'] as const);
}

/** Leans back, then lunges forward. */
const blow = (start: number, height: number): PoseKeyframe<LumpBone>[] => [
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

const attack: LumpAction = { bones: poses(0.6, blow(0.08, 30)), ...landing(0.17) };

const skill: LumpAction = {
  bones: poses(1.2, [
    [0.14, 'out', { body: { squash: 0.16 }, cap: { y: 6 }, lump: 0, limbNear: 12, limbFar: 0 }],
    [0.2, 'smooth', { body: { x: -3, squash: 0.18 } }],
    [0.26, 'smooth', { body: { x: 3, squash: 0.19 } }],
    [0.32, 'smooth', { body: { x: -3, squash: 0.2 } }],
    [0.38, 'smooth', { body: { x: 3, squash: 0.2 }, cap: { y: 8 }, limbNear: 16, limbFar: 0 }],
    ...blow(0.56, 130),
  ]),
  ...landing(0.65),
};

const hurt: LumpAction = {
  bones: poses(0.4, [
    [0.05, 'out', { body: { x: -8, squash: 0.1 }, lump: -8, cap: { turn: -14, y: -6 }, limbNear: -16, limbFar: 14 }],
    [0.2, 'smooth', { body: { x: -3, squash: -0.05 }, lump: 3, cap: { turn: 6, y: 2 }, limbNear: 5, limbFar: -5 }],
  ]),
  shows: hurtFace(0.3),
};

/** Jumps with fright, then melts into a flat heap. */
const fall: LumpAction = {
  bones: poses(0.9, [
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

export const lumpActions = (gait: Gait): Record<string, LumpAction> => ({
  [ROLE_ACTION.DJ]: idle(gait),
  [ROLE_ACTION.PB]: MOVES[gait],
  [ROLE_ACTION.GJ]: attack,
  [ROLE_ACTION.JN]: skill,
  [ROLE_ACTION.SJ]: hurt,
  [ROLE_ACTION.SW]: fall,
});

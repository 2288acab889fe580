import { ROLE_JOB } from '#extension/component/modelEnums';
import { type Action, animateBones, sineKeyframes, toPointKeyframes } from './action';
import type { BipedBone } from './bipedBones';

// A character who works behind a counter is shown twice: the body behind the counter, and the working paw in front of
// it.

/** Seconds per stroke of the working paw. The animation of the work has the same length. */
export const STROKE_SECONDS = 1.2;
export const STROKE_HIT_TIME = 0.66;

const HAPPY_FACE: Action['shows'] = { eyes: [[0, 'happy']], mouth: [[0, 'shout']] };
const hideParts = (...parts: readonly string[]): Action['shows'] =>
  Object.fromEntries(parts.map((part) => [part, [[0, null]]] as const));

const WORKING_PAW = ['armNear', 'pawNear'];
/** Legs, which are hidden because they would show below the counter. */
const LEG_PARTS = ['legFar', 'legNear'];
/** All parts that a dog can have, except the working paw. */
// biome-ignore format: as many to a line as fit
const OTHER_PARTS = [
  'sparkNear', 'sparkFar', 'sparkLow', 'wingFar', 'wingNear', 'pennants', 'tail', 'cape', ...LEG_PARTS, 'torso', 'armFar',
  'weapon', 'pawFar', 'collar', 'ribbon', 'earFar', 'earNear', 'head', 'mouth', 'eyes', 'hat',
];

/** The body moves down with the working paw, while the other paw waves a tool. */
const workingBodyAction: Action<BipedBone> = {
  bones: {
    ...animateBones<BipedBone>(STROKE_SECONDS, [
      [0, 'linear', { body: { y: -4 }, head: -3, armFar: { turn: -62, x: 12 }, weapon: 52 }],
      [
        STROKE_HIT_TIME - 0.2,
        'smooth',
        { body: { y: -10, squash: -0.02 }, head: -6, armFar: { turn: -70, x: 12 }, weapon: 44 },
      ],
      [STROKE_HIT_TIME, 'in', { body: { y: 4, squash: 0.04 }, head: 5, armFar: { turn: -54, x: 12 }, weapon: 62 }],
      [STROKE_HIT_TIME + 0.14, 'smooth', { earNear: -10, earFar: 10, body: { y: 2, squash: 0.02 } }],
      [
        STROKE_SECONDS,
        'smooth',
        { earNear: 0, earFar: 0, body: { y: -4 }, head: -3, armFar: { turn: -62, x: 12 }, weapon: 52 },
      ],
    ]),
    tail: { turn: sineKeyframes(STROKE_SECONDS, STROKE_SECONDS / 2, 12) },
  },
  shows: { ...HAPPY_FACE, ...hideParts(...WORKING_PAW, ...LEG_PARTS) },
  front: [[0, ['armFar', 'weapon', 'pawFar']]],
};

const workingPawAction: Action<BipedBone> = {
  bones: animateBones<BipedBone>(STROKE_SECONDS, [
    [0, 'linear', { armNear: { x: 2, y: -3, turn: 16, grow: 1.2 } }],
    [STROKE_HIT_TIME - 0.2, 'smooth', { armNear: { y: -12, turn: 46, grow: 1.2 } }],
    [STROKE_HIT_TIME, 'in', { armNear: { x: 4, y: 3, turn: -6, grow: 1.34 } }],
    [STROKE_HIT_TIME + 0.2, 'linear', { armNear: { x: 4, y: 3, turn: -6, grow: 1.34 } }],
    [STROKE_SECONDS, 'smooth', { armNear: { x: 2, y: -3, turn: 16, grow: 1.2 } }],
  ]),
  shows: hideParts(...OTHER_PARTS),
  events: [[STROKE_HIT_TIME, 'hit']],
};

const NAP_DURATION = 3.2;

/** Sleeps when the day's work is done. */
const napAction: Action<BipedBone> = {
  bones: {
    body: { move: toPointKeyframes(sineKeyframes(NAP_DURATION, NAP_DURATION, 2, 0, 14), (y) => [0, y]) },
    neck: { turn: sineKeyframes(NAP_DURATION, NAP_DURATION, 2, 0.2, -12) },
    head: { turn: sineKeyframes(NAP_DURATION, NAP_DURATION, 2.4, 0.3, -12) },
  },
  shows: {
    eyes: [[0, 'closed']],
    mouth: [
      [0, 'rest'],
      [NAP_DURATION / 2, 'oh'],
    ],
    ...hideParts(...WORKING_PAW, ...LEG_PARTS, 'weapon'),
  },
};

export const workActions: Record<string, Action<BipedBone>> = {
  [ROLE_JOB.WORK]: workingBodyAction,
  [ROLE_JOB.WORKING_PAW]: workingPawAction,
  [ROLE_JOB.NAP]: napAction,
};

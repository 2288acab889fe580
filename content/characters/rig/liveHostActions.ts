import { ROLE_ACTION } from '#extension/component/modelEnums';
import { type Action, animateBones, sineKeyframes, toPointKeyframes } from './action';
import type { BipedBone } from './bipedBones';

// This file creates the animations of a host who sells goods on camera. The view places the goods in the raised paw.

const LOOP_DURATION = 3.6;

const PAW_UP = { turn: -84, x: 18, y: -6, grow: 1.4 } as const;
const PAW_DOWN = { turn: 30, x: 10, y: 20, grow: 1.4 } as const;
const PAW_IN_FRONT: Action['front'] = [[0, ['armFar', 'pawFar']]];

/** Wind from the left: ears, ribbon and tail stream to the right. */
const windTracks = (duration: number): Action<BipedBone>['bones'] => ({
  earNear: { turn: sineKeyframes(duration, duration / 8, 18, 0, -12) },
  earFar: { turn: sineKeyframes(duration, duration / 9, 11, 0.1, -52) },
  ribbon: { turn: sineKeyframes(duration, duration / 9, 6, 0, 8) },
  tail: { turn: sineKeyframes(duration, duration / 6, 12) },
});

const talkAction: Action<BipedBone> = {
  bones: {
    ...windTracks(LOOP_DURATION),
    torso: { size: toPointKeyframes(sineKeyframes(LOOP_DURATION, 1.8, 0.0125, 0.4), (v) => [1 - v / 2, 1.0125 + v]) },
    neck: { move: toPointKeyframes(sineKeyframes(LOOP_DURATION, 0.9, 1.6), (v) => [0, -1.6 - v]) },
    head: { turn: sineKeyframes(LOOP_DURATION, LOOP_DURATION, 5, 0.3) },
    ...animateBones<BipedBone>(LOOP_DURATION, [
      [0, 'linear', { armFar: PAW_UP, armNear: 0 }],
      [0.5, 'smooth', { armNear: 34 }],
      [0.8, 'smooth', { armNear: 16 }],
      [1.1, 'smooth', { armNear: 40 }],
      [1.7, 'smooth', { armNear: 0 }],
      [LOOP_DURATION, 'linear', { armFar: PAW_UP, armNear: 0 }],
    ]),
  },
  shows: {
    eyes: [
      [0, 'happy'],
      [1.9, 'open'],
      [2.9, 'happy'],
    ],
    mouth: [0, 0.3, 0.5, 0.9, 1.1, 1.4, 1.9, 2.2, 2.4, 2.8].map((time, i) => [time, i % 2 ? 'oh' : 'shout'] as const),
  },
  front: PAW_IN_FRONT,
};

/** The paw goes below the table and comes up again with other goods. */
const changeGoodsAction: Action<BipedBone> = {
  bones: {
    ...windTracks(0.6),
    ...animateBones<BipedBone>(0.6, [
      [0, 'linear', { armFar: PAW_UP, head: 0, neck: 0 }],
      [0.2, 'in', { armFar: PAW_DOWN, head: 10, neck: { y: 8 } }],
      [0.28, 'linear', { armFar: PAW_DOWN }],
      [0.48, 'back', { armFar: PAW_UP, head: -6, neck: { y: -5 } }],
      [0.6, 'smooth', { armFar: PAW_UP, head: 0, neck: 0 }],
    ]),
  },
  shows: {
    eyes: [[0, 'happy']],
    mouth: [
      [0, 'oh'],
      [0.28, 'shout'],
    ],
  },
  front: PAW_IN_FRONT,
};

/** During a power cut, without lamp and wind: the host stands still and blinks. */
const powerCutAction: Action<BipedBone> = {
  bones: {
    head: { turn: sineKeyframes(1.6, 1.6, 4) },
    earNear: { turn: sineKeyframes(1.6, 1.6, 2, 0.2) },
    earFar: { turn: sineKeyframes(1.6, 1.6, 2, 0.2) },
    armFar: { turn: [[0, 0]] },
  },
  shows: {
    eyes: [
      [0, 'open'],
      [0.7, 'closed'],
      [0.8, 'open'],
    ],
    mouth: [[0, 'oh']],
  },
};

/** Animations of a live stream's host. The client plays "huanhuo" and "tingdian" by name, so don't rename them. */
export const LIVE_HOST_ACTIONS: Record<string, Action> = {
  [ROLE_ACTION.DJ]: talkAction,
  huanhuo: changeGoodsAction,
  tingdian: powerCutAction,
};

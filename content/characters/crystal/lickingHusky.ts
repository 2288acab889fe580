import { gapingMouth, tongue, wideEyes } from '../../art/crystalCave';
import { figureOf } from '../figures';
import { type Action, animateBones, boneTracks, sineKeyframes, toPointKeyframes } from '../rig/action';
import type { Figure, Point } from '../rig/figure';
import { characterOf } from '../roster';

/** Position of the husky's mouth when he stands upright. */
const MOUTH_POSITION: Point = [14, -98];
/** Angle in degrees at which the husky leans back to pull his tongue off the crystal. */
const LEAN_ANGLE = -15;

const PULL_DURATION = 2.4;
const tongueStretch = toPointKeyframes(sineKeyframes(PULL_DURATION, 1.2, 0.03), (value) => [1 + value, 1 - value]);

/** Idle animation: the husky keeps pulling at his stuck tongue. */
const pullAction: Action = {
  bones: {
    body: { turn: sineKeyframes(PULL_DURATION, 1.2, 1.4, 0.1, LEAN_ANGLE) },
    tongue: { size: tongueStretch },
    tail: { turn: sineKeyframes(PULL_DURATION, 0.3, 12) },
    armNear: { turn: sineKeyframes(PULL_DURATION, 0.6, 16, 0, 20) },
    armFar: { turn: sineKeyframes(PULL_DURATION, 0.6, -16, 0.1, -20) },
  },
};

const SHAKE_DURATION = 0.5;

/** Animation for a hit on the crystal: the hit shakes the husky from the tongue to the ears. */
const shakeAction: Action = {
  bones: {
    ...animateBones(SHAKE_DURATION, [
      [0, 'linear', { body: LEAN_ANGLE }],
      [0.05, 'out', { body: { turn: LEAN_ANGLE - 5, x: -4 }, head: -8, earNear: -26, earFar: 26 }],
      [0.13, 'smooth', { body: { turn: LEAN_ANGLE + 4, x: 4 }, head: 7, earNear: 22, earFar: -22 }],
      [0.22, 'smooth', { body: { turn: LEAN_ANGLE - 3, x: -2 }, head: -5, earNear: -16, earFar: 16 }],
      [0.34, 'smooth', { body: LEAN_ANGLE + 1, head: 2, earNear: 6, earFar: -6 }],
      [SHAKE_DURATION, 'smooth', { body: LEAN_ANGLE }],
    ]),
    tongue: { size: toPointKeyframes(sineKeyframes(SHAKE_DURATION, 0.125, 0.16, 0, 1), (value) => [2 - value, value]) },
  },
};

const TUMBLE_DURATION = 1.5;

/**
 * Animation for the moment when the crystal breaks: the husky falls backwards, sits down, shakes his head, and finds
 * the next crystal.
 */
const tumbleAction: Action = {
  bones: {
    ...animateBones(TUMBLE_DURATION, [
      [0, 'linear', { body: LEAN_ANGLE }],
      [
        0.12,
        'out',
        { body: { turn: -50, x: 20, y: -34 }, head: -16, armNear: 70, armFar: -90, legFar: -40, legNear: -20 },
      ],
      [
        0.3,
        'in',
        { body: { turn: -84, x: 74, y: -44 }, head: -8, armNear: 84, armFar: -100, legFar: -60, legNear: -40 },
      ],
      [0.38, 'out', { body: { turn: -78, x: 80, y: -54 } }],
      [0.46, 'in', { body: { turn: -84, x: 82, y: -44 } }],
      [0.8, 'linear', { body: { turn: -84, x: 82, y: -44 }, armNear: 84, armFar: -100, legFar: -50, legNear: -34 }],
      [
        1.06,
        'smooth',
        { body: { turn: 8, x: 10, y: -8, squash: -0.05 }, head: 4, armNear: 0, armFar: 0, legFar: 0, legNear: 0 },
      ],
      [1.22, 'smooth', { body: { turn: 6, squash: 0.04 } }],
      [TUMBLE_DURATION, 'smooth', { body: LEAN_ANGLE }],
    ]),
    tongue: boneTracks(TUMBLE_DURATION, [
      [1.22, 'jump', { grow: 0.2 }],
      [TUMBLE_DURATION, 'back', { grow: 1 }],
    ]),
  },
  shows: {
    tongue: [
      [0, null],
      [1.22, 'out'],
    ],
    eyes: [
      [0, 'hurt'],
      [1.06, 'wide'],
    ],
  },
};

/** Husky whose tongue is frozen to the crystal. */
export function lickingHusky(): Figure {
  const { bones, parts } = figureOf(characterOf('husky_page'));
  const removedParts = ['weapon', 'strike', 'aura'];
  return {
    units: 1,
    bones: [...bones, { name: 'tongue', parent: 'root', at: TONGUE_POSITION }],
    parts: [
      ...parts
        .filter(({ name }) => !removedParts.includes(name))
        .map((part) => {
          if (part.name === 'eyes') {
            return { ...part, drawing: { wide: wideEyes(), hurt: (part.drawing as Record<string, string>).hurt } };
          }
          return part.name === 'mouth' ? { ...part, drawing: gapingMouth() } : part;
        }),
      { name: 'tongue', bone: 'tongue', drawing: { out: tongue() }, at: TONGUE_POSITION },
    ],
    actions: { daiji: pullAction, qiao: shakeAction, dao: tumbleAction },
  };
}

const LEAN_RADIANS = (LEAN_ANGLE * Math.PI) / 180;
/** Position of the husky's mouth when he leans back. */
const TONGUE_POSITION: Point = [
  MOUTH_POSITION[0] * Math.cos(LEAN_RADIANS) - MOUTH_POSITION[1] * Math.sin(LEAN_RADIANS),
  MOUTH_POSITION[0] * Math.sin(LEAN_RADIANS) + MOUTH_POSITION[1] * Math.cos(LEAN_RADIANS),
];

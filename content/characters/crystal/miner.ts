import { pickaxe } from '../../art/crystalCave';
import { figureOf } from '../figures';
import { animateBones } from '../rig/action';
import { softPartMotions } from '../rig/bipedAttacks';
import type { BipedBone } from '../rig/bipedBones';
import type { Figure } from '../rig/figure';
import { characterOf } from '../roster';

/** Time at which the pickaxe hits, in seconds. */
const HIT_TIME = 0.14;
/** Time at which the animation ends, in seconds. */
const END_TIME = 0.46;

/** Dalmatian with a pickaxe instead of his fire axe. */
export function miner(): Figure {
  const { bones, parts, actions } = figureOf(characterOf('dalmatian_fire'));
  return {
    units: 1,
    bones,
    parts: parts
      .filter(({ name }) => name !== 'strike' && name !== 'aura')
      .map((part) => (part.name === 'weapon' ? { ...part, drawing: pickaxe() } : part)),
    actions: {
      daiji: actions.daiji,
      qiao: {
        bones: {
          ...softPartMotions([0.07, -10], [HIT_TIME, 34], [0.28, -14], [END_TIME, 0]),
          ...animateBones<BipedBone>(END_TIME, [
            [
              0.07,
              'out',
              { body: { squash: -0.04 }, hips: -12, head: -6, armNear: -20, armFar: { turn: -92, x: 8 }, weapon: 6 },
            ],
            [
              HIT_TIME,
              'in',
              {
                body: { x: 10, squash: 0.05 },
                hips: 12,
                head: 4,
                armNear: 30,
                armFar: { turn: -34, x: 6 },
                weapon: 46,
              },
            ],
            [
              0.22,
              'smooth',
              { body: { x: 6 }, hips: 8, head: 6, armNear: 20, armFar: { turn: -44, x: 6 }, weapon: 34 },
            ],
          ]),
        },
        shows: {
          eyes: [
            [0, 'happy'],
            [END_TIME, 'open'],
          ],
          mouth: [
            [0, 'shout'],
            [END_TIME, 'rest'],
          ],
        },
        front: [
          [0, ['armFar', 'weapon', 'pawFar']],
          [END_TIME, []],
        ],
        events: [[HIT_TIME, 'hit']],
      },
    },
  };
}

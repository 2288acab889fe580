import { at } from '../../art/core';
import { TOYS } from '../../art/playroomBackground';
import { figureOf } from '../figures';
import { type Action, animateBones, type BoneTracks, boneTracks } from '../rig/action';
import type { Figure, Part } from '../rig/figure';
import { characterOf } from '../roster';

/** Point at which the monster bursts. */
const BURST_POINT = [0, -60] as const;
/** Flight of each swallowed toy: [angle in degrees, distance]. The angle 0 is right. */
const TOY_FLIGHTS = [-170, -148, -124, -100, -78, -54, -32, -10].map(
  (angle, i) => [angle, 150 + 34 * (i % 3)] as const,
);
const BURST_TIME = 0.9;
const DURATION = 1.9;

const flyingToy = ([angle, distance]: (typeof TOY_FLIGHTS)[number]): BoneTracks => {
  const [x, y] = [Math.cos((angle * Math.PI) / 180) * distance, Math.sin((angle * Math.PI) / 180) * distance];
  return boneTracks(DURATION, [
    [BURST_TIME, 'linear', { grow: 0.4 }],
    [BURST_TIME + 0.35, 'out', { x, y, turn: angle + 90, grow: 1 }],
    [DURATION, 'in', { x: x * 1.3, y: y + 330, turn: 2 * angle, grow: 0.9 }],
  ]);
};

/** Swallows a toy: a lump moves down, and the body gets rounder for a moment. */
const swallowAction: Action = {
  bones: animateBones(0.42, [
    [0.07, 'out', { lump: { squash: -0.07 }, cap: { y: -8 } }],
    [0.18, 'smooth', { lump: { squash: 0.1 }, cap: { y: 6, turn: -5 } }],
    [0.3, 'smooth', { lump: { squash: -0.03 }, cap: { y: -2, turn: 3 } }],
  ]),
  shows: { eyes: [[0, 'hurt']], mouth: [[0, 'oh']] },
};

const toyNames = TOY_FLIGHTS.map((_, i) => `toy${i}`);

/** Swells until it bursts, and the swallowed toys fly out. */
const burstAction = (intactParts: readonly string[]): Action => ({
  bones: {
    ...animateBones(DURATION, [
      [0.12, 'out', { lump: { squash: -0.06 } }],
      [0.24, 'smooth', { lump: { grow: 1.12, squash: 0.08, turn: -3 } }],
      [0.36, 'smooth', { lump: { grow: 1.16, squash: -0.02, turn: 3 } }],
      [0.48, 'smooth', { lump: { grow: 1.24, squash: 0.08, turn: -4 } }],
      [0.6, 'smooth', { lump: { grow: 1.3, squash: 0, turn: 4 } }],
      [0.72, 'smooth', { lump: { grow: 1.38, squash: 0.08, turn: -3 } }],
      [BURST_TIME, 'in', { lump: { grow: 1.56, squash: 0.02 } }],
    ]),
    ...Object.fromEntries(toyNames.map((name, i) => [name, flyingToy(TOY_FLIGHTS[i])])),
  },
  shows: {
    ...Object.fromEntries(intactParts.map((name) => [name, [[BURST_TIME, null]] as const])),
    eyes: [
      [0, 'hurt'],
      [BURST_TIME, null],
    ],
    mouth: [
      [0, 'oh'],
      [BURST_TIME, null],
    ],
    ...Object.fromEntries(
      toyNames.map((name) => [
        name,
        [
          [0, null],
          [BURST_TIME, 'out'],
        ] as const,
      ]),
    ),
  },
});

/**
 * The vacuum cleaner that swallows all toys cleared in the matching game. Its hose isn't included, because the game
 * draws it.
 */
export function toyEatingVacuum(): Figure {
  const { bones, parts, actions, ...figure } = figureOf(characterOf('boss_vacuum'));
  const intactParts = parts.filter(({ name }) => !['hose', 'nozzle', 'strike'].includes(name));
  const swallowedToys = toyNames.map(
    (name, i): Part => ({
      name,
      bone: name,
      at: BURST_POINT,
      hidden: true,
      drawing: { out: at(0, 22, TOYS[i % TOYS.length](), 0.8) },
    }),
  );
  return {
    ...figure,
    bones: [...bones, ...swallowedToys.map(({ name }) => ({ name, parent: 'root', at: BURST_POINT }))],
    parts: [...intactParts, ...swallowedToys],
    actions: { daiji: actions.daiji, tun: swallowAction, bao: burstAction(intactParts.map(({ name }) => name)) },
  };
}

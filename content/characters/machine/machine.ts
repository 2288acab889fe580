import { ballLayer, prizeBall } from '../../art/balls';
import { at } from '../../art/core';
import * as art from '../../art/toyMachine';
import type { Bone, Figure, Part, Point } from '../rig/figure';
import { ROPE_LENGTH, SPLASH_POSITIONS } from './claw';
import { idleAction } from './idleAction';
import { diveAction, givePrizeAction, searchAction } from './roundActions';

/** Position of the claw. */
const CLAW_POSITION: Point = [0, -116];
/** Position of the feet of the dog that the claw holds. */
const DOG_POSITION: Point = [-18, 112];

const STAR_POSITIONS = [
  [-210, -48, 10],
  [214, -56, 12],
  [-134, 4, 7],
  [148, 10, 7],
  [-180, -120, 7],
  [140, -100, 7],
] as const;

/** Balls that fly up when the claw dives in: [quality, toy inside the ball]. */
const SPLASH_BALLS = [
  [4, 'kite'],
  [3, undefined],
  [7, 'duck'],
  [5, undefined],
  [6, 'rocket'],
] as const;

/** Ranks of prizes, from 1 (blue) to 5 (legend). The client colours the balls by the best prize of a round. */
const PRIZE_RANKS = [1, 2, 3, 4, 5] as const;
const qualityOfRank = (rank: number) => rank + 2;
const TOY_BY_RANK = { 1: 'duck', 2: 'yo-yo', 3: 'teddy-bear', 4: 'locomotive', 5: 'robot' } as const;

const drawForEachRank = (drawRank: (rank?: (typeof PRIZE_RANKS)[number]) => string): Record<string, string> => ({
  '06': drawRank(),
  ...Object.fromEntries(PRIZE_RANKS.map((rank) => [`0${rank}`, drawRank(rank)])),
});

const ballLayerPart = (name: string, family: string, i: number): Part => ({
  name,
  family,
  bone: name,
  drawing: drawForEachRank((rank) => ballLayer(i, rank && qualityOfRank(rank))),
});

const simplePart = (name: string, drawing: string, position?: Point): Part => ({
  name,
  bone: name,
  drawing,
  at: position,
});

/**
 * Parts of the machine. Keep their order, because the client finds the coloured balls by the indexes 21, 22, 23 and 26.
 */
const machineParts = (): Part[] => [
  simplePart('earLeft', art.machineEar(), [-212, -206]),
  simplePart('earRight', at(0, 0, art.machineEar(), [-1, 1]), [212, -206]),
  simplePart('inside', art.machineInterior()),
  ...STAR_POSITIONS.map(([x, y, radius], i) => simplePart(`star${i}`, art.windowSparkle(radius), [x, y])),
  simplePart('rope', art.clawRope(ROPE_LENGTH), [0, CLAW_POSITION[1] - ROPE_LENGTH]),
  simplePart('guest', at(0, 0, art.grabbedPoodle(), 0.86), DOG_POSITION),
  { ...simplePart('topknot', at(0, 0, art.topknot(), 0.86), [2, -78]), bone: 'guest' },
  simplePart('prongRight', at(0, 0, art.clawProng(), 0.9), CLAW_POSITION),
  simplePart('prongLeft', at(0, 0, art.clawProng(), [-0.9, 0.9]), CLAW_POSITION),
  { ...simplePart('hinge', at(0, 0, art.clawHinge(), 0.9), CLAW_POSITION), bone: 'claw' },
  simplePart('trolley', art.clawTrolley(), [2, -164]),
  ...SPLASH_BALLS.map(([quality, toy], i): Part => {
    const name = `splash${i}`;
    return {
      name,
      bone: name,
      drawing: { ball: prizeBall(quality, toy) },
      at: [SPLASH_POSITIONS[i], 90],
      hidden: true,
    };
  }),
  ballLayerPart('pileBack', 'zqiu', 0),
  ballLayerPart('pileMiddle', 'gqiu', 1),
  ballLayerPart('pileFront', 'cqiug', 2),
  simplePart('head', at(0, -104, art.machineHead()), [0, 104]),
  simplePart('tongue', art.tongue(), [0, 392]),
  {
    name: 'prize',
    family: 'tx_',
    bone: 'prize',
    drawing: drawForEachRank((rank = 3) => at(0, 0, prizeBall(qualityOfRank(rank), TOY_BY_RANK[rank]), 1.14)),
    at: [0, 412],
    lean: -12,
  },
  simplePart('muzzle', art.muzzle()),
  ...[-114, 114].flatMap((x, i): Part[] => [
    {
      ...simplePart(`eye${i}`, '', [x, 254]),
      drawing: { open: art.MACHINE_EYES.open(), happy: art.MACHINE_EYES.happy() },
    },
    simplePart(`brow${i}`, at(0, 0, art.eyebrow(), [x < 0 ? 1 : -1, 1]), [x * 1.04, 201]),
  ]),
  simplePart('shine', art.windowReflections()),
  simplePart('pawLeft', art.machinePaw(), [-188, 442]),
  simplePart('pawRight', art.machinePaw(), [188, 442]),
];

/** Bones that have a parent other than the root, or that don't turn around their part's position. */
const SPECIAL_BONES: Bone[] = [
  { name: 'trolley', parent: 'root', at: [2, -164] },
  { name: 'rope', parent: 'trolley', at: [0, CLAW_POSITION[1] - ROPE_LENGTH] },
  { name: 'claw', parent: 'trolley', at: CLAW_POSITION },
  { name: 'prongLeft', parent: 'claw', at: CLAW_POSITION },
  { name: 'prongRight', parent: 'claw', at: CLAW_POSITION },
  { name: 'guest', parent: 'trolley', at: CLAW_POSITION },
];

const SPECIAL_BONE_NAMES = new Set(SPECIAL_BONES.map(({ name }) => name));

/** The claw machine, a giant dog's head. The middle of its window is at 0, 0. */
export function toyMachine(): Figure {
  const parts = machineParts();
  const simpleBones = parts.flatMap(({ name, bone, at: position = [0, 0] }): Bone[] =>
    bone !== name || SPECIAL_BONE_NAMES.has(name) ? [] : [{ name, parent: 'root', at: position }],
  );
  const actions = { daiji: idleAction(), zhuaqu: diveAction(), sousuo: searchAction(), chuqiu: givePrizeAction() };
  return { units: 1, bones: [...SPECIAL_BONES, ...simpleBones], parts, actions };
}

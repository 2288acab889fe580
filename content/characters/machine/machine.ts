import { ballLayer, prizeBall } from '../../art/balls';
import { at } from '../../art/core';
import * as art from '../../art/toyMachine';
import type { Bone, Figure, Part, Point } from '../rig/figure';
import { ROPE, SPLASHES } from './claw';
import { waiting } from './idleAction';
import { diving, giving, searching } from './roundActions';

/** Position of the claw. */
const HINGE: Point = [0, -116];
/** Position of the feet of the dog that the claw holds. */
const GUEST: Point = [-18, 112];

const STARS = [
  [-210, -48, 10],
  [214, -56, 12],
  [-134, 4, 7],
  [148, 10, 7],
  [-180, -120, 7],
  [140, -100, 7],
] as const;

/** Balls that fly up when the claw dives in: quality and toy. */
const SPLASH_BALLS = [
  [4, 'kite'],
  [3, undefined],
  [7, 'duck'],
  [5, undefined],
  [6, 'rocket'],
] as const;

/**
 * The client colours the balls by the best prize, from rank 1 (blue) to rank 5 (legend). Drawing 6 shows the usual mix.
 */
const RANKS = [1, 2, 3, 4, 5] as const;
const qualityOf = (rank: number) => rank + 2;
const PRIZES = { 1: 'duck', 2: 'yo-yo', 3: 'teddy-bear', 4: 'locomotive', 5: 'robot' } as const;

const inRanks = (draw: (rank?: (typeof RANKS)[number]) => string): Record<string, string> => ({
  '06': draw(),
  ...Object.fromEntries(RANKS.map((rank) => [`0${rank}`, draw(rank)])),
});

const layer = (name: string, family: string, i: number): Part => ({
  name,
  family,
  bone: name,
  drawing: inRanks((rank) => ballLayer(i, rank && qualityOf(rank))),
});

const plain = (name: string, drawing: string, place?: Point): Part => ({ name, bone: name, drawing, at: place });

/** Keep the order: the client finds the coloured balls by their indexes 21, 22, 23 and 26. */
const makeParts = (): Part[] => [
  plain('earLeft', art.machineEar(), [-212, -206]),
  plain('earRight', at(0, 0, art.machineEar(), [-1, 1]), [212, -206]),
  plain('inside', art.machineInterior()),
  ...STARS.map(([x, y, radius], i) => plain(`star${i}`, art.windowSparkle(radius), [x, y])),
  plain('rope', art.clawRope(ROPE), [0, HINGE[1] - ROPE]),
  plain('guest', at(0, 0, art.grabbedPoodle(), 0.86), GUEST),
  { ...plain('topknot', at(0, 0, art.topknot(), 0.86), [2, -78]), bone: 'guest' },
  plain('prongRight', at(0, 0, art.clawProng(), 0.9), HINGE),
  plain('prongLeft', at(0, 0, art.clawProng(), [-0.9, 0.9]), HINGE),
  { ...plain('hinge', at(0, 0, art.clawHinge(), 0.9), HINGE), bone: 'claw' },
  plain('trolley', art.clawTrolley(), [2, -164]),
  ...SPLASH_BALLS.map(([quality, toy], i): Part => {
    const name = `splash${i}`;
    return { name, bone: name, drawing: { ball: prizeBall(quality, toy) }, at: [SPLASHES[i], 90], hidden: true };
  }),
  layer('pileBack', 'zqiu', 0),
  layer('pileMiddle', 'gqiu', 1),
  layer('pileFront', 'cqiug', 2),
  plain('head', at(0, -104, art.machineHead()), [0, 104]),
  plain('tongue', art.tongue(), [0, 392]),
  {
    name: 'prize',
    family: 'tx_',
    bone: 'prize',
    drawing: inRanks((rank = 3) => at(0, 0, prizeBall(qualityOf(rank), PRIZES[rank]), 1.14)),
    at: [0, 412],
    lean: -12,
  },
  plain('muzzle', art.muzzle()),
  ...[-114, 114].flatMap((x, i): Part[] => [
    { ...plain(`eye${i}`, '', [x, 254]), drawing: { open: art.MACHINE_EYES.open(), happy: art.MACHINE_EYES.happy() } },
    plain(`brow${i}`, at(0, 0, art.eyebrow(), [x < 0 ? 1 : -1, 1]), [x * 1.04, 201]),
  ]),
  plain('shine', art.windowReflections()),
  plain('pawLeft', art.machinePaw(), [-188, 442]),
  plain('pawRight', art.machinePaw(), [188, 442]),
];

/** Bones that have a parent other than the root, or that don't turn around their part's position. */
const joints: Bone[] = [
  { name: 'trolley', parent: 'root', at: [2, -164] },
  { name: 'rope', parent: 'trolley', at: [0, HINGE[1] - ROPE] },
  { name: 'claw', parent: 'trolley', at: HINGE },
  { name: 'prongLeft', parent: 'claw', at: HINGE },
  { name: 'prongRight', parent: 'claw', at: HINGE },
  { name: 'guest', parent: 'trolley', at: HINGE },
];

const known = new Set(joints.map(({ name }) => name));

/** The claw machine, a giant dog's head. The middle of its window is at 0, 0. */
export function toyMachine(): Figure {
  const parts = makeParts();
  const own = parts.flatMap(({ name, bone, at: place = [0, 0] }): Bone[] =>
    bone !== name || known.has(name) ? [] : [{ name, parent: 'root', at: place }],
  );
  const actions = { daiji: waiting(), zhuaqu: diving(), sousuo: searching(), chuqiu: giving() };
  return { units: 1, bones: [...joints, ...own], parts, actions };
}

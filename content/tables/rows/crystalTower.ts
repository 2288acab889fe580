import { rows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { type CrystalPrize, CrystalTowerLO, CrystalTowerTargetLO } from '#config/tables/challenge';
import { type Thing, thing } from '../things';

/** Number of crystals of one colour that are worth one crystal of the next colour. */
const WORTH = 5;

/** Contents of each kind of crystal, with their chances in percent. */
const CRYSTALS: readonly (readonly [crystal: Thing, prizes: readonly CrystalPrize[]])[] = [
  [
    'greenCrystal',
    [
      [thing('stone', 2), 38],
      [thing('bone', 3), 37],
      [thing('gear'), 10],
      [thing('yarn'), 9],
      [thing('orangeShard'), 6],
    ],
  ],
  [
    'blueCrystal',
    [
      [thing('stone', 8), 30],
      [thing('meat', 3), 25],
      [thing('gear', 3), 14],
      [thing('yarn', 3), 17],
      [thing('orangeShard', 2), 12],
      [thing('coin'), 2],
    ],
  ],
  [
    'purpleCrystal',
    [
      [thing('gear', 15), 25],
      [thing('yarn', 15), 25],
      [thing('orangeShard', 8), 30],
      [thing('runeBag', 2), 10],
      [thing('call'), 10],
    ],
  ],
  [
    'orangeCrystal',
    [
      [thing('yarn', 60), 25],
      [thing('orangeShard', 30), 35],
      [thing('redShard', 10), 20],
      [thing('treasureBox', 2), 9],
      [thing('call', 3), 9],
      [thing('redCrystal'), 2],
    ],
  ],
  [
    'redCrystal',
    [
      [thing('orangeShard', 200), 30],
      [thing('redShard', 40), 35],
      [thing('heartOfFire', 40), 20],
      [thing('call', 10), 10],
      [thing('legendShard', 10), 5],
    ],
  ],
];

/** Points for each target. The last target repeats. */
const TARGETS = [15, 45, 75, 105, 135];

const points = (num: number): EntityTriple[] => [thing('crystalPoint', num)];

export const CRYSTAL_PRIZES = CRYSTALS.flatMap(([, prizes]) => prizes.map(([prize]) => prize));

export default [
  rows(
    CrystalTowerLO,
    CRYSTALS.map(([crystal, prizes], i) => ({
      code: i + 1,
      costs: [thing(crystal)],
      points: points(WORTH ** i),
      prizes,
      exchange: i > 0 ? [thing(CRYSTALS[i - 1][0], WORTH)] : [],
    })),
  ),
  rows(
    CrystalTowerTargetLO,
    TARGETS.map((num, i) => ({ id: i + 1, costs: points(num), rewards: [thing('call'), thing('crystalBall')] })),
  ),
];

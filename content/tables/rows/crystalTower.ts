import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { type CrystalPrize, CrystalTowerLO, CrystalTowerTargetLO } from '#config/tables/challenge';
import { type ItemName, item } from '../items';

/** Number of crystals of one colour that are worth one crystal of the next colour. */
const CRYSTAL_EXCHANGE_RATE = 5;

/** Possible contents of each kind of crystal. Each of them has a chance in percent. */
const CRYSTALS: readonly (readonly [crystal: ItemName, prizes: readonly CrystalPrize[]])[] = [
  [
    'greenCrystal',
    [
      [item('stone', 2), 38],
      [item('bone', 3), 37],
      [item('gear'), 10],
      [item('yarn'), 9],
      [item('orangeShard'), 6],
    ],
  ],
  [
    'blueCrystal',
    [
      [item('stone', 8), 30],
      [item('meat', 3), 25],
      [item('gear', 3), 14],
      [item('yarn', 3), 17],
      [item('orangeShard', 2), 12],
      [item('coin'), 2],
    ],
  ],
  [
    'purpleCrystal',
    [
      [item('gear', 15), 25],
      [item('yarn', 15), 25],
      [item('orangeShard', 8), 30],
      [item('runeBag', 2), 10],
      [item('call'), 10],
    ],
  ],
  [
    'orangeCrystal',
    [
      [item('yarn', 60), 25],
      [item('orangeShard', 30), 35],
      [item('redShard', 10), 20],
      [item('relicBox', 2), 9],
      [item('call', 3), 9],
      [item('redCrystal'), 2],
    ],
  ],
  [
    'redCrystal',
    [
      [item('orangeShard', 200), 30],
      [item('redShard', 40), 35],
      [item('heartOfFire', 40), 20],
      [item('call', 10), 10],
      [item('legendShard', 10), 5],
    ],
  ],
];

/** Crystal points that each target costs. Players can reach the last target again and again. */
const TARGET_POINTS = [15, 45, 75, 105, 135];

const crystalPoints = (num: number): EntityTriple[] => [item('crystalPoint', num)];

export const CRYSTAL_PRIZES = CRYSTALS.flatMap(([, prizes]) => prizes.map(([prize]) => prize));

export default [
  tableRows(
    CrystalTowerLO,
    CRYSTALS.map(([crystal, prizes], i) => ({
      code: i + 1,
      costs: [item(crystal)],
      points: crystalPoints(CRYSTAL_EXCHANGE_RATE ** i),
      prizes,
      exchange: i > 0 ? [item(CRYSTALS[i - 1][0], CRYSTAL_EXCHANGE_RATE)] : [],
    })),
  ),
  tableRows(
    CrystalTowerTargetLO,
    TARGET_POINTS.map((num, i) => ({
      id: i + 1,
      costs: crystalPoints(num),
      rewards: [item('call'), item('crystalBall')],
    })),
  ),
];

import { rows } from '#config/AssetWriter';
import { TouchGoldHandRewardsLO } from '#config/tables/activity';

/** So many percent of the usual amount come from so many of a hundred exchanges: one entry for each field of the scale's dial. */
const YIELDS = [
  [100, 70],
  [150, 18],
  [200, 9],
  [300, 3],
] as const;

export default [
  rows(
    TouchGoldHandRewardsLO,
    YIELDS.map(([rate, chance], i) => ({ id: i + 1, rate, chance })),
  ),
];

import { tableRows } from '#config/AssetWriter';
import { TouchGoldHandRewardsLO } from '#config/tables/activity';

/**
 * Possible yields of an exchange: [percentage of the base amount, chance in percent]. In the game, the dial of a scale
 * shows one field for each of them.
 */
const YIELDS = [
  [100, 70],
  [150, 18],
  [200, 9],
  [300, 3],
] as const;

export default [
  tableRows(
    TouchGoldHandRewardsLO,
    YIELDS.map(([rate, chance], i) => ({ id: i + 1, rate, chance })),
  ),
];

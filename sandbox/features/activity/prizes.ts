import { isFood } from '#config/food';
import type { Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { foodPerSecond } from '../campaign/pot';

/**
 * Converts rewards of activity rows to amounts for the player. The rows state food in seconds of the player's pot, so
 * its value grows with the player.
 */
export function scaleFood(player: Player, entities: readonly Triple[]): Triple[] {
  const foodIncome = foodPerSecond(player);
  return entities.map(([type, code, num]) => [type, code, isFood(type, code) ? Math.floor(num * foodIncome) : num]);
}

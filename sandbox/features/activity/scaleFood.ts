import { isFood } from '#config/food';
import type { EntityTriple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { getFoodPerSecond } from '../campaign/pot';

/**
 * Converts rewards of activity rows to amounts for the player. The rows state food in seconds of the player's pot, so
 * its value grows with the player.
 */
export function scaleFood(player: Player, entities: readonly EntityTriple[]): EntityTriple[] {
  const foodIncome = getFoodPerSecond(player);
  return entities.map(([type, code, num]) => [type, code, isFood(type, code) ? Math.floor(num * foodIncome) : num]);
}

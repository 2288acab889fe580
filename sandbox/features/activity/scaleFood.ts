import { isFood } from '#config/food';
import type { EntityTriple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { getFoodPerSecond } from '../campaign/pot';

/**
 * Converts amounts of food from seconds of the player's food income to units of food. Activity tables state food in
 * seconds, so that its value grows with the player's income.
 */
export function scaleFood(player: Player, entities: readonly EntityTriple[]): EntityTriple[] {
  const foodIncome = getFoodPerSecond(player);
  return entities.map(([type, code, num]) => [type, code, isFood(type, code) ? Math.floor(num * foodIncome) : num]);
}

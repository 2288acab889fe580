import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { foodPerSecond } from '../campaign/pot';

/**
 * Converts rewards of activity rows to amounts for the player. The rows state food in seconds of the player's pot, so
 * its value grows with the player.
 */
export function scaleFood(player: Player, entities: readonly Triple[]): Triple[] {
  const pay = foodPerSecond(player);
  return entities.map(([type, code, num]) => {
    const isFood = type === Entity.EEntityTypeMoney && code === Money.EPropertyTypeGold;
    return [type, code, isFood ? Math.floor(num * pay) : num];
  });
}

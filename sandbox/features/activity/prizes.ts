import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { foodASecond } from '../campaign/pot';

/**
 * What the rows of activities name, as it is worth to the player now: they state food in seconds of his pot, so it never loses
 * its worth.
 */
export function atStage(player: Player, entities: readonly Triple[]): Triple[] {
  const pay = foodASecond(player);
  return entities.map(([type, code, num]) => {
    const isFood = type === Entity.EEntityTypeMoney && code === Money.EPropertyTypeGold;
    return [type, code, isFood ? Math.floor(num * pay) : num];
  });
}

import type { EntityTriple } from '#config/schema/entities';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';

/** What a prize of a board is worth to the player now. Food is stated in seconds of his pot, so it never loses its worth. */
export const prizeNow = ([type, code, num]: EntityTriple, foodASecond: number): EntityTriple => {
  const isFood = type === Entity.EEntityTypeMoney && code === Money.EPropertyTypeGold;
  return [type, code, isFood ? Math.floor(num * foodASecond) : num];
};

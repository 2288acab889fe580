import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';

/** Type and code of food, the currency that upgrades cost. The protocol calls it gold. */
export const FOOD = [Entity.EEntityTypeMoney, Money.EPropertyTypeGold] as const;

export const isFood = (type: number | undefined, code: number | undefined): boolean =>
  type === FOOD[0] && code === FOOD[1];

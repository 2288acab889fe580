import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { HangUpLO } from '../tables/stage';

/** The row of a stage tells what so many seconds pay. */
export const IDLE_STEP = 5;

/** The food among it. */
export function foodRate(stage: number): number {
  const rates = HangUpLO.get(stage)?.hangUpReward ?? [];
  return rates.find(([type, code]) => type === Entity.EEntityTypeMoney && code === Money.EPropertyTypeGold)?.[2] ?? 0;
}

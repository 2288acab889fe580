import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { HangUpLO } from '../tables/stage';

/** Seconds to which the rewards in a stage's row refer. */
export const IDLE_STEP = 5;

/** Returns the food that a stage gives per idle step. */
export function foodRate(stage: number): number {
  const rates = HangUpLO.get(stage)?.hangUpReward ?? [];
  return rates.find(([type, code]) => type === Entity.EEntityTypeMoney && code === Money.EPropertyTypeGold)?.[2] ?? 0;
}

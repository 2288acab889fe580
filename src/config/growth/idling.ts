import { isFood } from '../food';
import { HangUpLO } from '../tables/stage';

/** Length of an idle step in seconds. The table of campaign stages contains the idle rewards for one step. */
export const IDLE_STEP_SECONDS = 5;

/** Returns the food that a stage gives per idle step. */
export function getFoodPerIdleStep(stage: number): number {
  const rates = HangUpLO.get(stage)?.hangUpReward ?? [];
  return rates.find(([type, code]) => isFood(type, code))?.[2] ?? 0;
}

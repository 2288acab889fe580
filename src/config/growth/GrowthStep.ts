import type { EntityTriple } from '../schema/entities';
import { getPriceBetween, type PriceOf, sumTriples } from './costs';

export type CanPay = (cost: readonly EntityTriple[]) => boolean;

/** Next step of an upgrade button: buys levels, starts the next section, or does nothing at the maximum. */
export interface GrowthStep {
  readonly kind: 'level' | 'section' | 'none';
  readonly upLevel: number;
  readonly cost: readonly EntityTriple[];
  /** Whether a condition other than the cost prevents the step. */
  readonly isBlocked: boolean;
}

export const NO_STEP: GrowthStep = { kind: 'none', upLevel: 0, cost: [], isBlocked: false };

/** Maximum number of levels bought with one tap. Equal to the levels of a whole rank. */
const MAX_LEVELS_PER_TAP = 20;

/**
 * Returns how many levels one tap buys, and their total cost. The first level is returned even if the player can't
 * afford it. More levels are added only if the player could also raise the heroes with the levels `otherLevels` to the
 * same level. At `maxLevel`, the result is blocked.
 */
export function getCanUpLevelAndCostInfo(
  level: number,
  maxLevel: number,
  priceOf: PriceOf,
  canPay: CanPay,
  otherLevels: readonly number[] = [],
): GrowthStep {
  let cost = sumTriples(priceOf(level));
  if (level >= maxLevel) return { kind: 'level', upLevel: 0, cost, isBlocked: true };
  let upLevel = 1;
  let costForAll = sumTriples(cost, ...otherLevels.map((from) => getPriceBetween(from, level + 1, priceOf)));
  while (upLevel < MAX_LEVELS_PER_TAP && level + upLevel < maxLevel) {
    const newLevel = level + upLevel;
    const nextCost = priceOf(newLevel);
    costForAll = sumTriples(costForAll, nextCost, ...otherLevels.map((from) => (from <= newLevel ? nextCost : [])));
    if (!canPay(costForAll)) break;
    cost = sumTriples(cost, nextCost);
    upLevel++;
  }
  return { kind: 'level', upLevel, cost, isBlocked: false };
}

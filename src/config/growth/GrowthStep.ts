import type { EntityTriple } from '../schema/entities';
import { getPriceBetween, type PriceOf, sumTriples } from './costs';

export type CanPay = (cost: readonly EntityTriple[]) => boolean;

/**
 * What the next tap on an upgrade button buys: levels, the next rank (a range of levels), or nothing at the maximum.
 */
export interface GrowthStep {
  readonly kind: 'level' | 'section' | 'none';
  readonly upLevel: number;
  readonly cost: readonly EntityTriple[];
  /** Whether a condition other than the cost prevents the step. */
  readonly isBlocked: boolean;
}

export const NO_STEP: GrowthStep = { kind: 'none', upLevel: 0, cost: [], isBlocked: false };

/** Maximum number of levels bought with one tap. A hero's rank has the same number of levels. */
const MAX_LEVELS_PER_TAP = 20;

/**
 * Returns how many levels one tap buys, and their total cost. One level is always returned, even if the player can't
 * afford it. More levels are only added if the player could also afford to raise the heroes with the levels
 * `otherLevels` to the same level. If `level` has reached `maxLevel`, `isBlocked` is set.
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

import type { EntityTriple } from '../schema/entities';
import { type PriceOf, priceBetween, sumTriples } from './costs';

export type CanPay = (cost: readonly EntityTriple[]) => boolean;

/** What a tap on a button of growth does: it buys levels, or leads to another section; 'none' at the very top. */
export interface GrowthStep {
  readonly kind: 'level' | 'section' | 'none';
  readonly upLevel: number;
  readonly cost: readonly EntityTriple[];
  /** Something beside the price is in the way. */
  readonly isBlocked: boolean;
}

export const NO_STEP: GrowthStep = { kind: 'none', upLevel: 0, cost: [], isBlocked: false };

/** As many levels does one press buy at most: a whole rank. */
const LEVELS_A_PRESS = 20;

/**
 * As many levels as purse and cap allow when comrades of these levels come as far, but one at least: then the player sees what is
 * missing. Where the cap allows none, the price is that of the next level.
 */
export function getCanUpLevelAndCostInfo(
  level: number,
  cap: number,
  priceOf: PriceOf,
  canPay: CanPay,
  comrades: readonly number[] = [],
): GrowthStep {
  let cost = sumTriples(priceOf(level));
  if (level >= cap) return { kind: 'level', upLevel: 0, cost, isBlocked: true };
  let upLevel = 1;
  let forAll = sumTriples(cost, ...comrades.map((from) => priceBetween(from, level + 1, priceOf)));
  while (upLevel < LEVELS_A_PRESS && level + upLevel < cap) {
    const reached = level + upLevel;
    const step = priceOf(reached);
    forAll = sumTriples(forAll, step, ...comrades.map((from) => (from <= reached ? step : [])));
    if (!canPay(forAll)) break;
    cost = sumTriples(cost, step);
    upLevel++;
  }
  return { kind: 'level', upLevel, cost, isBlocked: false };
}

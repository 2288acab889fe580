import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { purchasePrice } from '../buyTimes';
import type { EntityTriple } from '../schema/entities';
import { HangUpLO } from '../tables/stage';
import { VipLO } from '../tables/vip';
import { foodPerIdleStep } from './idling';

/** Free exchanges per day. */
export const FREE_EXCHANGES = 1;

/** Maximum number of exchanges that the player can buy per day. */
export const exchangeLimit = (vipLevel: number): number => VipLO.get(vipLevel)?.touchGoldBuyTimes ?? 0;

/** Total price of going from `from` to `to` bought exchanges. Each one costs a little more than the last. */
export const exchangePrice = (from: number, to: number): EntityTriple[] =>
  purchasePrice(Module.TouchGoldHand, from, to);

/**
 * Number of idle steps whose food a free exchange gives. 120 steps of 5 seconds are ten minutes, enough to help a
 * player past the first defeat.
 */
const FREE_EXCHANGE_STEPS = 120;
/**
 * Ratio of the stage's `baseGold` that a bought exchange gives. It is low to limit the advantage that diamonds give.
 */
const BOUGHT_EXCHANGE_RATIO = 1 / 4;

/** Food that an exchange gives at a stage, before the random bonus. */
export function baseYield(stage: number, isFree: boolean): number {
  return Math.floor(
    isFree
      ? foodPerIdleStep(stage) * FREE_EXCHANGE_STEPS
      : (HangUpLO.get(stage)?.baseGold ?? 0) * BOUGHT_EXCHANGE_RATIO,
  );
}

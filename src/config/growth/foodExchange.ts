import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { getPurchasePrice } from '../buyTimes';
import type { EntityTriple } from '../schema/entities';
import { HangUpLO } from '../tables/stage';
import { VipLO } from '../tables/vip';
import { getFoodPerIdleStep } from './idling';

/** Free exchanges per day. */
export const FREE_EXCHANGES = 1;

/** Maximum number of exchanges that the player can buy per day. */
export const getMaxBoughtExchanges = (vipLevel: number): number => VipLO.get(vipLevel)?.touchGoldBuyTimes ?? 0;

/**
 * Returns the total price of exchanges number `from` + 1 to `to`. Each exchange costs a little more than the one
 * before.
 */
export const getExchangePrice = (from: number, to: number): EntityTriple[] =>
  getPurchasePrice(Module.TouchGoldHand, from, to);

/**
 * Number of idle steps whose food a free exchange gives. These 120 steps are ten minutes, which is enough to help a
 * player after the first defeat.
 */
const FREE_EXCHANGE_STEPS = 120;
/**
 * Food from a bought exchange, as a fraction of the stage's `baseGold`. The fraction is small, so that players who buy
 * diamonds don't get too great an advantage.
 */
const BOUGHT_EXCHANGE_RATIO = 1 / 4;

/** Returns the food that an exchange gives at a campaign stage, without the random bonus. */
export function getBaseYield(stage: number, isFree: boolean): number {
  return Math.floor(
    isFree
      ? getFoodPerIdleStep(stage) * FREE_EXCHANGE_STEPS
      : (HangUpLO.get(stage)?.baseGold ?? 0) * BOUGHT_EXCHANGE_RATIO,
  );
}

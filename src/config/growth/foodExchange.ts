import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { purchasePrice } from '../buyTimes';
import type { EntityTriple } from '../schema/entities';
import { HangUpLO } from '../tables/stage';
import { VipLO } from '../tables/vip';
import { foodRate } from './idling';

/** Exchanges that cost nothing, each day. */
export const FREE_EXCHANGES = 1;

/** How many more the player may buy each day. */
export const exchangeLimit = (vipLevel: number): number => VipLO.get(vipLevel)?.touchGoldBuyTimes ?? 0;

/** What leads from so many bought exchanges to so many: each costs a little more than the one before. */
export const exchangePrice = (from: number, to: number): EntityTriple[] =>
  purchasePrice(Module.TouchGoldHand, from, to);

/** A free exchange gives ten minutes of the pot, whose rates are for five seconds: whoever has lost for the first time gets over it. */
const FREE_STEPS = 120;
/** A bought one is worth less: diamonds help over a step, not past a place. */
const BOUGHT_SHARE = 1 / 4;

/** The food that an exchange gives at a stage; with luck it is more. */
export function usualYield(stage: number, isFree: boolean): number {
  return Math.floor(isFree ? foodRate(stage) * FREE_STEPS : (HangUpLO.get(stage)?.baseGold ?? 0) * BOUGHT_SHARE);
}

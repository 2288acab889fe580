import { MAX_PER_PURCHASE } from '#config/buyTimes';
import { getPriceOfCount, type UnitCosts } from '#config/growth/costs';
import type { EntityTriple } from '#config/schema/entities';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import type { GoodsId } from './PriceList';

/** Anything that can be bought: goods of a shop, an exchange, a card. */
export interface Offer {
  /** Rewards for one unit. */
  readonly rewards: readonly EntityTriple[];
  readonly costs: UnitCosts;
  /** ID in the price list, if the offer is sold for money. */
  readonly goodsId?: GoodsId;
  /** Maximum number of purchases in a period, and the number that the player has made. */
  readonly limit?: { readonly period: Period; readonly max: number; readonly bought: number };
  /** Maximum number of units per purchase, if it differs from the general limit. */
  readonly maxPerPurchase?: number;
  /** Why the player can't buy the offer yet, and what unlocks it. */
  readonly lock?: { readonly reason: string; readonly unlockHint: string };
  /**
   * Returns the current state of the offer, or undefined if the offer is gone. Missing if the offer can't change while
   * a screen is open.
   */
  getCurrent?(): Offer | undefined;
  /** Lets the player choose the number of units. Without this function, a tap buys one. */
  chooseCount?(): void;
  buy(count: number, onEnd: OnEnd): void;
}

export const remainingPurchases = ({ limit }: Offer): number =>
  limit ? Math.max(0, limit.max - limit.bought) : Number.POSITIVE_INFINITY;

/** Total price of `count` units; empty if they are free. Buttons, dialogs and red dots must all use this function. */
export const priceOf = ({ costs }: Offer, count = 1): readonly EntityTriple[] => getPriceOfCount(costs, count);

/** Whether price and rewards of `count` units are still the ones that the player sees. */
export function isOfferUnchanged(shownOffer: Offer, count: number): boolean {
  if (!shownOffer.getCurrent) return true;
  const offer = shownOffer.getCurrent();
  const getPriceAndRewards = (each: Offer) => JSON.stringify([each.rewards, each.goodsId, priceOf(each, count)]);
  return offer !== undefined && getPriceAndRewards(offer) === getPriceAndRewards(shownOffer);
}

/** Maximum number of units that the player may buy now and can afford. */
export function maxAffordable(offer: Offer): number {
  let [affordableCount, unaffordableCount] = [
    0,
    Math.min(remainingPurchases(offer), offer.maxPerPurchase ?? MAX_PER_PURCHASE) + 1,
  ];
  while (unaffordableCount - affordableCount > 1) {
    const count = Math.floor((affordableCount + unaffordableCount) / 2);
    if (EntityDataLoader.Ins.checkEnough(priceOf(offer, count))) affordableCount = count;
    else unaffordableCount = count;
  }
  return affordableCount;
}

import { MAX_PER_PURCHASE } from '#config/buyTimes';
import { getPriceOfCount, scaleAmounts, type UnitCosts } from '#config/growth/costs';
import { dayOf, monthOf, weekOf } from '#define/days';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { ShopError } from '#sandbox/errors/shop';
import { type Cost, type EntityTriple, grant, pay, type Reward } from './trade';

/** Anything that a player can buy: goods of a shop, an exchange, a card. */
export interface Offer {
  /** Unique id among all offers, such as `shop/1003`. */
  readonly id: string;
  readonly rewards: readonly EntityTriple[];
  readonly costs: UnitCosts;
  /** Id in the goods list if the offer is sold for real money. Such an offer is delivered only after the payment. */
  readonly goods?: number;
  /** Name that the player sees when paying. Not needed for offers with `goods`, which have names of their own. */
  readonly name?: string;
  /** Purchase limit: a player can buy `most` in each `period`, or in total since the time `since`. */
  readonly limit?: { readonly most: number; readonly period?: Period; readonly since?: number };
  /** Called after a purchase for effects other than rewards, such as starting a card. */
  sold?(player: Player, num: number): void;
}

/** Content of a purchase request. */
export interface Order {
  readonly num?: number;
  /**
   * Number that the player had already bought when sending the request. The server compares this number, so that a
   * repeated request isn't charged twice.
   */
  readonly done?: number;
  /** Total price that the player saw, if the price can change. */
  readonly price?: unknown;
}

/** Functions that convert a time in epoch seconds to the number of its day, week, month or year. */
const periodNumberGetters: Record<Period, (now: number) => number> = {
  [Period.Unlimit]: () => 0,
  [Period.Daily]: dayOf,
  [Period.Week]: weekOf,
  [Period.Month]: monthOf,
  [Period.Year]: (now) => Math.floor(monthOf(now) / 12),
  [Period.Career]: () => 0,
};

const sales = playerState('sales', (): Record<string, { period: number; num: number }> => ({}));

const getCurrentPeriod = ({ now }: Player, { limit }: Offer): number =>
  limit?.since ?? periodNumberGetters[limit?.period ?? Period.Unlimit](now);

/** Returns how many units of the offer the player has bought in the current period. */
export function countPurchases(player: Player, offer: Offer): number {
  const sale = sales(player)[offer.id];
  return sale?.period === getCurrentPeriod(player, offer) ? sale.num : 0;
}

export const isSoldOut = (player: Player, offer: Offer): boolean =>
  offer.limit !== undefined && countPurchases(player, offer) >= offer.limit.most;

/**
 * Checks the number that a player wants to buy. Throws a request error unless it is an integer from 1 to
 * `MAX_PER_PURCHASE`.
 */
export function checkCount(num: number): void {
  if (!Number.isInteger(num) || num < 1 || num > MAX_PER_PURCHASE) throw new RequestError(ErrorCode.DamagedRequest);
}

/** Sells an offer. The caller checks whether the offer is available to the player. */
export function sell(
  player: Player,
  offer: Offer,
  { num = 0, done = 0, price }: Order,
): { clientCost: Cost; clientReward: Reward } {
  if (offer.goods !== undefined) throw new RequestError(ShopError.ForMoney);
  checkCount(num);
  if (done !== countPurchases(player, offer)) throw new RequestError(ShopError.Changed);
  const costs = getPriceOfCount(offer.costs, num);
  if (price !== undefined && JSON.stringify(price) !== JSON.stringify(costs)) throw new RequestError(ShopError.Changed);
  const clientCost = pay(player, costs);
  return { clientCost, clientReward: grant(player, recordSale(player, offer, num)) };
}

/**
 * Records a purchase, whether it was paid with game currency or real money. Returns its rewards, which the caller has
 * to grant.
 */
export function recordSale(player: Player, offer: Offer, num = 1): readonly EntityTriple[] {
  const totalSold = countPurchases(player, offer) + num;
  if (offer.limit && totalSold > offer.limit.most) throw new RequestError(ShopError.SoldOut);
  sales(player)[offer.id] = { period: getCurrentPeriod(player, offer), num: totalSold };
  offer.sold?.(player, num);
  return scaleAmounts(offer.rewards, num);
}

import { MOST_AT_ONCE } from '#config/buyTimes';
import { priceOfSeveral, times, type UnitCosts } from '#config/growth/costs';
import { dayOf, monthOf, weekOf } from '#define/days';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { ErrorCode, Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { ShopError } from '#sandbox/refusals/shop';
import { type Cost, grant, pay, type Reward, type Triple } from './trade';

/** Whatever is to be had for a price: goods of a shop, an exchange, a card. */
export interface Offer {
  /** Names it among all that anybody sells: "shop/1003". */
  readonly id: string;
  readonly rewards: readonly Triple[];
  readonly costs: UnitCosts;
  /** What it is in the goods list: it is sold for money, and only an order brings it. */
  readonly goods?: number;
  /** What it is called where it is paid for; goods have names of their own. */
  readonly name?: string;
  /** How many a player may have, in a period or from a moment on. */
  readonly limit?: { readonly most: number; readonly period?: Period; readonly since?: number };
  /** What else changes: a card begins, a pass is bought. */
  sold?(player: Player, num: number): void;
}

/** What a request asks for. */
export interface Order {
  readonly num?: number;
  /** How many the player had before: an order that comes twice pays once. */
  readonly done?: number;
  /** The whole price that the player saw, where it may have changed. */
  readonly price?: unknown;
}

/** The number of the period that an epoch second lies in. */
const periods: Record<Period, (now: number) => number> = {
  [Period.Unlimit]: () => 0,
  [Period.Daily]: dayOf,
  [Period.Week]: weekOf,
  [Period.Month]: monthOf,
  [Period.Year]: (now) => Math.floor(monthOf(now) / 12),
  [Period.Career]: () => 0,
};

const sales = statePart('sales', (): Record<string, { period: number; num: number }> => ({}));

const periodOf = ({ now }: Player, { limit }: Offer): number =>
  limit?.since ?? periods[limit?.period ?? Period.Unlimit](now);

/** How many the player has had in the present period. */
export function soldTo(player: Player, offer: Offer): number {
  const sale = sales(player)[offer.id];
  return sale?.period === periodOf(player, offer) ? sale.num : 0;
}

export const isSoldOut = (player: Player, offer: Offer): boolean =>
  offer.limit !== undefined && soldTo(player, offer) >= offer.limit.most;

/** Whatever is sold, a request can't ask for more than a client does. */
export function checkCount(num: number): void {
  if (!Number.isInteger(num) || num < 1 || num > MOST_AT_ONCE) throw new Refusal(ErrorCode.DamagedRequest);
}

/** The one way to sell. Whether the offer is open for the player, its feature knows. */
export function sell(
  player: Player,
  offer: Offer,
  { num = 0, done = 0, price }: Order,
): { clientCost: Cost; clientReward: Reward } {
  if (offer.goods !== undefined) throw new Refusal(ShopError.ForMoney);
  checkCount(num);
  if (done !== soldTo(player, offer)) throw new Refusal(ShopError.Changed);
  const costs = priceOfSeveral(offer.costs, num);
  if (price !== undefined && JSON.stringify(price) !== JSON.stringify(costs)) throw new Refusal(ShopError.Changed);
  const clientCost = pay(player, costs);
  return { clientCost, clientReward: grant(player, handOver(player, offer, num)) };
}

/** Notes the sale, whatever has been paid with. Gives what the player gets. */
export function handOver(player: Player, offer: Offer, num = 1): readonly Triple[] {
  const sold = soldTo(player, offer) + num;
  if (offer.limit && sold > offer.limit.most) throw new Refusal(ShopError.SoldOut);
  sales(player)[offer.id] = { period: periodOf(player, offer), num: sold };
  offer.sold?.(player, num);
  return times(offer.rewards, num);
}

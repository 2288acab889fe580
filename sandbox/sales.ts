import { priceOf } from '#config/buyTimes';
import { dayOf, monthOf, weekOf } from '#define/days';
import type { MODULE_Common_Enum } from '#proxy/CommonProto';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { ErrorCode, Refusal } from './ErrorCode';
import type { Player } from './Player';
import { ShopError } from './refusals/shop';
import { statePart } from './State';
import { type Cost, grant, pay, type Reward, type Triple, times } from './trade';

/** Whatever is to be had for a price: goods of a shop, an exchange, a card. */
export interface Offer {
  /** Names it among all that anybody sells: "shop/1003". */
  readonly id: string;
  readonly rewards: readonly Triple[];
  readonly costs: readonly Triple[];
  /** How many a player may have in a period. */
  readonly limit?: { readonly period: Period; readonly most: number };
}

/** What a request asks for. */
export interface Order {
  readonly num?: number;
  /** How many the player had before: an order that comes twice pays once. */
  readonly done?: number;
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

const periodOf = (player: Player, { limit }: Offer): number => periods[limit?.period ?? Period.Unlimit](player.now);

/** How many the player has had in the present period. */
export function soldTo(player: Player, offer: Offer): number {
  const sale = sales(player)[offer.id];
  return sale?.period === periodOf(player, offer) ? sale.num : 0;
}

export const isSoldOut = (player: Player, offer: Offer): boolean =>
  offer.limit !== undefined && soldTo(player, offer) >= offer.limit.most;

/** The one way to sell. Whether the offer is open for the player, its feature knows. */
export function sell(
  player: Player,
  offer: Offer,
  { num = 0, done = 0 }: Order,
): { clientCost: Cost; clientReward: Reward } {
  const sold = soldTo(player, offer);
  if (num < 1) throw new Refusal(ErrorCode.NotUsable);
  if (done !== sold) throw new Refusal(ShopError.Changed);
  if (offer.limit && sold + num > offer.limit.most) throw new Refusal(ShopError.SoldOut);
  const clientCost = pay(player, times(offer.costs, num));
  const clientReward = grant(player, times(offer.rewards, num));
  sales(player)[offer.id] = { period: periodOf(player, offer), num: sold + num };
  return { clientCost, clientReward };
}

/** For more of what a feature allows a few times a day: its next purchases, of which `done` were made before. */
export function payForTimes(player: Player, moduleId: MODULE_Common_Enum, done: number, num: number): Cost {
  const price = priceOf(moduleId, done, num);
  if (!price) throw new Refusal(ErrorCode.Capped);
  return pay(player, [[price.type, price.code, price.num ?? 0]]);
}

import { MOST_AT_ONCE } from '#config/buyTimes';
import type { EntityTriple } from '#config/schema/entities';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { ownedOf } from '../../entity/ownedOf';
import type { GoodsId } from './PriceList';

/** Whatever is to be had for a price: goods of a shop, an exchange, a card. */
export interface Offer {
  /** What one piece gives, and what it costs. */
  readonly rewards: readonly EntityTriple[];
  readonly costs: readonly EntityTriple[];
  /** What it is in the list of goods, when it is sold for money. */
  readonly goods?: GoodsId;
  /** How many the player may have in a period, and how many he has had. */
  readonly limit?: { readonly period: Period; readonly most: number; readonly done: number };
  /** Why the player can't have it yet, and what he has to reach. */
  readonly lock?: { readonly reason: string; readonly until: string };
  /** Lets the player choose how many; without it one tap buys one. */
  choose?(): void;
  buy(count: number, onEnd: OnEnd): void;
}

export const leftOf = ({ limit }: Offer): number =>
  limit ? Math.max(0, limit.most - limit.done) : Number.POSITIVE_INFINITY;

/** How many the player may have now, and can pay. */
export const mostOf = (offer: Offer): number =>
  offer.costs.reduce(
    (most, cost) => Math.min(most, Math.floor(ownedOf(cost) / cost[2])),
    Math.min(leftOf(offer), MOST_AT_ONCE),
  );

import { MOST_AT_ONCE } from '#config/buyTimes';
import { priceOfSeveral, type UnitCosts } from '#config/growth/costs';
import type { EntityTriple } from '#config/schema/entities';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import type { GoodsId } from './PriceList';

/** Whatever is to be had for a price: goods of a shop, an exchange, a card. */
export interface Offer {
  /** What one piece gives. */
  readonly rewards: readonly EntityTriple[];
  readonly costs: UnitCosts;
  /** What it is in the list of goods, when it is sold for money. */
  readonly goods?: GoodsId;
  /** How many the player may have in a period, and how many he has had. */
  readonly limit?: { readonly period: Period; readonly most: number; readonly done: number };
  /** How many can be bought with one order; without it as many as the player can pay. */
  readonly atOnce?: number;
  /** Why the player can't have it yet, and what he has to reach. */
  readonly lock?: { readonly reason: string; readonly until: string };
  /** Returns the same offer as it is now, or nothing once it has gone. Without it, an offer can't change while a screen is open. */
  now?(): Offer | undefined;
  /** Lets the player choose how many; without it one tap buys one. */
  choose?(): void;
  buy(count: number, onEnd: OnEnd): void;
}

export const leftOf = ({ limit }: Offer): number =>
  limit ? Math.max(0, limit.most - limit.done) : Number.POSITIVE_INFINITY;

/** The whole price of one or several: buttons, dialogs and red dots all ask this function. An empty price means free. */
export const priceOf = ({ costs }: Offer, count = 1): readonly EntityTriple[] => priceOfSeveral(costs, count);

/** Whether several can still be had as the player sees it. */
export function isCurrent(shown: Offer, count: number): boolean {
  if (!shown.now) return true;
  const offer = shown.now();
  const termsOf = (each: Offer) => JSON.stringify([each.rewards, each.goods, priceOf(each, count)]);
  return offer !== undefined && termsOf(offer) === termsOf(shown);
}

/** How many the player may have now, and can pay. */
export function mostOf(offer: Offer): number {
  let [most, tooMany] = [0, Math.min(leftOf(offer), offer.atOnce ?? MOST_AT_ONCE) + 1];
  while (tooMany - most > 1) {
    const count = Math.floor((most + tooMany) / 2);
    if (EntityDataLoader.Ins.checkEnough(priceOf(offer, count))) most = count;
    else tooMany = count;
  }
  return most;
}

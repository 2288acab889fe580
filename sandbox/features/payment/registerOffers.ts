import type { Offer } from '#sandbox/common/sales';
import type { Player } from '#sandbox/core/Player';

/** Content of an order: goods that are sold directly, or an entry of an activity. */
export interface Wish {
  readonly player: Player;
  readonly activityType?: number;
  readonly key: string;
}

type Counter = (wish: Wish) => Offer | undefined;

const counters: Counter[] = [];

/**
 * Registers a source of offers for real money. `findOffer` returns the offer that an order names, if the player can buy
 * it.
 */
export const registerOffers = (find: Counter): void => void counters.push(find);

export function findOnSale(wish: Wish): Offer | undefined {
  for (const find of counters) {
    const offer = find(wish);
    if (offer?.goods !== undefined) return offer;
  }
  return undefined;
}

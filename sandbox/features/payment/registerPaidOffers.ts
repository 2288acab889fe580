import type { Offer } from '#sandbox/common/sales';
import type { Player } from '#sandbox/core/Player';

/** What a player wants to buy: goods from the payment list, or an entry of an activity. */
export interface PurchaseRequest {
  readonly player: Player;
  readonly activityType?: number;
  readonly key: string;
}

type OfferFinder = (request: PurchaseRequest) => Offer | undefined;

const offerFinders: OfferFinder[] = [];

/**
 * Registers a function that finds offers for real money. The function returns the requested offer, or undefined if the
 * player can't buy it.
 */
export const registerPaidOffers = (findOffer: OfferFinder): void => void offerFinders.push(findOffer);

export function findPaidOffer(request: PurchaseRequest): Offer | undefined {
  for (const findOffer of offerFinders) {
    const offer = findOffer(request);
    if (offer?.goods !== undefined) return offer;
  }
  return undefined;
}

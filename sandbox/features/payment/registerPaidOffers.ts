import type { Offer } from '#sandbox/common/sales';
import type { Player } from '#sandbox/core/Player';

/** Content of an order: goods that are sold directly, or an entry of an activity. */
export interface PurchaseRequest {
  readonly player: Player;
  readonly activityType?: number;
  readonly key: string;
}

type OfferFinder = (request: PurchaseRequest) => Offer | undefined;

const offerFinders: OfferFinder[] = [];

/**
 * Registers a source of offers for real money. `findOffer` returns the offer that an order names, if the player can buy
 * it.
 */
export const registerPaidOffers = (findOffer: OfferFinder): void => void offerFinders.push(findOffer);

export function findPaidOffer(request: PurchaseRequest): Offer | undefined {
  for (const findOffer of offerFinders) {
    const offer = findOffer(request);
    if (offer?.goods !== undefined) return offer;
  }
  return undefined;
}

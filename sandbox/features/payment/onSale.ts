import type { Offer } from '#sandbox/common/sales';
import type { Player } from '#sandbox/core/Player';

/** What an order names: goods by themselves, or an entry of an activity. */
export interface Wish {
  readonly player: Player;
  readonly activityType?: number;
  readonly key: string;
}

type Counter = (wish: Wish) => Offer | undefined;

const counters: Counter[] = [];

/** For whoever sells something for money: finds what an order names, as long as the player can have it. */
export const onSale = (find: Counter): void => void counters.push(find);

export function findOnSale(wish: Wish): Offer | undefined {
  for (const find of counters) {
    const offer = find(wish);
    if (offer?.goods !== undefined) return offer;
  }
  return undefined;
}

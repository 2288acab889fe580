import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

type Rewards = readonly EntityTriple[];

/** Price of a gift if at least `buyers` players buy it. `ratio` is in ten-thousandths of the full price. */
type PriceStep = readonly [buyers: number, ratio: number];

/** A gift that becomes cheaper for all players when more of them buy it. */
export type GroupGift = readonly [
  id: number,
  costs: Rewards,
  rewards: Rewards,
  most: number,
  steps: readonly PriceStep[],
];

/** A gift that is unlocked when there are enough buyers. */
export type UnlockedGift = readonly [id: number, goods: number, rewards: Rewards, most: number, buyers: number];

/** Public information about a buyer. */
export interface Buyer {
  readonly playerId?: number;
  readonly name?: string;
  readonly avatar?: string;
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.GroupBuying]: {
      config: readonly [gift: GroupGift, unlocked: readonly UnlockedGift[]];
      data: {
        readonly buyCount: number;
        readonly baseInfos: readonly Buyer[];
        /** Number of times that the player has bought each gift. */
        readonly targeted: Readonly<Record<number, number>>;
      };
    };
  }
}

const FULL_RATIO = 10_000;

/** Returns the price for a number of buyers, in ten-thousandths of the full price. */
export const priceRatioAt = (steps: readonly PriceStep[], buyers: number): number =>
  steps.findLast(([threshold]) => threshold <= buyers)?.[1] ?? FULL_RATIO;

export const priceAt = (fullPrice: number, ratio: number): number => Math.ceil((fullPrice * ratio) / FULL_RATIO);

/** Returns the number to show before "折": 8 for 80 %, 85 for 85 %. */
export function discountOf(ratio: number): number {
  const percent = Math.ceil((100 * ratio) / FULL_RATIO);
  return percent % 10 ? percent : percent / 10;
}

import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

type Rewards = readonly EntityTriple[];

/** From so many buyers on, the price is such a share of the full one, in ten-thousandths. */
type Step = readonly [buyers: number, ratio: number];

/** Cheaper for everybody with each buyer. */
export type GroupGift = readonly [id: number, costs: Rewards, rewards: Rewards, most: number, steps: readonly Step[]];

/** It can be had once there are so many buyers. */
export type UnlockedGift = readonly [id: number, goods: number, rewards: Rewards, most: number, buyers: number];

/** What a buyer looks like: his public card. */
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
        /** How often the player has had each gift. */
        readonly targeted: Readonly<Record<number, number>>;
      };
    };
  }
}

const FULL = 10_000;

/** The share of the full price that so many buyers have brought it down to. */
export const ratioAt = (steps: readonly Step[], buyers: number): number =>
  steps.findLast(([threshold]) => threshold <= buyers)?.[1] ?? FULL;

export const priceAt = (full: number, ratio: number): number => Math.ceil((full * ratio) / FULL);

/** The number before "折": 8 for four fifths, 85 for a little more. */
export function discountOf(ratio: number): number {
  const percent = Math.ceil((100 * ratio) / FULL);
  return percent % 10 ? percent : percent / 10;
}

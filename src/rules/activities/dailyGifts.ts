import type { EntityTriple } from '#config/schema/entities';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** A gift for each day, and none without the one before. */
export type DailyGift = readonly [
  code: number,
  goods: number,
  rewards: readonly EntityTriple[],
  unused: 0,
  alsoUnused: 0,
  /** What the same things cost elsewhere, in 元. */
  listPrice: number,
];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.SmallGift]: { config: readonly DailyGift[]; data: { readonly targeted?: readonly number[] } };
  }
}

/** How the gift of a day stands when it has come to `today`. */
export function giftStatus(
  gifts: readonly DailyGift[],
  targeted: readonly number[],
  day: number,
  today: number,
): REWARD_STATUS {
  const isBought = (place: number) => place < 1 || targeted.includes(gifts[place - 1][0]);
  if (isBought(day)) return REWARD_STATUS.RECEIVED;
  if (day > today) return REWARD_STATUS.UNAVAILABLE;
  return isBought(day - 1) ? REWARD_STATUS.AVAILABLE : REWARD_STATUS.FADE_AVAILABLE;
}

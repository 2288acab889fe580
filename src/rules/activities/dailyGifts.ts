import type { EntityTriple } from '#config/schema/entities';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** The gift of a day. It can only be bought after the gift of the day before. */
export type DailyGift = readonly [
  code: number,
  goods: number,
  rewards: readonly EntityTriple[],
  unused: 0,
  alsoUnused: 0,
  /** Usual price of the gift's items, in yuan. */
  listPrice: number,
];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.SmallGift]: { config: readonly DailyGift[]; data: { readonly targeted?: readonly number[] } };
  }
}

/** Returns the status of a day's gift. `today` is the number of the current day. */
export function getGiftStatus(
  gifts: readonly DailyGift[],
  targeted: readonly number[],
  day: number,
  today: number,
): REWARD_STATUS {
  const isBought = (giftDay: number) => giftDay < 1 || targeted.includes(gifts[giftDay - 1][0]);
  if (isBought(day)) return REWARD_STATUS.RECEIVED;
  if (day > today) return REWARD_STATUS.UNAVAILABLE;
  return isBought(day - 1) ? REWARD_STATUS.AVAILABLE : REWARD_STATUS.FADE_AVAILABLE;
}

import type { EntityTriple } from '#config/schema/entities';
import type { UnlockCondition } from '#config/schema/forms';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** The gifts of a day, a week and a month share an entry. */
export const GIFT_TABS = [Code.TimeLimitGift, Code.TimeLimitGift8006, Code.TimeLimitGift9006] as const;

/** Lists of gifts, some free and some for money. */
export const GIFT_LISTS = [...GIFT_TABS, Code.TimeLimitGift7006, Code.DiscountGiftBag] as const;
export type GiftListCode = (typeof GIFT_LISTS)[number];

/** Free ones have no goods: 0. */
export type GiftRow = readonly [
  code: number,
  goods: number,
  rewards: readonly EntityTriple[],
  most: number,
  unused: 0,
  title: string,
  /** Whoever hasn't come so far doesn't see it. */
  opens?: UnlockCondition,
];

/** So many, and more, are no limit. */
export const NO_LIMIT = 999;

/** What there is to be had, and how often the player has had each: those that he hasn't had are missing. */
interface Gifts {
  config: readonly GiftRow[];
  data: { readonly giftL: readonly { readonly code: number; readonly times: number }[] };
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<GiftListCode, Gifts> {}
}

import type { UnlockCondition } from '#config/schema/columnTypes';
import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Lists of daily, weekly and monthly gifts. They are tabs of one view. */
export const GIFT_TABS = [Code.TimeLimitGift, Code.TimeLimitGift8006, Code.TimeLimitGift9006] as const;

/** Lists of gifts, some free and some for money. */
export const GIFT_LISTS = [...GIFT_TABS, Code.TimeLimitGift7006, Code.DiscountGiftBag] as const;
export type GiftListCode = (typeof GIFT_LISTS)[number];

/** A gift. `goods` is 0 if it is free. */
export type GiftRow = readonly [
  code: number,
  goods: number,
  rewards: readonly EntityTriple[],
  most: number,
  unused: 0,
  title: string,
  /** Condition for the gift to be shown. */
  opens?: UnlockCondition,
];

/**
 * Lowest purchase limit that means "unlimited". Gifts with this limit or a higher one can be bought as often as the
 * player likes.
 */
export const UNLIMITED_PURCHASES = 999;

/**
 * `config` lists the gifts. `data` contains how often the player has taken each gift. Gifts that the player has never
 * taken are missing.
 */
interface Gifts {
  config: readonly GiftRow[];
  data: { readonly giftL: readonly { readonly code: number; readonly times: number }[] };
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<GiftListCode, Gifts> {}
}

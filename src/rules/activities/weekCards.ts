import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Cards with a reward for each day of the week. Buyers also get the rewards of past days. */
export const WEEK_CARDS = [Code.WeekCard, Code.HalloweenWeekCard] as const;
export type WeekCardCode = (typeof WEEK_CARDS)[number];

interface WeekCard {
  config: readonly [
    unused: 0,
    days: readonly (readonly [day: number, rewards: readonly EntityTriple[]])[],
    goods: number,
  ];
  data: { readonly isBuy: boolean; readonly targeted: readonly number[] };
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<WeekCardCode, WeekCard> {
    [Code.WeekGift]: {
      /** Gifts by day. Each gift can be claimed from day number `day` on. A gift is free if `goods` is 0. */
      config: readonly (readonly [day: number, goods: number, rewards: readonly EntityTriple[]])[];
      data: { readonly targeted: readonly { readonly code: number; readonly times: number }[] };
    };
  }
}

import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Activities that exchange items for others, a limited number of times. */
export const SWAPS = [
  Code.DiamondGifts,
  Code.ItemExchange,
  Code.ExchangeShop,
  Code.ExchangeShop1122,
  Code.FestivalEnvoy,
  Code.HalloweenExchangeShop,
  Code.FestivalExchangeShop,
] as const;
export type SwapCode = (typeof SWAPS)[number];

/** Activity during which the shop of the moon festival is open. */
export const MOON_STORE_ACTIVITY = Code.MoonCakeEating;

export type SwapRow = readonly [
  id: number,
  rewards: readonly EntityTriple[],
  costs: readonly EntityTriple[],
  most: number,
  title?: string,
];

interface Swaps {
  config: readonly SwapRow[];
  data: { readonly targeted: readonly { readonly code: number; readonly times: number }[] };
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<SwapCode, Swaps> {}
}

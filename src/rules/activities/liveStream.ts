import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { Buyer } from './groupBuying';

/** Gifts that viewers send to the streamer: a kiss, flowers, fireworks, a sports car, a rocket. */
export const GIFT_KEYS = ['fw', 'xh', 'yh', 'pc', 'hj'] as const;
export type GiftKey = (typeof GIFT_KEYS)[number];

/** A purchase or a gift in the stream. */
export interface LiveRecord {
  readonly name: string;
  readonly goods?: EntityTriple;
  readonly gift?: GiftKey;
}

/** An offer of the live stream. */
export type LiveGoods = readonly [
  id: number,
  /** The item for sale, and a free dish. The buyer can give the dish to the streamer. */
  reward: readonly [goods: EntityTriple, dish: EntityTriple],
  costs: readonly EntityTriple[],
  /** Price in tenths of the original price; 10 means no discount. */
  discount: number,
  usualPrice: number,
  limit: number,
  isBargain: boolean,
  /** Indexes of the sentences that the streamer can say about the offer: 0, 1, 2 and so on. */
  desc: readonly number[],
];

/**
 * A dish that viewers can give the streamer, and the gift whose animation it plays. Viewers own the dish as an item and
 * use it during the stream.
 */
export type Dish = readonly [gift: GiftKey, dish: EntityTriple];

/** Recent events in the live stream. */
export interface LiveStreamEvents {
  /** Server time of the answer, in epoch seconds. The answer contains only earlier events. */
  readonly now: number;
  readonly records: readonly (LiveRecord & { readonly time: number; readonly player: number })[];
  readonly baseInfos: readonly Buyer[];
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.LiveRefreshShop]: {
      config: readonly [
        goods: readonly LiveGoods[],
        refresh: readonly [costs: readonly EntityTriple[], most: number],
        lines: readonly string[],
        dishes: readonly Dish[],
      ];
      data: {
        /** Identifies the current selection of goods. It changes at midnight and with each refresh. */
        readonly roll: number;
        readonly goods: readonly number[];
        readonly refreshes: number;
        /** How often the player has bought each offer, by the offer's key. */
        readonly targeted: readonly { readonly code: number; readonly times: number }[];
      };
    };
  }
}

/** Number of goods shown at a time. */
export const VISIBLE_GOODS_COUNT = 8;

export const selectionIdOf = (day: number, refreshes: number): number => 100 * day + refreshes;

/** Special goods id for buying a refresh, which replaces the goods on sale. */
export const REFRESH_GOODS_ID = 0;

/**
 * Returns the key under which purchases of an offer are counted. The key contains the current selection of goods.
 * Therefore, a delayed order can't buy a different offer by mistake.
 */
export const goodsKeyOf = (selectionId: number, id: number): number => 100 * selectionId + id;

/** Returns the key of a dish. It is the same every day. */
export const dishKeyOf = (gift: GiftKey): number => GIFT_KEYS.indexOf(gift) + 1;
export const giftOf = (key: number): GiftKey | undefined => GIFT_KEYS[key - 1];

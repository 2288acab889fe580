import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { Buyer } from './groupBuying';

/** What viewers send the host: a kiss, flowers, fireworks, a sports car, a rocket. */
export const GIFT_KEYS = ['fw', 'xh', 'yh', 'pc', 'hj'] as const;
export type GiftKey = (typeof GIFT_KEYS)[number];

/** Somebody has bought something, or sent a gift. */
export interface LiveRecord {
  readonly name: string;
  readonly goods?: EntityTriple;
  readonly gift?: GiftKey;
}

/** What the stream can sell. */
export type LiveGoods = readonly [
  id: number,
  /** The goods, and the dish that comes with them. */
  reward: readonly [goods: EntityTriple, dish: EntityTriple],
  costs: readonly EntityTriple[],
  /** So many tenths of the usual price; 10 is all of it. */
  discount: number,
  usualPrice: number,
  limit: number,
  isBargain: boolean,
  /** The host's lines that fit it, by their places, from the first one on. */
  desc: readonly number[],
];

/** What a viewer cooks for the host: a box that plays its gift when it is opened in the stream. */
export type Dish = readonly [gift: GiftKey, dish: EntityTriple];

/** What has gone on in the stream lately. */
export interface LiveNews {
  /** Epoch seconds: it tells of what was before. */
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
        /** Names the goods of now: each midnight and each refresh bring others. */
        readonly roll: number;
        readonly goods: readonly number[];
        readonly refreshes: number;
        /** How often the player has had each offer, by its key. */
        readonly targeted: readonly { readonly code: number; readonly times: number }[];
      };
    };
  }
}

/** Goods that a player sees at a time. */
export const GOODS_SHOWN = 8;

export const rollOf = (day: number, refreshes: number): number => 100 * day + refreshes;

/** In the place of goods: the offer of the next ones. */
export const REFRESH = 0;

/** An order names goods and their roll, so that a late one never buys what has come in their place. */
export const goodsKey = (roll: number, id: number): number => 100 * roll + id;

/** Dishes are the same on all days. */
export const dishKey = (gift: GiftKey): number => GIFT_KEYS.indexOf(gift) + 1;
export const giftOf = (key: number): GiftKey | undefined => GIFT_KEYS[key - 1];

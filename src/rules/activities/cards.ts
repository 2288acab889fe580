import type { EntityTriple } from '#config/schema/entities';
import { dayOf } from '#define/days';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Cards pay every day and let the pot fill longer: one for good, some for so many days, and one for everybody. */
export const LIFE_CARDS = [Code.WholeLifeCard, Code.WholeLifeCard1092] as const;
export const TIMED_CARDS = [Code.MonthCard, Code.MonthCard1009, Code.PrivilegeCard] as const;
export type CardCode = (typeof LIFE_CARDS)[number] | (typeof TIMED_CARDS)[number];

export const CARD_NAMES: Readonly<Record<CardCode, string>> = {
  [Code.WholeLifeCard]: '尊享终生卡',
  [Code.MonthCard]: '尊享月卡',
  [Code.MonthCard1009]: '尊享周卡',
  [Code.WholeLifeCard1092]: '尊享福利卡',
  [Code.PrivilegeCard]: '梦境特权卡',
};

/** What cards for good add to the pot stands before what those for some days add. */
export type CardConfig = readonly [
  goods: number,
  days: number,
  lifeSeconds: number,
  lifeFood: number,
  timedSeconds: number,
  timedFood: number,
  dreams?: number,
];

/** What the player gets each day, and with the purchase. */
export interface CardPay {
  readonly daily: readonly EntityTriple[];
  readonly atOnce: readonly EntityTriple[];
}

interface CardTold<D> {
  config: CardConfig;
  content: { readonly extra?: CardPay };
  data: D;
}

export interface TimedCard {
  /** When it was bought, in epoch seconds: 0 for one that wasn't. */
  readonly buyDt: number;
  /** Set while there is nothing to fetch today. */
  readonly giftDt: number;
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<(typeof TIMED_CARDS)[number], CardTold<TimedCard>> {
    [Code.WholeLifeCard]: CardTold<{ readonly isBuy: boolean; readonly isGift: boolean }>;
    /** Everybody has it. */
    [Code.WholeLifeCard1092]: CardTold<{ readonly isGift: boolean }>;
  }
}

export interface Privileges {
  /** Seconds that the pot fills longer. */
  readonly seconds: number;
  /** More food, in thousandths. */
  readonly food: number;
  /** More dreams to fight in each day. */
  readonly dreams: number;
}

export function privilegesOf(code: CardCode, config: CardConfig): Privileges {
  const [, , lifeSeconds, lifeFood, timedSeconds, timedFood, dreams = 0] = config;
  const isForLife = LIFE_CARDS.some((each) => each === code);
  const [seconds, food] = isForLife ? [lifeSeconds, lifeFood] : [timedSeconds, timedFood];
  return { seconds, food, dreams };
}

/** The days that a card has had with the present one, of those that it has. */
export const cardDays = (buyDt: number, days: number, now: number): number =>
  Math.min(days || Number.POSITIVE_INFINITY, dayOf(now) - dayOf(buyDt) + 1);

import type { EntityTriple } from '#config/schema/entities';
import { dayOf } from '#define/days';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/**
 * Cards that never expire. Every player has the second one. Like all cards, they give daily rewards and let idle
 * rewards accumulate for longer.
 */
export const PERMANENT_CARDS = [Code.WholeLifeCard, Code.WholeLifeCard1092] as const;
/** Cards that only last for some days. */
export const TIMED_CARDS = [Code.MonthCard, Code.MonthCard1009, Code.PrivilegeCard] as const;
export type CardCode = (typeof PERMANENT_CARDS)[number] | (typeof TIMED_CARDS)[number];

export const CARD_NAMES: Readonly<Record<CardCode, string>> = {
  [Code.WholeLifeCard]: '尊享终生卡',
  [Code.MonthCard]: '尊享月卡',
  [Code.MonthCard1009]: '尊享周卡',
  [Code.WholeLifeCard1092]: '尊享福利卡',
  [Code.PrivilegeCard]: '梦境特权卡',
};

/**
 * Settings of a card. `lifeSeconds` and `lifeFood` apply to permanent cards, `timedSeconds` and `timedFood` to timed
 * ones.
 */
export type CardConfig = readonly [
  goods: number,
  days: number,
  lifeSeconds: number,
  lifeFood: number,
  timedSeconds: number,
  timedFood: number,
  dreams?: number,
];

/** Rewards of a card: each day, and once at the purchase. */
export interface CardRewards {
  readonly daily: readonly EntityTriple[];
  readonly atOnce: readonly EntityTriple[];
}

interface CardActivityTypes<D> {
  config: CardConfig;
  content: { readonly extra?: CardRewards };
  data: D;
}

export interface TimedCard {
  /** Time of the purchase in epoch seconds; 0 if the card wasn't bought. */
  readonly buyDt: number;
  /** Start of the current day if the player has claimed today's reward, in epoch seconds; otherwise 0. */
  readonly giftDt: number;
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<(typeof TIMED_CARDS)[number], CardActivityTypes<TimedCard>> {
    [Code.WholeLifeCard]: CardActivityTypes<{ readonly isBuy: boolean; readonly isGift: boolean }>;
    /** Every player has this card. */
    [Code.WholeLifeCard1092]: CardActivityTypes<{ readonly isGift: boolean }>;
  }
}

export interface Privileges {
  /** Additional seconds for which idle rewards accumulate. */
  readonly extraSeconds: number;
  /** Additional idle food, in thousandths. */
  readonly extraFood: number;
  /** Additional dream fights per day. */
  readonly extraDreams: number;
}

export function privilegesOf(code: CardCode, config: CardConfig): Privileges {
  const [, , lifeSeconds, lifeFood, timedSeconds, timedFood, dreams = 0] = config;
  const isPermanent = PERMANENT_CARDS.some((each) => each === code);
  const [seconds, food] = isPermanent ? [lifeSeconds, lifeFood] : [timedSeconds, timedFood];
  return { extraSeconds: seconds, extraFood: food, extraDreams: dreams };
}

/**
 * Returns the current day of a card; the day of the purchase is day 1. The result is at most `days`. If `days` is 0,
 * there is no maximum.
 */
export const getCardDay = (buyDt: number, days: number, now: number): number =>
  Math.min(days || Number.POSITIVE_INFINITY, dayOf(now) - dayOf(buyDt) + 1);

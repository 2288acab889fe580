import type { EntityTriple } from '#config/schema/entities';
import { countLocalDays, getLocalMidnight } from '#core/time/localDays';
import { TimerManager } from '#core/time/TimerManager';
import { DAY, HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import {
  CARD_NAMES,
  type CardCode,
  type CardConfig,
  privilegesOf,
  TIMED_CARDS,
  type TimedCard,
} from '#rules/activities/cards';
import { isPaymentAllowed } from '../../common/offer/isPaymentAllowed';
import type { Offer } from '../../common/offer/Offer';
import { ActivityModule } from '../common/ActivityModule';
import { entryOffer } from '../offer/entryOffer';

/** A privilege card, whether or not the player has it. */
export interface Card {
  readonly actCode: CardCode;
  readonly name: string;
  /** Suffix in the names of the card's pictures. */
  readonly pictureSuffix: string;
  readonly isActive: boolean;
  /** Number of days that remain. Undefined for cards that don't expire. */
  readonly daysLeft?: number;
  /** Time at which the card expires, in epoch seconds. */
  readonly endDt?: number;
  /** Whether the card was active and has expired. */
  readonly hasExpired: boolean;
  readonly privileges: readonly Privilege[];
  /** Heading above the privileges. Its text is empty if the card has no privileges. */
  readonly heading: { readonly text: string; readonly color: number };
  readonly dailyRewards: readonly EntityTriple[];
  readonly purchaseRewards: readonly EntityTriple[];
  /** Action of the card's button: buys the card or claims today's rewards. */
  readonly offer: Offer;
}

/** One privilege of a card, as a text and an amount. */
export type Privilege = readonly [words: string, amount: string];

const PICTURE_SUFFIXES: Readonly<Record<CardCode, string>> = {
  [Code.WholeLifeCard]: 'zsk',
  [Code.MonthCard]: 'yk',
  [Code.MonthCard1009]: 'zk',
  [Code.PrivilegeCard]: 'mjk',
  [Code.WholeLifeCard1092]: 'flk',
};

const HEADINGS: { readonly [code in CardCode]?: Card['heading'] } = {
  [Code.WholeLifeCard]: { text: '激活享永久权益:', color: 0xff6138 },
  [Code.PrivilegeCard]: { text: '激活享30天特权:', color: 0xff6138 },
};
const DEFAULT_HEADING = { text: '激活享权益:', color: 0xf887ff };

/** Cards that are for sale on the table, in display order. */
export const PAID_CARDS = [Code.WholeLifeCard, Code.MonthCard, Code.MonthCard1009] as const;

/** Returns the remaining days of a card that lasts `days` days. The day of the purchase is the first one. */
export const checkCardHasPass = (days: number, buyDt: number, now = TimerManager.Ins.getServerTime()): number =>
  buyDt ? Math.max(0, days - countLocalDays(buyDt, now)) : 0;

export function privilegeTexts(code: CardCode, config: CardConfig): Privilege[] {
  const { extraSeconds, extraFood, extraDreams } = privilegesOf(code, config);
  const texts: (Privilege | false)[] = [
    extraSeconds > 0 && ['挂机时间上限增加', `${extraSeconds / HOUR}小时`],
    extraFood > 0 && ['挂机狗粮收益增加', `${extraFood / 10}%`],
    extraDreams > 0 && ['梦境挑战次数每日增加', `${extraDreams}次`],
  ];
  return texts.filter((text) => text !== false);
}

/** Returns the card, or undefined if the server hasn't sent its data. */
export function cardOf(code: CardCode): Card | undefined {
  const config = ActivityModule.Ins.getInfo(code)?.config as CardConfig | undefined;
  const data = ActivityModule.Ins.getData(code) as Partial<TimedCard & { isBuy: boolean; isGift: boolean }> | undefined;
  if (!config || !data) return undefined;
  const { daily, atOnce } = ActivityModule.Ins.getContent(code)?.extra ?? { daily: [], atOnce: [] };
  const [goods, days] = config;
  const daysLeft = TIMED_CARDS.some((each) => each === code) ? checkCardHasPass(days, data.buyDt ?? 0) : undefined;
  const isActive = daysLeft === undefined ? code === Code.WholeLifeCard1092 || data.isBuy === true : daysLeft > 0;
  const privileges = privilegeTexts(code, config);
  const isClaimedToday = Boolean(data.isGift || data.giftDt);
  return {
    actCode: code,
    name: CARD_NAMES[code],
    pictureSuffix: PICTURE_SUFFIXES[code],
    privileges,
    heading: privileges.length > 0 ? (HEADINGS[code] ?? DEFAULT_HEADING) : { ...DEFAULT_HEADING, text: '' },
    isActive,
    daysLeft,
    hasExpired: !isActive && Boolean(data.buyDt),
    dailyRewards: daily,
    purchaseRewards: atOnce,
    endDt: data.buyDt && getLocalMidnight(data.buyDt) + days * DAY,
    offer: isActive
      ? entryOffer(code, { key: 0, rewards: daily, done: isClaimedToday ? 1 : 0 })
      : entryOffer(code, { key: 1, goods, rewards: atOnce }),
  };
}

/** Returns the cards that can be shown. Where purchases are disabled, these are only the player's active cards. */
export const cardsOf = (codes: readonly CardCode[]): Card[] =>
  codes.flatMap((code) => cardOf(code) ?? []).filter(({ isActive }) => isActive || isPaymentAllowed());

export const isClaimable = (code: CardCode): boolean => {
  const card = cardOf(code);
  return card?.isActive === true && card.offer.limit?.bought === 0;
};

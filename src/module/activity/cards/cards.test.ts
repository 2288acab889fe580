import { beforeEach, expect, test } from 'vitest';
import { BTN_COLOR } from '#define/Button';
import { DAY, HOUR } from '#define/Time';
import { clock } from '#engine/frame/Clock';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { CardCode, CardConfig } from '#rules/activities/cards';
import { GOODS, getGiftProductId } from '#rules/payment/goods';
import { runActivity } from '#test/gallery/activities';
import { PriceButton } from '../../common/offer/PriceButton';
import { PriceList } from '../../common/offer/PriceList';
import { cardOf, isClaimable } from './cards';

/** 11 p.m. in the player's time zone. */
const PURCHASE_TIME = new Date(2026, 0, 5, 23).getTime() / 1000;
const NEXT_MORNING = PURCHASE_TIME + 10 * HOUR;

let now = PURCHASE_TIME;
beforeEach(() => {
  clock.now = () => now * 1000;
  PriceList.Ins.replace(GOODS);
});

const config = (days: number): CardConfig => [getGiftProductId(30), days, 3600, 70, 0, 0];

const { YELLOW, BLUE, GRAY } = BTN_COLOR;
const BOUGHT_TODAY = { buyDt: PURCHASE_TIME, giftDt: 0 };

type CardCase = [
  what: string,
  code: CardCode,
  days: number,
  at: number,
  data: object,
  ...looks: [string, BTN_COLOR, number?],
];

// biome-ignore format: a case a line
test.each<CardCase>([
  ['not bought', Code.WholeLifeCard, 0, PURCHASE_TIME, {}, '30元', YELLOW],
  ['free', Code.WholeLifeCard1092, 0, PURCHASE_TIME, {}, '领取', BLUE],
  ['bought', Code.WholeLifeCard, 0, PURCHASE_TIME, { isBuy: true }, '领取', BLUE],
  ['taken', Code.WholeLifeCard, 0, PURCHASE_TIME, { isBuy: true, isGift: true }, '已领取', GRAY],
  ['on the day of the purchase', Code.MonthCard1009, 7, PURCHASE_TIME, BOUGHT_TODAY, '领取', BLUE, 7],
  ['on the next morning', Code.MonthCard1009, 7, NEXT_MORNING, BOUGHT_TODAY, '领取', BLUE, 6],
  ['on its last day', Code.MonthCard1009, 7, NEXT_MORNING + 5 * DAY, BOUGHT_TODAY, '领取', BLUE, 1],
  ['over', Code.MonthCard1009, 7, NEXT_MORNING + 6 * DAY, BOUGHT_TODAY, '30元', YELLOW, 0],
  ['taken today', Code.MonthCard, 30, PURCHASE_TIME, { ...BOUGHT_TODAY, giftDt: 1 }, '已领取', GRAY, 30],
])('shows the right button and remaining days for a card: %s', (_, code, days, at, data, label, color, daysLeft) => {
  now = at;
  runActivity(code, { data: data as never, config: config(days) as never });
  const card = cardOf(code)!;
  const button = new PriceButton();
  const texts: string[] = [];
  Object.defineProperty(button, 'string', { set: (text) => void texts.push(text) });
  Object.assign(button, { soldText: '已领取', offer: card.offer });
  expect([texts.at(-1), button.color, card.daysLeft]).toEqual([label, color, daysLeft]);
  expect(isClaimable(code)).toBe(label === '领取');
});

test.each([
  [Code.WholeLifeCard, '激活享永久权益:', ['挂机时间上限增加1小时', '挂机狗粮收益增加7%']],
  [Code.WholeLifeCard1092, '激活享权益:', ['挂机时间上限增加1小时', '挂机狗粮收益增加7%']],
  [Code.MonthCard, '', []],
] as const)('lists the privileges of card %s', (code, heading, lines) => {
  runActivity(code, { data: {} as never, config: config(code === Code.MonthCard ? 30 : 0) as never });
  const card = cardOf(code)!;
  expect([card.heading.text, card.privileges.map((each) => each.join(''))]).toEqual([heading, lines]);
});

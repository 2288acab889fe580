import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { CardCode, CardConfig } from '#rules/activities/cards';
import { giftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { BUDGET, payAt } from '../budget';
import { diamonds, item } from '../items';

interface Card {
  readonly price: Parameters<typeof giftProductId>[0] | 0;
  /** Days for which the card is valid. Without them it never expires. */
  readonly days?: number;
  /** Additional hours for which the pot fills, and additional food in thousandths. */
  readonly hours: number;
  readonly food?: number;
  readonly dreams?: number;
  readonly daily: readonly EntityTriple[];
  readonly atOnce?: readonly EntityTriple[];
}

function toConfig({ price, days = 0, hours, food = 0, dreams = 0 }: Card): CardConfig {
  const [life, timed] = days
    ? [[0, 0] as const, [hours * HOUR, food] as const]
    : [[hours * HOUR, food] as const, [0, 0] as const];
  return [price && giftProductId(price), days, ...life, ...timed, dreams];
}

// biome-ignore format: a card a line
const CARDS = [
  [Code.WholeLifeCard, { price: 98, hours: 2, food: 100, daily: [diamonds(40), item('coin')], atOnce: [diamonds(300), item('call', 10)] }],
  [Code.WholeLifeCard1092, { price: 0, hours: 1 / 2, daily: payAt(0, BUDGET.cards.day) }],
  [Code.MonthCard, { price: 30, days: 30, hours: 1, food: 50, daily: [diamonds(40), item('steak', 5)], atOnce: [diamonds(300)] }],
  [Code.MonthCard1009, { price: 12, days: 7, hours: 1, food: 30, daily: [diamonds(30), item('yarn', 3)], atOnce: [diamonds(40)] }],
  [Code.PrivilegeCard, { price: 18, days: 30, hours: 1 / 2, food: 20, dreams: 1, daily: [item('medal', 2), item('scroll')], atOnce: [diamonds(100)] }],
] as const satisfies readonly (readonly [Code, Card])[];

export default [
  tableRows(
    ActivityRowsLO,
    CARDS.map(([code, card]: readonly [CardCode, Card]) => {
      const { daily, atOnce = [] } = card;
      return activityRows(code, toConfig(card), { content: { extra: { daily, atOnce } } });
    }),
  ),
];

import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { CardCode, CardConfig } from '#rules/activities/cards';
import { getGiftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { BUDGET, payToEntities } from '../budget';
import { diamonds, item } from '../items';

interface Card {
  readonly price: Parameters<typeof getGiftProductId>[0] | 0;
  /** Number of days for which the card is valid. If this is missing, the card never expires. */
  readonly days?: number;
  /** Additional hours for which idle rewards keep growing. */
  readonly extraPotHours: number;
  /** Additional food in the idle rewards, in thousandths. */
  readonly extraFood?: number;
  readonly extraDreamFights?: number;
  readonly daily: readonly EntityTriple[];
  readonly atOnce?: readonly EntityTriple[];
}

function toCardConfig({ price, days = 0, extraPotHours, extraFood = 0, extraDreamFights = 0 }: Card): CardConfig {
  const [permanentBonus, temporaryBonus] = days
    ? [[0, 0] as const, [extraPotHours * HOUR, extraFood] as const]
    : [[extraPotHours * HOUR, extraFood] as const, [0, 0] as const];
  return [price && getGiftProductId(price), days, ...permanentBonus, ...temporaryBonus, extraDreamFights];
}

// biome-ignore format: a card a line
const CARDS = [
  [Code.WholeLifeCard, { price: 98, extraPotHours: 2, extraFood: 100, daily: [diamonds(40), item('coin')], atOnce: [diamonds(300), item('call', 10)] }],
  [Code.WholeLifeCard1092, { price: 0, extraPotHours: 1 / 2, daily: payToEntities(0, BUDGET.cards.day) }],
  [Code.MonthCard, { price: 30, days: 30, extraPotHours: 1, extraFood: 50, daily: [diamonds(40), item('steak', 5)], atOnce: [diamonds(300)] }],
  [Code.MonthCard1009, { price: 12, days: 7, extraPotHours: 1, extraFood: 30, daily: [diamonds(30), item('yarn', 3)], atOnce: [diamonds(40)] }],
  [Code.PrivilegeCard, { price: 18, days: 30, extraPotHours: 1 / 2, extraFood: 20, extraDreamFights: 1, daily: [item('medal', 2), item('scroll')], atOnce: [diamonds(100)] }],
] as const satisfies readonly (readonly [Code, Card])[];

export default [
  tableRows(
    ActivityRowsLO,
    CARDS.map(([code, card]: readonly [CardCode, Card]) => {
      const { daily, atOnce = [] } = card;
      return activityRows(code, toCardConfig(card), { content: { extra: { daily, atOnce } } });
    }),
  ),
];

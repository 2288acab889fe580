import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type PassLevel, paidRewards, type StagePassRow } from '#rules/activities/passes';
import { giftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { numbersUpTo } from '../growth';
import { diamonds, item } from '../items';
import { priceInYuan } from '../originalPrice';

/** Rewards of the levels, in turn. Every fifth level has an especially good one. */
const FREE: readonly EntityTriple[] = [
  item('bone', 20),
  item('hourglass'),
  item('meat', 10),
  item('torch'),
  item('call'),
];
const PAID: readonly (readonly EntityTriple[])[] = [
  [diamonds(60), item('hourglass', 2)],
  [item('steak', 15), item('medal', 5)],
  [diamonds(60), item('yarn', 8)],
  [item('coin', 3), item('hourglass', 2)],
  [item('call', 4), item('steak', 10)],
];

const levels = (num: number): PassLevel[] =>
  numbersUpTo(num).map((level) => [level, [FREE[(level - 1) % FREE.length]], PAID[(level - 1) % PAID.length]]);

const ORDER = levels(30);
const ORDER_PRICE = 68;

function stages(num: number, price: Parameters<typeof giftProductId>[0]): StagePassRow {
  const rows = levels(num);
  return [giftProductId(price), rows, priceInYuan(paidRewards(rows))];
}

export default [
  tableRows(ActivityRowsLO, [
    activityRows(
      Code.ExperienceWarOrder,
      [
        [
          giftProductId(ORDER_PRICE),
          150,
          30 * DAY,
          0,
          ORDER,
          ORDER.map(([level]) => [level, [diamonds(150)]] as const),
        ],
      ],
      { content: { extra: { rebate: Math.floor(priceInYuan(paidRewards(ORDER)) / ORDER_PRICE) } } },
    ),
    activityRows(Code.HangUpSystemWarOrder, [stages(15, 30), stages(10, 18)]),
  ]),
];

import { rows } from '#config/AssetWriter';
import { ActivityRowsLO } from '#config/tables/server';
import { HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { giftOf } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { diamonds, privilege, thing } from '../things';

/** See `CardConfig`: the last two are what each day pays, and what one gets at once. */
export default [
  rows(ActivityRowsLO, [
    activityRows(Code.WholeLifeCard, [
      ...([giftOf(98), 0, 2 * HOUR, 100, 0, 0, 0] as const),
      ...([
        [diamonds(60), thing('coin')],
        [diamonds(300), thing('call', 10)],
      ] as const),
    ]),
    activityRows(Code.WholeLifeCard1092, [0, 0, HOUR / 2, 0, 0, 0, 0, [diamonds(10), privilege(2)], []]),
    activityRows(Code.MonthCard, [
      ...([giftOf(30), 30, 0, 0, HOUR, 50, 0] as const),
      ...([[diamonds(60), thing('steak', 5)], [diamonds(300)]] as const),
    ]),
    activityRows(Code.MonthCard1009, [
      ...([giftOf(12), 7, 0, 0, HOUR, 30, 0] as const),
      ...([[diamonds(40), thing('yarn', 3)], [diamonds(60)]] as const),
    ]),
    activityRows(Code.PrivilegeCard, [
      ...([giftOf(18), 30, 0, 0, HOUR / 2, 20, 1] as const),
      ...([[thing('medal', 3), thing('scroll', 3)], [diamonds(180)]] as const),
    ]),
  ]),
];

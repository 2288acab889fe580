import { rows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { GiftListCode, GiftRow } from '#rules/activities/giftLists';
import { giftOf } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { diamonds, thing } from '../things';

type Gift = readonly [title: string, price: Parameters<typeof giftOf>[0] | 0, most: number, ...rewards: EntityTriple[]];

const LISTS: Readonly<Record<GiftListCode, readonly Gift[]>> = {
  [Code.TimeLimitGift]: [
    ['每日补给', 0, 1, diamonds(10), thing('bone', 10)],
    ['狗粮礼包', 6, 1, thing('hourglass', 2), thing('call', 2)],
    ['进阶礼包', 12, 1, thing('steak', 20), thing('call', 3)],
  ],
  [Code.TimeLimitGift8006]: [
    ['每周补给', 0, 1, diamonds(40), thing('torch', 2)],
    ['招募礼包', 30, 2, thing('call', 15)],
    ['星级礼包', 68, 2, thing('redShard', 60), thing('yarn', 30)],
  ],
  [Code.TimeLimitGift9006]: [
    ['每月补给', 0, 1, diamonds(100), thing('call', 2)],
    ['成长礼包', 98, 2, thing('steak', 150), thing('call', 20)],
    ['传说礼包', 198, 1, thing('legendShard', 10), thing('call', 40)],
  ],
};

const toRow = ([title, price, most, ...rewards]: Gift, i: number): GiftRow => [
  ...([i + 1, price ? giftOf(price) : 0, rewards, most] as const),
  ...([0, title] as const),
];

export default [
  rows(
    ActivityRowsLO,
    Object.entries(LISTS).map(([code, gifts]) => activityRows(Number(code) as GiftListCode, gifts.map(toRow))),
  ),
];

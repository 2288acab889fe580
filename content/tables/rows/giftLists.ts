/*
 * Turns a hand-written list of gifts per activity into rows of the activity table. Each entry
 * passes through toGiftRow, which numbers it by its position and looks up its payment product, and
 * activityRows then joins the finished rows to their activity code.
 */
import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { type GiftListCode, type GiftRow, UNLIMITED_PURCHASES } from '#rules/activities/giftLists';
import { getGiftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { BUDGET } from '../budget';
import { diamonds, item } from '../items';

/**
 * A price of 0 marks a free gift, which gets product 0 instead of a lookup. Other prices must be
 * ones that getGiftProductId accepts.
 */
type GiftEntry = readonly [
  title: string,
  price: Parameters<typeof getGiftProductId>[0] | 0,
  most: number,
  rewards: readonly EntityTriple[],
  /** First campaign stage on which the gift is shown. Players on earlier stages have no use for the gift. */
  stage?: number,
];

/** Diamonds per day from free gifts. Daily gifts pay half of them, weekly and monthly gifts a quarter each. */
const { diamonds: freeDiamonds } = BUDGET.gifts.day;

/**
 * The order within a list matters, because inserting or moving a gift changes the ids of those
 * after it. The monthly amount counts 28 days: a quarter of 28 daily budgets is 7. The free
 * amounts stay whole only if the daily budget is a multiple of 4.
 */
const GIFTS_BY_ACTIVITY: Readonly<Record<GiftListCode, readonly GiftEntry[]>> = {
  [Code.TimeLimitGift]: [
    ['每日补给', 0, 1, [diamonds(freeDiamonds / 2)]],
    ['狗粮礼包', 6, 1, [item('hourglass', 1), item('steak', 3)]],
    ['进阶礼包', 12, 1, [item('steak', 8), item('call', 1)]],
  ],
  [Code.TimeLimitGift8006]: [
    ['每周补给', 0, 1, [diamonds((7 * freeDiamonds) / 4)]],
    ['玩具礼包', 30, 1, [item('yarn', 30), item('coin', 6), item('goldCoin', 1)]],
    ['星级礼包', 68, 1, [item('redShard', 40), item('heartOfFire', 12)]],
  ],
  [Code.TimeLimitGift9006]: [
    ['每月补给', 0, 1, [diamonds(7 * freeDiamonds)]],
    ['成长礼包', 98, 1, [item('steak', 60), item('medal', 40), item('scroll', 20)]],
    ['传奇礼包', 198, 1, [item('legendShard', 8), item('call', 10)]],
  ],
  [Code.TimeLimitGift7006]: [
    ['双11小礼', 1, 1, [diamonds(60), item('candy', 5)]],
    ['双11大礼', 18, 1, [item('call', 3), item('hourglass', 3)]],
    ['符文礼包', 12, 2, [item('runeBag', 10)], 28],
    ['彩虹糖', 1, UNLIMITED_PURCHASES, [item('candy', 3)]],
  ],
  [Code.DiscountGiftBag]: [
    ['升阶福袋', 12, 2, [item('steak', 12), item('medal', 5)]],
    ['神器福袋', 18, 2, [item('relicBox', 8)], 48],
    ['英雄福袋', 30, 1, [item('redShard', 20), item('call', 3)]],
  ],
};

/**
 * Without a stage the row simply ends after the title. The third gift of TimeLimitGift7006 becomes
 * id 3 with a limit of 2 and ends with the condition [[Unlock.HangUpSection, 28]].
 */
const toGiftRow = ([title, price, maxPurchases, rewards, stage]: GiftEntry, i: number): GiftRow => [
  ...([i + 1, price ? getGiftProductId(price) : 0, rewards, maxPurchases, 0, title] as const),
  ...(stage ? ([[Unlock.HangUpSection, stage]] as const) : ([] as const)),
];

/**
 * Object.entries yields the codes as strings, so they are turned back into numbers.
 */
export default [
  tableRows(
    ActivityRowsLO,
    Object.entries(GIFTS_BY_ACTIVITY).map(([code, gifts]) =>
      activityRows(Number(code) as GiftListCode, gifts.map(toGiftRow)),
    ),
  ),
];

/*
 * Runs recharge, card and gift activities with sample progress and the shop's prices. Every entry
 * is a deferred call, so nothing changes until its view opens.
 */
import { PriceList } from '#module/common/offer/PriceList';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { DataOf } from '#rules/activities/types';
import { GOODS } from '#rules/payment/goods';
import { runActivity } from '../activities';
import type { Samples } from '../views';

/**
 * The type parameter ties the data to the activity code, so a field that does not belong to that
 * activity fails to compile.
 */
const runWithPrices =
  <C extends Code>(code: C, data: DataOf<C>) =>
  () => {
    PriceList.Ins.replace(GOODS);
    return runActivity(code, { data });
  };

export default {
  ActView7: runWithPrices(Code.RechargeTargetDay, { day: 2, targeted: [1] }),
  ActView31: runWithPrices(Code.WeekCard, { isBuy: false, targeted: [] }),
  ActView52: runWithPrices(Code.OpenServerRecharge, { amount: 6, targeted: '[1]', curCycle: 1 }),
  ActView85: runWithPrices(Code.WeekGift, { targeted: [{ code: 2, times: 1 }] }),
  ActView130: runWithPrices(Code.WishGifts, { giftTargeted: [[1, 1]], amount: 36, rechargeTargeted: [] }),
  ActView7087: runWithPrices(Code.HalloweenWeekCard, { isBuy: true, targeted: [1] }),
} satisfies Samples;

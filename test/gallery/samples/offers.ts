import { ActivityRowsLO } from '#config/tables/server';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { HOUR } from '#define/Time';
import { PriceList } from '#module/common/offer/PriceList';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type { ConfigOf, DataOf } from '#rules/activities/types';
import { GOODS } from '#rules/payment/goods';
import { runActivity } from '../activities';
import type { Samples } from '../views';

/** Runs an activity with its goods at the shop's prices. */
function sell<C extends Code>(code: C, data: DataOf<C>) {
  PriceList.Ins.replace(GOODS);
  const config = ActivityRowsLO.get(code)?.config as ConfigOf<C>;
  return runActivity(code, { config, data });
}

const inHours = (hours: number) => TimerManager.Ins.getServerTime() + hours * HOUR;

export default {
  ActView334: () =>
    sell(Code.PassGift, {
      targeted: [],
      timeLimit: { 4: { endDt: inHours(2.2) }, 1: { endDt: inHours(1) }, 101: { endDt: inHours(20) } },
    }),
  ActView16: () => sell(Code.NewRole, { targeted: [], giftL: [[1, inHours(23)]] }),
  ActView1016: () =>
    sell(Code.NewRole1016, { targeted: [], giftL: [1, 2, 3].map((code) => [code, inHours(40)] as const) }),
  ActView32: () => sell(Code.NoRechargeGift, { targeted: [], giftL: [{ dt: inHours(20) }] }),
  ActView2: () => sell(Code.CareerGift, { targeted: [] }),
  ActView90: () => sell(Code.TriggerGifts, { targeted: [], giftL: [{ code: 6, dt: inHours(3), hero: 41002806 }] }),
  /** `view=ActView345?days=2` sets the days since the purchase. */
  ActView345: (address = new URLSearchParams()) => {
    const days = Number(address.get('days') ?? 0);
    const lDt = days ? inHours(24 - 24 * days) : 0;
    const taken = { oneisget: days > 1, twoisget: days > 2, threeisget: false };
    return sell(Code.Newfirstrecharge, { lDt, ...taken });
  },
  ActView341: () => sell(Code.SmallGift, { targeted: [1] }),
  ActView3: () => sell(Code.FirstRecharge, { amount: 36, ready: [12, 21], rewardTargeted: '[11]' }),
  ActView7006: () => {
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
    return sell(Code.TimeLimitGift7006, { giftL: [{ code: 1, times: 1 }] });
  },
  ActView70: () => sell(Code.DiscountGiftBag, { giftL: [{ code: 1, times: 1 }] }),
  ActView6: () => sell(Code.TimeLimitGift9006, { giftL: [{ code: 3, times: 1 }] }),
} satisfies Samples;

/*
 * Runs the gift and offer activities with sample purchases and deadlines. Almost every entry is a
 * thin call to `runOffer`, which loads the prices, looks up the activity's config row and starts
 * the activity with both. The entries are functions, so deadlines count from the time a view opens
 * and not from when the module loads.
 */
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
function runOffer<C extends Code>(code: C, data: DataOf<C>) {
  // Prices are in place before the activity runs, so a view finds them when it opens.
  PriceList.Ins.replace(GOODS);
  // The cast hides that the row may be missing, in which case `config` is undefined.
  const config = ActivityRowsLO.get(code)?.config as ConfigOf<C>;
  return runActivity(code, { config, data });
}

/**
 * Accepts fractions and negative numbers: 2.2 is 2 hours 12 minutes ahead, and -24 is a day ago.
 */
const hoursFromNow = (hours: number) => TimerManager.Ins.getServerTime() + hours * HOUR;

export default {
  ActView334: () =>
    runOffer(Code.PassGift, {
      targeted: [],
      timeLimit: { 4: { endDt: hoursFromNow(2.2) }, 1: { endDt: hoursFromNow(1) }, 101: { endDt: hoursFromNow(20) } },
    }),
  ActView16: () => runOffer(Code.NewRole, { targeted: [], giftL: [[1, hoursFromNow(23)]] }),
  ActView1016: () =>
    runOffer(Code.NewRole1016, { targeted: [], giftL: [1, 2, 3].map((code) => [code, hoursFromNow(40)] as const) }),
  ActView32: () => runOffer(Code.NoRechargeGift, { targeted: [], giftL: [{ dt: hoursFromNow(20) }] }),
  ActView2: () => runOffer(Code.CareerGift, { targeted: [] }),
  ActView90: () =>
    runOffer(Code.TriggerGifts, { targeted: [], giftL: [{ code: 6, dt: hoursFromNow(3), hero: 41002806 }] }),
  /** `view=ActView345?days=2` sets the days since the purchase. */
  ActView345: (urlParams = new URLSearchParams()) => {
    // With `days=2`, `lDt` is 24 - 48 = -24 hours from now, and only the first day is claimed.
    // With `days=1` it is the current time and nothing is claimed. With 0 or no parameter, `lDt`
    // is 0, which stands for no purchase.
    const days = Number(urlParams.get('days') ?? 0);
    const lDt = days ? hoursFromNow(24 - 24 * days) : 0;
    const claimedDays = { oneisget: days > 1, twoisget: days > 2, threeisget: false };
    return runOffer(Code.Newfirstrecharge, { lDt, ...claimedDays });
  },
  ActView341: () => runOffer(Code.SmallGift, { targeted: [1] }),
  ActView3: () => runOffer(Code.FirstRecharge, { amount: 36, ready: [12, 21], rewardTargeted: '[11]' }),
  ActView7006: () => {
    // Makes the check for this unlock type pass before the activity runs.
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
    return runOffer(Code.TimeLimitGift7006, { giftL: [{ code: 1, times: 1 }] });
  },
  ActView70: () => runOffer(Code.DiscountGiftBag, { giftL: [{ code: 1, times: 1 }] }),
  ActView6: () => runOffer(Code.TimeLimitGift9006, { giftL: [{ code: 3, times: 1 }] }),
} satisfies Samples;

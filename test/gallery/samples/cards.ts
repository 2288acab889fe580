import { TimerManager } from '#core/time/TimerManager';
import { DAY } from '#define/Time';
import { PriceList } from '#module/common/offer/PriceList';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { CardCode } from '#rules/activities/cards';
import { GOODS } from '#rules/payment/goods';
import { runActivity } from '../activities';
import type { Samples } from '../views';

/** Sets up all cards: the month card is active, the week card has expired. */
const setUpCards = (code: CardCode) => () => {
  const now = TimerManager.Ins.getServerTime();
  PriceList.Ins.replace(GOODS);
  runActivity(Code.WholeLifeCard, { data: { isBuy: false, isGift: false } });
  runActivity(Code.WholeLifeCard1092, { data: { isGift: false } });
  runActivity(Code.MonthCard, { data: { buyDt: now - 4 * DAY, giftDt: 0 } });
  runActivity(Code.MonthCard1009, { data: { buyDt: now - 9 * DAY, giftDt: 0 } });
  runActivity(Code.PrivilegeCard, { data: { buyDt: 0, giftDt: 0 } });
  return { activityCode: code };
};

export default {
  ActView9: setUpCards(Code.MonthCard),
  ActView92: setUpCards(Code.WholeLifeCard),
  ActView2009: setUpCards(Code.PrivilegeCard),
  ActView92_new: setUpCards(Code.WholeLifeCard),
} satisfies Samples;

/*
 * Builds the rows of the week cards and the week gifts, and the offer that sells a week card. The
 * config supplies the days and rewards, and the player's data tells what is bought or claimed.
 * Both row functions compare a row's day with currentActivityDay, so a new day opens at the clock
 * time at which the run started.
 */
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { WeekCardCode } from '#rules/activities/weekCards';
import { isPaymentAllowed } from '../../common/offer/isPaymentAllowed';
import type { Offer } from '../../common/offer/Offer';
import { listOf } from '../activityData';
import { ActivityModule } from '../common/ActivityModule';
import type { ActivityRow } from '../common/list/ActivityRow';
import { entryOffer } from '../offer/entryOffer';
import { currentActivityDay } from './currentActivityDay';

const { AVAILABLE, CANBUY, HASBUY, RECEIVED, UNAVAILABLE } = REWARD_STATUS;

/** Returns the offer of a week card. */
export function createWeekCardOffer(code: WeekCardCode): Offer | undefined {
  const config = ActivityModule.Ins.getInfo(code)?.config;
  const data = ActivityModule.Ins.getData(code);
  // Gives undefined until both config and data exist. The rewards are empty here because the daily
  // rows carry them, and `done` turns from 0 to 1 with the purchase.
  return config && data && entryOffer(code, { key: 1, goods: config[2], rewards: [], done: data.isBuy ? 1 : 0 });
}

/** Daily rewards for players who have bought the week card. */
export function createWeekCardRows(code: WeekCardCode): ActivityRow[] {
  const info = ActivityModule.Ins.getInfo(code);
  const { isBuy, targeted } = ActivityModule.Ins.getData(code) ?? {};
  const today = currentActivityDay(info?.startDt);
  return (info?.config?.[1] ?? []).map(([day, rewards]) => {
    const row = { activityCode: code, id: day, title: `第${day}天奖励`, rewards, key: 0, max: 0 };
    // A future day reads as not open yet even for players without the card.
    const lockedText = day > today ? '未开启' : '未购买';
    // For a card bought on day 3, days 1 to 3 can all be claimed at once and day 4 stays locked.
    if (!isBuy || day > today) return { ...row, status: UNAVAILABLE, btnLabel: lockedText, reason: lockedText };
    return { ...row, status: listOf(targeted).includes(day) ? RECEIVED : AVAILABLE };
  });
}

/** A gift for each day of the week. Gifts of past days stay available. */
export function createWeekGiftRows(): ActivityRow[] {
  const info = ActivityModule.Ins.getInfo(Code.WeekGift);
  const { targeted = [] } = ActivityModule.Ins.getData(Code.WeekGift) ?? {};
  const today = currentActivityDay(info?.startDt);
  // Where payment is not allowed, gifts with goods are left out and free ones remain.
  const visibleGifts = (info?.config ?? []).filter(([, goods]) => !goods || isPaymentAllowed());
  return visibleGifts.map(([day, goods, rewards]) => {
    const row = { activityCode: Code.WeekGift, id: day, title: `第${day}天惊喜`, rewards, key: 0, max: 0 };
    // A future gift gets no offer, so PaymentListView gives it a tap handler that shows this
    // reason.
    if (day > today) return { ...row, status: UNAVAILABLE, btnLabel: '未开启', reason: `第${day}天开启` };
    const done = targeted.find(({ code }) => code === day)?.times ?? 0;
    // Free gifts use the claim statuses and paid ones the purchase statuses. Since hasClaimable
    // looks for AVAILABLE, a paid gift does not light the red dot.
    const [openStatus, doneStatus] = goods ? [CANBUY, HASBUY] : [AVAILABLE, RECEIVED];
    // Free gifts get an offer too, with undefined in place of an empty goods value.
    const offer = entryOffer(Code.WeekGift, { key: day, goods: goods || undefined, rewards, done });
    return { ...row, status: done ? doneStatus : openStatus, offer };
  });
}

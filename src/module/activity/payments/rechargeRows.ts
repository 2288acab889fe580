/*
 * Builds the list rows for three kinds of payment rewards. Each function reads the config and the
 * player's data from ActivityModule, derives a status for each row and sorts the result.
 * paymentRows calls them by activity code, both for the pages and for the red dot check, so a
 * status set here affects both.
 */
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getCurrentStageRows } from '#rules/activities/recharges';
import { PriceList } from '../../common/offer/PriceList';
import { parseList } from '../activityData';
import { ActivityModule } from '../common/ActivityModule';
import { type ActivityRow, sortRows } from '../common/list/ActivityRow';
import { entryOffer } from '../offer/entryOffer';

const { AVAILABLE, CANBUY, GO_RECHARGE, HASBUY, RECEIVED, UNAVAILABLE } = REWARD_STATUS;

/** Packs for money, followed by rewards for the total payments. */
export function createWishGiftRows(): ActivityRow[] {
  const activityCode = Code.WishGifts;
  const [packs = [], targets = []] = ActivityModule.Ins.getInfo(activityCode)?.config ?? [];
  const data = ActivityModule.Ins.getData(activityCode);
  if (!data) return [];
  const { giftTargeted = [], rechargeTargeted = [], amount = 0 } = data;
  const packRows = packs.map(([id, goods, rewards, max]): ActivityRow => {
    // Number of times the pack was bought, or 0 without an entry. With a max of 3, two purchases
    // leave the pack on sale and the third marks it as bought.
    const key = giftTargeted.find(([pack]) => pack === id)?.[1] ?? 0;
    // The title needs the price from the price list, and says so if the goods are not found there.
    const goodsInfo = PriceList.Ins.find(goods);
    const title = goodsInfo ? `${goodsInfo.price}元礼包` : '找不到商品信息';
    const offer = entryOffer(activityCode, { key: id, goods, rewards, max, done: key });
    return { activityCode, id, title, status: key >= max ? HASBUY : CANBUY, key, max, rewards, offer };
  });
  const targetRows = targets.map(([max, rewards]): ActivityRow => {
    // The required amount also serves as the id, and claimed targets are recorded by that amount.
    const row = { activityCode, id: max, title: `累充${max}元`, rewards, key: amount, max };
    // Claims are checked before the amount, since a claimed target also has its amount reached and
    // would otherwise look available again.
    if (rechargeTargeted.includes(max)) return { ...row, status: RECEIVED };
    if (amount >= max) return { ...row, status: AVAILABLE };
    return { ...row, status: UNAVAILABLE, btnLabel: '未达成', reason: '累充金额不足' };
  });
  // The two lists are sorted separately, so that packs stay above targets whatever their status.
  return [...sortRows(packRows), ...sortRows(targetRows)];
}

/** Rewards for total payments, in groups. The next group appears when all rewards of the current group are claimed. */
export function createTotalRechargeRows(): ActivityRow[] {
  const activityCode = Code.OpenServerRecharge;
  const cycles = ActivityModule.Ins.getInfo(activityCode)?.config?.[1] ?? [];
  const { amount = 0, targeted, curCycle } = ActivityModule.Ins.getData(activityCode) ?? {};
  const claimed = parseList(targeted) as number[];
  // Without a group for the current cycle, as when there is no data, the list of rows is empty.
  const rows = cycles.find(([cycle]) => cycle === curCycle)?.[1] ?? [];
  return sortRows(
    getCurrentStageRows(rows, claimed).map(([id, max, rewards]): ActivityRow => {
      // A max of 0 marks a free reward. No amount is below 0, so it is available until claimed.
      const title = max ? `累计充值 ${max}元可领取` : '免费领取';
      // With 10 paid, a reward at 30 gets GO_RECHARGE, and PaymentListView then sends a tap to the
      // recharge page.
      const status = claimed.includes(id) ? RECEIVED : amount < max ? GO_RECHARGE : AVAILABLE;
      return { activityCode, id, title, rewards, key: amount, max, status };
    }),
  );
}

/** Rewards for the number of days with a payment. */
export function createRechargeDayRows(): ActivityRow[] {
  const activityCode = Code.RechargeTargetDay;
  const [, rows = []] = ActivityModule.Ins.getContent(activityCode) ?? [];
  const data = ActivityModule.Ins.getData(activityCode);
  if (!data) return [];
  return rows
    .map(([id, days, rewards]): ActivityRow => {
      const row = { activityCode, id, title: `累计充值${days}天`, rewards, key: 0, max: 0 };
      // With `data.day` at 3, rows that ask for 1 to 3 days pass this check and a row for 4 stays
      // locked.
      if (data.day < days) return { ...row, status: UNAVAILABLE, btnLabel: '未完成', reason: '未完成' };
      return { ...row, status: data.targeted.includes(id) ? RECEIVED : AVAILABLE };
    })
    .sort((a, b) => a.status - b.status);
}

import { createUnlockInfo } from '#core/unlock/UnlockInfo';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { REWARD_STATUS } from '#define/Reward';
import type { GiftListCode, GiftRow } from '#rules/activities/giftLists';
import { isPaymentAllowed } from '../../common/offer/isPaymentAllowed';
import { type Offer, remainingPurchases } from '../../common/offer/Offer';
import { PriceList } from '../../common/offer/PriceList';
import { ActivityModule } from '../common/ActivityModule';
import { type ActivityRow, sortRows } from '../common/list/ActivityRow';
import { entryOffer } from './entryOffer';

interface Gift {
  readonly code: number;
  readonly title: string;
  readonly offer: Offer;
}

/** Whether a gift is free. Goods that are missing from the loaded price list count as free, too. */
const isFree = (goods: number): boolean =>
  !goods || (PriceList.Ins.goods !== undefined && PriceList.Ins.find(goods) === undefined);

function isShown([, goods, , , , , unlockCondition]: GiftRow): boolean {
  const info = createUnlockInfo();
  UnlockMgr.Ins.checkPassForInfo(unlockCondition, info);
  return info.allow && (isFree(goods) || isPaymentAllowed());
}

/** Returns the unlocked gifts of a list. */
export function giftsOf(code: GiftListCode): Gift[] {
  const { giftL = [] } = ActivityModule.Ins.getData(code) ?? {};
  const rows = ActivityModule.Ins.getInfo(code)?.config ?? [];
  return rows.filter(isShown).map(([key, goods, rewards, max, , title]) => {
    const done = giftL.find((gift) => gift.code === key)?.times ?? 0;
    const paidGoods = isFree(goods) ? undefined : goods;
    return { code: key, title, offer: entryOffer(code, { key, goods: paidGoods, rewards, max, done }) };
  });
}

function statusOf(offer: Offer): REWARD_STATUS {
  if (remainingPurchases(offer) === 0) return REWARD_STATUS.HASBUY;
  return offer.goodsId === undefined ? REWARD_STATUS.AVAILABLE : REWARD_STATUS.CANBUY;
}

/** Returns the rows of a gift list. Each shows how many the player has bought and the maximum. */
export const giftRows = (code: GiftListCode): ActivityRow[] =>
  sortRows(
    giftsOf(code).map(({ code: id, title, offer }) => {
      const { bought, max } = offer.limit!;
      return {
        activityCode: code,
        id,
        title: title || '配置无标题',
        offer,
        status: statusOf(offer),
        rewards: offer.rewards,
        key: bought,
        max,
        count: `限购：${bought}/${max}`,
      };
    }),
  );

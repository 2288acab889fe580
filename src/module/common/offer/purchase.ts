import { GameMgr } from '#core/game/GameMgr';
import { PopMgr } from '#core/tip/PopMgr';
import type { GameButton } from '#extension/component/GameButton';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { EntityDataLoader, EntityGetWayType } from '../../entity/EntityDataLoader';
import { isOfferUnchanged, type Offer, priceOf, remainingPurchases } from './Offer';

export const OFFER_CHANGED_MESSAGE = '商品已更新，请重新选择';
const NEW_DAY_MESSAGE = '新的一天开始了，请稍等片刻';

/**
 * Buys `count` units of an offer, or tells the player why that isn't possible. Every purchase must use this function.
 * If `count` is missing, the player chooses the number first, or buys one unit if the offer has no `chooseCount`.
 * `button` stays locked until the request has ended.
 */
export function purchase(offer: Offer, button: GameButton, count?: number): void {
  const num = count ?? 1;
  if (!isOfferUnchanged(offer, num)) PopMgr.Ins.showReason(OFFER_CHANGED_MESSAGE);
  else if (offer.limit?.period === Period.Daily && GameMgr.Ins.isDayChanging) PopMgr.Ins.showReason(NEW_DAY_MESSAGE);
  else if (remainingPurchases(offer) < num) PopMgr.Ins.showReason('该商品已无兑换次数');
  else if (offer.lock) PopMgr.Ins.showReason(offer.lock.reason);
  else if (!EntityDataLoader.Ins.checkEnough(priceOf(offer, num), true, EntityGetWayType.Panel)) return;
  else if (offer.chooseCount && count === undefined) offer.chooseCount();
  else offer.buy(num, GameMgr.Ins.reconnectOnTimeout(button.lock()));
}

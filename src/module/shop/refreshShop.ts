import { canBuyMoreUses } from '#config/buyTimes';
import { ShopWorkLO } from '#config/tables/shop';
import { GameMgr } from '#core/game/GameMgr';
import { PopMgr } from '#core/tip/PopMgr';
import type { GameButton } from '#extension/component/GameButton';
import type { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { confirmPurchase } from '../common/offer/confirmPurchase';
import { createDailyOffer } from '../common/offer/createDailyOffer';
import { type Offer, priceOf } from '../common/offer/Offer';
import { EntityDataLoader, EntityGetWayType } from '../entity/EntityDataLoader';
import { ShopModule } from './ShopModule';

const showRefreshMessage = (): void => PopMgr.Ins.show('刷新成功');

const moduleIdOf = (shop: Shop): number => ShopWorkLO.get(shop)?.moduleType ?? 0;

export const hasRefreshesForSale = (shop: Shop): boolean => canBuyMoreUses(moduleIdOf(shop));

/**
 * Returns an offer for the next refresh; undefined if the player has free refreshes left, or if the shop sells no
 * refreshes.
 */
export function createRefreshOffer(shop: Shop): Offer | undefined {
  const { count = 0, buyCount = 0 } = ShopModule.Ins.infoOf(shop) ?? {};
  if (count > 0 || !hasRefreshesForSale(shop)) return undefined;
  return {
    ...createDailyOffer({
      moduleId: moduleIdOf(shop),
      hasBuyNum: buyCount,
      buyFunc: (_order, onEnd) => ShopModule.Ins.buyRefreshCount(shop, showRefreshMessage, onEnd),
    }),
    getCurrent: () => createRefreshOffer(shop),
  };
}

/**
 * Replaces the goods for free, or for a price that the player confirms. The server checks how many refreshes can be
 * bought.
 */
export function refreshShop(shop: Shop, button: GameButton): void {
  const offer = createRefreshOffer(shop);
  if (ShopModule.Ins.infoOf(shop)?.count)
    ShopModule.Ins.refeshShop(shop, showRefreshMessage, GameMgr.Ins.reconnectOnTimeout(button.lock()));
  else if (!offer) PopMgr.Ins.showReason('暂时无法兑换');
  else if (EntityDataLoader.Ins.checkEnough(priceOf(offer), true, EntityGetWayType.Panel)) {
    confirmPurchase(offer, button, { costTips: '，刷新一次商店吗', source: 'shop', cb: true });
  }
}

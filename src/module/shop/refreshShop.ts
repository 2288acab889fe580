import { ConfigMgr } from '#config/ConfigMgr';
import type { EntityTriple } from '#config/schema/entities';
import { ShopWorkLO } from '#config/tables/shop';
import { GameMgr } from '#core/game/GameMgr';
import { PopMgr } from '#core/tip/PopMgr';
import type { GameButton } from '#extension/component/GameButton';
import type { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { CommonModule } from '../common/CommonModule';
import { EntityDataLoader, EntityGetWayType } from '../entity/EntityDataLoader';
import { ShopModule } from './ShopModule';

/** What the next refresh costs; nothing while there is a free one. */
export function refreshPrice(shop: Shop): readonly EntityTriple[] {
  const { count = 0, buyCount = 0 } = ShopModule.Ins.infoOf(shop) ?? {};
  if (count > 0) return [];
  return ConfigMgr.publicBuyCostConfig(ShopWorkLO.get(shop)?.moduleType ?? 0, buyCount)?.costs?.triples ?? [];
}

/** How many more can be bought today. */
export const refreshesLeft = (shop: Shop): number =>
  (ShopWorkLO.get(shop)?.maxFreeRefreshTimes ?? 0) - (ShopModule.Ins.infoOf(shop)?.buyCount ?? 0);

/** Other goods: for free, or for a price that the player agrees to. */
export function refreshShop(shop: Shop, button: GameButton): void {
  const refresh = () =>
    ShopModule.Ins.refeshShop(shop, () => PopMgr.Ins.show('刷新成功'), GameMgr.Ins.untilKnown(button.hold()));
  const cost = refreshPrice(shop);
  if (ShopModule.Ins.infoOf(shop)?.count) refresh();
  else if (cost.length === 0) PopMgr.Ins.refuse('暂时无法兑换');
  else if (refreshesLeft(shop) <= 0) PopMgr.Ins.refuse('今日刷新次数已用完');
  else if (EntityDataLoader.Ins.checkEnough(cost, true, EntityGetWayType.Panel)) {
    const ask = { cost, costTips: '，刷新一次商店吗', source: 'shop', cb: true };
    CommonModule.Ins.showCommonTip({ ...ask, clickCB: ({ type }) => type === 1 && refresh() });
  }
}

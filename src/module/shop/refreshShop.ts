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

/** What the next refresh costs that is bought; nothing where none is for sale. */
export function refreshPrice(shop: Shop): readonly EntityTriple[] {
  const { buyCount = 0 } = ShopModule.Ins.infoOf(shop) ?? {};
  return ConfigMgr.publicBuyCostConfig(ShopWorkLO.get(shop)?.moduleType ?? 0, buyCount)?.costs?.triples ?? [];
}

/** Other goods: for free, or for a price that the player agrees to. How many can be bought the server knows. */
export function refreshShop(shop: Shop, button: GameButton): void {
  const refresh = () =>
    ShopModule.Ins.refeshShop(shop, () => PopMgr.Ins.show('刷新成功'), GameMgr.Ins.untilKnown(button.hold()));
  const cost = refreshPrice(shop);
  if (ShopModule.Ins.infoOf(shop)?.count) refresh();
  else if (cost.length === 0) PopMgr.Ins.refuse('暂时无法兑换');
  else if (EntityDataLoader.Ins.checkEnough(cost, true, EntityGetWayType.Panel)) {
    const ask = { cost, costTips: '，刷新一次商店吗', source: 'shop', cb: true };
    CommonModule.Ins.showCommonTip({ ...ask, clickCB: ({ type }) => type === 1 && refresh() });
  }
}

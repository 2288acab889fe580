import { ItemLO } from '#config/tables/item';
import type { BaseEntityDataLoader } from './BaseEntityDataLoader';
import { EntityDataLoader, EntityGetWayType } from './EntityDataLoader';
import { EntityHooks } from './EntityHooks';

/** Opens the purchase if a shop sells the item now. Otherwise shows where the player can get the item. */
export function openItemSource(item: BaseEntityDataLoader): void {
  const { goodsId = 0 } = ItemLO.get(item.code) ?? {};
  if (EntityHooks.Ins.isOnSale(goodsId)) item.showBuyView();
  else EntityDataLoader.Ins.checkEnough([[item.type, item.code, item.hasNum + 1]], true, EntityGetWayType.Panel);
}

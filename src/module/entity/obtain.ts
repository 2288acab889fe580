import { ItemLO } from '#config/tables/item';
import type { BaseEntityDataLoader } from './BaseEntityDataLoader';
import { EntityDataLoader, EntityGetWayType } from './EntityDataLoader';
import { EntityLinks } from './EntityLinks';

/** A shop has it now, or the player reads where it comes from. */
export function obtain(item: BaseEntityDataLoader): void {
  const { goodsId = 0 } = ItemLO.get(item.code) ?? {};
  if (EntityLinks.Ins.isOnSale(goodsId)) item.showBuyView();
  else EntityDataLoader.Ins.checkEnough([[item.type, item.code, item.hasNum + 1]], true, EntityGetWayType.Panel);
}

import { ItemLO } from '#config/tables/item';
import { JumpMgr } from '#core/jump/JumpMgr';
import type { BaseEntityDataLoader } from './BaseEntityDataLoader';
import { EntityDataLoader, EntityGetWayType } from './EntityDataLoader';

/** A shop sells it, or the player reads where it comes from. */
export function obtain(item: BaseEntityDataLoader): void {
  const isSold = Boolean(ItemLO.get(item.code)?.goodsId) && JumpMgr.Ins.hasTarget('ShopBuyNumView');
  if (isSold) item.showBuyView();
  else EntityDataLoader.Ins.checkEnough([[item.type, item.code, item.hasNum + 1]], true, EntityGetWayType.Panel);
}

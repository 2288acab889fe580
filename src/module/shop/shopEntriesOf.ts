import { ShopLO, ShopWorkLO } from '#config/tables/shop';
import { type ShopType_Shop_Enum as Shop, ShopWorkType_Shop_Enum as Work } from '#proxy/ShopProto';
import { ShopModule } from './ShopModule';
import type { ShopEntry } from './ShopUIItem';

/** Returns the goods that a shop offers. In shops with slots, two slots may contain the same goods. */
export function shopEntriesOf(shopType: Shop): ShopEntry[] {
  const records = ShopModule.Ins.infoOf(shopType)?.buyRecords ?? [];
  if (ShopWorkLO.get(shopType)?.workType === Work.Common) {
    return ShopModule.Ins.getShopList(shopType).map((data) => {
      const grid = records.findLast(({ id }) => id === data.id)?.grid;
      return { data, shopType, grid };
    });
  }
  return records.flatMap(({ id, grid }) => {
    const data = ShopLO.get(id);
    return data ? { data, shopType, grid } : [];
  });
}

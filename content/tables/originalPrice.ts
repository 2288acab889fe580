import type { EntityTriple } from '#config/schema/entities';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { DIAMOND_GOODS } from '#rules/payment/goods';
import { SHOP_GOODS } from './rows/shops';

const isDiamond = ([type, code]: EntityTriple): boolean =>
  type === Entity.EEntityTypeMoney && code === Money.EPropertyTypeDiamond;

/**
 * Returns the regular price of the items in the shops, in diamonds. Offers show it crossed out, so it has to be honest.
 */
export const originalPrice = (items: readonly EntityTriple[]): number =>
  items.reduce((sum, entity) => sum + entity[2] * unitPrice(entity), 0);

function unitPrice(wantedItem: EntityTriple): number {
  if (isDiamond(wantedItem)) return 1;
  const goods = SHOP_GOODS.find(
    ([, , , [type, code], price, , discountTenths]) =>
      type === wantedItem[0] && code === wantedItem[1] && isDiamond(price) && discountTenths === undefined,
  );
  if (!goods) throw new Error(`No shop sells ${wantedItem} for diamonds`);
  const [, , , reward, price] = goods;
  return price[2] / reward[2];
}

/** Returns the price in yuan of the diamonds that the items cost in the shops. */
export function priceInYuan(items: readonly EntityTriple[]): number {
  const [{ price, diamond = 0 }] = DIAMOND_GOODS;
  return Math.floor((originalPrice(items) * price) / diamond);
}

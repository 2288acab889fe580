import type { EntityTriple } from '#config/schema/entities';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { DIAMOND_GOODS } from '#rules/payment/goods';
import { GOODS } from './rows/shops';

const isDiamond = ([type, code]: EntityTriple): boolean =>
  type === Entity.EEntityTypeMoney && code === Money.EPropertyTypeDiamond;

/** Returns what the items cost in diamonds at regular shop prices, so that struck-out prices are honest. */
export const usualPrice = (things: readonly EntityTriple[]): number =>
  things.reduce((sum, entity) => sum + entity[2] * priceOfOne(entity), 0);

function priceOfOne(wanted: EntityTriple): number {
  if (isDiamond(wanted)) return 1;
  const goods = GOODS.find(
    ([, , , [type, code], price, , tenths]) =>
      type === wanted[0] && code === wanted[1] && isDiamond(price) && tenths === undefined,
  );
  if (!goods) throw new Error(`No shop sells ${wanted} for diamonds`);
  const [, , , reward, price] = goods;
  return price[2] / reward[2];
}

/** Returns the price in 元 of the diamonds that the items cost in the shops. */
export function priceInYuan(things: readonly EntityTriple[]): number {
  const [{ price, diamond = 0 }] = DIAMOND_GOODS;
  return Math.floor((usualPrice(things) * price) / diamond);
}

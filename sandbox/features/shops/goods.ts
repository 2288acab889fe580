import { ShopLO, ShopWorkLO } from '#config/tables/shop';
import type { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import type { Offer } from '#sandbox/common/sales';
import type { Player } from '#sandbox/core/Player';
import { isModuleOpen } from '../player/unlocks';

export const goodsOf = (shop: Shop): readonly ShopLO[] => ShopLO.store.getValues().filter(({ type }) => type === shop);

type ShopCondition = (player: Player) => boolean;
const shopConditions = new Map<Shop, ShopCondition>();

/** Restricts a shop to the times when `condition` returns true. */
export const restrictShop = (shop: Shop, condition: ShopCondition): void => void shopConditions.set(shop, condition);

/**
 * Whether a shop is open for the player. A shop that belongs to a module opens only after the player has unlocked this
 * module.
 */
export function isShopOpen(player: Player, shop: Shop): boolean {
  const module = ShopWorkLO.get(shop)?.moduleType;
  const isAvailable = shopConditions.get(shop)?.(player) ?? true;
  return isAvailable && (module === undefined || isModuleOpen(player, module));
}

/** Returns the offer for goods of a shop. The purchase limit applies to the goods, even if several slots show them. */
export function offerOf({ id, reward, costs, limit }: ShopLO): Offer {
  const [period, max] = limit ?? [0, 0];
  return {
    id: `shop/${id}`,
    rewards: reward?.triples ?? [],
    costs: costs?.triples ?? [],
    ...(period && { limit: { period, most: max } }),
  };
}

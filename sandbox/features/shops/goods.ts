import { ShopLO, ShopWorkLO } from '#config/tables/shop';
import type { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import type { Offer } from '#sandbox/common/sales';
import type { Player } from '#sandbox/core/Player';
import { isModuleOpen } from '../player/unlocks';

export const goodsOf = (shop: Shop): readonly ShopLO[] => ShopLO.store.getValues().filter(({ type }) => type === shop);

type Check = (player: Player) => boolean;
const visitors = new Map<Shop, Check>();

/** Restricts a shop to the times when `condition` returns true. */
export const restrictShop = (shop: Shop, check: Check): void => void visitors.set(shop, check);

/** Whether the player can use a shop. Shops without a module need no unlock. */
export function isShopOpen(player: Player, shop: Shop): boolean {
  const module = ShopWorkLO.get(shop)?.moduleType;
  const isThere = visitors.get(shop)?.(player) ?? true;
  return isThere && (module === undefined || isModuleOpen(player, module));
}

/** The purchase limit belongs to the goods, not to the slot that shows them. */
export function offerOf({ id, reward, costs, limit }: ShopLO): Offer {
  const [period, most] = limit ?? [0, 0];
  return {
    id: `shop/${id}`,
    rewards: reward?.triples ?? [],
    costs: costs?.triples ?? [],
    ...(period && { limit: { period, most } }),
  };
}

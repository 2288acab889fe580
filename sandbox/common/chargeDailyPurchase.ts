import { canBuyMoreUses, getPurchasePrice } from '#config/buyTimes';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ShopError } from '#sandbox/errors/shop';
import { checkCount, type Order } from './sales';
import { type Cost, pay } from './trade';

/** Something that a player can buy a few times a day. */
interface DailyOffer {
  readonly moduleId: Module;
  /** Maximum number per day. If it is missing, there is no limit. */
  readonly most?: number;
  /** Number that the player has already bought today. */
  readonly bought: number;
}

/**
 * Charges the player for something that is sold a few times a day. The price can change with each purchase, so the
 * request is refused if the number of purchases has changed since the player saw the price.
 */
export function chargeDailyPurchase(
  player: Player,
  { moduleId, most: maxCount = Number.POSITIVE_INFINITY, bought }: DailyOffer,
  { num = 0, done = 0 }: Order,
): Cost {
  checkCount(num);
  if (done !== bought) throw new RequestError(ShopError.Changed);
  if (done + num > maxCount || !canBuyMoreUses(moduleId)) throw new RequestError(ShopError.NoMoreToday);
  return pay(player, getPurchasePrice(moduleId, done, done + num));
}

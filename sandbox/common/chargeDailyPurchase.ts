import { canBuyMoreUses, getPurchasePrice } from '#config/buyTimes';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ShopError } from '#sandbox/errors/shop';
import { checkCount, type Order } from './sales';
import { type Cost, pay } from './trade';

/** A purchase that players can make a few times a day: the daily limit, and the number bought today. */
interface DailyOffer {
  readonly moduleId: Module;
  readonly most?: number;
  readonly bought: number;
}

/**
 * Charges for something that a module sells a few times a day. The price depends on the number already bought today. If
 * that number has changed since the player saw the price, the request is refused.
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

import { isForSale, purchasePrice } from '#config/buyTimes';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import { ShopError } from '#sandbox/refusals/shop';
import { checkCount, type Order } from './sales';
import { type Cost, pay } from './trade';

/** What a module sells a few times a day: how many at most, and how many the player has bought today. */
interface Daily {
  readonly moduleId: Module;
  readonly most?: number;
  readonly bought: number;
}

/**
 * Takes the price of what a module sells a few times a day. It follows from how many the player had bought when he saw it: if
 * that has changed, he pays nothing and is asked again.
 */
export function buyToday(
  player: Player,
  { moduleId, most = Number.POSITIVE_INFINITY, bought }: Daily,
  { num = 0, done = 0 }: Order,
): Cost {
  checkCount(num);
  if (done !== bought) throw new Refusal(ShopError.Changed);
  if (done + num > most || !isForSale(moduleId)) throw new Refusal(ShopError.NoMoreToday);
  return pay(player, purchasePrice(moduleId, done, done + num));
}

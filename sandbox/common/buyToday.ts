import { purchasePrice } from '#config/buyTimes';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ErrorCode, Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import { type Cost, pay } from './trade';

/**
 * Sells what a module has so many of a day. `buyTimes` says how many the player will then have bought today: an order that comes
 * twice pays once. `add` gives him what is new.
 */
export function buyToday(
  player: Player,
  today: { buyTimes: number },
  { moduleId, most, buyTimes }: { moduleId: Module; most: number; buyTimes: number },
  add: (bought: number) => void,
): Cost {
  if (buyTimes > most) throw new Refusal(ErrorCode.Capped);
  const bought = Math.max(0, buyTimes - today.buyTimes);
  const clientCost = pay(player, purchasePrice(moduleId, today.buyTimes, today.buyTimes + bought));
  today.buyTimes += bought;
  add(bought);
  return clientCost;
}

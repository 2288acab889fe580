import { dayOf } from '#define/days';
import { DAILY_PURCHASES, FULL_POWER, powerAt, powerPrice } from '#rules/friend/friends';
import { ErrorCode, Refusal } from '../../ErrorCode';
import type { Player } from '../../Player';
import { FriendError } from '../../refusals/friend';
import { statePart } from '../../State';
import { pay } from '../../trade';

const state = statePart('power', ({ now }) => ({ power: FULL_POWER, dt: now, day: 0, buyTimes: 0, hearts: 0 }));

/** What the player can spend on cans and pets, as it is now. */
export function powerOf(player: Player) {
  const info = state(player);
  Object.assign(info, powerAt(info, player.now));
  const day = dayOf(player.now);
  if (info.day !== day) Object.assign(info, { day, buyTimes: 0, hearts: 0 });
  return info;
}

export function spendPower(player: Player, num = 1): void {
  const info = powerOf(player);
  if (info.power < num) throw new Refusal(FriendError.NoPower);
  info.power -= num;
}

/** `buyTimes` counts those of today: an order that comes twice pays once. */
export function buyPower(player: Player, buyTimes: number) {
  const info = powerOf(player);
  if (buyTimes > DAILY_PURCHASES) throw new Refusal(ErrorCode.Capped);
  const bought = Math.max(0, buyTimes - info.buyTimes);
  const clientCost = pay(player, powerPrice(info.buyTimes, info.buyTimes + bought));
  info.buyTimes += bought;
  info.power += bought;
  return clientCost;
}

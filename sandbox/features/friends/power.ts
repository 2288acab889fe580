/*
 * Keeps the power of a player as an amount and the time it was computed for, and brings it up to
 * date on each access instead of with a timer. The functions here and in hearts.ts change the
 * object that powerOf returns, so they have to get it from there first.
 */
import { dayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { getPowerAt, MAX_DAILY_PURCHASES, MAX_RECOVERED_POWER } from '#rules/friend/friends';
import { chargeDailyPurchase } from '#sandbox/common/chargeDailyPurchase';
import type { Cost } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { FriendError } from '#sandbox/errors/friend';

const savedPowerOf = playerState('power', ({ now }) => ({
  power: MAX_RECOVERED_POWER,
  dt: now,
  day: 0,
  buyTimes: 0,
  hearts: 0,
}));

/** Returns the current state of the power that the player spends on cans and pets. */
export function powerOf(player: Player) {
  const powerState = savedPowerOf(player);
  Object.assign(powerState, getPowerAt(powerState, player.now));
  const day = dayOf(player.now);
  // Only the daily counters start again, the power stays. A new state has day 0, so its first
  // access takes this path too.
  if (powerState.day !== day) Object.assign(powerState, { day, buyTimes: 0, hearts: 0 });
  return powerState;
}

export function spendPower(player: Player, num = 1): void {
  const powerState = powerOf(player);
  if (powerState.power < num) throw new RequestError(FriendError.NoPower);
  powerState.power -= num;
}

export function buyPower(player: Player, num: number, done: number): Cost {
  const powerState = powerOf(player);
  const offer = { moduleId: Module.Friend, most: MAX_DAILY_PURCHASES, bought: powerState.buyTimes };
  const clientCost = chargeDailyPurchase(player, offer, { num, done });
  // Counted only after the charge, so if that throws, neither the counter nor the power changes.
  powerState.buyTimes += num;
  powerState.power += num;
  return clientCost;
}

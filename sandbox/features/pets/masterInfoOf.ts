/*
 * Tells other players whose pet someone is and what that master has gained, or, for a player
 * without a master, how long they are protected from capture.
 */
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { calculateWorkEarnings, petWorkPay } from '#rules/friend/petCount';
import { toEntityRecords } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { baseInfoOf } from '../player/baseInfo';
import { petStayOf, protectedUntil, roleOf } from './petStays';

/** Public information about a player's role and master. */
export function masterInfoOf(player: Player) {
  const stay = petStayOf(player);
  const identity = roleOf(player);
  if (!stay) return { identity, restDt: protectedUntil(player) };
  const baseInfo = baseInfoOf(player.world.findPlayer(stay.masterId), Module.FriendPet);
  // `given` holds the work already paid for, and the calculation adds what is still due, so the
  // sum doesn't fall when the master collects.
  const earnedForMaster = stay.given + calculateWorkEarnings(stay, player.now);
  return { identity, publicPlayer: { baseInfo }, gives: toEntityRecords([petWorkPay(earnedForMaster)]) };
}

import { dayOf } from '#define/days';
import { FriendRewardGiveType_Friend_Enum as Gift, OperateFriendGoodP_Friend_S2C } from '#proxy/FriendProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { MAX_DAILY_HEARTS } from '#rules/friend/friends';
import { countProgress } from '#sandbox/common/taskProgress';
import type { Player } from '#sandbox/core/Player';
import { friendshipOf } from './friendships';
import { powerOf } from './power';

/**
 * Returns whether the player can take a heart from a friend, and whether the player can give one to the friend. A heart
 * can be taken until the friend gives the next one. Robots give a heart each day.
 */
export function heartStateOf(player: Player, friend: Player) {
  const today = dayOf(player.now);
  const { given, taken } = friendshipOf(player, friend)!;
  const lastGiven = friend.isRobot ? today : (given[friend.id] ?? 0);
  return { lastGiven, canGet: lastGiven > (taken[player.id] ?? 0), canGive: (given[player.id] ?? 0) < today };
}

/** Returns whether the player can take a heart from a friend and give one, in the format of the client. */
export function heartInfoOf(player: Player, friend: Player) {
  const { canGet, canGive } = heartStateOf(player, friend);
  return { playerId: friend.id, details: [{ giveType: Gift.Heart, canGet, canGive }] };
}

/** Takes a heart from a friend and gives one, if possible. Returns how many hearts were taken and given. */
export function exchangeHearts(player: Player, friend: Player): { got: number; given: number } {
  const friendship = friendshipOf(player, friend)!;
  const { lastGiven, canGet, canGive } = heartStateOf(player, friend);
  const power = powerOf(player);
  const canTake = canGet && power.hearts < MAX_DAILY_HEARTS;
  if (canTake) {
    friendship.taken[player.id] = lastGiven;
    power.hearts++;
    power.power++;
  }
  if (canGive) {
    friendship.given[player.id] = dayOf(player.now);
    countProgress(player, TaskSubType.GiveFriendTicket);
    friend.push(OperateFriendGoodP_Friend_S2C, { goods: [heartInfoOf(friend, player)] });
  }
  return { got: Number(canTake), given: Number(canGive) };
}

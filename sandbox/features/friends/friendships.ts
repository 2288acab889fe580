import { AgreeRequestP_Friend_S2C, DelFriendP_Friend_S2C } from '#proxy/FriendProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { maxFriends } from '#rules/friend/friends';
import { computeProgress } from '#sandbox/common/taskProgress';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { records } from '#sandbox/core/records';
import { FriendError } from '#sandbox/errors/friend';
import { baseInfoOf } from '../player/baseInfo';
import { vipOf } from '../player/vip';

const friendships = records('friendship', () => ({
  players: [] as number[],
  /** Day number of the last heart that each player has given, by player id. */
  given: {} as Record<number, number>,
  /** Day number of the last heart that each player has taken, by player id. */
  taken: {} as Record<number, number>,
}));

const keyOf = (a: Player, b: Player): string => [a.id, b.id].sort((x, y) => x - y).join('-');

/** Returns the friendship of two players, or undefined if they aren't friends. */
export const friendshipOf = (a: Player, b: Player) => friendships.find(a.world, keyOf(a, b));

export const areFriends = (a: Player, b: Player): boolean => friendshipOf(a, b) !== undefined;

export const friendsOf = ({ id, world }: Player): Player[] =>
  friendships
    .all(world)
    .filter(({ players }) => players.includes(id))
    .map(({ players }) => world.findPlayer(players.find((other) => other !== id)));

/** Data of a player in friend lists. */
export const friendInfoOf = (player: Player) => ({ baseInfo: baseInfoOf(player) });

export const hasFreeFriendSlot = (player: Player): boolean =>
  friendsOf(player).length < maxFriends(vipOf(player).vipLevel);

/** Makes two players friends, and pushes this to both. */
export function befriend(player: Player, other: Player): void {
  if (areFriends(player, other)) return;
  if (!hasFreeFriendSlot(player)) throw new RequestError(FriendError.ListFull);
  if (!hasFreeFriendSlot(other)) throw new RequestError(FriendError.TheirListFull);
  friendships.put(player.world, keyOf(player, other), { players: [player.id, other.id] });
  player.push(AgreeRequestP_Friend_S2C, { newFriends: [friendInfoOf(other)] });
  other.push(AgreeRequestP_Friend_S2C, { newFriends: [friendInfoOf(player)] });
}

export function endFriendship(player: Player, other: Player): void {
  if (!areFriends(player, other)) return;
  friendships.remove(player.world, keyOf(player, other));
  player.push(DelFriendP_Friend_S2C, { lostFriendIds: [other.id] });
  other.push(DelFriendP_Friend_S2C, { lostFriendIds: [player.id] });
}

computeProgress(TaskSubType.FriendNum, (player) => friendsOf(player).length);

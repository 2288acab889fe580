/*
 * Handles friend requests from sending to acceptance, and picks the players to recommend. A
 * request is stored only with its recipient, as the sender's id, and leaves that list when it's
 * accepted or rejected. Real players answer through the protocol, robots through a delayed job
 * that ends in the same acceptFriendRequest. Blocking a player also ends up here, to undo what
 * connects the two.
 */
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { NewRequestP_Friend_S2C } from '#proxy/FriendProto';
import { getNextOnlineTime, isOnline } from '#sandbox/common/presence';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import { FriendError } from '#sandbox/errors/friend';
import { hasBlocked, onBlock } from '../mail';
import { isModuleOpen } from '../player/unlocks';
import { areFriends, befriend, endFriendship, friendInfoOf, friendsOf, hasFreeFriendSlot } from './friendships';
import { robotsByStageDistance } from './robotsByStageDistance';

/** Number of robots that have already sent a request when a player unlocks the friend list. */
const INITIAL_ROBOT_REQUESTS = 2;
/** Number of players that are recommended at a time. */
const RECOMMENDED_PER_PAGE = 6;
/** Maximum number of seconds until an online robot accepts a friend request. */
const MAX_ACCEPT_DELAY = 20;

/**
 * The first access creates this state, so the initial requests come from robots that are online at
 * that moment.
 */
const requestStateOf = playerState('friendRequests', (player) => ({
  /** Ids of the players who have sent a friend request. */
  from: player.isRobot
    ? []
    : robotsByStageDistance(player)
        .filter(isOnline)
        .slice(0, INITIAL_ROBOT_REQUESTS)
        .map(({ id }) => id),
  /** Index of the current page of recommended players. */
  page: 0,
}));

/** Returns the players who have sent the player a friend request. */
export const friendRequestersOf = (player: Player): Player[] =>
  requestStateOf(player).from.map((id) => player.world.findPlayer(id));

export function sendFriendRequest(player: Player, other: Player): void {
  if (other === player) throw new RequestError(FriendError.Oneself);
  if (areFriends(player, other)) throw new RequestError(FriendError.Friends);
  if (hasBlocked(other, player.id)) throw new RequestError(FriendError.Refused);
  if (!hasFreeFriendSlot(player)) throw new RequestError(FriendError.ListFull);
  if (!hasFreeFriendSlot(other)) throw new RequestError(FriendError.TheirListFull);
  // The other player has already asked, so both want the friendship and no second request is
  // needed.
  if (requestStateOf(player).from.includes(other.id)) {
    acceptFriendRequest(player, other);
    return;
  }
  const { from } = requestStateOf(other);
  if (from.includes(player.id)) throw new RequestError(FriendError.Asked);
  from.push(player.id);
  other.push(NewRequestP_Friend_S2C, { info: friendInfoOf(player) });
  if (!other.isRobot) return;
  // Counted from the time when the robot is next online: if 5 is drawn, it accepts 8 seconds after
  // that. The seed makes the draw repeatable for the same robot and time.
  const acceptDelay = 3 + seededRandom(other.id, player.now, 'agrees').nextInt(MAX_ACCEPT_DELAY - 3);
  // The job gets nothing but its key, so the key has to carry both ids, the robot's first.
  robotAcceptJob.schedule(player.world, `${other.id}-${player.id}`, getNextOnlineTime(other) + acceptDelay);
}

const robotAcceptJob = delayedJob('friendAgrees', (world, key: string) => {
  const [robot, requester] = key.split('-').map((id) => world.findPlayer(Number(id)));
  // Both conditions may have changed since the job was scheduled. Without this check,
  // acceptFriendRequest would throw for a request that is gone or a requester whose list is full.
  if (requestStateOf(robot).from.includes(requester.id) && hasFreeFriendSlot(requester))
    acceptFriendRequest(robot, requester);
});

export function acceptFriendRequest(player: Player, other: Player): void {
  if (!requestStateOf(player).from.includes(other.id)) throw new RequestError(FriendError.NoRequest);
  // This comes first because it throws if either list is full, and the request must then remain
  // for a later try. Afterwards the requests in both directions are removed, so that none is left
  // between friends.
  befriend(player, other);
  removeFriendRequest(player, other);
  removeFriendRequest(other, player);
}

/**
 * Removes the request that `other` has sent to `player`, not one in the opposite direction.
 */
export function removeFriendRequest(player: Player, other: Player): void {
  requestStateOf(player).from = requestStateOf(player).from.filter((id) => id !== other.id);
}

/**
 * Returns players to recommend: real players first, then robots at a similar stage. In both groups, those who are
 * online come first.
 */
export function recommendedPlayersOf(player: Player): Player[] {
  const { world } = player;
  const friends = friendsOf(player);
  const canRecommend = (other: Player): boolean =>
    other !== player &&
    !friends.includes(other) &&
    !hasBlocked(player, other.id) &&
    !hasBlocked(other, player.id) &&
    !requestStateOf(other).from.includes(player.id);
  // Filtering twice keeps the order within both groups, so robots stay sorted by stage distance.
  const sortOnlineFirst = (players: Player[]) => [
    ...players.filter(isOnline),
    ...players.filter((each) => !isOnline(each)),
  ];
  const realPlayers = world.accounts.playerIds.map((id) => world.findPlayer(id));
  const unlockedPlayers = realPlayers.filter((other) => isModuleOpen(other, Module.Friend));
  // The robots are cut to 30 before unsuitable ones are filtered out, so fewer than 30 may remain.
  const candidates = [
    ...sortOnlineFirst(unlockedPlayers),
    ...sortOnlineFirst(robotsByStageDistance(player).slice(0, 30)),
  ].filter(canRecommend);
  const pageCount = Math.max(1, Math.ceil(candidates.length / RECOMMENDED_PER_PAGE));
  // The stored page only ever grows and wraps around here, since the number of candidates can
  // change between calls. With 14 candidates there are 3 pages, so page 4 becomes page 1 and shows
  // the candidates from index 6 to 11. The minimum of one page avoids a remainder by 0 if there
  // are no candidates.
  const firstIndex = (requestStateOf(player).page % pageCount) * RECOMMENDED_PER_PAGE;
  return candidates.slice(firstIndex, firstIndex + RECOMMENDED_PER_PAGE);
}

export const nextRecommendedPage = (player: Player): void => void requestStateOf(player).page++;

// Runs when `player` blocks `other`. Without a friendship or a request, the calls do nothing.
onBlock((player, other) => {
  endFriendship(player, other);
  removeFriendRequest(player, other);
});

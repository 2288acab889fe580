/*
 * Maps the messages of the friend protocol to the modules that own friendships, requests, hearts,
 * power, cans and pets. A handler typically finds the players that a request names, lets a sibling
 * module check and make the change, and then builds the answer from the state after it. Errors
 * thrown on the way, such as NoFriend from findFriend, end the request before an answer is built.
 * The last lines push player info outside of requests: on sign-in, on sign-out and when the shifts
 * of robots change.
 */
import * as FriendProto from '#proxy/FriendProto';
import { getNextShiftStart } from '#sandbox/common/presence';
import { recurringJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { FriendError } from '#sandbox/errors/friend';
import { blockedPlayerIdsOf, blockPlayer, unblockPlayer } from '../mail';
import { candidatesOf, drawCandidates } from '../pets/candidates';
import { catchPet, fightMaster } from '../pets/fights';
import { releasePet } from '../pets/masters';
import { masterOf, petsOf } from '../pets/petStays';
import { captureCan, collectCan, giveUpCan } from './canFights';
import { readRecords, unseenRecords } from './canRecords';
import { cansHeldBy, toCanRecord, visibleCanOwners } from './cans';
import { areFriends, endFriendship, friendInfoOf, friendsOf, hasFreeFriendSlot } from './friendships';
import { exchangeHearts, heartInfoOf } from './hearts';
import { buyPower, powerOf } from './power';
import {
  acceptFriendRequest,
  friendRequestersOf,
  nextRecommendedPage,
  recommendedPlayersOf,
  removeFriendRequest,
  sendFriendRequest,
} from './requests';

handleRequests(FriendProto, {
  /** Returns the player's friends, newest first. */
  GetFriendList: ({ player }) => ({ friends: friendsOf(player).reverse().map(friendInfoOf) }),

  SelectFriend: ({ player }, { friendId }) => ({ info: friendInfoOf(findFriend(player, friendId)) }),

  // The answer is empty whether the request is stored or the two become friends at once, which
  // happens if the other player has already asked. The client learns of the new friendship from
  // the push that befriend sends.
  AddFriend({ player, world }, { friendId }) {
    sendFriendRequest(player, world.findPlayer(friendId));
    return {};
  },

  /**
   * Returns the friend requests that the player has received, newest first. Requests from players whose friend list is
   * full are left out until there is space.
   */
  GetRequestList: ({ player }) => ({
    requests: friendRequestersOf(player).filter(hasFreeFriendSlot).reverse().map(friendInfoOf),
  }),

  AgreeRequest({ player, world }, { friendId }) {
    acceptFriendRequest(player, world.findPlayer(friendId));
    return {};
  },

  // Does nothing if there is no such request. The requester gets no push about the rejection.
  RejectRequest({ player, world }, { friendId }) {
    removeFriendRequest(player, world.findPlayer(friendId));
    return {};
  },

  // endFriendship ignores players who aren't friends, so it's findFriend that turns such a request
  // into a NoFriend error.
  DelFriend({ player }, { friendId }) {
    endFriendship(player, findFriend(player, friendId));
    return {};
  },

  GetFriendGoodsInfo: ({ player }) => ({ goods: friendsOf(player).map((friend) => heartInfoOf(player, friend)) }),

  // Exchanges hearts with one friend, or with all friends if friendId is missing or 0.
  OperateFriendGoods({ player }, { friendId }) {
    const friends = friendId ? [findFriend(player, friendId)] : friendsOf(player);
    // The exchanges run one after another and share the daily count of taken hearts. Once it
    // reaches MAX_DAILY_HEARTS, the remaining friends add nothing to `got`, but can still be given
    // a heart.
    const exchanges = friends.map((friend) => exchangeHearts(player, friend));
    // Adds up both kinds over all exchanges: { got: 1, given: 1 } and { got: 0, given: 1 } result
    // in 1 heart taken and 2 given.
    const [heartsTaken, heartsGiven] = (['got', 'given'] as const).map((kind) =>
      exchanges.reduce((sum, exchange) => sum + exchange[kind], 0),
    );
    // Doing only one of the two is a success. A player without friends also ends up here, because
    // the sums of an empty list are 0.
    if (heartsTaken + heartsGiven === 0) throw new RequestError(FriendError.NoHeart);
    return {
      goods: friends.map((friend) => heartInfoOf(player, friend)),
      powerInfo: powerOf(player),
      got: heartsTaken,
      given: heartsGiven,
    };
  },

  GetBlackList: ({ player, world }) => ({
    players: blockedPlayerIdsOf(player).map((id) => friendInfoOf(world.findPlayer(id))),
  }),

  // The onBlock listener in requests.ts ends a friendship with the blocked player and drops their
  // pending request.
  JoinBlackList({ player, world }, { playerId }) {
    const other = world.findPlayer(playerId);
    blockPlayer(player, other);
    return { info: friendInfoOf(other) };
  },

  TickOutBlackList({ player }, { playerId = 0 }) {
    unblockPlayer(player, playerId);
    return {};
  },

  // Collects everything about cans, power and pets in one answer. The unseen records stay unseen
  // here; only GetCanRecords marks them as read.
  GetFriendPetCanInfo({ player }) {
    const master = masterOf(player);
    return {
      friendInfos: visibleCanOwners(player).map(toCanRecord),
      capCans: cansHeldBy(player).map(toCanRecord),
      powerInfo: powerOf(player),
      master: master && friendInfoOf(master),
      petPlayers: petsOf(player).map(friendInfoOf),
      newRecords: unseenRecords(player),
    };
  },

  ChalPetPlayer({ player, world }, { playerId }) {
    const target = world.findPlayer(playerId);
    // The request doesn't name a master, so the target's current one is looked up here, with 0 for
    // none.
    catchPet(player, target, masterOf(target)?.id ?? 0);
    return { powerInfo: powerOf(player) };
  },

  ChalMaster({ player }) {
    fightMaster(player);
    return {};
  },

  FreePetPlayer({ player, world }, { playerId }) {
    releasePet(player, world.findPlayer(playerId));
    return {};
  },

  RefreshPetList({ player }) {
    drawCandidates(player);
    return { players: candidatesOf(player).map(({ playerInfo }) => ({ baseInfo: playerInfo })) };
  },

  // `occupierId` is the holder that the client shows, 0 for a free can. If someone else holds the
  // can by now, the attack is refused with an error instead of hitting a player whom the client
  // hasn't shown.
  CaptureCan({ player, world }, { playerId, occupierId = 0, slots = [] }) {
    captureCan(player, world.findPlayer(playerId), occupierId, slots);
    return { powerInfo: powerOf(player), capCans: cansHeldBy(player).map(toCanRecord) };
  },

  OpenCan: ({ player, world }, { playerId, isQuick = false }) =>
    collectCan(player, world.findPlayer(playerId), isQuick),

  GiveUpCan({ player, world }, { playerId }) {
    giveUpCan(player, world.findPlayer(playerId));
    return {};
  },

  GetCanRecords: ({ player }) => ({ records: readRecords(player) }),

  GetRecommendList: ({ player }) => ({ players: recommendedPlayersOf(player).map(friendInfoOf) }),

  RefreshRecommendList({ player }) {
    // The page has to advance before the list is read, or the answer would repeat the current
    // page.
    nextRecommendedPage(player);
    return { players: recommendedPlayersOf(player).map(friendInfoOf) };
  },

  BuyPower({ player }, { buyTimes = 0, done = 0 }) {
    // `buyTimes` is the total that the client wants to reach and `done` what it has already
    // bought, so 3 and 1 buy 2 more. `done` is passed on because a count that is out of date must
    // be refused.
    const clientCost = buyPower(player, buyTimes - done, done);
    return { powerInfo: powerOf(player), clientCost };
  },

  FakeFriendShare: () => ({}),
});

/**
 * Finds a player and makes sure that they are a friend. The heart functions rely on this, because
 * they read the friendship without checking that it exists.
 */
function findFriend(player: Player, friendId: number | undefined): Player {
  const friend = player.world.findPlayer(friendId);
  if (!areFriends(player, friend)) throw new RequestError(FriendError.NoFriend);
  return friend;
}

/** Pushes a player's info to all friends, when the player signs in or out. */
const pushFriends = (player: Player): void =>
  player.world.push(friendsOf(player), FriendProto.FriendInfoP_Friend_S2C, { infos: [friendInfoOf(player)] });
onPlayerEvent('signIn', pushFriends);
onPlayerEvent('signOut', pushFriends);

/** Pushes the state of robots that go online or offline to their friends. */
recurringJob('madeTurns', getNextShiftStart, ({ playerQueue }) =>
  playerQueue.add('madeTurns', (player) => {
    // Real players are dropped, since flatMap adds nothing for an empty array. Their changes are
    // pushed by the sign-in and sign-out events.
    const infos = friendsOf(player).flatMap((friend) => (friend.isRobot ? friendInfoOf(friend) : []));
    player.push(FriendProto.FriendInfoP_Friend_S2C, { infos });
  }),
);

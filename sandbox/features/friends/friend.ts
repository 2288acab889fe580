import * as FriendProto from '#proxy/FriendProto';
import { nextRobotChange } from '#sandbox/common/presence';
import { recurringJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { FriendError } from '#sandbox/errors/friend';
import { blockPlayer, refusedBy, unblockPlayer } from '../mail';
import { candidatesOf, drawCandidates } from '../pets/candidates';
import { catchGuest, rebel } from '../pets/fights';
import { release } from '../pets/masters';
import { masterOf, petsOf } from '../pets/stays';
import { capture, collect, giveUp } from './canFights';
import { missedRecords, readRecords } from './canRecords';
import { canRecord, heldBy, knownTo } from './cans';
import { areFriends, friendsOf, hasRoom, infoOf, part } from './friendships';
import { goodsOf, swapHearts } from './hearts';
import { buyPower, powerOf } from './power';
import { agree, ask, forget, recommended, requestersOf, turnPage } from './requests';

handleRequests(FriendProto, {
  /** Newest friends first, like the friend requests. */
  GetFriendList: ({ player }) => ({ friends: friendsOf(player).reverse().map(infoOf) }),

  SelectFriend: ({ player }, { friendId }) => ({ info: infoOf(findFriend(player, friendId)) }),

  AddFriend({ player, world }, { friendId }) {
    ask(player, world.findPlayer(friendId));
    return {};
  },

  /** Leaves out players whose friend list is full now. Their requests appear again when there is space. */
  GetRequestList: ({ player }) => ({ requests: requestersOf(player).filter(hasRoom).reverse().map(infoOf) }),

  AgreeRequest({ player, world }, { friendId }) {
    agree(player, world.findPlayer(friendId));
    return {};
  },

  RejectRequest({ player, world }, { friendId }) {
    forget(player, world.findPlayer(friendId));
    return {};
  },

  DelFriend({ player }, { friendId }) {
    part(player, findFriend(player, friendId));
    return {};
  },

  GetFriendGoodsInfo: ({ player }) => ({ goods: friendsOf(player).map((friend) => goodsOf(player, friend)) }),

  OperateFriendGoods({ player }, { friendId }) {
    const friends = friendId ? [findFriend(player, friendId)] : friendsOf(player);
    const exchanges = friends.map((friend) => swapHearts(player, friend));
    const [heartsTaken, heartsGiven] = (['got', 'given'] as const).map((kind) =>
      exchanges.reduce((sum, exchange) => sum + exchange[kind], 0),
    );
    if (heartsTaken + heartsGiven === 0) throw new RequestError(FriendError.NoHeart);
    return {
      goods: friends.map((friend) => goodsOf(player, friend)),
      powerInfo: powerOf(player),
      got: heartsTaken,
      given: heartsGiven,
    };
  },

  GetBlackList: ({ player, world }) => ({ players: refusedBy(player).map((id) => infoOf(world.findPlayer(id))) }),

  JoinBlackList({ player, world }, { playerId }) {
    const other = world.findPlayer(playerId);
    blockPlayer(player, other);
    return { info: infoOf(other) };
  },

  TickOutBlackList({ player }, { playerId = 0 }) {
    unblockPlayer(player, playerId);
    return {};
  },

  GetFriendPetCanInfo({ player }) {
    const master = masterOf(player);
    return {
      friendInfos: knownTo(player).map(canRecord),
      capCans: heldBy(player).map(canRecord),
      powerInfo: powerOf(player),
      master: master && infoOf(master),
      petPlayers: petsOf(player).map(infoOf),
      newRecords: missedRecords(player),
    };
  },

  ChalPetPlayer({ player, world }, { playerId }) {
    const target = world.findPlayer(playerId);
    catchGuest(player, target, masterOf(target)?.id ?? 0);
    return { powerInfo: powerOf(player) };
  },

  ChalMaster({ player }) {
    rebel(player);
    return {};
  },

  FreePetPlayer({ player, world }, { playerId }) {
    release(player, world.findPlayer(playerId));
    return {};
  },

  RefreshPetList({ player }) {
    drawCandidates(player);
    return { players: candidatesOf(player).map(({ playerInfo }) => ({ baseInfo: playerInfo })) };
  },

  CaptureCan({ player, world }, { playerId, occupierId = 0, slots = [] }) {
    capture(player, world.findPlayer(playerId), occupierId, slots);
    return { powerInfo: powerOf(player), capCans: heldBy(player).map(canRecord) };
  },

  OpenCan: ({ player, world }, { playerId, isQuick = false }) => collect(player, world.findPlayer(playerId), isQuick),

  GiveUpCan({ player, world }, { playerId }) {
    giveUp(player, world.findPlayer(playerId));
    return {};
  },

  GetCanRecords: ({ player }) => ({ records: readRecords(player) }),

  GetRecommendList: ({ player }) => ({ players: recommended(player).map(infoOf) }),

  RefreshRecommendList({ player }) {
    turnPage(player);
    return { players: recommended(player).map(infoOf) };
  },

  BuyPower({ player }, { buyTimes = 0, done = 0 }) {
    const clientCost = buyPower(player, buyTimes - done, done);
    return { powerInfo: powerOf(player), clientCost };
  },

  FakeFriendShare: () => ({}),
});

function findFriend(player: Player, friendId: number | undefined): Player {
  const friend = player.world.findPlayer(friendId);
  if (!areFriends(player, friend)) throw new RequestError(FriendError.NoFriend);
  return friend;
}

/** Pushes a player's info to all friends, when the player signs in or out. */
const pushFriends = (player: Player): void =>
  player.world.push(friendsOf(player), FriendProto.FriendInfoP_Friend_S2C, { infos: [infoOf(player)] });
onPlayerEvent('signIn', pushFriends);
onPlayerEvent('signOut', pushFriends);

/** Robots go online and offline in turn. Their new state is pushed to their friends. */
recurringJob('madeTurns', nextRobotChange, ({ playerQueue }) =>
  playerQueue.add('madeTurns', (player) => {
    const infos = friendsOf(player).flatMap((friend) => (friend.isRobot ? infoOf(friend) : []));
    player.push(FriendProto.FriendInfoP_Friend_S2C, { infos });
  }),
);

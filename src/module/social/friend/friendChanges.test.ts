/*
 * Describes two series of requests, one for friendships and one for cans, and hands them to
 * `testChanges`. Each series prepares the players on the server, names the client data to read,
 * and lists requests that change it. Later requests rely on the preparation and on earlier
 * requests, so their order matters: player 1002 can only be removed as a friend after being
 * accepted.
 */
import { CAN_LEVEL_TO_MODULEID } from '#define/Entrance';
import { FriendRewardGiveType_Friend_Enum as Gift } from '#proxy/FriendProto';
import { petCanOf, setHolder } from '#sandbox/features/friends/cans';
import { befriend } from '#sandbox/features/friends/friendships';
import { sendFriendRequest } from '#sandbox/features/friends/requests';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { testChanges } from '#test/harness/testChanges';
import { TeamFormationModule } from '../../formation/teams/TeamFormationModule';
import { FriendModule } from './FriendModule';
import { FriendProxy } from './FriendProxy';

/**
 * Picks the parts of the module that the requests below can change. The lists are passed on
 * without copying them here.
 */
const friendState = () => {
  const { friendList, requestList, blackList, goodList, canList, selfCans, power } = FriendModule.Ins;
  return { friendList, requestList, blackList, goodList, canList, selfCans, power };
};

testChanges('friends', {
  // Leaves three open requests: one to accept, one to reject, and one to accept later.
  prepare({ world, id }, other) {
    const player = world.findPlayer(id);
    for (const requester of [other, world.findPlayer(1001), world.findPlayer(1002)])
      sendFriendRequest(requester, player);
  },
  readClientData: friendState,
  requests: {
    'a request is accepted': ({ otherPlayer }) => FriendProxy.Ins.AgreeRequestRequest({ friendId: otherPlayer.id }),
    'a request is rejected': () => FriendProxy.Ins.RejectRequestRequest({ friendId: 1001 }),
    'hearts are sent': () => FriendProxy.Ins.OperateFriendGoodsRequest({ friendId: 0, giveType: Gift.Heart }),
    'a player is blocked': ({ otherPlayer }) => FriendProxy.Ins.JoinBlackListRequest({ playerId: otherPlayer.id }),
    'a player is unblocked': ({ otherPlayer }) => FriendProxy.Ins.TickOutBlackListRequest({ playerId: otherPlayer.id }),
    'another request is accepted': () => FriendProxy.Ins.AgreeRequestRequest({ friendId: 1002 }),
    'a friend is removed': () => FriendProxy.Ins.DelFriendRequest({ friendId: 1002 }),
  },
});

/**
 * Gives one list of hero ids for each can level, since each level has its own team.
 */
const canTeamUuids = () =>
  Object.values(CAN_LEVEL_TO_MODULEID).map((id) => TeamFormationModule.Ins.getHeroes(id).map(({ uuid }) => uuid));

testChanges('cans', {
  prepare(player, other) {
    const friends = [other, player.world.findPlayer(1001), player.world.findPlayer(1002)];
    for (const friend of friends) {
      befriend(player, friend);
      petCanOf(friend);
    }
    // The player holds the first two cans, one to give up and one to open. The can of 1002 stays
    // free for the capture.
    for (const friend of friends.slice(0, 2)) setHolder(friend, player);
  },
  // Capturing also changes the team saved for the can, so the teams are compared too.
  readClientData: () => [friendState(), canTeamUuids()],
  requests: {
    'a can is captured with another team': ({ player }) => {
      // Skips the first hero and takes the second, so the player needs at least two heroes.
      const [, { uuid }] = heroesOf(player);
      FriendProxy.Ins.CaptureCanRequest({ playerId: 1002, occupierId: 0, slots: [{ pos: 3, uuid }] });
    },
    'a can is given up': ({ otherPlayer }) => FriendProxy.Ins.GiveUpCanRequest({ playerId: otherPlayer.id }),
    'a can is opened': () => FriendProxy.Ins.OpenCanRequest({ playerId: 1001, isQuick: true }),
  },
});

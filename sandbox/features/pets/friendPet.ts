import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as FriendPetProto from '#proxy/FriendPetProto';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { requireOpen } from '../player/unlocks';
import { candidatesOf, drawCandidates } from './candidates';
import { askForHelp, catchGuest, rebel } from './fights';
import { readTakenPets, release, toMaster, toPet, unseenTakenPet } from './masters';
import { recordsOf, takeMissedRecord } from './petRecords';
import { play } from './plays';
import { petsOf } from './stays';
import { like, likesOf, readStories } from './stories';
import { buyCatches, todayOf } from './today';
import { collect, finishedOf, payFinished } from './work';

handleRequests(FriendPetProto, {
  GetFriendPetInfo({ player }) {
    requireOpen(player, Module.FriendPet);
    return {
      master: toMaster(player),
      petInfos: petsOf(player).map((pet) => toPet(player, pet)),
      timesInfo: todayOf(player),
      workInfos: finishedOf(player),
      likeCountInfo: likesOf(player),
      grabbed: unseenTakenPet(player),
      helperIds: todayOf(player).helperIds,
      missed: takeMissedRecord(player),
    };
  },

  SelectPetList({ player }) {
    requireOpen(player, Module.FriendPet);
    drawCandidates(player);
    return { list: candidatesOf(player) };
  },

  CatchPet: ({ player, world }, { playerId, masterId = 0 }) => catchGuest(player, world.findPlayer(playerId), masterId),

  AskForHelp({ player, world }, { playerId }) {
    askForHelp(player, world.findPlayer(playerId));
    return { timesInfo: todayOf(player) };
  },

  Rebel({ player }) {
    rebel(player);
    return { timesInfo: todayOf(player) };
  },

  ReleasePet({ player, world }, { playerId }) {
    release(player, world.findPlayer(playerId));
    return {};
  },

  Interact: ({ player, world }, { playerId, id = 0 }) => ({
    clientReward: play(player, world.findPlayer(playerId), id),
    timesInfo: todayOf(player),
  }),

  GetWorkRewards: ({ player }, { uuids = [] }) => ({ clientReward: payFinished(player, [...uuids]) }),

  GetRecords: ({ player }) => ({ records: recordsOf(player) }),

  GetBroadcastRecords: ({ player }) => ({ records: readStories(player), likeCountInfo: likesOf(player) }),

  Like: ({ player }, { uuid = '' }) => like(player, uuid),

  BuyCatchTimes({ player }, { buyTimes = 0, done = 0 }) {
    const clientCost = buyCatches(player, buyTimes - done, done);
    return { timesInfo: todayOf(player), clientCost };
  },

  GetCurWorkRewards({ player, world }, { petIds = [] }) {
    return {
      clientReward: collect(player, world.findPlayers(petIds)),
      petInfos: petsOf(player).map((pet) => toPet(player, pet)),
    };
  },

  GetRevengeList: ({ player }) => ({ revengeInfos: readTakenPets(player) }),
});

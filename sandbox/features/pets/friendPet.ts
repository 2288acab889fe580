/*
 * Answers the client's requests about pets by handing them to the modules that hold the rules and
 * the saved state. Handlers that change something do so first and then read the counts or pet
 * records for the response, so the client sees the result of its own request. Errors thrown by the
 * rules pass through unhandled.
 */
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as FriendPetProto from '#proxy/FriendPetProto';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { requireOpen } from '../player/unlocks';
import { candidatesOf, drawCandidates } from './candidates';
import { buyCatchAttempts, dailyAttemptsOf } from './dailyAttempts';
import { askForHelp, catchPet, fightMaster } from './fights';
import { interact } from './interactions';
import { releasePet, toMasterRecord, toPetRecord, unseenTakenPet, viewTakenPets } from './masters';
import { petEventsOf, takeMissedRecord } from './petRecords';
import { petsOf } from './petStays';
import { broadcastRecordsFor, likeInfoOf, likeInteraction } from './publishedInteractions';
import { claimFinishedWork, collectPetPay, finishedWorkOf } from './work';

handleRequests(FriendPetProto, {
  GetFriendPetInfo({ player }) {
    requireOpen(player, Module.FriendPet);
    return {
      master: toMasterRecord(player),
      petInfos: petsOf(player).map((pet) => toPetRecord(player, pet)),
      timesInfo: dailyAttemptsOf(player),
      workInfos: finishedWorkOf(player),
      likeCountInfo: likeInfoOf(player),
      grabbed: unseenTakenPet(player),
      helperIds: dailyAttemptsOf(player).helperIds,
      missed: takeMissedRecord(player),
    };
  },

  SelectPetList({ player }) {
    requireOpen(player, Module.FriendPet);
    // Replaces the saved list, so it must run before `candidatesOf`, which reads the ids from
    // there.
    drawCandidates(player);
    return { list: candidatesOf(player) };
  },

  // A missing `masterId` becomes 0, which `catchPet` takes as "no master". If the target's master
  // differs from what the client saw, it throws before an attempt or power is spent.
  CatchPet: ({ player, world }, { playerId, masterId = 0 }) => catchPet(player, world.findPlayer(playerId), masterId),

  AskForHelp({ player, world }, { playerId }) {
    askForHelp(player, world.findPlayer(playerId));
    return { timesInfo: dailyAttemptsOf(player) };
  },

  Rebel({ player }) {
    // Uses up an attempt whether the pet wins or loses.
    fightMaster(player);
    return { timesInfo: dailyAttemptsOf(player) };
  },

  ReleasePet({ player, world }, { playerId }) {
    releasePet(player, world.findPlayer(playerId));
    return {};
  },

  Interact: ({ player, world }, { playerId, id = 0 }) => ({
    clientReward: interact(player, world.findPlayer(playerId), id),
    timesInfo: dailyAttemptsOf(player),
  }),

  GetWorkRewards: ({ player }, { uuids = [] }) => ({ clientReward: claimFinishedWork(player, [...uuids]) }),

  GetRecords: ({ player }) => ({ records: petEventsOf(player) }),

  GetBroadcastRecords: ({ player }) => ({ records: broadcastRecordsFor(player), likeCountInfo: likeInfoOf(player) }),

  Like: ({ player }, { uuid = '' }) => likeInteraction(player, uuid),

  // `buyTimes` includes the purchases already `done`, so the difference is what gets bought now:
  // with `buyTimes` 5 and `done` 2, the player pays for 3 more.
  BuyCatchTimes({ player }, { buyTimes = 0, done = 0 }) {
    const clientCost = buyCatchAttempts(player, buyTimes - done, done);
    return { timesInfo: dailyAttemptsOf(player), clientCost };
  },

  GetCurWorkRewards({ player, world }, { petIds = [] }) {
    // Properties are evaluated in order, so the pay is collected before the pet records are built.
    return {
      clientReward: collectPetPay(player, world.findPlayers(petIds)),
      petInfos: petsOf(player).map((pet) => toPetRecord(player, pet)),
    };
  },

  GetRevengeList: ({ player }) => ({ revengeInfos: viewTakenPets(player) }),
});

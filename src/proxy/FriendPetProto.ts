import { bool, extra, int32, int64, record, repeated, string, uint32 } from '#extension/socket/Field';
import type { EBattleResult_Battle_Enum } from './BattleProto';
import {
  type FriendPetIdentity_Friend_Enum,
  type FriendPetRecordType_Friend_Enum,
  type FriendPetWorkEndReason_Friend_Enum,
  PowerInfo_Friend_S2C,
} from './FriendProto';
import { BaseInfo_GameDef_S2C, SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const friendPet = serverModule('FriendPet');

/** Number of attempts that the player has left today, for each kind of action with pets. */
export class TimesInfo_FriendPet_S2C extends friendPet.message({
  interactTimes: uint32(1),
  askHelpTimes: uint32(2),
  catchTimes: uint32(3),
  rebelTimes: uint32(4),
  /** Number of additional attempts to catch a pet that were bought today. */
  buyTimes: uint32(5),
}) {}

/**
 * An event between a pet and its master. A pet is a player whom another player has caught. A third player can be
 * involved in the event.
 */
export class PetReocrd_FriendPet_S2C extends friendPet.message({
  type: uint32<FriendPetRecordType_Friend_Enum>(1),
  /** Id of the interaction, in `FriendPetInteractLO`. */
  id: uint32(2),
  /**
   * Result of the fight for the attacker. The attacker is the player who tried to catch the pet, the pet that rebelled,
   * or the friend who helped the pet.
   */
  result: uint32<EBattleResult_Battle_Enum>(3),
  dt: int64(4),
  pet: record(5, () => BaseInfo_GameDef_S2C),
  /** The pet's master, or the player who tried to catch the pet. */
  master: record(6, () => BaseInfo_GameDef_S2C),
  /** The friend who helped the pet, or the master who defended it. */
  other: record(7, () => BaseInfo_GameDef_S2C),
}) {}

/**
 * Another player who is the player's pet or master. For a master, the fields about work describe the player's own work.
 */
export class PetInfo_FriendPet_S2C extends friendPet.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  /** Time up to which the master has collected the pet's pay, in epoch seconds. */
  lGotRewardDt: int64(2),
  /** Time of the player's last interaction with the pet, in epoch seconds. */
  lInteractDt: int64(3),
  petRecords: repeated(record(4, () => PetReocrd_FriendPet_S2C)),
  /** Campaign stage on which the pet's pay depends. It stays the same until the master collects the pay. */
  stage: extra(uint32(5)),
}) {}

/** Finished work whose pay hasn't been collected yet. */
export class WorkInfo_FriendPet_S2C extends friendPet.message({
  uuid: string(1),
  /** Whether the player was the pet or the master. */
  identity: uint32<FriendPetIdentity_Friend_Enum>(2),
  /** The master if the player was the pet, and the other way round. */
  baseInfo: record(3, () => BaseInfo_GameDef_S2C),
  startDt: int64(4),
  endDt: int64(5),
  reason: uint32<FriendPetWorkEndReason_Friend_Enum>(6),
  rewards: repeated(record(7, () => EntityInfo_FriendPet_S2C)),
}) {}

export class GetFriendPetInfo_FriendPet_C2S extends friendPet.message({}) {}
export class GetFriendPetInfoR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  master: record(2, () => PetInfo_FriendPet_S2C),
  petInfos: repeated(record(3, () => PetInfo_FriendPet_S2C)),
  timesInfo: record(4, () => TimesInfo_FriendPet_S2C),
  /** Oldest first. */
  workInfos: repeated(record(5, () => WorkInfo_FriendPet_S2C)),
  likeCountInfo: record(6, () => LikeCountInfo_FriendPet_S2C),
  /**
   * The last event in which another player caught one of the player's pets. Not set after the player has opened the
   * list of such events.
   */
  grabbed: record(7, () => RevengeInfo_FriendPet_S2C),
  /** Friends who have helped the player today. */
  helperIds: repeated(int64(8)),
  /** The last event that happened while the player was offline. */
  missed: record(9, () => PetReocrd_FriendPet_S2C),
}) {}

/** A player who can be caught. */
export class SelectPetInfo_FriendPet_S2C extends friendPet.message({
  playerInfo: record(1, () => BaseInfo_GameDef_S2C),
  identity: uint32<FriendPetIdentity_Friend_Enum>(2),
  masterInfo: record(3, () => BaseInfo_GameDef_S2C),
  petNum: uint32(4),
}) {}
/** Requests new players who can be caught. */
export class SelectPetList_FriendPet_C2S extends friendPet.message({}) {}
export class SelectPetListR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  list: repeated(record(2, () => SelectPetInfo_FriendPet_S2C)),
}) {}

/** Fields of an answer: what the request has changed between the player and their pets or master. */
const updatedPetFields = {
  newRecord: extra(record(10, () => PetReocrd_FriendPet_S2C)),
  workInfo: extra(record(11, () => WorkInfo_FriendPet_S2C)),
  grabbed: extra(record(12, () => RevengeInfo_FriendPet_S2C)),
};

/**
 * Starts a fight to catch a player. `masterId` is this player's master as far as the client knows; 0 for none. If the
 * master has changed meanwhile, the request is refused.
 */
export class CatchPet_FriendPet_C2S extends friendPet.message({ playerId: int64(1), masterId: int64(2) }) {}
export class CatchPetR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  ...updatedPetFields,
  timesInfo: record(2, () => TimesInfo_FriendPet_S2C),
  powerInfo: extra(record(3, () => PowerInfo_Friend_S2C)),
  /** The new pet, if the player won the fight. */
  petInfo: record(4, () => PetInfo_FriendPet_S2C),
}) {}

/** Asks a friend to fight the player's master. The friend needn't be online. */
export class AskForHelp_FriendPet_C2S extends friendPet.message({ playerId: int64(1) }) {}
export class AskForHelpR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  ...updatedPetFields,
  timesInfo: record(2, () => TimesInfo_FriendPet_S2C),
}) {}

export class Rebel_FriendPet_C2S extends friendPet.message({}) {}
export class RebelR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  ...updatedPetFields,
  timesInfo: record(2, () => TimesInfo_FriendPet_S2C),
}) {}

export class ReleasePet_FriendPet_C2S extends friendPet.message({ playerId: int64(1) }) {}
export class ReleasePetR_FriendPet_S2C extends friendPet.message({ err: int32(1), ...updatedPetFields }) {}

export class Interact_FriendPet_C2S extends friendPet.message({ playerId: int64(1), id: uint32(2) }) {}
export class InteractR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  ...updatedPetFields,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  timesInfo: record(3, () => TimesInfo_FriendPet_S2C),
}) {}

/** Collects the pay for finished work. */
export class GetWorkRewards_FriendPet_C2S extends friendPet.message({ uuids: repeated(string(1)) }) {}
export class GetWorkRewardsR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

/** Push: a pet has stopped working. This is one of the player's pets, or the player as the pet of a master. */
export class WorkEndP_FriendPet_S2C extends friendPet.message({
  workInfo: record(1, () => WorkInfo_FriendPet_S2C),
  /** Only set if the pet was caught by another player. */
  grabbed: record(2, () => RevengeInfo_FriendPet_S2C),
}) {}
export class WorkNewRecordP_FriendPet_S2C extends friendPet.message({
  newRecord: record(1, () => PetReocrd_FriendPet_S2C),
}) {}

export class EntityInfo_FriendPet_S2C extends friendPet.message({ type: uint32(1), code: uint32(2), num: int64(3) }) {}

/** Push: another player has caught the player and is now their master. */
export class MasterChangeP_FriendPet_S2C extends friendPet.message({
  master: record(1, () => PetInfo_FriendPet_S2C),
}) {}

/** Requests the events with pets and masters that involve the player, newest first. */
export class GetRecords_FriendPet_C2S extends friendPet.message({}) {}
export class GetRecordsR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  records: repeated(record(2, () => PetReocrd_FriendPet_S2C)),
}) {}

/** An interaction that all players can see and like. */
export class BroadcastRecord_FriendPet_S2C extends friendPet.message({
  uuid: string(1),
  dt: int64(2),
  id: uint32(3),
  pet: record(4, () => BaseInfo_GameDef_S2C),
  master: record(5, () => BaseInfo_GameDef_S2C),
  /** Names of the first few players who like the interaction. */
  likers: repeated(string(6)),
  likeNum: uint32(7),
  /** Whether the player likes the interaction. */
  isLiked: bool(8),
}) {}
export class LikeCountInfo_FriendPet_S2C extends friendPet.message({
  /** Number of likes that the player's interactions have received. */
  likedCount: uint32(1),
  /** Number of likes for which the player was rewarded today. */
  likeRewardCount: uint32(2),
  /** Whether there is an interaction that the player can like for a reward. */
  canLike: extra(bool(3)),
}) {}
export class GetBroadcastRecords_FriendPet_C2S extends friendPet.message({}) {}
export class GetBroadcastRecordsR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  records: repeated(record(2, () => BroadcastRecord_FriendPet_S2C)),
  likeCountInfo: record(3, () => LikeCountInfo_FriendPet_S2C),
}) {}
export class Like_FriendPet_C2S extends friendPet.message({ uuid: string(1) }) {}
export class LikeR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  /** The interaction with its new likes. */
  record: extra(record(2, () => BroadcastRecord_FriendPet_S2C)),
  likeCountInfo: record(3, () => LikeCountInfo_FriendPet_S2C),
  clientReward: record(4, () => SClientReward_GameDef_S2C),
}) {}

/**
 * Buys attempts to catch a pet. `done` and `buyTimes` are the numbers of attempts bought today, before and after this
 * purchase.
 */
export class BuyCatchTimes_FriendPet_C2S extends friendPet.message({ buyTimes: uint32(1), done: uint32(2) }) {}
export class BuyCatchTimesR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  timesInfo: extra(record(2, () => TimesInfo_FriendPet_S2C)),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** Collects what pets have earned until now. The pets continue to work. */
export class GetCurWorkRewards_FriendPet_C2S extends friendPet.message({ petIds: repeated(int64(1)) }) {}
export class GetCurWorkRewardsR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  /** All pets of the player after the request. */
  petInfos: extra(repeated(record(3, () => PetInfo_FriendPet_S2C))),
}) {}

/** A capture of one of the player's pets by another player. */
export class RevengeInfo_FriendPet_S2C extends friendPet.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  dt: int64(2),
  pet: record(3, () => BaseInfo_GameDef_S2C),
}) {}
export class GetRevengeList_FriendPet_C2S extends friendPet.message({}) {}
export class GetRevengeListR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  /** Newest first. */
  revengeInfos: repeated(record(2, () => RevengeInfo_FriendPet_S2C)),
}) {}

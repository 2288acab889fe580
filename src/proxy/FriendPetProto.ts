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

/** How often the player can still do it today. */
export class TimesInfo_FriendPet_S2C extends friendPet.message({
  interactTimes: uint32(1),
  askHelpTimes: uint32(2),
  catchTimes: uint32(3),
  rebelTimes: uint32(4),
  /** Captures that he has bought today. */
  buyTimes: uint32(5),
}) {}

/** What has happened between a pet and its master, and often somebody else. */
export class PetReocrd_FriendPet_S2C extends friendPet.message({
  type: uint32<FriendPetRecordType_Friend_Enum>(1),
  /** The interaction. */
  id: uint32(2),
  /** For whoever attacked: the catcher, the pet that rebelled, or its friend. */
  result: uint32<EBattleResult_Battle_Enum>(3),
  dt: int64(4),
  pet: record(5, () => BaseInfo_GameDef_S2C),
  /** Who has the pet, or tried to catch it. */
  master: record(6, () => BaseInfo_GameDef_S2C),
  /** The friend who came to help, or the master from whom somebody wanted to take the pet. */
  other: record(7, () => BaseInfo_GameDef_S2C),
}) {}

/** Somebody who works for the player. The player's own master comes in the same form, and what it says of work is then his own. */
export class PetInfo_FriendPet_S2C extends friendPet.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  /** Since then he works for what the master can collect now. */
  lGotRewardDt: int64(2),
  /** When the player has last played with him. */
  lInteractDt: int64(3),
  petRecords: repeated(record(4, () => PetReocrd_FriendPet_S2C)),
  /** He is paid by this stage of the campaign until the master collects. */
  stage: extra(uint32(5)),
}) {}

/** Work that is over, until the player takes its pay. */
export class WorkInfo_FriendPet_S2C extends friendPet.message({
  uuid: string(1),
  /** The player's part in it. */
  identity: uint32<FriendPetIdentity_Friend_Enum>(2),
  /** The other one. */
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
  /** The oldest first. */
  workInfos: repeated(record(5, () => WorkInfo_FriendPet_S2C)),
  likeCountInfo: record(6, () => LikeCountInfo_FriendPet_S2C),
  /** The last one who lured a pet away, until the player has looked at the list. */
  grabbed: record(7, () => RevengeInfo_FriendPet_S2C),
  /** Friends who have helped today. */
  helperIds: repeated(int64(8)),
  /** The last thing that has happened while he was away. */
  missed: record(9, () => PetReocrd_FriendPet_S2C),
}) {}

/** Somebody whom the player can catch. */
export class SelectPetInfo_FriendPet_S2C extends friendPet.message({
  playerInfo: record(1, () => BaseInfo_GameDef_S2C),
  identity: uint32<FriendPetIdentity_Friend_Enum>(2),
  masterInfo: record(3, () => BaseInfo_GameDef_S2C),
  petNum: uint32(4),
}) {}
/** Others than last time. */
export class SelectPetList_FriendPet_C2S extends friendPet.message({}) {}
export class SelectPetListR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  list: repeated(record(2, () => SelectPetInfo_FriendPet_S2C)),
}) {}

/** What a request has changed between the player and his pets, or his master. */
const changes = {
  newRecord: extra(record(10, () => PetReocrd_FriendPet_S2C)),
  workInfo: extra(record(11, () => WorkInfo_FriendPet_S2C)),
  grabbed: extra(record(12, () => RevengeInfo_FriendPet_S2C)),
};

/** `masterId` is the master whom the player saw, 0 for none: if he has changed, it costs nothing. */
export class CatchPet_FriendPet_C2S extends friendPet.message({ playerId: int64(1), masterId: int64(2) }) {}
export class CatchPetR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  ...changes,
  timesInfo: record(2, () => TimesInfo_FriendPet_S2C),
  powerInfo: extra(record(3, () => PowerInfo_Friend_S2C)),
  /** The new pet, if the fight was won. */
  petInfo: record(4, () => PetInfo_FriendPet_S2C),
}) {}

/** A friend fights the player's master, whether he is here or not. */
export class AskForHelp_FriendPet_C2S extends friendPet.message({ playerId: int64(1) }) {}
export class AskForHelpR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  ...changes,
  timesInfo: record(2, () => TimesInfo_FriendPet_S2C),
}) {}

export class Rebel_FriendPet_C2S extends friendPet.message({}) {}
export class RebelR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  ...changes,
  timesInfo: record(2, () => TimesInfo_FriendPet_S2C),
}) {}

export class ReleasePet_FriendPet_C2S extends friendPet.message({ playerId: int64(1) }) {}
export class ReleasePetR_FriendPet_S2C extends friendPet.message({ err: int32(1), ...changes }) {}

export class Interact_FriendPet_C2S extends friendPet.message({ playerId: int64(1), id: uint32(2) }) {}
export class InteractR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  ...changes,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  timesInfo: record(3, () => TimesInfo_FriendPet_S2C),
}) {}

/** Takes the pay for work that is over. */
export class GetWorkRewards_FriendPet_C2S extends friendPet.message({ uuids: repeated(string(1)) }) {}
export class GetWorkRewardsR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

/** Somebody works no longer: for the player, who hears as his master, or the player himself. */
export class WorkEndP_FriendPet_S2C extends friendPet.message({
  workInfo: record(1, () => WorkInfo_FriendPet_S2C),
  /** Another one has lured him away. */
  grabbed: record(2, () => RevengeInfo_FriendPet_S2C),
}) {}
export class WorkNewRecordP_FriendPet_S2C extends friendPet.message({
  newRecord: record(1, () => PetReocrd_FriendPet_S2C),
}) {}

export class EntityInfo_FriendPet_S2C extends friendPet.message({ type: uint32(1), code: uint32(2), num: int64(3) }) {}

/** Somebody has caught the player. */
export class MasterChangeP_FriendPet_S2C extends friendPet.message({
  master: record(1, () => PetInfo_FriendPet_S2C),
}) {}

/** The newest first. */
export class GetRecords_FriendPet_C2S extends friendPet.message({}) {}
export class GetRecordsR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  records: repeated(record(2, () => PetReocrd_FriendPet_S2C)),
}) {}

/** An interaction that everybody may read of. */
export class BroadcastRecord_FriendPet_S2C extends friendPet.message({
  uuid: string(1),
  dt: int64(2),
  id: uint32(3),
  pet: record(4, () => BaseInfo_GameDef_S2C),
  master: record(5, () => BaseInfo_GameDef_S2C),
  /** Whoever likes it, by name: the first few. */
  likers: repeated(string(6)),
  likeNum: uint32(7),
  /** The player is one of them. */
  isLiked: bool(8),
}) {}
export class LikeCountInfo_FriendPet_S2C extends friendPet.message({
  /** Likes for what the player did. */
  likedCount: uint32(1),
  /** Likes of the player that were paid today. */
  likeRewardCount: uint32(2),
  /** There is a record that the player hasn't liked, and he would be paid for it. */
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
  /** As it is now. */
  record: extra(record(2, () => BroadcastRecord_FriendPet_S2C)),
  likeCountInfo: record(3, () => LikeCountInfo_FriendPet_S2C),
  clientReward: record(4, () => SClientReward_GameDef_S2C),
}) {}

/** `buyTimes` is how many the player will then have bought today, `done` how many he had when he saw the price. */
export class BuyCatchTimes_FriendPet_C2S extends friendPet.message({ buyTimes: uint32(1), done: uint32(2) }) {}
export class BuyCatchTimesR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  timesInfo: extra(record(2, () => TimesInfo_FriendPet_S2C)),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** Collects what pets have earned by now. They go on working. */
export class GetCurWorkRewards_FriendPet_C2S extends friendPet.message({ petIds: repeated(int64(1)) }) {}
export class GetCurWorkRewardsR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  /** As they are now. */
  petInfos: extra(repeated(record(3, () => PetInfo_FriendPet_S2C))),
}) {}

/** Somebody has lured a pet away from the player. */
export class RevengeInfo_FriendPet_S2C extends friendPet.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  dt: int64(2),
  pet: record(3, () => BaseInfo_GameDef_S2C),
}) {}
export class GetRevengeList_FriendPet_C2S extends friendPet.message({}) {}
export class GetRevengeListR_FriendPet_S2C extends friendPet.message({
  err: int32(1),
  /** The newest first. */
  revengeInfos: repeated(record(2, () => RevengeInfo_FriendPet_S2C)),
}) {}

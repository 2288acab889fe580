import { bool, extra, int32, int64, record, repeated, string, uint32 } from '#extension/socket/Field';
import type { EBattleResult_Battle_Enum } from './BattleProto';
import {
  BaseInfo_GameDef_S2C,
  Hero_GameDef_S2C,
  SClientCost_GameDef_S2C,
  SClientReward_GameDef_S2C,
} from './GameDefProto';
import { SlotUuidInfo_Hero_S2C } from './HeroProto';
import { serverModule } from './serverModules';

const friend = serverModule('Friend');

/** A player's part in the pet game. */
export enum FriendPetIdentity_Friend_Enum {
  /** Has a master. */
  Pet = 1,
  Master = 2,
  /** Neither. */
  Tourist = 3,
}

/** What is told of the pet game. But for interactions, each is a fight with a result. */
export enum FriendPetRecordType_Friend_Enum {
  /** Somebody without a master was caught: or he beat the one who tried. */
  CatchPet1 = 1,
  /** The same with a pet, whose master defended him. */
  CatchPet2 = 2,
  Rebel = 3,
  /** A friend of the pet fought the master. */
  AskHelp = 4,
  Interact = 5,
}

/** Why somebody works for a master no longer. */
export enum FriendPetWorkEndReason_Friend_Enum {
  /** His day was over. */
  WorkEnd = 1,
  Release = 2,
  Rebel = 3,
  AskHelp = 4,
  /** Another one has lured him away. */
  CatchPet = 5,
}

export enum FriendGoodsType_Friend_Enum {
  Zero = 0,
  FriendTicket = 1,
}

/** What friends give one another. */
export enum FriendRewardGiveType_Friend_Enum {
  /** One power. */
  Heart = 1,
}

/** A friend, or somebody who may become one. */
export class FriendInfo_Friend_S2C extends friend.message({ baseInfo: record(1, () => BaseInfo_GameDef_S2C) }) {}

export class GetFriendList_Friend_C2S extends friend.message({}) {}
export class GetFriendListR_Friend_S2C extends friend.message({
  err: int32(1),
  friends: repeated(record(2, () => FriendInfo_Friend_S2C)),
}) {}

/** A single one of the friends. */
export class SelectFriend_Friend_C2S extends friend.message({ friendId: int64(1) }) {}
export class SelectFriendR_Friend_S2C extends friend.message({
  err: int32(1),
  info: record(2, () => FriendInfo_Friend_S2C),
}) {}

/** Players who have become friends by a request. */
const newFriends = extra(repeated(record(10, () => FriendInfo_Friend_S2C)));
/** Players who are no friends any more because of a request. */
const lostFriendIds = extra(repeated(int64(11)));
/** Cans that a request has changed. */
const changedCans = extra(repeated(record(12, () => PetCanInfo_Friend_S2C)));

/** Asks somebody. Two who ask each other are friends at once. */
export class AddFriend_Friend_C2S extends friend.message({ friendId: int64(1) }) {}
export class AddFriendR_Friend_S2C extends friend.message({ err: int32(1), newFriends }) {}

/** Who has asked the player. */
export class GetRequestList_Friend_C2S extends friend.message({}) {}
export class GetRequestListR_Friend_S2C extends friend.message({
  err: int32(1),
  requests: repeated(record(2, () => FriendInfo_Friend_S2C)),
}) {}

export class AgreeRequest_Friend_C2S extends friend.message({ friendId: int64(1) }) {}
export class AgreeRequestR_Friend_S2C extends friend.message({ err: int32(1), newFriends }) {}

export class RejectRequest_Friend_C2S extends friend.message({ friendId: int64(1) }) {}
export class RejectRequestR_Friend_S2C extends friend.message({ err: int32(1) }) {}

export class DelFriend_Friend_C2S extends friend.message({ friendId: int64(1) }) {}
export class DelFriendR_Friend_S2C extends friend.message({ err: int32(1), lostFriendIds }) {}

export class NewRequestP_Friend_S2C extends friend.message({ info: record(1, () => FriendInfo_Friend_S2C) }) {}
/** Another player has agreed to a request. */
export class AgreeRequestP_Friend_S2C extends friend.message({
  newFriends: repeated(record(1, () => FriendInfo_Friend_S2C)),
}) {}
/** Another player has ended the friendship, or one of the two has blocked the other. */
export class DelFriendP_Friend_S2C extends friend.message({ lostFriendIds: repeated(int64(1)) }) {}

/** Old news of the same, which nobody listens to. */
export class FriendRequestC_Friend_S2C extends friend.message({}) {}
export class AgreeRequestC_Friend_S2C extends friend.message({}) {}
export class DelFriendC_Friend_S2C extends friend.message({}) {}

export class GetFriendGoodsInfo_Friend_C2S extends friend.message({}) {}
export class GetFriendGoodsInfoR_Friend_S2C extends friend.message({
  err: int32(1),
  goods: repeated(record(2, () => FriendGoodsInfo_Friend_S2C)),
}) {}
export class FriendGoodsDetailInfo_Friend_S2C extends friend.message({
  giveType: uint32<FriendRewardGiveType_Friend_Enum>(1),
  /** One from the friend waits for the player. */
  canGet: bool(2),
  /** The friend has had none today. */
  canGive: bool(3),
}) {}
/** Gifts between the player and one friend. */
export class FriendGoodsInfo_Friend_S2C extends friend.message({
  playerId: int64(1),
  details: repeated(record(2, () => FriendGoodsDetailInfo_Friend_S2C)),
}) {}

/** Takes and gives whatever there is: with one friend, or with all for `friendId` 0. */
export class OperateFriendGoods_Friend_C2S extends friend.message({
  friendId: int64(1),
  giveType: uint32<FriendRewardGiveType_Friend_Enum>(2),
}) {}
export class OperateFriendGoodsR_Friend_S2C extends friend.message({
  err: int32(1),
  goods: extra(repeated(record(2, () => FriendGoodsInfo_Friend_S2C))),
  powerInfo: extra(record(3, () => PowerInfo_Friend_S2C)),
  /** How many the player got, and how many friends. */
  got: extra(uint32(4)),
  given: extra(uint32(5)),
}) {}
/** A friend has given something. */
export class OperateFriendGoodP_Friend_S2C extends friend.message({
  goods: repeated(record(1, () => FriendGoodsInfo_Friend_S2C)),
}) {}
/** Friends who came or went. */
export class FriendInfoP_Friend_S2C extends friend.message({
  infos: repeated(record(1, () => FriendInfo_Friend_S2C)),
}) {}

/** Whom the player wants to hear nothing from. */
export class GetBlackList_Friend_C2S extends friend.message({}) {}
export class GetBlackListR_Friend_S2C extends friend.message({
  err: int32(1),
  players: repeated(record(2, () => FriendInfo_Friend_S2C)),
}) {}
export class JoinBlackList_Friend_C2S extends friend.message({ playerId: int64(1) }) {}
export class JoinBlackListR_Friend_S2C extends friend.message({
  err: int32(1),
  lostFriendIds,
  info: record(2, () => FriendInfo_Friend_S2C),
}) {}
export class TickOutBlackList_Friend_C2S extends friend.message({ playerId: int64(1) }) {}
export class TickOutBlackListR_Friend_S2C extends friend.message({ err: int32(1) }) {}

/** Somebody doesn't want to be friends, which nobody is told. */
export class RejectFriendP_Friend_S2C extends friend.message({}) {}

/** A can as it is. Times are epoch seconds. */
export class CanInfo_Friend_S2C extends friend.message({
  level: uint32(1),
  /** Who occupies it; 0 for nobody. */
  playerId: int64(2),
  /** When it is ripe: until then others can grab it. */
  openDt: int64(3),
  /** Before that there is none: it is the owner's next one. */
  refreshDt: int64(4),
  /** How many seconds it takes to ripen. */
  totalDt: uint32(5),
}) {}
/** What cans and pets cost. */
export class PowerInfo_Friend_S2C extends friend.message({
  /** As many as there were at `dt`: since then more may have come by themselves. */
  power: uint32(1),
  dt: int64(2),
  /** Today, like the hearts that were taken. */
  buyTimes: uint32(3),
  hearts: uint32(4),
}) {}
/** A can with its owner. */
export class PetCanInfo_Friend_S2C extends friend.message({
  playerId: int64(1),
  canInfo: record(2, () => CanInfo_Friend_S2C),
}) {}
export class PetPlayerInfo_Friend_S2C extends friend.message({ baseInfo: record(1, () => BaseInfo_GameDef_S2C) }) {}

export class GetFriendPetCanInfo_Friend_C2S extends friend.message({}) {}
export class GetFriendPetCanInfoR_Friend_S2C extends friend.message({
  err: int32(1),
  /** All cans that the player may know of: his own, those of friends, and those that he occupies. */
  friendInfos: repeated(record(2, () => PetCanInfo_Friend_S2C)),
  /** Those that he occupies. */
  capCans: repeated(record(3, () => PetCanInfo_Friend_S2C)),
  powerInfo: record(4, () => PowerInfo_Friend_S2C),
  master: record(5, () => PetPlayerInfo_Friend_S2C),
  petPlayers: repeated(record(6, () => PetPlayerInfo_Friend_S2C)),
  /** Fights that the player has missed and hasn't read of, the newest last. */
  newRecords: extra(repeated(record(7, () => CanRecord_Friend_S2C))),
}) {}

/** Captures a player, as `CatchPet` of the pet game does. */
export class ChalPetPlayer_Friend_C2S extends friend.message({ playerId: int64(1) }) {}
export class ChalPetPlayerR_Friend_S2C extends friend.message({
  err: int32(1),
  powerInfo: extra(record(2, () => PowerInfo_Friend_S2C)),
}) {}

/** The player wants to be free. */
export class ChalMaster_Friend_C2S extends friend.message({}) {}
export class ChalMasterR_Friend_S2C extends friend.message({ err: int32(1) }) {}
/** He lets a pet go. */
export class FreePetPlayer_Friend_C2S extends friend.message({ playerId: int64(1) }) {}
export class FreePetPlayerR_Friend_S2C extends friend.message({ err: int32(1) }) {}

/** Takes a free can, or fights whoever occupies it. */
export class CaptureCan_Friend_C2S extends friend.message({
  /** The owner. */
  playerId: int64(1),
  /** The occupier whom the player saw; 0 for nobody. */
  occupierId: int64(2),
  /** Who fights, and stays as guards. */
  slots: repeated(record(3, () => SlotUuidInfo_Hero_S2C)),
}) {}
export class CaptureCanR_Friend_S2C extends friend.message({
  err: int32(1),
  powerInfo: record(2, () => PowerInfo_Friend_S2C),
  capCans: repeated(record(3, () => PetCanInfo_Friend_S2C)),
}) {}

/** Collects a can: a ripe one, or at its price any that the player occupies. */
export class OpenCan_Friend_C2S extends friend.message({ playerId: int64(1), isQuick: bool(2) }) {}
export class OpenCanR_Friend_S2C extends friend.message({
  err: int32(1),
  changedCans,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** Cans that another player has changed, or time. */
export class PetCanInfoP_Friend_S2C extends friend.message({
  changedCans: repeated(record(1, () => PetCanInfo_Friend_S2C)),
}) {}

/** Players whom the player may like to know. */
export class GetRecommendList_Friend_C2S extends friend.message({}) {}
export class GetRecommendListR_Friend_S2C extends friend.message({
  err: int32(1),
  players: repeated(record(2, () => FriendInfo_Friend_S2C)),
}) {}
export class RefreshRecommendList_Friend_C2S extends friend.message({}) {}
export class RefreshRecommendListR_Friend_S2C extends friend.message({
  err: int32(1),
  players: repeated(record(2, () => FriendInfo_Friend_S2C)),
}) {}

export class GiveUpCan_Friend_C2S extends friend.message({ playerId: int64(1) }) {}
export class GiveUpCanR_Friend_S2C extends friend.message({ err: int32(1), changedCans }) {}

/** `buyTimes` is how many the player will then have bought today, `done` how many he had when he saw the price. */
export class BuyPower_Friend_C2S extends friend.message({ buyTimes: uint32(1), done: uint32(2) }) {}
export class BuyPowerR_Friend_S2C extends friend.message({
  err: int32(1),
  powerInfo: extra(record(2, () => PowerInfo_Friend_S2C)),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** The player has sent an invitation through the host. */
export class FakeFriendShare_Friend_C2S extends friend.message({}) {}
export class FakeFriendShareR_Friend_S2C extends friend.message({ err: int32(1) }) {}

/** The player has another master, or none. */
export class PetMasterP_Friend_S2C extends friend.message({ master: record(1, () => PetPlayerInfo_Friend_S2C) }) {}

/** Somebody whom the player can catch. */
export class SelectPetInfo_Friend_S2C extends friend.message({ baseInfo: record(1, () => BaseInfo_GameDef_S2C) }) {}
/** Others than last time. */
export class RefreshPetList_Friend_C2S extends friend.message({}) {}
export class RefreshPetListR_Friend_S2C extends friend.message({
  err: int32(1),
  players: repeated(record(2, () => SelectPetInfo_Friend_S2C)),
}) {}

/** A fight for a can. */
export class CanRecord_Friend_S2C extends friend.message({
  /** The owner. */
  tPlayerId: int64(1),
  level: uint32(2),
  /** Who attacked, and who held the can. */
  cBaseInfo: record(3, () => BaseInfo_GameDef_S2C),
  bBaseInfo: record(4, () => BaseInfo_GameDef_S2C),
  lTeam: record(5, () => CanTeam_Friend_S2C),
  rTeam: record(6, () => CanTeam_Friend_S2C),
  /** For the one who attacked. */
  result: uint32<EBattleResult_Battle_Enum>(7),
  dt: int64(8),
  battleUuid: string(9),
}) {}
export class GetCanRecords_Friend_C2S extends friend.message({}) {}
export class GetCanRecordsR_Friend_S2C extends friend.message({
  err: int32(1),
  /** The newest first. */
  records: repeated(record(2, () => CanRecord_Friend_S2C)),
}) {}
/** Fights in which the player has just defended a can. */
export class NewCanRecordP_Friend_S2C extends friend.message({
  newRecords: repeated(record(1, () => CanRecord_Friend_S2C)),
}) {}
export class PowerInfoP_Friend_S2C extends friend.message({ powerInfo: record(1, () => PowerInfo_Friend_S2C) }) {}

/** Who fought on one side. */
export class CanTeam_Friend_S2C extends friend.message({ team: repeated(record(1, () => Hero_GameDef_S2C)) }) {}

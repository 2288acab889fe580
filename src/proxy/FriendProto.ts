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

/** A player's role in the pet game. */
export enum FriendPetIdentity_Friend_Enum {
  /** The player has a master. */
  Pet = 1,
  Master = 2,
  /** The player has neither a master nor pets. */
  Tourist = 3,
}

/** Types of events in the pet game. All except interactions are fights with a result. */
export enum FriendPetRecordType_Friend_Enum {
  /** An attempt to catch a player who had no master. */
  CatchPet1 = 1,
  /** An attempt to catch another player's pet, which its master defended. */
  CatchPet2 = 2,
  Rebel = 3,
  /** A friend of the pet fought its master. */
  AskHelp = 4,
  Interact = 5,
}

/** Why a pet no longer works for its master. */
export enum FriendPetWorkEndReason_Friend_Enum {
  /** The pet's day of work was over. */
  WorkEnd = 1,
  Release = 2,
  Rebel = 3,
  AskHelp = 4,
  /** The pet was caught by another player. */
  CatchPet = 5,
}

export enum FriendGoodsType_Friend_Enum {
  Zero = 0,
  FriendTicket = 1,
}

/** Types of gifts between friends. */
export enum FriendRewardGiveType_Friend_Enum {
  /** A heart, which gives the receiver one point of power. */
  Heart = 1,
}

/** A friend, or a player who may become one. */
export class FriendInfo_Friend_S2C extends friend.message({ baseInfo: record(1, () => BaseInfo_GameDef_S2C) }) {}

export class GetFriendList_Friend_C2S extends friend.message({}) {}
export class GetFriendListR_Friend_S2C extends friend.message({
  err: int32(1),
  friends: repeated(record(2, () => FriendInfo_Friend_S2C)),
}) {}

/** Requests a single friend. */
export class SelectFriend_Friend_C2S extends friend.message({ friendId: int64(1) }) {}
export class SelectFriendR_Friend_S2C extends friend.message({
  err: int32(1),
  info: record(2, () => FriendInfo_Friend_S2C),
}) {}

/** Field of an answer: players who became friends because of the request. */
const newFriends = extra(repeated(record(10, () => FriendInfo_Friend_S2C)));
/** Field of an answer: ids of players who are no longer friends because of the request. */
const lostFriendIds = extra(repeated(int64(11)));
/** Field of an answer: food cans that the request has changed. */
const changedCans = extra(repeated(record(12, () => PetCanInfo_Friend_S2C)));

/** Sends a friend request. If both players have sent one, they become friends at once. */
export class AddFriend_Friend_C2S extends friend.message({ friendId: int64(1) }) {}
export class AddFriendR_Friend_S2C extends friend.message({ err: int32(1), newFriends }) {}

/** Requests the players who have sent the player a friend request. */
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
/** Push: another player has accepted a friend request. */
export class AgreeRequestP_Friend_S2C extends friend.message({
  newFriends: repeated(record(1, () => FriendInfo_Friend_S2C)),
}) {}
/** Push: another player has ended the friendship, or one of the two has blocked the other. */
export class DelFriendP_Friend_S2C extends friend.message({ lostFriendIds: repeated(int64(1)) }) {}

/** Obsolete push. The client ignores it. */
export class FriendRequestC_Friend_S2C extends friend.message({}) {}
/** Obsolete push. The client ignores it. */
export class AgreeRequestC_Friend_S2C extends friend.message({}) {}
/** Obsolete push. The client ignores it. */
export class DelFriendC_Friend_S2C extends friend.message({}) {}

export class GetFriendGoodsInfo_Friend_C2S extends friend.message({}) {}
export class GetFriendGoodsInfoR_Friend_S2C extends friend.message({
  err: int32(1),
  goods: repeated(record(2, () => FriendGoodsInfo_Friend_S2C)),
}) {}
export class FriendGoodsDetailInfo_Friend_S2C extends friend.message({
  giveType: uint32<FriendRewardGiveType_Friend_Enum>(1),
  /** Whether the player can collect a gift from the friend. */
  canGet: bool(2),
  /** Whether the player can still give the friend a gift today. */
  canGive: bool(3),
}) {}
/** Gifts between the player and one friend. */
export class FriendGoodsInfo_Friend_S2C extends friend.message({
  playerId: int64(1),
  details: repeated(record(2, () => FriendGoodsDetailInfo_Friend_S2C)),
}) {}

/** Collects and sends all available gifts of a type: for one friend, or for all if `friendId` is 0. */
export class OperateFriendGoods_Friend_C2S extends friend.message({
  friendId: int64(1),
  giveType: uint32<FriendRewardGiveType_Friend_Enum>(2),
}) {}
export class OperateFriendGoodsR_Friend_S2C extends friend.message({
  err: int32(1),
  goods: extra(repeated(record(2, () => FriendGoodsInfo_Friend_S2C))),
  powerInfo: extra(record(3, () => PowerInfo_Friend_S2C)),
  /** Number of gifts that the request has collected from friends. */
  got: extra(uint32(4)),
  /** Number of gifts that the request has sent to friends. */
  given: extra(uint32(5)),
}) {}
/** Push: a friend has sent a gift. */
export class OperateFriendGoodP_Friend_S2C extends friend.message({
  goods: repeated(record(1, () => FriendGoodsInfo_Friend_S2C)),
}) {}
/** Push: friends who were added or removed. */
export class FriendInfoP_Friend_S2C extends friend.message({
  infos: repeated(record(1, () => FriendInfo_Friend_S2C)),
}) {}

/** Requests the players whom the player has blocked. */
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

/**
 * Push that tells a player that their friend request was rejected. Never sent, because players shouldn't learn this.
 */
export class RejectFriendP_Friend_S2C extends friend.message({}) {}

/** State of a food can. The can ripens for some time and then gives rewards. Points in time are in epoch seconds. */
export class CanInfo_Friend_S2C extends friend.message({
  level: uint32(1),
  /** Player who occupies the can; 0 for none. */
  playerId: int64(2),
  /** Time at which the can is ripe. Other players can capture it until then. */
  openDt: int64(3),
  /** Time at which the owner's next can appears. Until then there is none. */
  refreshDt: int64(4),
  /** Seconds that the can takes to ripen. */
  totalDt: uint32(5),
}) {}
/** The player's power, a resource that is spent on actions with cans and pets. */
export class PowerInfo_Friend_S2C extends friend.message({
  /** Power at the time `dt`. Power that has regenerated since then isn't included. */
  power: uint32(1),
  /** Epoch seconds. */
  dt: int64(2),
  /** Number of purchases made today. */
  buyTimes: uint32(3),
  /** Number of hearts taken from friends today. */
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
  /** All cans visible to the player: their own, those of friends, and those that the player occupies. */
  friendInfos: repeated(record(2, () => PetCanInfo_Friend_S2C)),
  /** Cans that the player occupies. */
  capCans: repeated(record(3, () => PetCanInfo_Friend_S2C)),
  powerInfo: record(4, () => PowerInfo_Friend_S2C),
  master: record(5, () => PetPlayerInfo_Friend_S2C),
  petPlayers: repeated(record(6, () => PetPlayerInfo_Friend_S2C)),
  /** Fights for cans that happened while the player was offline, newest last. */
  newRecords: extra(repeated(record(7, () => CanRecord_Friend_S2C))),
}) {}

/** Tries to catch a player, like `CatchPet` of the module `FriendPet`. */
export class ChalPetPlayer_Friend_C2S extends friend.message({ playerId: int64(1) }) {}
export class ChalPetPlayerR_Friend_S2C extends friend.message({
  err: int32(1),
  powerInfo: extra(record(2, () => PowerInfo_Friend_S2C)),
}) {}

/** Fights the player's master to become free. */
export class ChalMaster_Friend_C2S extends friend.message({}) {}
export class ChalMasterR_Friend_S2C extends friend.message({ err: int32(1) }) {}
/** Releases a pet. */
export class FreePetPlayer_Friend_C2S extends friend.message({ playerId: int64(1) }) {}
export class FreePetPlayerR_Friend_S2C extends friend.message({ err: int32(1) }) {}

/** Occupies a free can, or fights the player who occupies it. */
export class CaptureCan_Friend_C2S extends friend.message({
  /** Owner of the can. */
  playerId: int64(1),
  /** Player who occupies the can as far as the client knows; 0 for none. */
  occupierId: int64(2),
  /** Heroes that fight for the can and then guard it. */
  slots: repeated(record(3, () => SlotUuidInfo_Hero_S2C)),
}) {}
export class CaptureCanR_Friend_S2C extends friend.message({
  err: int32(1),
  powerInfo: record(2, () => PowerInfo_Friend_S2C),
  capCans: repeated(record(3, () => PetCanInfo_Friend_S2C)),
}) {}

/**
 * Collects the rewards of a can that the player occupies. With `isQuick`, the can is opened before it is ripe, which
 * costs diamonds.
 */
export class OpenCan_Friend_C2S extends friend.message({ playerId: int64(1), isQuick: bool(2) }) {}
export class OpenCanR_Friend_S2C extends friend.message({
  err: int32(1),
  changedCans,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** Push: cans that have changed because of another player or the passing of time. */
export class PetCanInfoP_Friend_S2C extends friend.message({
  changedCans: repeated(record(1, () => PetCanInfo_Friend_S2C)),
}) {}

/** Requests players who are recommended as friends. */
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

/** Buys power. `done` and `buyTimes` are the numbers of purchases made today, before and after this one. */
export class BuyPower_Friend_C2S extends friend.message({ buyTimes: uint32(1), done: uint32(2) }) {}
export class BuyPowerR_Friend_S2C extends friend.message({
  err: int32(1),
  powerInfo: extra(record(2, () => PowerInfo_Friend_S2C)),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** Reports that the player has sent an invitation through the host app. */
export class FakeFriendShare_Friend_C2S extends friend.message({}) {}
export class FakeFriendShareR_Friend_S2C extends friend.message({ err: int32(1) }) {}

/** Push: the player has a new master, or none. */
export class PetMasterP_Friend_S2C extends friend.message({ master: record(1, () => PetPlayerInfo_Friend_S2C) }) {}

/** A player who can be caught. */
export class SelectPetInfo_Friend_S2C extends friend.message({ baseInfo: record(1, () => BaseInfo_GameDef_S2C) }) {}
/** Requests new players who can be caught. */
export class RefreshPetList_Friend_C2S extends friend.message({}) {}
export class RefreshPetListR_Friend_S2C extends friend.message({
  err: int32(1),
  players: repeated(record(2, () => SelectPetInfo_Friend_S2C)),
}) {}

/** A fight for a can. */
export class CanRecord_Friend_S2C extends friend.message({
  /** Owner of the can. */
  tPlayerId: int64(1),
  level: uint32(2),
  /** The attacker. */
  cBaseInfo: record(3, () => BaseInfo_GameDef_S2C),
  /** The player who occupied the can. */
  bBaseInfo: record(4, () => BaseInfo_GameDef_S2C),
  lTeam: record(5, () => CanTeam_Friend_S2C),
  rTeam: record(6, () => CanTeam_Friend_S2C),
  /** Result for the attacker. */
  result: uint32<EBattleResult_Battle_Enum>(7),
  dt: int64(8),
  battleUuid: string(9),
}) {}
export class GetCanRecords_Friend_C2S extends friend.message({}) {}
export class GetCanRecordsR_Friend_S2C extends friend.message({
  err: int32(1),
  /** Newest first. */
  records: repeated(record(2, () => CanRecord_Friend_S2C)),
}) {}
/** Push: fights in which the player has defended a can. */
export class NewCanRecordP_Friend_S2C extends friend.message({
  newRecords: repeated(record(1, () => CanRecord_Friend_S2C)),
}) {}
export class PowerInfoP_Friend_S2C extends friend.message({ powerInfo: record(1, () => PowerInfo_Friend_S2C) }) {}

/** Heroes of one side in a fight for a can. */
export class CanTeam_Friend_S2C extends friend.message({ team: repeated(record(1, () => Hero_GameDef_S2C)) }) {}

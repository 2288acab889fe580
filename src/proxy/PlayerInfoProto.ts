import { extra, int32, int64, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import type { MODULE_Common_Enum } from './CommonProto';
import type { FriendPetIdentity_Friend_Enum } from './FriendProto';
import {
  BaseInfo_GameDef_S2C,
  Equip_GameDef_S2C,
  Hero_GameDef_S2C,
  HeroArtifact_GameDef_S2C,
  Magical_GameDef_S2C,
  ModuleBaseInfo_GameDef_S2C,
  PlayerMoney_GameDef_S2C,
  Rune_GameDef_S2C,
  SClientCost_GameDef_S2C,
  SClientReward_GameDef_S2C,
  SReward_GameDef_S2C,
} from './GameDefProto';
import { serverModule } from './serverModules';

/** Maximum length of a role's name, in characters. */
export const MAX_NAME_LENGTH = 8;

/** Lowest id of a real player. Robots have smaller ids. */
export const MIN_PLAYER_ID = 100_000;

const playerInfo = serverModule('PlayerInfo');

/** Fields of a request for a player's data. `moduleId` selects the feature whose team is sent. */
const playerRequestFields = { playerId: int64(1), moduleId: uint32<MODULE_Common_Enum>(2) };

export class RechargeInfo_PlayerInfo_S2C extends playerInfo.message({}) {}

export class PlayerVip_PlayerInfo_S2C extends playerInfo.message({
  vipLevel: uint32(1),
  exp: uint64(2),
  /** One entry per VIP level: 1 if the gift of the level was claimed. */
  vipGiftGot: repeated(uint32(3)),
}) {}

/** The answer has no effect, because the client updates amounts from rewards and costs. */
export class GetPlayerMoney_PlayerInfo_C2S extends playerInfo.message({}) {}
export class GetPlayerMoneyR_PlayerInfo_S2C extends playerInfo.message({ err: int32(1) }) {}

export class GetPlayerInfo_PlayerInfo_C2S extends playerInfo.message({}) {}
export class GetPlayerInfoR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  info: record(2, () => PlayerInfo_PlayerInfo_S2C),
  playerVip: record(3, () => PlayerVip_PlayerInfo_S2C),
  playerMoney: record(4, () => PlayerMoney_GameDef_S2C),
}) {}

export class PlayerInfoP_PlayerInfo_S2C extends playerInfo.message({
  info: record(1, () => PlayerInfo_PlayerInfo_S2C),
}) {}

export class ChangeAvatar_PlayerInfo_C2S extends playerInfo.message({ avatar: string(1) }) {}
export class ChangeAvatarR_PlayerInfo_S2C extends playerInfo.message({ err: int32(1) }) {}

export class ChangeName_PlayerInfo_C2S extends playerInfo.message({ name: string(1) }) {}
export class ChangeNameR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

export class GetMonthCardReward_PlayerInfo_C2S extends playerInfo.message({}) {}
export class GetMonthCardRewardR_PlayerInfo_S2C extends playerInfo.message({ err: int32(1) }) {}

/** Data of a player that everyone can see. */
export class PublicPlayerInfo_PlayerInfo_S2C extends playerInfo.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
}) {}

export class GetPublicPlayer_PlayerInfo_C2S extends playerInfo.message(playerRequestFields) {}
export class GetPublicPlayerR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  info: record(2, () => PublicPlayerInfo_PlayerInfo_S2C),
}) {}

/** Push: a payment was credited. */
export class PushRechargeP_PlayerInfo_S2C extends playerInfo.message({
  playerVipInfo: record(1, () => PlayerVip_PlayerInfo_S2C),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  /** Vouchers used for the payment. */
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

export class PushPlayerVipP_PlayerInfo_S2C extends playerInfo.message({
  playerVipInfo: record(1, () => PlayerVip_PlayerInfo_S2C),
}) {}

/** Push: an error that doesn't belong to a request. */
export class PushErrorP_PlayerInfo_S2C extends playerInfo.message({ code: int32(1) }) {}

export class PushRewardP_PlayerInfo_S2C extends playerInfo.message({
  clientReward: record(1, () => SClientReward_GameDef_S2C),
}) {}

export class GetVipLevelGift_PlayerInfo_C2S extends playerInfo.message({ level: uint32(1) }) {}
export class GetVipLevelGiftR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

export class PushBattleCapP_PlayerInfo_S2C extends playerInfo.message({}) {}
export class redeemRewardP_PlayerInfo_S2C extends playerInfo.message({}) {}
export class PlayerMoneyInfoP_PlayerInfo_S2C extends playerInfo.message({}) {}

export class GetBasePlayerInfo_PlayerInfo_C2S extends playerInfo.message({ playerId: int64(1) }) {}
export class GetBasePlayerInfoR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  baseInfo: record(2, () => BaseInfo_GameDef_S2C),
}) {}

export class LevelUpRewardP_PlayerInfo_S2C extends playerInfo.message({
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

/** Changes the avatar frame. An empty `frame` stands for the default one. */
export class ChangeFrame_PlayerInfo_C2S extends playerInfo.message({ frame: string(1) }) {}
export class ChangeFrameR_PlayerInfo_S2C extends playerInfo.message({ err: int32(1) }) {}
export class FrameInfoP_PlayerInfo_S2C extends playerInfo.message({}) {}

export class OnNewDayP_PlayerInfo_S2C extends playerInfo.message({}) {}

export class GetMultiTeamPublicPlayer_PlayerInfo_C2S extends playerInfo.message(playerRequestFields) {}
export class GetMultiTeamPublicPlayerR_PlayerInfo_S2C extends playerInfo.message({ err: int32(1) }) {}

/** Data of the signed-in player. */
export class PlayerInfo_PlayerInfo_S2C extends playerInfo.message({
  playerId: int64(1),
  name: string(2),
  level: int64(3),
  exp: int64(4),
  fightCap: int64(5),
  createDt: int64(6),
  avatar: string(7),
  frame: string(8),
  moduleBaseList: repeated(record(9, () => ModuleBaseInfo_GameDef_S2C)),
  roleSecLevel: uint32(10),
}) {}

export class GetMultiBasePlayerInfos_PlayerInfo_C2S extends playerInfo.message({ playerIds: repeated(int64(1)) }) {}
export class GetMultiBasePlayerInfosR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  baseInfos: repeated(record(2, () => BaseInfo_GameDef_S2C)),
}) {}

export class GetFrameList_PlayerInfo_C2S extends playerInfo.message({}) {}
export class GetFrameListR_PlayerInfo_S2C extends playerInfo.message({ err: int32(1) }) {}
export class GetGPBasePlayerInfo_PlayerInfo_C2S extends playerInfo.message({ playerId: int64(1) }) {}
export class GetGPBasePlayerInfoR_PlayerInfo_S2C extends playerInfo.message({ err: int32(1) }) {}
export class GetGPPublicPlayer_PlayerInfo_C2S extends playerInfo.message(playerRequestFields) {}
export class GetGPPublicPlayerR_PlayerInfo_S2C extends playerInfo.message({ err: int32(1) }) {}

/** Heroes of a player's team, with their gear. */
export class PublicPlayerDetailInfo_PlayerInfo_S2C extends playerInfo.message({
  heroList: repeated(record(1, () => Hero_GameDef_S2C)),
  equipList: repeated(record(2, () => Equip_GameDef_S2C)),
  heroArtifactList: repeated(record(4, () => HeroArtifact_GameDef_S2C)),
  runeList: repeated(record(8, () => Rune_GameDef_S2C)),
  magicalList: repeated(record(9, () => Magical_GameDef_S2C)),
}) {}

export class GetPublicPlayerDetailInfo_PlayerInfo_C2S extends playerInfo.message(playerRequestFields) {}
export class RankInfo_PlayerInfo_S2C extends playerInfo.message({}) {}
export class GetPublicPlayerDetailInfoR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  info: record(2, () => PublicPlayerDetailInfo_PlayerInfo_S2C),
}) {}

export class GetPublicPlayerMaster_PlayerInfo_C2S extends playerInfo.message({ playerId: int64(1) }) {}
export class GetPublicPlayerMasterR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  identity: uint32<FriendPetIdentity_Friend_Enum>(2),
  /** The player's master; only set for a pet. */
  publicPlayer: record(3, () => PublicPlayerInfo_PlayerInfo_S2C),
  /** What the player's current master has earned from the player's work. */
  gives: repeated(record(4, () => SReward_GameDef_S2C)),
  /** Time until which the player can't be caught, in epoch seconds. */
  restDt: extra(int64(5)),
}) {}

export class GetPublicPlayers_PlayerInfo_C2S extends playerInfo.message({ playerIds: repeated(int64(1)) }) {}
export class GetPublicPlayersR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  infos: repeated(record(2, () => PublicPlayerInfo_PlayerInfo_S2C)),
}) {}

export class MasterInfo_PlayerInfo_S2C extends playerInfo.message({
  playerId: int64(1),
  identity: uint32<FriendPetIdentity_Friend_Enum>(2),
  publicPlayer: record(3, () => PublicPlayerInfo_PlayerInfo_S2C),
}) {}
export class GetPublicPlayerMasters_PlayerInfo_C2S extends playerInfo.message({ playerIds: repeated(int64(1)) }) {}
export class GetPublicPlayerMastersR_PlayerInfo_S2C extends playerInfo.message({
  err: int32(1),
  masters: repeated(record(2, () => MasterInfo_PlayerInfo_S2C)),
}) {}

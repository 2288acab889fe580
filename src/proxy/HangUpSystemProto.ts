import { extra, int32, int64, map, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import type { EBattleResult_Battle_Enum } from './BattleProto';
import {
  BaseInfo_GameDef_S2C,
  SClientCost_GameDef_S2C,
  SClientReward_GameDef_S2C,
  SReward_GameDef_S2C,
} from './GameDefProto';
import { serverModule } from './serverModules';

const hangUpSystem = serverModule('HangUpSystem');

/** Kinds of stages. */
export enum HangUpSystemSectionType_HangUpSystem_Enum {
  Normal = 0,
  New = 1,
}

/** What accumulates while the player is away. */
export class HangUpInfo_HangUpSystem_S2C extends hangUpSystem.message({
  hangUpRewards: repeated(record(1, () => SReward_GameDef_S2C)),
  /** When the player last collected. */
  hangUpLGDt: uint64(2),
  /** The longest accumulation, in seconds. */
  hangUpLimit: uint64(3),
  /** Friends who help. */
  hangUpInviteList: repeated(record(4, () => BaseInfo_GameDef_S2C)),
}) {}

/** How far the player has come in the campaign. */
export class ChallengeInfo_HangUpSystem_S2C extends hangUpSystem.message({
  sectionId: uint32(1),
  /** The wave now to be fought, from 1 on. */
  round: uint32(2),
  /** One record, in spite of its name. */
  turretList: record(3, () => TurretInfo_HangUpSystem_S2C),
}) {}

export class GetHangUpSystemInfo_HangUpSystem_C2S extends hangUpSystem.message({}) {}
export class GetHangUpSystemInfoR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  hangUpInfo: record(2, () => HangUpInfo_HangUpSystem_S2C),
  challengeInfo: record(3, () => ChallengeInfo_HangUpSystem_S2C),
}) {}

/** What is in the pot by now. */
export class GetHangUpInfo_HangUpSystem_C2S extends hangUpSystem.message({}) {}
export class GetHangUpInfoR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  hangUpInfo: record(2, () => HangUpInfo_HangUpSystem_S2C),
}) {}

/** Empties the pot. */
export class GetHangUpRewards_HangUpSystem_C2S extends hangUpSystem.message({}) {}
export class GetHangUpRewardsR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  hangUpInfo: extra(record(3, () => HangUpInfo_HangUpSystem_S2C)),
}) {}

/**
 * How the open fight ended. A win names the fight and what each of the attackers has left; anything else counts for the open
 * one.
 */
export class DealBattleResult_HangUpSystem_C2S extends hangUpSystem.message({
  result: uint32<EBattleResult_Battle_Enum>(1),
  /** How often the player tapped. */
  clickNum: uint32(2),
  battleUuid: string(3),
  livesList: map(4, uint32, uint64),
}) {}
export class DealBattleResultR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  /** What the wave pays, and the stage with its last one. */
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  challengeInfo: extra(record(3, () => ChallengeInfo_HangUpSystem_S2C)),
}) {}

export class HangUpRewardP_HangUpSystem_S2C extends hangUpSystem.message({}) {}

/** Asks for the fight against the present wave. */
export class Challenge_HangUpSystem_C2S extends hangUpSystem.message({}) {}
export class ChallengeR_HangUpSystem_S2C extends hangUpSystem.message({ err: int32(1) }) {}

/** A turret runs until `endDt`. */
export class TurretInfo_HangUpSystem_S2C extends hangUpSystem.message({ code: uint32(1), endDt: uint64(2) }) {}

/** Lights a turret with one of its items. It burns longer when it burns already, and takes the place of another. */
export class UseTurret_HangUpSystem_C2S extends hangUpSystem.message({ code: uint32(1) }) {}
export class UseTurretR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  clientCost: record(2, () => SClientCost_GameDef_S2C),
  challengeInfo: extra(record(3, () => ChallengeInfo_HangUpSystem_S2C)),
}) {}

export class GetAchievementRewards_HangUpSystem_C2S extends hangUpSystem.message({ code: uint32(1) }) {}
export class GetAchievementRewardsR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

/** Takes what the stages pay that the campaign passed while the player was away: so many, and that is paid once. */
export class DealOfflineHangUp_HangUpSystem_C2S extends hangUpSystem.message({}) {}
export class DealOfflineHangUpR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  sectionId: uint32(2),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

/** What has changed by another request than one of these. */
export class PushHangUpInfoP_HangUpSystem_S2C extends hangUpSystem.message({
  hangUpInfo: record(1, () => HangUpInfo_HangUpSystem_S2C),
  challengeInfo: record(2, () => ChallengeInfo_HangUpSystem_S2C),
}) {}

/** The player came by the link of a friend, who is helped by it. */
export class ClickWeChatHangUpLink_HangUpSystem_C2S extends hangUpSystem.message({ playerId: int64(1) }) {}
export class ClickWeChatHangUpLinkR_HangUpSystem_S2C extends hangUpSystem.message({ err: int32(1) }) {}

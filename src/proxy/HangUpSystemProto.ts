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

/** The pot, in which rewards of the campaign accumulate. */
export class HangUpInfo_HangUpSystem_S2C extends hangUpSystem.message({
  hangUpRewards: repeated(record(1, () => SReward_GameDef_S2C)),
  /** Time when the player last emptied the pot. */
  hangUpLGDt: uint64(2),
  /** Time after which the pot is full, in seconds. */
  hangUpLimit: uint64(3),
  /** Friends who help to fill the pot. */
  hangUpInviteList: repeated(record(4, () => BaseInfo_GameDef_S2C)),
}) {}

/** The player's progress in the campaign. */
export class ChallengeInfo_HangUpSystem_S2C extends hangUpSystem.message({
  sectionId: uint32(1),
  /** Number of the current wave, from 1. */
  round: uint32(2),
  /** The burning turret: a single record, despite its name. */
  turretList: record(3, () => TurretInfo_HangUpSystem_S2C),
}) {}

export class GetHangUpSystemInfo_HangUpSystem_C2S extends hangUpSystem.message({}) {}
export class GetHangUpSystemInfoR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  hangUpInfo: record(2, () => HangUpInfo_HangUpSystem_S2C),
  challengeInfo: record(3, () => ChallengeInfo_HangUpSystem_S2C),
}) {}

/** Requests the current content of the pot. */
export class GetHangUpInfo_HangUpSystem_C2S extends hangUpSystem.message({}) {}
export class GetHangUpInfoR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  hangUpInfo: record(2, () => HangUpInfo_HangUpSystem_S2C),
}) {}

/** Collects the content of the pot. */
export class GetHangUpRewards_HangUpSystem_C2S extends hangUpSystem.message({}) {}
export class GetHangUpRewardsR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  hangUpInfo: extra(record(3, () => HangUpInfo_HangUpSystem_S2C)),
}) {}

/**
 * Reports the result of the current fight. For a win, the request must contain the id of the fight and the remaining
 * life of each of the player's units.
 */
export class DealBattleResult_HangUpSystem_C2S extends hangUpSystem.message({
  result: uint32<EBattleResult_Battle_Enum>(1),
  /** Number of taps during the fight. */
  clickNum: uint32(2),
  battleUuid: string(3),
  livesList: map(4, uint32, uint64),
}) {}
export class DealBattleResultR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  /** Reward for the wave, and for the stage if it was the last wave. */
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  challengeInfo: extra(record(3, () => ChallengeInfo_HangUpSystem_S2C)),
}) {}

export class HangUpRewardP_HangUpSystem_S2C extends hangUpSystem.message({}) {}

/** Requests the fight against the current wave. */
export class Challenge_HangUpSystem_C2S extends hangUpSystem.message({}) {}
export class ChallengeR_HangUpSystem_S2C extends hangUpSystem.message({ err: int32(1) }) {}

/** A turret that burns until `endDt`. */
export class TurretInfo_HangUpSystem_S2C extends hangUpSystem.message({ code: uint32(1), endDt: uint64(2) }) {}

/**
 * Uses an item to light a turret. If the same turret is already burning, it burns longer; a different one is replaced.
 */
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

/**
 * Claims the rewards for stages passed while the player was away. They are paid once; `sectionId` in the answer is the
 * number of stages.
 */
export class DealOfflineHangUp_HangUpSystem_C2S extends hangUpSystem.message({}) {}
export class DealOfflineHangUpR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  sectionId: uint32(2),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

/** Push: campaign data that was changed by requests of other modules. */
export class PushHangUpInfoP_HangUpSystem_S2C extends hangUpSystem.message({
  hangUpInfo: record(1, () => HangUpInfo_HangUpSystem_S2C),
  challengeInfo: record(2, () => ChallengeInfo_HangUpSystem_S2C),
}) {}

/** Reports that the player came through a friend's link. This helps to fill the friend's pot. */
export class ClickWeChatHangUpLink_HangUpSystem_C2S extends hangUpSystem.message({ playerId: int64(1) }) {}
export class ClickWeChatHangUpLinkR_HangUpSystem_S2C extends hangUpSystem.message({ err: int32(1) }) {}

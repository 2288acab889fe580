import { int32, map, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import type { EBattleResult_Battle_Enum } from './BattleProto';
import { BaseInfo_GameDef_S2C, SClientReward_GameDef_S2C, SReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const hangUpSystem = serverModule('HangUpSystem');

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

/**
 * How the open fight ended. A win names the fight and what each of the attackers has left; anything else counts for the open
 * one.
 */
export class DealBattleResult_HangUpSystem_C2S extends hangUpSystem.message(
  {
    result: uint32<EBattleResult_Battle_Enum>(1),
    /** How often the player tapped. */
    clickNum: uint32(2),
    battleUuid: string(3),
    livesList: map(4, uint32, uint64),
  },
  { command: 9 },
) {}
export class DealBattleResultR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  /** What a passed stage pays. */
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

/** Asks for the fight against the present wave. */
export class Challenge_HangUpSystem_C2S extends hangUpSystem.message({}, { command: 12 }) {}
export class ChallengeR_HangUpSystem_S2C extends hangUpSystem.message({ err: int32(1) }) {}

/** A turret runs until `endDt`. */
export class TurretInfo_HangUpSystem_S2C extends hangUpSystem.message({ code: uint32(1), endDt: uint64(2) }) {}

/** The stages that the campaign passed while the player was away, and what they paid. */
export class DealOfflineHangUp_HangUpSystem_C2S extends hangUpSystem.message({}, { command: 19 }) {}
export class DealOfflineHangUpR_HangUpSystem_S2C extends hangUpSystem.message({
  err: int32(1),
  sectionId: uint32(2),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

/** Whatever has changed about the campaign. */
export class PushHangUpInfoP_HangUpSystem_S2C extends hangUpSystem.message({
  hangUpInfo: record(1, () => HangUpInfo_HangUpSystem_S2C),
  challengeInfo: record(2, () => ChallengeInfo_HangUpSystem_S2C),
}) {}

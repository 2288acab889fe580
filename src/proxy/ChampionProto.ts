import { extra, int32, int64, record, repeated, string, uint32 } from '#extension/socket/Field';
import { SBattleInfoP_Battle_S2C } from './BattleProto';
import { BaseInfo_GameDef_S2C, SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const champion = serverModule('Champion');

/** Only a defeat costs a challenge. */
export class ChallengeInfo_Champion_S2C extends champion.message({
  count: uint32(1),
  /** When the next one comes back, in epoch seconds; 0 when none is missing. */
  recoverDt: int64(2),
  /** How many the player has bought today. */
  buyTimes: uint32(3),
}) {}

/** Where a player stands in the towers. */
export class ChampionInfo_Champion_S2C extends champion.message({
  /** The floor that he fights for: those before it are passed. */
  id: uint32(1),
  /** The last floor whose chest he has opened; 0 before the first. */
  rewardedId: uint32(2),
  challengeInfo: record(3, () => ChallengeInfo_Champion_S2C),
}) {}

/** The record after a request. */
const changed = { info: extra(record(2, () => ChampionInfo_Champion_S2C)) };

export class GetChampionInfo_Champion_C2S extends champion.message({}) {}
export class GetChampionInfoR_Champion_S2C extends champion.message({
  err: int32(1),
  info: record(2, () => ChampionInfo_Champion_S2C),
}) {}

/** The record has changed without a request. */
export class ChampionInfoP_Champion_S2C extends champion.message(
  { info: record(1, () => ChampionInfo_Champion_S2C) },
  { extra: true },
) {}

/** The fight arrives as a push. */
export class ChampionChallenge_Champion_C2S extends champion.message({ id: uint32(1) }) {}
export class ChampionChallengeR_Champion_S2C extends champion.message({ err: int32(1), ...changed }) {}

/** Opens the chest on top of a tower; `id` is its highest floor. */
export class ChampionAchievement_Champion_C2S extends champion.message({ id: uint32(1) }) {}
export class ChampionAchievementR_Champion_S2C extends champion.message({
  err: int32(1),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

/** `buyTimes` is how many the player had bought before: whoever asks twice pays once. */
export class BuyChallenges_Champion_C2S extends champion.message({ num: uint32(1), buyTimes: uint32(2) }) {}
export class BuyChallengesR_Champion_S2C extends champion.message({
  err: int32(1),
  challengeInfo: extra(record(2, () => ChallengeInfo_Champion_S2C)),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** Somebody who has passed a floor, with the team that did it. */
export class PassRecord_Champion_S2C extends champion.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  /** Of the fight. */
  uuid: string(2),
}) {}

/** Those who have passed a floor with the least strength. */
export class GetPassRecords_Champion_C2S extends champion.message({ id: uint32(1) }) {}
export class GetPassRecordsR_Champion_S2C extends champion.message({
  err: int32(1),
  records: repeated(record(2, () => PassRecord_Champion_S2C)),
}) {}

/** How one of them did it. */
export class GetPassBattle_Champion_C2S extends champion.message({ uuid: string(1) }) {}
export class GetPassBattleR_Champion_S2C extends champion.message({
  err: int32(1),
  battle: record(2, () => SBattleInfoP_Battle_S2C),
}) {}

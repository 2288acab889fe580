import { extra, int32, int64, record, repeated, string, uint32 } from '#extension/socket/Field';
import { SBattleInfoP_Battle_S2C } from './BattleProto';
import { BaseInfo_GameDef_S2C, SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const champion = serverModule('Champion');

/** Challenges that the player has left. Only a defeat uses up a challenge. */
export class ChallengeInfo_Champion_S2C extends champion.message({
  count: uint32(1),
  /** Time at which the next challenge is restored, in epoch seconds; 0 if none is missing. */
  recoverDt: int64(2),
  /** Challenges bought today. */
  buyTimes: uint32(3),
}) {}

/** The player's progress in the towers. */
export class ChampionInfo_Champion_S2C extends champion.message({
  /** The next floor to win. All floors before it are passed. */
  id: uint32(1),
  /** Last floor whose chest was opened; 0 if none was. */
  rewardedId: uint32(2),
  challengeInfo: record(3, () => ChallengeInfo_Champion_S2C),
}) {}

/** Field of an answer: the player's progress after the request. */
const updatedStateFields = { info: extra(record(2, () => ChampionInfo_Champion_S2C)) };

export class GetChampionInfo_Champion_C2S extends champion.message({}) {}
export class GetChampionInfoR_Champion_S2C extends champion.message({
  err: int32(1),
  info: record(2, () => ChampionInfo_Champion_S2C),
}) {}

/** Push: the progress has changed without a request. */
export class ChampionInfoP_Champion_S2C extends champion.message(
  { info: record(1, () => ChampionInfo_Champion_S2C) },
  { extra: true },
) {}

/** Starts the fight on a floor. The fight arrives as a push. */
export class ChampionChallenge_Champion_C2S extends champion.message({ id: uint32(1) }) {}
export class ChampionChallengeR_Champion_S2C extends champion.message({ err: int32(1), ...updatedStateFields }) {}

/** Opens the chest at the top of a tower. `id` is the tower's highest floor. */
export class ChampionAchievement_Champion_C2S extends champion.message({ id: uint32(1) }) {}
export class ChampionAchievementR_Champion_S2C extends champion.message({
  err: int32(1),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

/**
 * Buys challenges. `buyTimes` is the number bought today before this request, so a repeated request is paid only once.
 */
export class BuyChallenges_Champion_C2S extends champion.message({ num: uint32(1), buyTimes: uint32(2) }) {}
export class BuyChallengesR_Champion_S2C extends champion.message({
  err: int32(1),
  challengeInfo: extra(record(2, () => ChallengeInfo_Champion_S2C)),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

/** A player who has passed a floor, and the fight in which this happened. */
export class PassRecord_Champion_S2C extends champion.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  /** Id of the fight. */
  uuid: string(2),
}) {}

/** Requests the players who passed a floor with the weakest teams. */
export class GetPassRecords_Champion_C2S extends champion.message({ id: uint32(1) }) {}
export class GetPassRecordsR_Champion_S2C extends champion.message({
  err: int32(1),
  records: repeated(record(2, () => PassRecord_Champion_S2C)),
}) {}

/** Requests the fight of a pass record. */
export class GetPassBattle_Champion_C2S extends champion.message({ uuid: string(1) }) {}
export class GetPassBattleR_Champion_S2C extends champion.message({
  err: int32(1),
  battle: record(2, () => SBattleInfoP_Battle_S2C),
}) {}

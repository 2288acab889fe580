import { int32, int64, record, uint32 } from '#extension/socket/Field';
import { serverModule } from './serverModules';

const eliteArena = serverModule('EliteArena');

/** State of the tournament. Not shown anywhere yet. */
export class StageInfo_EliteArena_S2C extends eliteArena.message({}) {}
/** State of the player in the tournament. Not shown anywhere yet. */
export class PlayerInfo_EliteArena_S2C extends eliteArena.message({}) {}
export class EliteArenaStageInfoP_EliteArena_S2C extends eliteArena.message({
  stageInfo: record(1, () => StageInfo_EliteArena_S2C),
}) {}
export class EliteArenaPlayerInfoP_EliteArena_S2C extends eliteArena.message({
  playerInfo: record(1, () => PlayerInfo_EliteArena_S2C),
}) {}

export class GetEliteArenaInfo_EliteArena_C2S extends eliteArena.message({}, { command: 8 }) {}
export class GetEliteArenaInfoR_EliteArena_S2C extends eliteArena.message({
  err: int32(1),
  stageInfo: record(2, () => StageInfo_EliteArena_S2C),
  playerInfo: record(3, () => PlayerInfo_EliteArena_S2C),
}) {}
export class GetEliteArenaGroupInfo_EliteArena_C2S extends eliteArena.message({}) {}
export class GetEliteArenaGroupInfoR_EliteArena_S2C extends eliteArena.message({ err: int32(1) }) {}

/** Predicts the winner. */
export class Vote_EliteArena_C2S extends eliteArena.message({ playerId: int64(1) }) {}
export class VoteR_EliteArena_S2C extends eliteArena.message({ err: int32(1) }) {}
export class GetRankBattleRecord_EliteArena_C2S extends eliteArena.message({ rank: uint32(1) }) {}
export class GetRankBattleRecordR_EliteArena_S2C extends eliteArena.message({ err: int32(1) }) {}
export class GetSelfBattles_EliteArena_C2S extends eliteArena.message({}) {}
export class GetSelfBattlesR_EliteArena_S2C extends eliteArena.message({ err: int32(1) }) {}
export class GetVoteRecords_EliteArena_C2S extends eliteArena.message({}, { command: 19 }) {}
export class GetVoteRecordsR_EliteArena_S2C extends eliteArena.message({ err: int32(1) }) {}

export class GetTaskInfo_EliteArena_C2S extends eliteArena.message({}, { command: 28 }) {}
export class GetTaskInfoR_EliteArena_S2C extends eliteArena.message({ err: int32(1) }) {}
export class GetTaskReward_EliteArena_C2S extends eliteArena.message({ code: uint32(1) }) {}
export class GetTaskRewardR_EliteArena_S2C extends eliteArena.message({ err: int32(1) }) {}
export class GetAchieveReward_EliteArena_C2S extends eliteArena.message({ code: uint32(1) }) {}
export class GetAchieveRewardR_EliteArena_S2C extends eliteArena.message({ err: int32(1) }) {}
export class Enter_EliteArena_C2S extends eliteArena.message({}, { command: 35 }) {}
export class EnterR_EliteArena_S2C extends eliteArena.message({ err: int32(1) }) {}

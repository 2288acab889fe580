import { extra, int32, int64, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import type { EBattleResult_Battle_Enum } from './BattleProto';
import { BaseInfo_GameDef_S2C, SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const arena = serverModule('SeasonArena');

/** The player's state in the current season. */
export class SeasonArenaInfo_SeasonArena_S2C extends arena.message({
  /** Rank in the season; 0 before the first fight. */
  rank: uint32(1),
  /** The player's points in the season. */
  grade: uint32(2),
  /** Strength of the player's team for attack and defence. */
  fightCap: uint64(3),
  /** Fights today. The first one is free. */
  dailyCount: uint32(4),
  /** Tickets bought today. */
  buyCount: uint32(5),
  /** Number of attacks on the player since they last opened the records. */
  news: uint32(6),
}) {}

/** A player who can be attacked. */
export class SeasonArenaRival_SeasonArena_S2C extends arena.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  grade: uint32(2),
  /** Number of points that the player gets for defeating this opponent. */
  gain: uint32(3),
}) {}

/**
 * Record of a fight. `attackKeyStr` and `defenceKeyStr` are JSON texts with the points of each player. `pKey` is the
 * number before the fight, and `rKey` the number after it: `{ "pKey": 1300, "rKey": 1318 }`.
 */
export class SeasonArenaRecord_SeasonArena_S2C extends arena.message({
  attackBaseInfo: record(1, () => BaseInfo_GameDef_S2C),
  defenceBaseInfo: record(2, () => BaseInfo_GameDef_S2C),
  attackKeyStr: string(3),
  defenceKeyStr: string(4),
  battleUuid: string(5),
  result: uint32<EBattleResult_Battle_Enum>(6),
  dt: int64(7),
}) {}

const rivals = repeated(record(3, () => SeasonArenaRival_SeasonArena_S2C));
const stateFields = { info: record(2, () => SeasonArenaInfo_SeasonArena_S2C), rivals: extra(rivals) };
/** Fields of an answer: the player's state after the request. */
const updatedStateFields = { ...stateFields, info: extra(stateFields.info) };
const tradeResponseFields = {
  clientReward: record(4, () => SClientReward_GameDef_S2C),
  clientCost: record(5, () => SClientCost_GameDef_S2C),
};

/** Requests the player's state. The first request of a day also grants the day's tickets. */
export class GetSeasonArenaInfo_SeasonArena_C2S extends arena.message({}) {}
export class GetSeasonArenaInfoR_SeasonArena_S2C extends arena.message({
  err: int32(1),
  ...stateFields,
  ...tradeResponseFields,
}) {}

/** Requests new opponents. */
export class RefreshRivals_SeasonArena_C2S extends arena.message({}) {}
export class RefreshRivalsR_SeasonArena_S2C extends arena.message({ err: int32(1), rivals }) {}

/** Starts a fight. The fight and the changes of points arrive as pushes. */
export class Challenge_SeasonArena_C2S extends arena.message({ playerId: int64(1) }) {}
export class ChallengeR_SeasonArena_S2C extends arena.message({
  err: int32(1),
  ...updatedStateFields,
  ...tradeResponseFields,
}) {}

export class GetBattleRecords_SeasonArena_C2S extends arena.message({}) {}
export class GetBattleRecordsR_SeasonArena_S2C extends arena.message({
  err: int32(1),
  /** Newest first. */
  records: repeated(record(2, () => SeasonArenaRecord_SeasonArena_S2C)),
}) {}

/** Buys tickets. `buyCount` is the number bought today before this request, so a repeated request is paid only once. */
export class BuyTickets_SeasonArena_C2S extends arena.message({ num: uint32(1), buyCount: uint32(2) }) {}
export class BuyTicketsR_SeasonArena_S2C extends arena.message({
  err: int32(1),
  ...updatedStateFields,
  ...tradeResponseFields,
}) {}

/** Push: another player has attacked the player. */
export class SeasonArenaInfoP_SeasonArena_S2C extends arena.message(stateFields, { extra: true }) {}

/** Push: changes of points after a fight, for the attacker (`grade`) and the defender (`tGrade`). */
export class SeasonBattleExtInfoP_SeasonArena_S2C extends arena.message({
  /** Id of the fight. If it is missing, the push belongs to the last fight. */
  battleUuid: extra(string(1)),
  grade: int32(2),
  tGrade: int32(3),
}) {}

import { extra, int32, int64, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import type { EBattleResult_Battle_Enum } from './BattleProto';
import { BaseInfo_GameDef_S2C, SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

const arena = serverModule('SeasonArena');

/** How the player stands in the season. */
export class SeasonArenaInfo_SeasonArena_S2C extends arena.message({
  /** 0 before the first fight of a season. */
  rank: uint32(1),
  /** Points. */
  grade: uint32(2),
  /** Of the team that attacks and defends. */
  fightCap: uint64(3),
  /** Fights today, of which the first one is free. */
  dailyCount: uint32(4),
  /** Tickets bought today. */
  buyCount: uint32(5),
  /** So many have attacked since the player last looked at the records. */
  news: uint32(6),
}) {}

/** Somebody whom the player may attack. */
export class SeasonArenaRival_SeasonArena_S2C extends arena.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  grade: uint32(2),
  /** What a victory is worth. */
  gain: uint32(3),
}) {}

/** The texts hold the points before and after the fight: `{ "pKey": 1300, "rKey": 1318 }`. */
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
const standing = { info: record(2, () => SeasonArenaInfo_SeasonArena_S2C), rivals: extra(rivals) };
/** The standing after a request. */
const changed = { ...standing, info: extra(standing.info) };
const trade = {
  clientReward: record(4, () => SClientReward_GameDef_S2C),
  clientCost: record(5, () => SClientCost_GameDef_S2C),
};

/** The first request of a day brings the tickets of that day. */
export class GetSeasonArenaInfo_SeasonArena_C2S extends arena.message({}) {}
export class GetSeasonArenaInfoR_SeasonArena_S2C extends arena.message({ err: int32(1), ...standing, ...trade }) {}

/** Others whom the player may attack. */
export class RefreshRivals_SeasonArena_C2S extends arena.message({}) {}
export class RefreshRivalsR_SeasonArena_S2C extends arena.message({ err: int32(1), rivals }) {}

/** The fight arrives as a push, and so do the points that it has changed. */
export class Challenge_SeasonArena_C2S extends arena.message({ playerId: int64(1) }) {}
export class ChallengeR_SeasonArena_S2C extends arena.message({ err: int32(1), ...changed, ...trade }) {}

export class GetBattleRecords_SeasonArena_C2S extends arena.message({}) {}
export class GetBattleRecordsR_SeasonArena_S2C extends arena.message({
  err: int32(1),
  /** The last fight comes first. */
  records: repeated(record(2, () => SeasonArenaRecord_SeasonArena_S2C)),
}) {}

/** `buyCount` is how many the player had bought before: whoever asks twice pays once. */
export class BuyTickets_SeasonArena_C2S extends arena.message({ num: uint32(1), buyCount: uint32(2) }) {}
export class BuyTicketsR_SeasonArena_S2C extends arena.message({ err: int32(1), ...changed, ...trade }) {}

/** Somebody has attacked the player. */
export class SeasonArenaInfoP_SeasonArena_S2C extends arena.message(standing, { extra: true }) {}

/** Points that a fight has changed for the attacker and for the defender. */
export class SeasonBattleExtInfoP_SeasonArena_S2C extends arena.message({
  /** Without it, the last fight. */
  battleUuid: extra(string(1)),
  grade: int32(2),
  tGrade: int32(3),
}) {}

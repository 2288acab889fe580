import { bool, extra, int32, int64, record, repeated, string, uint32 } from '#extension/socket/Field';
import type { EBattleResult_Battle_Enum } from './BattleProto';
import { BaseInfo_GameDef_S2C, GuildBaseInfo_GameDef_S2C, Hero_GameDef_S2C } from './GameDefProto';
import type { GuildWarStatus_Guild_Enum, GuildWarType_Guild_Enum } from './GuildProto';
import { serverModule } from './serverModules';

const guildWar = serverModule('GuildWar');

export class PhaseStart_GuildWar_S2C extends guildWar.message({
  status: uint32<GuildWarStatus_Guild_Enum>(1),
  startDt: int64(2),
}) {
  override status = 0;
  override startDt = 0;
}

/** A round of the cycle. The last entry is the start of what follows it. */
export class Round_GuildWar_S2C extends guildWar.message({
  roundNum: uint32(1),
  sInfos: repeated(record(2, () => PhaseStart_GuildWar_S2C)),
}) {
  override roundNum = 0;
}

/** Somebody who has enrolled, and the heroes that he brings. */
export class Entity_GuildWar_S2C extends guildWar.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  heroes: extra(repeated(record(2, () => Hero_GameDef_S2C))),
}) {}

/** In the order in which they fight. */
export class RouteTeam_GuildWar_S2C extends guildWar.message({
  index: uint32(1),
  entities: repeated(record(2, () => Entity_GuildWar_S2C)),
}) {}

/** A guild in the running round. The opponent's routes come when the battle begins. */
export class Side_GuildWar_S2C extends guildWar.message({
  /** Of the opponent; the player's own is known. */
  guild: record(1, () => GuildBaseInfo_GameDef_S2C),
  routes: repeated(record(2, () => RouteTeam_GuildWar_S2C)),
  selfEnrolled: bool(3),
}) {}

export class Zone_GuildWar_S2C extends guildWar.message({
  /** 0 for a guild that has no place yet. */
  id: uint32(1),
  warType: uint32<GuildWarType_Guild_Enum>(2),
}) {}

export class LitRoute_GuildWar_S2C extends guildWar.message({ index: uint32(1), num: uint32(2) }) {}

export class Rockets_GuildWar_S2C extends guildWar.message({
  /** Those that the guild has fired in this cycle. */
  zmCount: uint32(1),
  /** What they show in this round. */
  routeInfo: repeated(record(2, () => LitRoute_GuildWar_S2C)),
}) {}

export class LastEnroll_GuildWar_S2C extends guildWar.message({ guildId: int64(1) }) {}

/** How the player's guild stands in the league. */
export class Standing_GuildWar_S2C extends guildWar.message({
  self: record(1, () => Side_GuildWar_S2C),
  /** Nothing in a bye round, and before guilds are matched. */
  opponent: record(2, () => Side_GuildWar_S2C),
  zoneInfo: record(3, () => Zone_GuildWar_S2C),
  zmInfo: record(4, () => Rockets_GuildWar_S2C),
  /** Of the running round alone. */
  lastEnroll: record(5, () => LastEnroll_GuildWar_S2C),
  /** What its members have earned for it within a week. */
  active: extra(uint32(6)),
}) {}

/** The standing after a request. */
const changed = { standing: extra(record(2, () => Standing_GuildWar_S2C)) };

export class GetGuildWarInfo_GuildWar_C2S extends guildWar.message({}) {}
export class GetGuildWarInfoR_GuildWar_S2C extends guildWar.message({
  err: int32(1),
  standing: record(2, () => Standing_GuildWar_S2C),
}) {}

/** Another member, or the war itself, has changed something for the guild. */
export class GuildWarInfoP_GuildWar_S2C extends guildWar.message(
  { standing: record(1, () => Standing_GuildWar_S2C) },
  { extra: true },
) {}

export class GetAllRoundStatusDt_GuildWar_C2S extends guildWar.message({}) {}
export class GetAllRoundStatusDtR_GuildWar_S2C extends guildWar.message({
  err: int32(1),
  rounds: repeated(record(2, () => Round_GuildWar_S2C)),
}) {}

export class Duel_GuildWar_S2C extends guildWar.message({
  battleDt: int64(1),
  challenger: int64(2),
  beChallenger: int64(3),
  /** As the challenger sees it. */
  result: uint32<EBattleResult_Battle_Enum>(4),
  battleUuid: string(5),
}) {}

export class RouteRecord_GuildWar_S2C extends guildWar.message({
  index: uint32(1),
  /** As the guild sees it that asked. */
  result: uint32<EBattleResult_Battle_Enum>(2),
  records: repeated(record(3, () => Duel_GuildWar_S2C)),
}) {}

/** All duels of any match, and who fights in them. */
export class Records_GuildWar_S2C extends guildWar.message({
  leftGuildId: int64(3),
  rightGuildId: int64(4),
  routes: repeated(record(5, () => RouteRecord_GuildWar_S2C)),
  players: repeated(record(6, () => BaseInfo_GameDef_S2C)),
  guilds: repeated(record(7, () => GuildBaseInfo_GameDef_S2C)),
}) {}

/** The duels of the own guild in the running round, from the battle on. */
export class GetBattleRecord_GuildWar_C2S extends guildWar.message({}) {}
export class GetBattleRecordR_GuildWar_S2C extends guildWar.message({
  err: int32(1),
  routes: repeated(record(2, () => RouteRecord_GuildWar_S2C)),
}) {}

export class MatchSide_GuildWar_S2C extends guildWar.message({
  guildId: int64(1),
  /** Routes won, and the points that the match has brought. */
  score: uint32(2),
  points: uint32(3),
  /** The first member with three wins. */
  mvp: record(4, () => BaseInfo_GameDef_S2C),
}) {}

/** It tells only what is past. */
export class Match_GuildWar_S2C extends guildWar.message({
  left: record(1, () => MatchSide_GuildWar_S2C),
  /** Nothing for a bye. */
  right: record(2, () => MatchSide_GuildWar_S2C),
  /** As the left guild sees it; 0 until it is decided. */
  result: uint32<EBattleResult_Battle_Enum>(3),
}) {}

export class GetBattleList_GuildWar_C2S extends guildWar.message({}) {}
export class GetBattleListR_GuildWar_S2C extends guildWar.message({
  err: int32(1),
  /** The running one, and its matches. */
  round: uint32(2),
  matches: repeated(record(3, () => Match_GuildWar_S2C)),
  guilds: repeated(record(4, () => GuildBaseInfo_GameDef_S2C)),
  /** What was fought before it in the cycle. */
  earlier: repeated(record(5, () => RoundMatches_GuildWar_S2C)),
}) {}

export class GetBattleDetail_GuildWar_C2S extends guildWar.message({ guildId: int64(1), round: uint32(2) }) {}
export class GetBattleDetailR_GuildWar_S2C extends guildWar.message({
  err: int32(1),
  info: record(2, () => Records_GuildWar_S2C),
}) {}

export class Enroll_GuildWar_C2S extends guildWar.message({}) {}
export class EnrollR_GuildWar_S2C extends guildWar.message({ err: int32(1), ...changed }) {}

/** `from` is the route on which he was seen: two leaders don't move somebody twice. */
export class ChangeRoute_GuildWar_C2S extends guildWar.message({
  playerId: int64(1),
  from: uint32(2),
  to: uint32(3),
}) {}
export class ChangeRouteR_GuildWar_S2C extends guildWar.message({ err: int32(1), ...changed }) {}

/** He fights first on his route from now on. */
export class MoveUp_GuildWar_C2S extends guildWar.message({ playerId: int64(1) }) {}
export class MoveUpR_GuildWar_S2C extends guildWar.message({ err: int32(1), ...changed }) {}

/** Shows about how many enemies stand on a route. */
export class FireRocket_GuildWar_C2S extends guildWar.message({ index: uint32(1) }) {}
export class FireRocketR_GuildWar_S2C extends guildWar.message({ err: int32(1), ...changed }) {}

/** The members that another guild has in the war. */
export class GetMembers_GuildWar_C2S extends guildWar.message({ guildId: int64(1) }) {}
export class GetMembersR_GuildWar_S2C extends guildWar.message({
  err: int32(1),
  guild: record(2, () => GuildBaseInfo_GameDef_S2C),
  members: repeated(record(3, () => BaseInfo_GameDef_S2C)),
}) {}

export class RoundMatches_GuildWar_S2C extends guildWar.message({
  round: uint32(1),
  matches: repeated(record(2, () => Match_GuildWar_S2C)),
}) {}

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

/**
 * A round of the guild war. `sInfos` contains the start of each phase. Its last entry is the start of the next round.
 */
export class Round_GuildWar_S2C extends guildWar.message({
  roundNum: uint32(1),
  sInfos: repeated(record(2, () => PhaseStart_GuildWar_S2C)),
}) {
  override roundNum = 0;
}

/** An enrolled member with the heroes of their team. */
export class Entity_GuildWar_S2C extends guildWar.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  heroes: extra(repeated(record(2, () => Hero_GameDef_S2C))),
}) {}

/** Members of a guild on one route, in the order in which they fight. */
export class RouteTeam_GuildWar_S2C extends guildWar.message({
  index: uint32(1),
  entities: repeated(record(2, () => Entity_GuildWar_S2C)),
}) {}

/** A guild in the current round. The opponent's routes are only sent from the battle phase on. */
export class Side_GuildWar_S2C extends guildWar.message({
  /** Only set for the opponent. */
  guild: record(1, () => GuildBaseInfo_GameDef_S2C),
  routes: repeated(record(2, () => RouteTeam_GuildWar_S2C)),
  selfEnrolled: bool(3),
}) {}

export class Zone_GuildWar_S2C extends guildWar.message({
  /** Id of the guild's zone; 0 if the guild hasn't been assigned to a zone. */
  id: uint32(1),
  warType: uint32<GuildWarType_Guild_Enum>(2),
}) {}

export class LitRoute_GuildWar_S2C extends guildWar.message({ index: uint32(1), num: uint32(2) }) {}

export class Rockets_GuildWar_S2C extends guildWar.message({
  /** Number of rockets that the guild has fired in this cycle. */
  zmCount: uint32(1),
  /** Number of enemies that the rockets revealed in this round, by route. */
  routeInfo: repeated(record(2, () => LitRoute_GuildWar_S2C)),
}) {}

export class LastEnroll_GuildWar_S2C extends guildWar.message({ guildId: int64(1) }) {}

/** State of the player's guild in the league. */
export class Standing_GuildWar_S2C extends guildWar.message({
  self: record(1, () => Side_GuildWar_S2C),
  /** Not set before the guilds are matched, or if the guild has no opponent in this round. */
  opponent: record(2, () => Side_GuildWar_S2C),
  zoneInfo: record(3, () => Zone_GuildWar_S2C),
  zmInfo: record(4, () => Rockets_GuildWar_S2C),
  /** Guild for which the player enrolled in the current round. */
  lastEnroll: record(5, () => LastEnroll_GuildWar_S2C),
  /** Guild experience that the members have earned in the last seven days. */
  active: extra(uint32(6)),
}) {}

/** Field of an answer: the guild's state after the request. */
const updatedStateFields = { standing: extra(record(2, () => Standing_GuildWar_S2C)) };

export class GetGuildWarInfo_GuildWar_C2S extends guildWar.message({}) {}
export class GetGuildWarInfoR_GuildWar_S2C extends guildWar.message({
  err: int32(1),
  standing: record(2, () => Standing_GuildWar_S2C),
}) {}

/** Push: the guild's state was changed by another member or by the war itself. */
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
  /** Result for the challenger. */
  result: uint32<EBattleResult_Battle_Enum>(4),
  battleUuid: string(5),
}) {}

export class RouteRecord_GuildWar_S2C extends guildWar.message({
  index: uint32(1),
  /** Result for the guild whose records were requested. */
  result: uint32<EBattleResult_Battle_Enum>(2),
  records: repeated(record(3, () => Duel_GuildWar_S2C)),
}) {}

/** All duels of a match, with the players and guilds involved. */
export class Records_GuildWar_S2C extends guildWar.message({
  leftGuildId: int64(3),
  rightGuildId: int64(4),
  routes: repeated(record(5, () => RouteRecord_GuildWar_S2C)),
  players: repeated(record(6, () => BaseInfo_GameDef_S2C)),
  guilds: repeated(record(7, () => GuildBaseInfo_GameDef_S2C)),
}) {}

/** Requests the duels of the player's guild in the current round. Available from the battle phase on. */
export class GetBattleRecord_GuildWar_C2S extends guildWar.message({}) {}
export class GetBattleRecordR_GuildWar_S2C extends guildWar.message({
  err: int32(1),
  routes: repeated(record(2, () => RouteRecord_GuildWar_S2C)),
}) {}

export class MatchSide_GuildWar_S2C extends guildWar.message({
  guildId: int64(1),
  /** Number of routes that the guild has won. */
  score: uint32(2),
  /** Number of league points that the guild gets for the match. */
  points: uint32(3),
  /** First member who won three duels. */
  mvp: record(4, () => BaseInfo_GameDef_S2C),
}) {}

/** A match. Scores and the result are only set when it is over. */
export class Match_GuildWar_S2C extends guildWar.message({
  left: record(1, () => MatchSide_GuildWar_S2C),
  /** Not set if the left guild has no opponent in this round. */
  right: record(2, () => MatchSide_GuildWar_S2C),
  /** Result for the left guild; 0 until the match is over. */
  result: uint32<EBattleResult_Battle_Enum>(3),
}) {}

export class GetBattleList_GuildWar_C2S extends guildWar.message({}) {}
export class GetBattleListR_GuildWar_S2C extends guildWar.message({
  err: int32(1),
  /** Number of the current round. */
  round: uint32(2),
  /** Matches of the current round. */
  matches: repeated(record(3, () => Match_GuildWar_S2C)),
  guilds: repeated(record(4, () => GuildBaseInfo_GameDef_S2C)),
  /** Earlier rounds of the cycle. */
  earlier: repeated(record(5, () => RoundMatches_GuildWar_S2C)),
}) {}

export class GetBattleDetail_GuildWar_C2S extends guildWar.message({ guildId: int64(1), round: uint32(2) }) {}
export class GetBattleDetailR_GuildWar_S2C extends guildWar.message({
  err: int32(1),
  info: record(2, () => Records_GuildWar_S2C),
}) {}

export class Enroll_GuildWar_C2S extends guildWar.message({}) {}
export class EnrollR_GuildWar_S2C extends guildWar.message({ err: int32(1), ...updatedStateFields }) {}

/**
 * Moves a member to another route. `from` is the member's route as far as the client knows. The request is refused if
 * another leader has already moved the member.
 */
export class ChangeRoute_GuildWar_C2S extends guildWar.message({
  playerId: int64(1),
  from: uint32(2),
  to: uint32(3),
}) {}
export class ChangeRouteR_GuildWar_S2C extends guildWar.message({ err: int32(1), ...updatedStateFields }) {}

/** Makes a member the first to fight on their route. */
export class MoveUp_GuildWar_C2S extends guildWar.message({ playerId: int64(1) }) {}
export class MoveUpR_GuildWar_S2C extends guildWar.message({ err: int32(1), ...updatedStateFields }) {}

/** Fires a rocket, which reveals the approximate number of enemies on a route. */
export class FireRocket_GuildWar_C2S extends guildWar.message({ index: uint32(1) }) {}
export class FireRocketR_GuildWar_S2C extends guildWar.message({ err: int32(1), ...updatedStateFields }) {}

/** Requests the members of another guild, with their teams for the war. */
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

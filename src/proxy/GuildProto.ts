import { bool, extra, int32, int64, record, repeated, string, uint32 } from '#extension/socket/Field';
import {
  BaseInfo_GameDef_S2C,
  GuildBaseInfo_GameDef_S2C,
  GuildRequireInfo_GameDef_S2C,
  SClientCost_GameDef_S2C,
  SClientReward_GameDef_S2C,
} from './GameDefProto';
import { serverModule } from './serverModules';

const guild = serverModule('Guild');

export const MAX_GUILD_NAME_LENGTH = 8;

/** Roles of guild members, in ascending order. Higher roles have more rights. */
export enum EGuildPositionType_Guild_Enum {
  /** The player is in no guild. */
  EGuildPositionTypeNone = 0,
  EGuildPositionTypeOridinary = 1,
  EGuildPositionTypePresbyter = 2,
  EGuildPositionTypeVicePresident = 3,
  EGuildPositionTypePresident = 4,
}

export enum EGuildOperationType_Guild_Enum {
  Join = 1,
  CancelJoin = 2,
  TickOut = 3,
  Transfer = 4,
  AppointVice = 5,
  RelieveVice = 6,
  AppointPresbyter = 7,
  RelievePresbyter = 8,
}

export enum EGuildActionLogType_Guild_Enum {
  Join = 1,
  Quit = 2,
  Devote = 3,
  TickOut = 4,
}

/** Phases of a guild war, in order. */
export enum GuildWarStatus_Guild_Enum {
  Close = 0,
  ZoneMatch = 1,
  GuildMatch = 2,
  Adjust = 3,
  LockTeam = 4,
  Battle = 5,
  Account = 6,
  Relax = 7,
}

/** Leagues of the guild war. */
export enum GuildWarType_Guild_Enum {
  Master = 1,
  Peak = 2,
}

/** Whether a guild will move to another league. */
export enum GuildWarRiseType_Guild_Enum {
  None = 0,
  Rise = 1,
  Demotion = 2,
}

/** A player's role in the guild, last exit from a guild, and sign-ins today. */
export class PlayerGuild_Guild_S2C extends guild.message({
  position: int32<EGuildPositionType_Guild_Enum>(1),
  /** Time when the player last left a guild, in epoch seconds; 0 for never. */
  lastQuitGuildDt: int64(2),
  /** Number of guild sign-ins today. */
  hDevoteTimes: uint32(3),
}) {}

export class GuildDetail_Guild_S2C extends guild.message({
  guild: record(1, () => GuildBaseInfo_GameDef_S2C),
  /** Experience since the guild's last level. */
  exp: uint32(2),
  /** Recruitment text that the guild posts in the chat. */
  inviteContent: extra(string(3)),
}) {}

export class GuildMember_Guild_S2C extends guild.message({
  baseInfo: record(1, () => BaseInfo_GameDef_S2C),
  position: int32<EGuildPositionType_Guild_Enum>(2),
}) {}

export class GuildLog_Guild_S2C extends guild.message({
  /** Epoch seconds. */
  dt: int64(1),
  playerId: int64(2),
  logType: int32<EGuildActionLogType_Guild_Enum>(3),
}) {}

/** A background or emblem that the player has won and can use for guild flags. */
export class FlagPart_Guild_S2C extends guild.message({
  code: uint32(1),
  /** Time at which the player loses the background or emblem, in epoch seconds; 0 for never. */
  dt: int64(2),
}) {}

/** The player's guild membership, and applications to join a guild. */
export class GuildStanding_Guild_S2C extends guild.message({
  playerGuild: record(1, () => PlayerGuild_Guild_S2C),
  /** Not set if the player is in no guild. */
  detail: record(2, () => GuildDetail_Guild_S2C),
  /**
   * Guilds to which the player has applied. The list is inside a record, because an empty list must differ from a list
   * that the server didn't send.
   */
  applications: record(6, () => GuildList_Guild_S2C),
  /** Players who have applied to the guild. Only sent to members who may answer applications. */
  applicants: repeated(record(4, () => BaseInfo_GameDef_S2C)),
  flagParts: repeated(record(5, () => FlagPart_Guild_S2C)),
}) {}

/**
 * Fields of an answer: guild data that the request has changed. Other members receive these changes through the pushes
 * at the end of this file.
 */
const updatedGuildFields = {
  standing: extra(record(10, () => GuildStanding_Guild_S2C)),
  detail: extra(record(11, () => GuildDetail_Guild_S2C)),
};
/** Fields of an answer: guild data, members, applicants and log entries that the request has changed. */
const updatedMemberFields = {
  ...updatedGuildFields,
  changedMembers: extra(repeated(record(12, () => GuildMember_Guild_S2C))),
  leftIds: extra(repeated(int64(13))),
  applicants: extra(record(14, () => Applicants_Guild_S2C)),
  newLogs: extra(repeated(record(15, () => GuildLog_Guild_S2C))),
};

export class GetPlayerGuild_Guild_C2S extends guild.message({}) {}
export class GetPlayerGuildR_Guild_S2C extends guild.message({
  err: int32(1),
  standing: record(2, () => GuildStanding_Guild_S2C),
}) {}

/** Requests the guilds whose names contain `name`, or all guilds if it is empty. */
export class GetGuildList_Guild_C2S extends guild.message({ name: string(1) }) {}
export class GetGuildListR_Guild_S2C extends guild.message({
  err: int32(1),
  guilds: repeated(record(2, () => GuildBaseInfo_GameDef_S2C)),
}) {}

export class CreateGuild_Guild_C2S extends guild.message({
  name: string(1),
  /** Background picture of the flag. */
  icon: string(2),
  /** Picture of the flag's emblem. */
  avatar: string(3),
  requireInfo: record(4, () => GuildRequireInfo_GameDef_S2C),
  notice: string(5),
  inviteContent: string(6),
}) {}
export class CreateGuildR_Guild_S2C extends guild.message({
  err: int32(1),
  ...updatedGuildFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

/**
 * Sends or cancels an application, removes a member, or changes a member's role. For applications, `id` is the id of
 * the guild, otherwise that of the member.
 */
export class GuildOperation_Guild_C2S extends guild.message({
  id: int64(1),
  operationType: int32<EGuildOperationType_Guild_Enum>(2),
}) {}
export class GuildOperationR_Guild_S2C extends guild.message({ err: int32(1), ...updatedMemberFields }) {}

export class QuitGuild_Guild_C2S extends guild.message({}) {}
export class QuitGuildR_Guild_S2C extends guild.message({ err: int32(1), ...updatedGuildFields }) {}

/** Accepts or rejects an application. Without a `playerId`, all applications are answered. */
export class AnswerApplication_Guild_C2S extends guild.message({ playerId: int64(1), isAccepted: bool(2) }) {}
export class AnswerApplicationR_Guild_S2C extends guild.message({
  err: int32(1),
  ...updatedMemberFields,
  /** Whether applications were left unanswered because the guild is full. */
  isFull: bool(2),
}) {}

export class GetMemberList_Guild_C2S extends guild.message({}) {}
export class GetMemberListR_Guild_S2C extends guild.message({
  err: int32(1),
  members: repeated(record(2, () => GuildMember_Guild_S2C)),
}) {}

/** Signs in to the guild, once a day. */
export class GuildDevote_Guild_C2S extends guild.message({}) {}
export class GuildDevoteR_Guild_S2C extends guild.message({
  err: int32(1),
  ...updatedGuildFields,
  clientReward: record(2, () => SClientReward_GameDef_S2C),
}) {}

export class ChangeName_Guild_C2S extends guild.message({ name: string(1) }) {}
export class ChangeNameR_Guild_S2C extends guild.message({
  err: int32(1),
  ...updatedGuildFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

export class SetNotice_Guild_C2S extends guild.message({ notice: string(1) }) {}
export class SetNoticeR_Guild_S2C extends guild.message({ err: int32(1), ...updatedGuildFields }) {}

/** Changes the conditions for joining. Without an `inviteContent`, the recruitment text stays the same. */
export class ModifyRequire_Guild_C2S extends guild.message({
  requireInfo: record(1, () => GuildRequireInfo_GameDef_S2C),
  inviteContent: string(2),
}) {}
export class ModifyRequireR_Guild_S2C extends guild.message({ err: int32(1), ...updatedGuildFields }) {}

export class ChangeAvatar_Guild_C2S extends guild.message({ icon: string(1), avatar: string(2) }) {}
export class ChangeAvatarR_Guild_S2C extends guild.message({ err: int32(1), ...updatedGuildFields }) {}

export class GetGuildLog_Guild_C2S extends guild.message({}) {}
export class GetGuildLogR_Guild_S2C extends guild.message({
  err: int32(1),
  logs: repeated(record(2, () => GuildLog_Guild_S2C)),
}) {}

/** Posts the recruitment text in the chat. */
export class RecruitMembers_Guild_C2S extends guild.message({}) {}
export class RecruitMembersR_Guild_S2C extends guild.message({ err: int32(1) }) {}

// The pushes below report changes that the player didn't request.

export class GuildStandingP_Guild_S2C extends guild.message(
  { standing: record(1, () => GuildStanding_Guild_S2C) },
  { extra: true },
) {}
export class GuildDetailP_Guild_S2C extends guild.message(
  { detail: record(1, () => GuildDetail_Guild_S2C) },
  { extra: true },
) {}
/** New or changed members, and the ids of members who have left. */
export class GuildMemberP_Guild_S2C extends guild.message(
  { changedMembers: repeated(record(1, () => GuildMember_Guild_S2C)), leftIds: repeated(int64(2)) },
  { extra: true },
) {}
export class GuildApplicantsP_Guild_S2C extends guild.message(
  { applicants: record(2, () => Applicants_Guild_S2C) },
  { extra: true },
) {}
export class GuildLogP_Guild_S2C extends guild.message(
  { newLogs: repeated(record(1, () => GuildLog_Guild_S2C)) },
  { extra: true },
) {}

export class GuildList_Guild_S2C extends guild.message({
  guilds: repeated(record(1, () => GuildBaseInfo_GameDef_S2C)),
}) {}

/** All who have applied to the guild. */
export class Applicants_Guild_S2C extends guild.message({
  players: repeated(record(1, () => BaseInfo_GameDef_S2C)),
}) {}

import { GUILD_EXP } from '#config/guild/experience';
import { isGuildFull } from '#config/guild/joining';
import {
  canAnswerApplications,
  canManageGuild,
  getAllowedOperations,
  positionAfterOperation,
} from '#config/guild/positions';
import { ConstLO } from '#config/tables/constant';
import { HttpMgr } from '#extension/http/HttpMgr';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as GuildProto from '#proxy/GuildProto';
import { EPropertyType_Property_Enum as Property } from '#proxy/PropertyProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { type EntityTriple, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import type { World } from '#sandbox/core/World';
import { GuildError } from '#sandbox/errors/guild';
import { requireOpen } from '../player/unlocks';
import { earnGuildExp } from './experience';
import { requireOwnedFlagParts } from './flags';
import {
  createGuildId,
  type Guild,
  getAllGuilds,
  getGuildForUpdate,
  getPositionInGuild,
  guildMembership,
  guildOf,
  memberIdsOf,
  putGuild,
  requireOwnGuild,
} from './guilds';
import { applyToGuild, joinGuild, leaveGuild, requireJoinable, searchGuilds, withdrawApplications } from './membership';
import {
  addLogEntry,
  guildStateOf,
  pushApplicants,
  pushGuildDetail,
  pushGuildState,
  pushMember,
  toGuildRecord,
  toMemberRecord,
} from './pushes';
import { sendRecruitingMessage } from './recruiting';
import { addDailyRobotAction, runMissedRobotActions } from './robotActions';
import { scheduleRobotApplicants } from './robotApplicants';
import { scheduleLeaderAnswer } from './robotLeaders';

const { EGuildOperationType_Guild_Enum: Operation, EGuildActionLogType_Guild_Enum: Log } = GuildProto;
const { EGuildPositionTypePresident, EGuildPositionTypeOridinary } = GuildProto.EGuildPositionType_Guild_Enum;

/** Guild contribution that a player gets for the daily sign-in at the guild. */
const SIGN_IN_REWARD: readonly EntityTriple[] = [[Entity.EEntityTypeMoney, Property.EPropertyTypeDevote, 100]];

handleRequests(GuildProto, {
  GetPlayerGuild({ player, world }) {
    const guild = guildOf(player);
    if (guild) runMissedRobotActions(world, getGuildForUpdate(world, guild.id));
    return { standing: guildStateOf(player) };
  },

  GetGuildList: ({ player }, { name = '' }) => ({ guilds: searchGuilds(player, name) }),

  CreateGuild({ player, world }, { name = '', icon = '', avatar = '', requireInfo, notice = '', inviteContent = '' }) {
    requireOpen(player, Module.Guild);
    if (guildMembership(player).guildId) throw new RequestError(GuildError.HasGuild);
    requireValidName(world, name);
    requireOwnedFlagParts(player, { icon, avatar });
    const clientCost = pay(player, ConstLO.value('CreateGuildCosts') ?? []);
    const guild = putGuild(world, {
      id: createGuildId(world),
      name,
      icon,
      avatar,
      notice: requireValidText(notice, 'GuildNoticeWordCoutLimit'),
      inviteContent: requireValidText(inviteContent, 'GuildRecruitingWordCoutLimit'),
      agreeAll: requireInfo?.agreeAll ?? false,
      requireFightCap: requireInfo?.requireFightCap ?? 0,
    });
    joinGuild(player, guild, EGuildPositionTypePresident);
    scheduleRobotApplicants(world, guild);
    return { clientCost };
  },

  GuildOperation({ player, world }, { id = 0, operationType }) {
    if (operationType === Operation.Join) joinOrApply(player, getGuildForUpdate(world, id));
    else if (operationType === Operation.CancelJoin) withdrawApplications(player, [id]);
    else operateOnMember(player, id, operationType);
    return {};
  },

  QuitGuild({ player }) {
    const guild = requireOwnGuild(player);
    const isLeader = getPositionInGuild(guild, player.id) === EGuildPositionTypePresident;
    if (isLeader && memberIdsOf(guild).length > 1) throw new RequestError(GuildError.HandOverFirst);
    leaveGuild(player, guild, Log.Quit);
    return {};
  },

  AnswerApplication({ player, world }, { playerId, isAccepted = false }) {
    const guild = requireOwnGuild(player);
    if (!canAnswerApplications(getPositionInGuild(guild, player.id))) throw new RequestError(GuildError.NotAllowed);
    const applicantIds = guild.applicants.filter((id) => !playerId || id === playerId);
    if (playerId && !applicantIds.length)
      throw new RequestError(GuildError.NotApplied, () => pushApplicants(world, guild));
    for (const id of applicantIds) {
      const applicant = world.findPlayer(id);
      if (!isAccepted) withdrawApplications(applicant, [guild.id]);
      else if (isGuildFull(toGuildRecord(world, guild))) return { isFull: true };
      else joinGuild(applicant, guild);
    }
    return {};
  },

  GetMemberList({ player, world }) {
    const guild = requireOwnGuild(player);
    return { members: memberIdsOf(guild).map((id) => toMemberRecord(guild, world.findPlayer(id))) };
  },

  GuildDevote({ player, world }) {
    const guild = requireOwnGuild(player);
    const membership = guildMembership(player);
    if (membership.signIns > 0) throw new RequestError(GuildError.SignedIn, () => pushGuildState(player));
    membership.signIns++;
    const clientReward = grant(player, SIGN_IN_REWARD);
    recordSignIn(guild, player, world.now);
    pushGuildDetail(world, guild);
    countProgress(player, TaskSubType.GuildDevoteTimes);
    pushGuildState(player);
    return { clientReward };
  },

  ChangeName({ player, world }, { name = '' }) {
    requireValidName(world, name);
    changeGuildData(player, { name });
    return { clientCost: pay(player, ConstLO.value('ChangeGuildNameCosts') ?? []) };
  },

  SetNotice({ player }, { notice = '' }) {
    changeGuildData(player, { notice: requireValidText(notice, 'GuildNoticeWordCoutLimit') });
    return {};
  },

  ModifyRequire({ player }, { requireInfo, inviteContent }) {
    changeGuildData(player, {
      agreeAll: requireInfo?.agreeAll ?? false,
      requireFightCap: requireInfo?.requireFightCap ?? 0,
      ...(inviteContent && { inviteContent: requireValidText(inviteContent, 'GuildRecruitingWordCoutLimit') }),
    });
    return {};
  },

  ChangeAvatar({ player }, { icon = '', avatar = '' }) {
    requireOwnedFlagParts(player, { icon, avatar }, requireOwnGuild(player));
    changeGuildData(player, { icon, avatar });
    return {};
  },

  RecruitMembers({ player }) {
    sendRecruitingMessage(player);
    return {};
  },

  GetGuildLog: ({ player }) => ({ logs: requireOwnGuild(player).logs }),
});

function joinOrApply(player: Player, guild: Guild): void {
  requireJoinable(player, guild);
  if (guild.agreeAll) joinGuild(player, guild);
  else {
    applyToGuild(player, guild);
    scheduleLeaderAnswer(player, guild);
  }
}

/** Carries out a player's action on another member, such as a promotion. */
function operateOnMember(
  player: Player,
  memberId: number,
  operation: GuildProto.EGuildOperationType_Guild_Enum | undefined,
): void {
  const guild = requireOwnGuild(player);
  if (!guild.members[memberId]) throw new RequestError(GuildError.NoMember);
  const allowedOperations = getAllowedOperations(
    getPositionInGuild(guild, player.id),
    getPositionInGuild(guild, memberId),
  );
  if (!operation || !allowedOperations.includes(operation)) throw new RequestError(GuildError.NotAllowed);
  const member = player.world.findPlayer(memberId);
  if (operation === Operation.TickOut) {
    leaveGuild(member, guild, Log.TickOut);
    return;
  }
  guild.members[memberId] = positionAfterOperation[operation] ?? EGuildPositionTypePresident;
  if (operation === Operation.Transfer) guild.members[player.id] = EGuildPositionTypeOridinary;
  for (const changedMember of operation === Operation.Transfer ? [player, member] : [member]) {
    pushGuildState(changedMember);
    pushMember(guild, changedMember);
  }
}

/** Changes public data of the player's guild. */
function changeGuildData(player: Player, changes: Partial<Guild>): void {
  const guild = requireOwnGuild(player);
  if (!canManageGuild(getPositionInGuild(guild, player.id))) throw new RequestError(GuildError.NotAllowed);
  Object.assign(guild, changes);
  pushGuildDetail(player.world, guild);
}

function recordSignIn(guild: Guild, { id, world }: Player, time: number): void {
  addLogEntry(world, guild, id, Log.Devote, time);
  earnGuildExp(guild, GUILD_EXP.signIn, time);
}

addDailyRobotAction(1, recordSignIn, pushGuildDetail);
onPlayerEvent('dayReset', (player) => {
  guildMembership(player).signIns = 0;
});

function requireValidName(world: World, name: string): void {
  if (!name || name.length > GuildProto.MAX_GUILD_NAME_LENGTH || !HttpMgr.Ins.checkStrLegal(name, true))
    throw new RequestError(GuildError.NameRefused);
  if (getAllGuilds(world).some((guild) => guild.name === name)) throw new RequestError(GuildError.NameTaken);
}

function requireValidText(
  text: string,
  limitName: 'GuildNoticeWordCoutLimit' | 'GuildRecruitingWordCoutLimit',
): string {
  if (!text || text.length > (ConstLO.value(limitName) ?? 0)) throw new RequestError(GuildError.TextRefused);
  return text;
}

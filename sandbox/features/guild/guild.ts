import { GUILD_EXP } from '#config/guild/deeds';
import { isFull } from '#config/guild/joining';
import { mayAnswer, mayManage, operationsOn, positionAfter } from '#config/guild/positions';
import { ConstLO } from '#config/tables/constant';
import { HttpMgr } from '#extension/http/HttpMgr';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as GuildProto from '#proxy/GuildProto';
import { EPropertyType_Property_Enum as Property } from '#proxy/PropertyProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import { happened } from '#sandbox/common/deeds';
import { grant, pay, type Triple } from '#sandbox/common/trade';
import { Refusal } from '#sandbox/core/ErrorCode';
import { feature } from '#sandbox/core/Feature';
import type { Player } from '#sandbox/core/Player';
import { onVisit } from '#sandbox/core/visits';
import type { World } from '#sandbox/core/World';
import { GuildError } from '#sandbox/refusals/guild';
import { requireOpen } from '../player/unlocks';
import { gainExp } from './experience';
import { checkFlag } from './flags';
import {
  allGuilds,
  belonging,
  type Guild,
  guildOf,
  memberIds,
  newGuildId,
  openGuild,
  ownGuild,
  positionIn,
  putGuild,
} from './guilds';
import { catchUp, onMadeDay } from './madeDays';
import { awaitAnswer } from './madeLeaders';
import { apply, checkHurdles, enter, guildsFor, leave, withdraw } from './membership';
import { callForMembers } from './recruiting';
import { awaitSeekers } from './seekers';
import { memberOf, standingOf, tellApplicants, tellDetail, tellMember, tellStanding, toRecord, writeLog } from './tell';

const { EGuildOperationType_Guild_Enum: Operation, EGuildActionLogType_Guild_Enum: Log } = GuildProto;
const { EGuildPositionTypePresident, EGuildPositionTypeOridinary } = GuildProto.EGuildPositionType_Guild_Enum;

/** 贡献 that a player gets for signing in at the guild. */
const SIGN_IN: readonly Triple[] = [[Entity.EEntityTypeMoney, Property.EPropertyTypeDevote, 100]];

feature(GuildProto, {
  GetPlayerGuild({ player, world }) {
    const guild = guildOf(player);
    if (guild) catchUp(world, openGuild(world, guild.id));
    return { standing: standingOf(player) };
  },

  GetGuildList: ({ player }, { name = '' }) => ({ guilds: guildsFor(player, name) }),

  CreateGuild({ player, world }, { name = '', icon = '', avatar = '', requireInfo, notice = '', inviteContent = '' }) {
    requireOpen(player, Module.Guild);
    if (belonging(player).guildId) throw new Refusal(GuildError.HasGuild);
    checkName(world, name);
    checkFlag(player, { icon, avatar });
    const clientCost = pay(player, ConstLO.value('CreateGuildCosts') ?? []);
    const guild = putGuild(world, {
      ...{ id: newGuildId(world), name, icon, avatar },
      notice: checked(notice, 'GuildNoticeWordCoutLimit'),
      inviteContent: checked(inviteContent, 'GuildRecruitingWordCoutLimit'),
      agreeAll: requireInfo?.agreeAll ?? false,
      requireFightCap: requireInfo?.requireFightCap ?? 0,
    });
    enter(player, guild, EGuildPositionTypePresident);
    awaitSeekers(world, guild);
    return { clientCost };
  },

  GuildOperation({ player, world }, { id = 0, operationType }) {
    if (operationType === Operation.Join) join(player, openGuild(world, id));
    else if (operationType === Operation.CancelJoin) withdraw(player, [id]);
    else operate(player, id, operationType);
    return {};
  },

  QuitGuild({ player }) {
    const guild = ownGuild(player);
    const isLeader = positionIn(guild, player.id) === EGuildPositionTypePresident;
    if (isLeader && memberIds(guild).length > 1) throw new Refusal(GuildError.HandOverFirst);
    leave(player, guild, Log.Quit);
    return {};
  },

  AnswerApplication({ player, world }, { playerId, isAccepted = false }) {
    const guild = ownGuild(player);
    if (!mayAnswer(positionIn(guild, player.id))) throw new Refusal(GuildError.NotAllowed);
    const chosen = guild.applicants.filter((id) => !playerId || id === playerId);
    if (playerId && !chosen.length) throw new Refusal(GuildError.NotApplied, () => tellApplicants(world, guild));
    for (const id of chosen) {
      const applicant = world.findPlayer(id);
      if (!isAccepted) withdraw(applicant, [guild.id]);
      else if (isFull(toRecord(world, guild))) return { isFull: true };
      else enter(applicant, guild);
    }
    return {};
  },

  GetMemberList({ player, world }) {
    const guild = ownGuild(player);
    return { members: memberIds(guild).map((id) => memberOf(guild, world.findPlayer(id))) };
  },

  GuildDevote({ player, world }) {
    const guild = ownGuild(player);
    const own = belonging(player);
    if (own.signIns > 0) throw new Refusal(GuildError.SignedIn, () => tellStanding(player));
    own.signIns++;
    const clientReward = grant(player, SIGN_IN);
    signIn(guild, player, world.now);
    tellDetail(world, guild);
    happened(player, Deed.GuildDevoteTimes);
    tellStanding(player);
    return { clientReward };
  },

  ChangeName({ player, world }, { name = '' }) {
    checkName(world, name);
    manage(player, { name });
    return { clientCost: pay(player, ConstLO.value('ChangeGuildNameCosts') ?? []) };
  },

  SetNotice({ player }, { notice = '' }) {
    manage(player, { notice: checked(notice, 'GuildNoticeWordCoutLimit') });
    return {};
  },

  ModifyRequire({ player }, { requireInfo, inviteContent }) {
    manage(player, {
      agreeAll: requireInfo?.agreeAll ?? false,
      requireFightCap: requireInfo?.requireFightCap ?? 0,
      ...(inviteContent && { inviteContent: checked(inviteContent, 'GuildRecruitingWordCoutLimit') }),
    });
    return {};
  },

  ChangeAvatar({ player }, { icon = '', avatar = '' }) {
    checkFlag(player, { icon, avatar }, ownGuild(player));
    manage(player, { icon, avatar });
    return {};
  },

  RecruitMembers({ player }) {
    callForMembers(player);
    return {};
  },

  GetGuildLog: ({ player }) => ({ logs: ownGuild(player).logs }),
});

function join(player: Player, guild: Guild): void {
  checkHurdles(player, guild);
  if (guild.agreeAll) enter(player, guild);
  else {
    apply(player, guild);
    awaitAnswer(player, guild);
  }
}

/** Carries out a player's action on another member, such as a promotion. */
function operate(
  player: Player,
  memberId: number,
  operation: GuildProto.EGuildOperationType_Guild_Enum | undefined,
): void {
  const guild = ownGuild(player);
  if (!guild.members[memberId]) throw new Refusal(GuildError.NoMember);
  const offered = operationsOn(positionIn(guild, player.id), positionIn(guild, memberId));
  if (!operation || !offered.includes(operation)) throw new Refusal(GuildError.NotAllowed);
  const member = player.world.findPlayer(memberId);
  if (operation === Operation.TickOut) {
    leave(member, guild, Log.TickOut);
    return;
  }
  guild.members[memberId] = positionAfter[operation] ?? EGuildPositionTypePresident;
  if (operation === Operation.Transfer) guild.members[player.id] = EGuildPositionTypeOridinary;
  for (const changed of operation === Operation.Transfer ? [player, member] : [member]) {
    tellStanding(changed);
    tellMember(guild, changed);
  }
}

/** Changes public data of the player's guild. */
function manage(player: Player, changes: Partial<Guild>): void {
  const guild = ownGuild(player);
  if (!mayManage(positionIn(guild, player.id))) throw new Refusal(GuildError.NotAllowed);
  Object.assign(guild, changes);
  tellDetail(player.world, guild);
}

function signIn(guild: Guild, { id, world }: Player, time: number): void {
  writeLog(world, guild, id, Log.Devote, time);
  gainExp(guild, GUILD_EXP.signIn, time);
}

onMadeDay(1, signIn, tellDetail);
onVisit('newDay', (player) => {
  belonging(player).signIns = 0;
});

function checkName(world: World, name: string): void {
  if (!name || name.length > GuildProto.GUILD_NAME_LENGTH || !HttpMgr.Ins.checkStrLegal(name, true))
    throw new Refusal(GuildError.NameRefused);
  if (allGuilds(world).some((guild) => guild.name === name)) throw new Refusal(GuildError.NameTaken);
}

function checked(text: string, limit: 'GuildNoticeWordCoutLimit' | 'GuildRecruitingWordCoutLimit'): string {
  if (!text || text.length > (ConstLO.value(limit) ?? 0)) throw new Refusal(GuildError.TextRefused);
  return text;
}

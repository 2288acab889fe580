import { canAnswerApplications } from '#config/guild/positions';
import { MINUTE } from '#define/Time';
import type { MessageOut } from '#extension/socket/ProtoModule';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import type { GuildBaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import {
  GuildApplicantsP_Guild_S2C,
  GuildDetailP_Guild_S2C,
  GuildLogP_Guild_S2C,
  GuildMemberP_Guild_S2C,
  GuildStandingP_Guild_S2C,
  type EGuildActionLogType_Guild_Enum as Log,
} from '#proxy/GuildProto';
import { registerAudience } from '#sandbox/common/audiences';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { mainTeamOf, strengthOfTeam } from '../heroes/strength';
import { baseInfoOf, extendBaseInfo } from '../player/baseInfo';
import { nameOfServer } from '../player/toPlayerInfo';
import { wonFlagParts } from './flags';
import {
  findGuild,
  type Guild,
  getPositionInGuild,
  guildMembership,
  guildOf,
  leaderIdOf,
  memberIdsOf,
  membersOf,
} from './guilds';

type BaseInfo = MessageOut<typeof GuildBaseInfo_GameDef_S2C>;

const MAX_LOG_ENTRIES = 100;

export const guildStrengthOf = (world: World, guild: Guild): number =>
  membersOf(world, guild).reduce((sum, member) => sum + strengthOfTeam(mainTeamOf(member)), 0);

/** Returns the name of the server on which the guild's leader plays. The guild counts as part of this server. */
function serverNameOf(world: World, guild: Guild): string | undefined {
  const leaderId = leaderIdOf(guild);
  return leaderId ? nameOfServer(world.findPlayer(leaderId)) : undefined;
}

/** Guild data as shown in lists. */
export const toGuildRecord = (world: World, guild: Guild): BaseInfo => ({
  id: guild.id,
  name: guild.name,
  level: guild.level,
  num: memberIdsOf(guild).length,
  fightCap: guildStrengthOf(world, guild),
  icon: guild.icon,
  avatar: guild.avatar,
  notice: guild.notice,
  requireInfo: { agreeAll: guild.agreeAll, requireFightCap: guild.requireFightCap },
  serverName: serverNameOf(world, guild),
});

const toDetailRecord = (world: World, guild: Guild) => ({
  guild: toGuildRecord(world, guild),
  exp: guild.exp,
  inviteContent: guild.inviteContent,
});

export const toMemberRecord = (guild: Guild, player: Player) => ({
  baseInfo: baseInfoOf(player),
  position: getPositionInGuild(guild, player.id),
});

const baseInfosOf = (world: World, ids: readonly number[]) => ids.map((id) => baseInfoOf(world.findPlayer(id)));

/** The player's guild and open applications, as sent to the client. */
export function guildStateOf(player: Player) {
  const { world } = player;
  const { lastQuitDt, applications, signIns } = guildMembership(player);
  const guild = guildOf(player);
  const position = guild && getPositionInGuild(guild, player.id);
  return {
    playerGuild: { position, lastQuitGuildDt: lastQuitDt, hDevoteTimes: signIns },
    detail: guild && toDetailRecord(world, guild),
    applications: {
      guilds: applications.flatMap((id) => {
        const appliedGuild = findGuild(world, id);
        return appliedGuild ? toGuildRecord(world, appliedGuild) : [];
      }),
    },
    flagParts: wonFlagParts(player).parts.map((code) => ({ code })),
    applicants: guild && position && canAnswerApplications(position) ? baseInfosOf(world, guild.applicants) : [],
  };
}

export const pushGuildState = (player: Player): void =>
  player.push(GuildStandingP_Guild_S2C, { standing: guildStateOf(player) });

export const pushGuildDetail = (world: World, guild: Guild): void =>
  world.push(membersOf(world, guild), GuildDetailP_Guild_S2C, { detail: toDetailRecord(world, guild) });

export const pushMember = (guild: Guild, player: Player): void =>
  player.world.push(membersOf(player.world, guild), GuildMemberP_Guild_S2C, {
    changedMembers: [toMemberRecord(guild, player)],
  });

export const pushMemberLeft = (world: World, guild: Guild, leftId: number): void =>
  world.push(membersOf(world, guild), GuildMemberP_Guild_S2C, { leftIds: [leftId] });

export function pushApplicants(world: World, guild: Guild): void {
  const membersWhoCanAnswer = membersOf(world, guild).filter(({ id }) =>
    canAnswerApplications(getPositionInGuild(guild, id)),
  );
  world.push(membersWhoCanAnswer, GuildApplicantsP_Guild_S2C, {
    applicants: { players: baseInfosOf(world, guild.applicants) },
  });
}

export function addLogEntry(world: World, guild: Guild, playerId: number, logType: Log, dt = world.now): void {
  const log = { dt, playerId, logType };
  guild.logs = [...guild.logs, log].slice(-MAX_LOG_ENTRIES);
  // Pushes only new log entries. Players request the older ones when they open the log.
  if (world.now - dt <= MINUTE) world.push(membersOf(world, guild), GuildLogP_Guild_S2C, { newLogs: [log] });
}

extendBaseInfo((player) => {
  const guild = guildOf(player);
  return guild
    ? { guild: { id: guild.id, name: guild.name, level: guild.level, icon: guild.icon, avatar: guild.avatar } }
    : {};
});

registerAudience(Channel.EChatChannelTypeGuild, (player) => {
  const guild = guildOf(player);
  return guild && { key: `guild-${guild.id}`, players: membersOf(player.world, guild) };
});

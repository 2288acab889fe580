import { getJoinError, isGuildFull } from '#config/guild/joining';
import { nextDay } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EGuildActionLogType_Guild_Enum as Log, EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { recurringJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { RequestError } from '#sandbox/core/RequestError';
import { isRobot } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { GuildError } from '#sandbox/errors/guild';
import { baseInfoOf } from '../player/baseInfo';
import { requireOpen } from '../player/unlocks';
import {
  findGuild,
  type Guild,
  getAllGuilds,
  getGuildForUpdate,
  guildMembership,
  memberIdsOf,
  removeGuild,
} from './guilds';
import {
  addLogEntry,
  pushApplicants,
  pushGuildDetail,
  pushGuildState,
  pushMember,
  pushMemberLeft,
  toGuildRecord,
} from './pushes';
import { initialGuildIdOf, robotMemberIdsOf } from './robotGuilds';

/** Throws a request error if the player can't join the guild now. */
export function requireJoinable(player: Player, guild: Guild): void {
  requireOpen(player, Module.Guild);
  if (guildMembership(player).guildId) throw new RequestError(GuildError.HasGuild);
  const joiningObstacle = getJoinError(toGuildRecord(player.world, guild), applicantOf(player));
  if (joiningObstacle) throw new RequestError(GuildError[joiningObstacle]);
}

const applicantOf = (player: Player) => ({
  now: player.now,
  lastQuitGuildDt: guildMembership(player).lastQuitDt,
  fightCap: baseInfoOf(player).fightCap ?? 0,
});

/**
 * Returns the guilds whose names contain `name`, sorted by how easily the player can join: at once, after an
 * application, or not at all.
 */
export function searchGuilds(player: Player, name: string) {
  const applicant = applicantOf(player);
  const matchingGuilds = getAllGuilds(player.world).filter((guild) => guild.name.includes(name));
  const records = matchingGuilds.map((guild) => toGuildRecord(player.world, guild));
  const sortOrderOf = (record: (typeof records)[number]) =>
    getJoinError(record, applicant) ? 2 : record.requireInfo?.agreeAll ? 0 : 1;
  return records.sort((a, b) => sortOrderOf(a) - sortOrderOf(b));
}

export function applyToGuild(player: Player, guild: Guild): void {
  const { applications } = guildMembership(player);
  if (applications.includes(guild.id)) return;
  applications.push(guild.id);
  guild.applicants.push(player.id);
  pushGuildState(player);
  pushApplicants(player.world, guild);
}

/**
 * Withdraws the player's applications to the given guilds. By default, all applications are withdrawn, for example
 * after the player has joined a guild.
 */
export function withdrawApplications(
  player: Player,
  guildIds: readonly number[] = guildMembership(player).applications,
): void {
  const { world } = player;
  const membership = guildMembership(player);
  const withdrawnIds = membership.applications.filter((id) => guildIds.includes(id));
  membership.applications = membership.applications.filter((id) => !withdrawnIds.includes(id));
  for (const id of withdrawnIds) {
    if (!findGuild(world, id)) continue;
    const guild = getGuildForUpdate(world, id);
    guild.applicants = guild.applicants.filter((applicant) => applicant !== player.id);
    pushApplicants(world, guild);
    removeIfWithoutRealPlayers(world, guild);
  }
  pushGuildState(player);
}

export function joinGuild(player: Player, guild: Guild, position = Position.EGuildPositionTypeOridinary): void {
  const { world } = player;
  if (isGuildFull(toGuildRecord(world, guild))) throw new RequestError(GuildError.Full);
  guild.members[player.id] = position;
  guildMembership(player).guildId = guild.id;
  withdrawApplications(player);
  addLogEntry(world, guild, player.id, Log.Join);
  pushMember(guild, player);
  pushGuildDetail(world, guild);
  countProgress(player, TaskSubType.JoinGuild);
}

export function leaveGuild(player: Player, guild: Guild, reason: Log.Quit | Log.TickOut): void {
  const { world } = player;
  delete guild.members[player.id];
  Object.assign(guildMembership(player), { guildId: 0, lastQuitDt: player.now });
  pushGuildState(player);
  addLogEntry(world, guild, player.id, reason);
  pushMemberLeft(world, guild, player.id);
  pushGuildDetail(world, guild);
  removeIfWithoutRealPlayers(world, guild);
}

/**
 * Deletes a guild that has no real members or applicants, or no members at all. Robot guilds are reset to their
 * original state instead.
 */
function removeIfWithoutRealPlayers(world: World, guild: Guild): void {
  const includesRealPlayer = (ids: readonly number[]) => ids.some((id) => !isRobot(id));
  const members = memberIdsOf(guild);
  if (includesRealPlayer(members) || (members.length > 0 && includesRealPlayer(guild.applicants))) return;
  removeGuild(world, guild);
  for (const id of new Set([...members, ...robotMemberIdsOf(guild.id)]))
    guildMembership(world.findPlayer(id)).guildId = initialGuildIdOf(id);
  for (const id of guild.applicants) withdrawApplications(world.findPlayer(id), [guild.id]);
}

// Players and guilds are saved in separate files, and the owner of the server may have deleted a damaged one. So the
// player's membership and applications are read from the guilds again.
onPlayerEvent('catchUp', (player) => {
  const guilds = getAllGuilds(player.world);
  Object.assign(guildMembership(player), {
    guildId: guilds.find(({ members }) => members[player.id])?.id ?? 0,
    applications: guilds.filter(({ applicants }) => applicants.includes(player.id)).map(({ id }) => id),
  });
});

// Deletes guilds without members every day. Older versions kept such guilds while they had applicants.
recurringJob('emptyGuilds', nextDay, (world) => {
  for (const guild of getAllGuilds(world))
    if (memberIdsOf(guild).length === 0) removeIfWithoutRealPlayers(world, guild);
});

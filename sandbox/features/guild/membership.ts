import { hurdleTo, isFull } from '#config/guild/joining';
import { nextDay } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EGuildActionLogType_Guild_Enum as Log, EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import { happened } from '#sandbox/common/deeds';
import { Refusal } from '#sandbox/core/ErrorCode';
import { schedule } from '#sandbox/core/moments';
import { isMade } from '#sandbox/core/origins';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { GuildError } from '#sandbox/refusals/guild';
import { cardOf } from '../player/card';
import { requireOpen } from '../player/unlocks';
import { allGuilds, belonging, findGuild, type Guild, memberIds, openGuild, removeGuild } from './guilds';
import { homeOf, madeMembers } from './madeGuilds';
import { tellApplicants, tellDetail, tellLeft, tellMember, tellStanding, toRecord, writeLog } from './tell';

/** Throws if the player can't join the guild now. */
export function checkHurdles(player: Player, guild: Guild): void {
  requireOpen(player, Module.Guild);
  if (belonging(player).guildId) throw new Refusal(GuildError.HasGuild);
  const hurdle = hurdleTo(toRecord(player.world, guild), applicantOf(player));
  if (hurdle) throw new Refusal(GuildError[hurdle]);
}

const applicantOf = (player: Player) => ({
  now: player.now,
  lastQuitGuildDt: belonging(player).lastQuitDt,
  fightCap: cardOf(player).fightCap ?? 0,
});

/**
 * Guilds whose names contain `name`. Guilds that accept the player at once come first, guilds that can't accept the
 * player come last.
 */
export function guildsFor(player: Player, name: string) {
  const applicant = applicantOf(player);
  const found = allGuilds(player.world).filter((guild) => guild.name.includes(name));
  const records = found.map((guild) => toRecord(player.world, guild));
  const placeOf = (record: (typeof records)[number]) =>
    hurdleTo(record, applicant) ? 2 : record.requireInfo?.agreeAll ? 0 : 1;
  return records.sort((a, b) => placeOf(a) - placeOf(b));
}

export function apply(player: Player, guild: Guild): void {
  const { applications } = belonging(player);
  if (applications.includes(guild.id)) return;
  applications.push(guild.id);
  guild.applicants.push(player.id);
  tellStanding(player);
  tellApplicants(player.world, guild);
}

/** Withdraws the player's applications to these guilds. By default all are withdrawn, as after joining a guild. */
export function withdraw(player: Player, guildIds: readonly number[] = belonging(player).applications): void {
  const { world } = player;
  const own = belonging(player);
  const gone = own.applications.filter((id) => guildIds.includes(id));
  own.applications = own.applications.filter((id) => !gone.includes(id));
  for (const id of gone) {
    if (!findGuild(world, id)) continue;
    const guild = openGuild(world, id);
    guild.applicants = guild.applicants.filter((applicant) => applicant !== player.id);
    tellApplicants(world, guild);
    leaveAlone(world, guild);
  }
  tellStanding(player);
}

export function enter(player: Player, guild: Guild, position = Position.EGuildPositionTypeOridinary): void {
  const { world } = player;
  if (isFull(toRecord(world, guild))) throw new Refusal(GuildError.Full);
  guild.members[player.id] = position;
  belonging(player).guildId = guild.id;
  withdraw(player);
  writeLog(world, guild, player.id, Log.Join);
  tellMember(guild, player);
  tellDetail(world, guild);
  happened(player, Deed.JoinGuild);
}

export function leave(player: Player, guild: Guild, how: Log.Quit | Log.TickOut): void {
  const { world } = player;
  delete guild.members[player.id];
  Object.assign(belonging(player), { guildId: 0, lastQuitDt: player.now });
  tellStanding(player);
  writeLog(world, guild, player.id, how);
  tellLeft(world, guild, player.id);
  tellDetail(world, guild);
  leaveAlone(world, guild);
}

/**
 * Deletes a guild that has no real members or applicants, or no members at all. Robot guilds are reset to their
 * original state instead.
 */
function leaveAlone(world: World, guild: Guild): void {
  const isPlayedBy = (ids: readonly number[]) => ids.some((id) => !isMade(id));
  const members = memberIds(guild);
  if (isPlayedBy(members) || (members.length > 0 && isPlayedBy(guild.applicants))) return;
  removeGuild(world, guild);
  for (const id of new Set([...members, ...madeMembers(guild.id)]))
    belonging(world.findPlayer(id)).guildId = homeOf(id);
  for (const id of guild.applicants) withdraw(world.findPlayer(id), [guild.id]);
}

// Saved data can contain guilds whose last member left while there were still applicants.
schedule('emptyGuilds', nextDay, (world) => {
  for (const guild of allGuilds(world)) if (memberIds(guild).length === 0) leaveAlone(world, guild);
});

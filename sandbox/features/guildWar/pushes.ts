/*
 * Builds the guild war state that a client sees and sends it to the online members of a guild. The
 * state is computed afresh for each player from the current round, the league state and the
 * player's guild, and nothing is cached here. Both guilds' routes go through the same conversion,
 * which reads enrolments or saved teams depending on whether a match exists. Code that changes
 * enrolments, rockets or pairs has to call the push afterwards, or clients keep the old state.
 */
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { GuildWarInfoP_GuildWar_S2C } from '#proxy/GuildWarProto';
import { ROUTES } from '#rules/guildWar/routes';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { recentExpOf } from '../guild/experience';
import { findGuild, type Guild, guildOf, membersOf } from '../guild/guilds';
import { toGuildRecord } from '../guild/pushes';
import { strengthOfTeam, toHeroRecord } from '../heroes/strength';
import { baseInfoOf } from '../player/baseInfo';
import { fightersFor } from '../teams/fighters';
import { enrolmentsOf, sortByFightOrder } from './enrolments';
import { leagueState, zoneOf } from './leagueState';
import { matchOf } from './matches';
import { currentPhaseOf, getCurrentRound, isInRound, opponentOf, type Round } from './rounds';

function toFighterRecord(player: Player) {
  return {
    baseInfo: baseInfoOf(player, Module.GuildWar),
    heroes: fightersFor(player, Module.GuildWar).map(toHeroRecord),
  };
}

/**
 * Returns the guild's members on each route: the enrolled members until the teams are locked, and the saved teams after
 * that.
 */
function toRouteRecords(world: World, round: Round, guild: Guild) {
  const match = matchOf(world, round, guild.id);
  // `lines` holds the left guild at 0 and the right at 1: in a match of guilds 7 and 9, guild 9
  // gets `lines[1]`. Routes count from 1, hence `index - 1` below.
  const lines = match?.lines[match.left === guild.id ? 0 : 1];
  if (match && lines)
    return ROUTES.map((index) => ({
      index,
      entities: lines[index - 1].map((id) => ({ baseInfo: match.teams[id].baseInfo })),
    }));
  // This call can itself add robot entries to the round, so building the state isn't purely a
  // read.
  const entries = enrolmentsOf(world, round, guild);
  return ROUTES.map((index) => ({
    index,
    entities: sortByFightOrder(
      entries.filter(({ route }) => route === index),
      ({ id }) => strengthOfTeam(fightersFor(world.findPlayer(id), Module.GuildWar)),
    ).map(({ id }) => toFighterRecord(world.findPlayer(id))),
  }));
}

/** Id of the guild for which the player has enrolled in this round; 0 for none. */
export const enrolledGuildIdOf = ({ entries }: Round, playerId: number): number =>
  Number(Object.keys(entries).find((guildId) => entries[Number(guildId)].some(({ id }) => id === playerId)) ?? 0);

/** State of the guild war for a player, as sent to the client. */
export function guildWarStateOf(player: Player) {
  const { world } = player;
  const guild = guildOf(player);
  if (!guild) return {};
  const round = getCurrentRound(world);
  const active = recentExpOf(guild, world.now);
  // A guild that wasn't paired gets only its activity, without routes or opponent.
  if (!round || !isInRound(round, guild.id)) return { active };
  const enemyGuild = findGuild(world, opponentOf(round, guild.id));
  // Relies on the numeric order of the phases. Until the battle, the opponent's routes stay empty,
  // so only a rocket result hints at them.
  const hasBattleStarted = currentPhaseOf(world) >= Status.Battle;
  const warType = zoneOf(world, guild.id);
  // Can differ from the player's present guild, in which case `selfEnrolled` is false while
  // `lastEnroll` still names the other guild.
  const guildId = enrolledGuildIdOf(round, player.id);
  const rocketResult = round.lit[guild.id];
  return {
    self: { routes: toRouteRecords(world, round, guild), selfEnrolled: guildId === guild.id },
    opponent: enemyGuild && {
      guild: toGuildRecord(world, enemyGuild),
      routes: hasBattleStarted ? toRouteRecords(world, round, enemyGuild) : [],
    },
    zoneInfo: { id: warType, warType },
    zmInfo: { zmCount: leagueState(world).rockets[guild.id] ?? 0, routeInfo: rocketResult ? [rocketResult] : [] },
    lastEnroll: { guildId },
    active,
  };
}

/** Pushes the state of the guild war to all online members of a guild. */
export function pushGuildWarState(world: World, guildId: number): void {
  const guild = findGuild(world, guildId);
  // An unknown guild yields an empty list, so nothing is sent.
  const members = guild ? membersOf(world, guild).filter(({ client }) => client) : [];
  for (const member of members) member.push(GuildWarInfoP_GuildWar_S2C, { standing: guildWarStateOf(member) });
}

import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { RequestError } from '#sandbox/core/RequestError';
import type { World } from '#sandbox/core/World';
import { WarError } from '#sandbox/errors/guildWar';
import { type Guild, getAllGuilds, membersOf } from '../guild/guilds';
import { fightersFor } from '../teams/fighters';
import { enrolmentsOf, findEmptiestRoute } from './enrolments';
import { hasRealMembers } from './leagueState';
import { enrolledGuildIdOf, pushGuildWarState } from './pushes';
import { currentPhaseOf, getCurrentRound, isInRound, matchRemainingGuilds, type Round } from './rounds';

/** Returns the round for which guilds can prepare now. Throws outside the preparation phase. */
function requirePreparableRound(world: World): Round {
  const round = getCurrentRound(world);
  if (!round || currentPhaseOf(world) !== Status.Adjust) throw new RequestError(WarError.NotNow);
  return round;
}

/** Guilds with real players. Robot guilds are set up automatically. */
const getGuildsWithRealPlayers = (world: World): Guild[] => getAllGuilds(world).filter(hasRealMembers);

/** Enrols all members who haven't enrolled yet, in all participating guilds with real players. */
registerTestCommand('enrollGuildPlayer', ({ world }) => {
  const round = requirePreparableRound(world);
  for (const guild of getGuildsWithRealPlayers(world).filter(({ id }) => isInRound(round, id))) {
    const entries = enrolmentsOf(world, round, guild);
    for (const member of membersOf(world, guild)) {
      const route = findEmptiestRoute(entries);
      const canEnrol = !enrolledGuildIdOf(round, member.id) && fightersFor(member, Module.GuildWar).length > 0;
      if (route && canEnrol) entries.push({ id: member.id, route });
    }
    pushGuildWarState(world, guild.id);
  }
  return undefined;
});

/** Matches all remaining guilds, even if they don't meet the requirements of the league. */
registerTestCommand('forceEnrollGuild', ({ world }) => {
  matchRemainingGuilds(world, requirePreparableRound(world));
  for (const { id } of getGuildsWithRealPlayers(world)) pushGuildWarState(world, id);
  return undefined;
});

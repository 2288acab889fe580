import { canManageGuild } from '#config/guild/positions';
import { ConstLO } from '#config/tables/constant';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { ROUTE_NAMES, ROUTES, roundEnemyCount } from '#rules/guildWar/routes';
import { isRobot, seededRandom } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { sendChatMessage } from '../chat/sendChatMessage';
import { findGuild, type Guild, getPositionInGuild, memberIdsOf, membersOf } from '../guild/guilds';
import { countOnRoute, countRobotsPerRoute, enrolmentProgressOf, enrolmentsOf } from './enrolments';
import { hasRealMembers, leagueState } from './leagueState';
import { pushGuildWarState } from './pushes';
import { opponentOf, type Round } from './rounds';

/**
 * Share of the enrolment phase, from 0 to 1, after which a robot leader fires the scouting rocket. All robots have
 * enrolled by then.
 */
const ROBOT_ROCKET_PROGRESS = 0.7;

/**
 * Lets a robot leader fire the scouting rocket if the guild hasn't fired one in this round. The leader reports the
 * result in the guild chat.
 */
export function fireRobotRocket(world: World, round: Round, guild: Guild): void {
  const leaderId = memberIdsOf(guild).find((id) => isRobot(id) && canManageGuild(getPositionInGuild(guild, id)));
  if (
    !leaderId ||
    round.lit[guild.id] ||
    enrolmentProgressOf(world) < ROBOT_ROCKET_PROGRESS ||
    !hasRocket(world, guild)
  )
    return;
  const index = ROUTES[seededRandom(leaderId, round.startDt, 'guildWarRocket').nextInt(ROUTES.length)];
  fireRocket(world, round, guild, index);
  const channel = { key: `guild-${guild.id}`, players: membersOf(world, guild) };
  const text = `照明火箭看到对手${ROUTE_NAMES[index]}大约有${roundEnemyCount(round.lit[guild.id].num)}人，大家看看要不要换线！`;
  sendChatMessage(world.findPlayer(leaderId), Channel.EChatChannelTypeGuild, channel, text);
}

export const hasRocket = (world: World, guild: Guild): boolean =>
  (leagueState(world).rockets[guild.id] ?? 0) < (ConstLO.value('GuildWarRocketTime') ?? 0);

/** Fires the scouting rocket, which reveals the number of opponents on a route. */
export function fireRocket(world: World, round: Round, guild: Guild, index: number): void {
  const { rockets } = leagueState(world);
  rockets[guild.id] = (rockets[guild.id] ?? 0) + 1;
  round.lit[guild.id] = { index, num: countEnemiesOnRoute(world, round, guild, index) };
  pushGuildWarState(world, guild.id);
}

function countEnemiesOnRoute(world: World, round: Round, guild: Guild, route: number): number {
  const enemyGuild = findGuild(world, opponentOf(round, guild.id));
  if (!enemyGuild) return 0;
  if (hasRealMembers(enemyGuild)) return countOnRoute(enrolmentsOf(world, round, enemyGuild), route);
  return countRobotsPerRoute(round, enemyGuild, enrolmentsOf(world, round, guild).length)[route - 1];
}

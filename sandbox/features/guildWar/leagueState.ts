import { canJoinLeague } from '#config/guild/league';
import { GuildWarRiseType_Guild_Enum as Move, GuildWarType_Guild_Enum as Zone } from '#proxy/GuildProto';
import { isRobot } from '#sandbox/core/robots';
import { worldState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { recentExpOf } from '../guild/experience';
import { type Guild, getAllGuilds, memberIdsOf } from '../guild/guilds';
import { guildStrengthOf } from '../guild/pushes';
import { robotGuildIds } from '../guild/robotGuilds';
import { rankByValue } from '../ranking/rankings';

/** Results of the guilds in the current cycle. */
export const leagueState = worldState('guildWar', () => ({
  /** Ids of the guilds in the upper zone. */
  peak: [] as number[],
  /** Points by guild id. */
  points: {} as Record<number, number>,
  rockets: {} as Record<number, number>,
  /** Number of times that each pair of guilds has been matched, by `pairKey`. */
  met: {} as Record<string, number>,
  /**
   * Players who have fought in this cycle, by player id. Each entry contains the player's guild and number of won
   * duels.
   */
  fighters: {} as Record<number, { guildId: number; wins: number }>,
}));

export const pairKey = (a: number, b: number): string => `${Math.min(a, b)}-${Math.max(a, b)}`;

/** Whether the guild has real players among its members. */
export const hasRealMembers = (guild: Guild): boolean => memberIdsOf(guild).some((id) => !isRobot(id));

/** Whether the guild can take part in the league. The original robot guilds always can. */
export const isQualified = (world: World, guild: Guild): boolean =>
  robotGuildIds.includes(guild.id) ||
  canJoinLeague({
    num: memberIdsOf(guild).length,
    fightCap: guildStrengthOf(world, guild),
    active: recentExpOf(guild, world.now),
  });

/** Number of guilds in the upper zone. */
const UPPER_ZONE_SIZE = 6;
/** Number of guilds that move down after each cycle. The same number of guilds moves up. */
const MOVES_PER_CYCLE = 2;

/**
 * Returns the guilds that would form the upper zone if the cycle ended now. The last guilds of the upper zone are
 * replaced by the best of the lower zone. In the first cycle, the strongest guilds form the upper zone.
 */
function computeNextUpperZone(world: World): number[] {
  const { peak: upperZoneIds, points } = leagueState(world);
  const guilds = getAllGuilds(world).filter((guild) => isQualified(world, guild));
  const rankedIds = (list: readonly Guild[], value: (guild: Guild) => number) =>
    rankByValue(list, value).map(({ entry }) => entry.id);
  const byPoints = (list: readonly Guild[]) => rankedIds(list, ({ id }) => 1 + (points[id] ?? 0));
  const upperZoneRanking = byPoints(guilds.filter(({ id }) => upperZoneIds.includes(id)));
  const lowerZoneRanking = byPoints(guilds.filter(({ id }) => !upperZoneIds.includes(id)));
  const nextZoneIds = upperZoneRanking.length
    ? [
        ...upperZoneRanking.slice(0, UPPER_ZONE_SIZE - MOVES_PER_CYCLE),
        ...lowerZoneRanking,
        ...upperZoneRanking.slice(UPPER_ZONE_SIZE - MOVES_PER_CYCLE),
      ]
    : rankedIds(guilds, (guild) => guildStrengthOf(world, guild));
  return nextZoneIds.slice(0, UPPER_ZONE_SIZE);
}

export const startLeagueCycle = (world: World): void =>
  void Object.assign(leagueState(world), {
    peak: computeNextUpperZone(world),
    points: {},
    rockets: {},
    met: {},
    fighters: {},
  });

/**
 * Returns how the guild would change its zone if the cycle ended now: up, down or not at all. Guilds without points
 * stay in their zone.
 */
export function zoneChangeOf(world: World, { id }: Guild): Move {
  const { peak: upperZoneIds, points } = leagueState(world);
  const [isInUpperZone, willBeInUpperZone] = [upperZoneIds, computeNextUpperZone(world)].map((rankedIds) =>
    rankedIds.includes(id),
  );
  if (!points[id] || isInUpperZone === willBeInUpperZone) return Move.None;
  return willBeInUpperZone ? Move.Rise : Move.Demotion;
}

export const zoneOf = (world: World, guildId: number): Zone =>
  leagueState(world).peak.includes(guildId) ? Zone.Peak : Zone.Master;

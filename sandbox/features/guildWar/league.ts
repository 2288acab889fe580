import { mayPlayInLeague } from '#config/guild/league';
import { GuildWarRiseType_Guild_Enum as Move, GuildWarType_Guild_Enum as Zone } from '#proxy/GuildProto';
import { isMade } from '#sandbox/core/origins';
import { worldPart } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { activeOf } from '../guild/experience';
import { allGuilds, type Guild, memberIds } from '../guild/guilds';
import { madeGuildIds } from '../guild/madeGuilds';
import { strengthOf } from '../guild/tell';
import { inOrder } from '../ranking/rankings';

/** What the guilds have done in this cycle. */
export const league = worldPart('guildWar', () => ({
  /** The guilds of the upper zone. */
  peak: [] as number[],
  /** By guild. */
  points: {} as Record<number, number>,
  rockets: {} as Record<number, number>,
  /** How often two guilds have met, by `pairKey`. */
  met: {} as Record<string, number>,
  /** Who has fought, for which guild, and how many duels he has won. */
  fighters: {} as Record<number, { guildId: number; wins: number }>,
}));

export const pairKey = (a: number, b: number): string => `${Math.min(a, b)}-${Math.max(a, b)}`;

/** Somebody plays in it. */
export const isPlayed = (guild: Guild): boolean => memberIds(guild).some((id) => !isMade(id));

/** Those that were there from the start are in. */
export const isQualified = (world: World, guild: Guild): boolean =>
  madeGuildIds.includes(guild.id) ||
  mayPlayInLeague({
    num: memberIds(guild).length,
    fightCap: strengthOf(world, guild),
    active: activeOf(guild, world.now),
  });

/** So many guilds are in the upper zone, and so many change places after each cycle. */
const PEAK = 6;
const MOVERS = 2;

/** The upper zone of the next cycle, if this one ended now: the best rise and the last ones fall. At first the strongest are on top. */
function nextPeak(world: World): number[] {
  const { peak, points } = league(world);
  const guilds = allGuilds(world).filter((guild) => isQualified(world, guild));
  const ids = (list: readonly Guild[], value: (guild: Guild) => number) =>
    inOrder(list, value).map(({ entry }) => entry.id);
  const byPoints = (list: readonly Guild[]) => ids(list, ({ id }) => 1 + (points[id] ?? 0));
  const upper = byPoints(guilds.filter(({ id }) => peak.includes(id)));
  const lower = byPoints(guilds.filter(({ id }) => !peak.includes(id)));
  const next = upper.length
    ? [...upper.slice(0, PEAK - MOVERS), ...lower, ...upper.slice(PEAK - MOVERS)]
    : ids(guilds, (guild) => strengthOf(world, guild));
  return next.slice(0, PEAK);
}

export const beginCycle = (world: World): void =>
  void Object.assign(league(world), { peak: nextPeak(world), points: {}, rockets: {}, met: {}, fighters: {} });

/** Whether a guild that has points will change its zone, as it stands now. */
export function moveOf(world: World, { id }: Guild): Move {
  const { peak, points } = league(world);
  const [isUp, willBeUp] = [peak, nextPeak(world)].map((ids) => ids.includes(id));
  if (!points[id] || isUp === willBeUp) return Move.None;
  return willBeUp ? Move.Rise : Move.Demotion;
}

export const zoneOf = (world: World, guildId: number): Zone =>
  league(world).peak.includes(guildId) ? Zone.Peak : Zone.Master;

import { ConstLO } from '#config/tables/constant';
import { GuildWarType_Guild_Enum as Zone } from '#proxy/GuildProto';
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

/** What a guild needs to take part, in the order in which the client lists it. Those that were there from the start are in. */
export const conditionsOf = (world: World, guild: Guild) =>
  [
    [memberIds(guild).length, ConstLO.value('GuildWarEnrollMemberNum')],
    [strengthOf(world, guild), ConstLO.value('GuildWarEnrollFightCapNum')],
    [activeOf(guild, world.now), ConstLO.value('GuildWarEnrollActiveNum')],
  ] as const;

export const isQualified = (world: World, guild: Guild): boolean =>
  madeGuildIds.includes(guild.id) || conditionsOf(world, guild).every(([value, needed = 0]) => value >= needed);

/** So many guilds are in the upper zone, and so many change places after each cycle. */
const PEAK = 6;
const MOVERS = 2;

/** After the first cycle the best rise and the last ones fall; before it the strongest are on top. */
export function beginCycle(world: World): void {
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
  Object.assign(league(world), { peak: next.slice(0, PEAK), points: {}, rockets: {}, met: {}, fighters: {} });
}

export const zoneOf = (world: World, guildId: number): Zone =>
  league(world).peak.includes(guildId) ? Zone.Peak : Zone.Master;

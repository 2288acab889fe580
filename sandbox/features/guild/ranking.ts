import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { inOrder, rankEntries } from '../ranking/rankings';
import { allGuilds, type Guild, guildOf, membersOf } from './guilds';
import { strengthOf, toRecord } from './pushes';

/**
 * Registers a ranking of guilds. Players see the rank of their own guild. `getAdditionalInfo` returns a text that is
 * shown with a guild.
 */
export const rankGuildsBy = (
  type: Ranking,
  value: (guild: Guild, world: World, viewer: Player) => number,
  getAdditionalInfo?: (guild: Guild, world: World) => string,
): void =>
  rankEntries<Guild>(type, {
    all: allGuilds,
    value: (guild, viewer) => value(guild, viewer.world, viewer),
    show: (guild, world) => ({
      guildBaseInfo: toRecord(world, guild),
      additionInfo: getAdditionalInfo?.(guild, world),
    }),
    of: guildOf,
  });

type MemberValue = (player: Player) => number;

/** Returns a function that adds up a value over all members of a guild. */
export const sumOfMembers =
  (valueOf: MemberValue) =>
  (guild: Guild, world: World): number =>
    membersOf(world, guild).reduce((sum, member) => sum + valueOf(member), 0);

/** Ranks players by their guild's total. Members who contributed nothing are left out. */
export const placesOfMembers = (world: World, valueOf: MemberValue) =>
  inOrder(allGuilds(world), (guild) => sumOfMembers(valueOf)(guild, world)).flatMap(({ entry, ...rankInfo }) =>
    membersOf(world, entry)
      .filter((member) => valueOf(member) > 0)
      .map((member) => ({ ...rankInfo, entry: member })),
  );

rankGuildsBy(Ranking.RankingTypeGuild, (guild, world) => strengthOf(world, guild));

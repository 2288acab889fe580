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
  note?: (guild: Guild, world: World) => string,
): void =>
  rankEntries<Guild>(type, {
    all: allGuilds,
    value: (guild, viewer) => value(guild, viewer.world, viewer),
    show: (guild, world) => ({ guildBaseInfo: toRecord(world, guild), additionInfo: note?.(guild, world) }),
    of: guildOf,
  });

type Deed = (player: Player) => number;

/** Returns a function that adds up a value over all members of a guild. */
export const sumOfMembers =
  (deedOf: Deed) =>
  (guild: Guild, world: World): number =>
    membersOf(world, guild).reduce((sum, member) => sum + deedOf(member), 0);

/** Ranks players by their guild's total. Members who contributed nothing are left out. */
export const placesOfMembers = (world: World, deedOf: Deed) =>
  inOrder(allGuilds(world), (guild) => sumOfMembers(deedOf)(guild, world)).flatMap(({ entry, ...place }) =>
    membersOf(world, entry)
      .filter((member) => deedOf(member) > 0)
      .map((member) => ({ ...place, entry: member })),
  );

rankGuildsBy(Ranking.RankingTypeGuild, (guild, world) => strengthOf(world, guild));

import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { inOrder, rankEntries } from '../ranking/rankings';
import { allGuilds, type Guild, guildOf, membersOf } from './guilds';
import { strengthOf, toRecord } from './tell';

/** A ranking of guilds, in which a player sees the place of his own. `note` is what the ranking says of each beside that. */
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

/** What its members have done together. */
export const sumOfMembers =
  (deedOf: Deed) =>
  (guild: Guild, world: World): number =>
    membersOf(world, guild).reduce((sum, member) => sum + deedOf(member), 0);

/** Whom a ranking by such sums pays: each member who has done something stands where his guild stands. */
export const placesOfMembers = (world: World, deedOf: Deed) =>
  inOrder(allGuilds(world), (guild) => sumOfMembers(deedOf)(guild, world)).flatMap(({ entry, ...place }) =>
    membersOf(world, entry)
      .filter((member) => deedOf(member) > 0)
      .map((member) => ({ ...place, entry: member })),
  );

rankGuildsBy(Ranking.RankingTypeGuild, (guild, world) => strengthOf(world, guild));

import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { rankEntries } from '../../rankings';
import type { World } from '../../World';
import { allGuilds, type Guild, guildOf } from './guilds';
import { strengthOf, toRecord } from './tell';

/** A ranking of guilds, in which a player sees the place of his own. */
export const rankGuildsBy = (type: Ranking, value: (guild: Guild, world: World) => number): void =>
  rankEntries<Guild>(type, {
    all: allGuilds,
    value,
    show: (guild, world) => ({ guildBaseInfo: toRecord(world, guild) }),
    of: guildOf,
  });

rankGuildsBy(Ranking.RankingTypeGuild, (guild, world) => strengthOf(world, guild));

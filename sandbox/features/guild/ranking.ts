import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { rankEntries } from '../../rankings';
import { allGuilds, type Guild, guildOf } from './guilds';
import { strengthOf, toRecord } from './tell';

rankEntries<Guild>(Ranking.RankingTypeGuild, {
  all: allGuilds,
  value: (guild, world) => strengthOf(world, guild),
  show: (guild, world) => ({ guildBaseInfo: toRecord(world, guild) }),
  of: guildOf,
});

import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { rankByValue, registerRanking } from '../ranking/rankings';
import { type Guild, getAllGuilds, guildOf, membersOf } from './guilds';
import { guildStrengthOf, toGuildRecord } from './pushes';

/**
 * Registers a ranking of guilds. The rank shown as a player's own is the rank of the player's guild.
 * `getAdditionalInfo` returns a text that is shown with each guild.
 */
export const registerGuildRanking = (
  type: Ranking,
  value: (guild: Guild, world: World, viewer: Player) => number,
  getAdditionalInfo?: (guild: Guild, world: World) => string,
): void =>
  registerRanking<Guild>(type, {
    allEntries: getAllGuilds,
    value: (guild, viewer) => value(guild, viewer.world, viewer),
    toRowData: (guild, world) => ({
      guildBaseInfo: toGuildRecord(world, guild),
      additionInfo: getAdditionalInfo?.(guild, world),
    }),
    ownEntryOf: guildOf,
  });

type MemberValue = (player: Player) => number;

/** Returns a function that adds up a value over all members of a guild. */
export const sumOverMembers =
  (memberValue: MemberValue) =>
  (guild: Guild, world: World): number =>
    membersOf(world, guild).reduce((sum, member) => sum + memberValue(member), 0);

/**
 * Gives each player the rank of their guild. Guilds are ranked by the total of their members' values. Players whose own
 * value is 0 are left out.
 */
export const rankMembersByGuild = (world: World, memberValue: MemberValue) =>
  rankByValue(getAllGuilds(world), (guild) => sumOverMembers(memberValue)(guild, world)).flatMap(
    ({ entry, ...rankInfo }) =>
      membersOf(world, entry)
        .filter((member) => memberValue(member) > 0)
        .map((member) => ({ ...rankInfo, entry: member })),
  );

registerGuildRanking(Ranking.RankingTypeGuild, (guild, world) => guildStrengthOf(world, guild));

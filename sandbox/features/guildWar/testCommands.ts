import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { testCommand } from '#sandbox/common/testCommand';
import { Refusal } from '#sandbox/core/ErrorCode';
import type { World } from '#sandbox/core/World';
import { WarError } from '#sandbox/refusals/guildWar';
import { allGuilds, type Guild, membersOf } from '../guild/guilds';
import { fightersFor } from '../teams/fighters';
import { isPlayed } from './league';
import { emptiestRoute, entriesOf } from './lineUps';
import { currentRound, matchOthers, phaseOf, type Round, takesPart } from './rounds';
import { enrolledWith, tellWar } from './tell';

/** The round that guilds prepare for. */
function nextRound(world: World): Round {
  const round = currentRound(world);
  if (!round || phaseOf(world) !== Status.Adjust) throw new Refusal(WarError.NotNow);
  return round;
}

/** Those that somebody plays in: all others line up by themselves. */
const played = (world: World): Guild[] => allGuilds(world).filter(isPlayed);

/** Whoever hasn't enrolled yet, in all guilds that take part. */
testCommand('enrollGuildPlayer', ({ world }) => {
  const round = nextRound(world);
  for (const guild of played(world).filter(({ id }) => takesPart(round, id))) {
    const entries = entriesOf(world, round, guild);
    for (const member of membersOf(world, guild)) {
      const route = emptiestRoute(entries);
      const canFight = !enrolledWith(round, member.id) && fightersFor(member, Module.GuildWar).length > 0;
      if (route && canFight) entries.push({ id: member.id, route });
    }
    tellWar(world, guild.id);
  }
  return undefined;
});

/** Also those that lack what the league asks for. */
testCommand('forceEnrollGuild', ({ world }) => {
  matchOthers(world, nextRound(world));
  for (const { id } of played(world)) tellWar(world, id);
  return undefined;
});

import { isFull } from '#config/guild/joining';
import { moment } from '#sandbox/core/moments';
import { isMade, luckOf } from '#sandbox/core/origins';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { belonging, type Guild, leaderOf, openGuild } from './guilds';
import { enter, withdraw } from './membership';
import { toRecord } from './tell';

const ANSWER_WITHIN = 20;

const leaderAnswers = moment('guildLeaderAnswers', (world: World, playerId: number) => {
  const player = world.findPlayer(playerId);
  for (const id of belonging(player).applications) {
    const guild = openGuild(world, id);
    if (!isMade(leaderOf(guild))) continue;
    if (isFull(toRecord(world, guild))) withdraw(player, [id]);
    else return enter(player, guild);
  }
});

/** Has a robot leader accept a player's application after a few seconds. */
export function awaitAnswer(player: Player, guild: Guild): void {
  const { world, now } = player;
  if (!isMade(leaderOf(guild))) return;
  leaderAnswers.plan(world, player.id, now + 5 + luckOf(guild.id, now, 'answer').below(ANSWER_WITHIN - 5));
}

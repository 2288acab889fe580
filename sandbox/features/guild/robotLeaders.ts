import { isGuildFull } from '#config/guild/joining';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { isRobot, seededRandom } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { type Guild, getGuildForUpdate, guildMembership, leaderIdOf } from './guilds';
import { joinGuild, withdrawApplications } from './membership';
import { toGuildRecord } from './pushes';

const MAX_ANSWER_DELAY = 20;

const leaderAnswerJob = delayedJob('guildLeaderAnswers', (world: World, playerId: number) => {
  const player = world.findPlayer(playerId);
  for (const id of guildMembership(player).applications) {
    const guild = getGuildForUpdate(world, id);
    if (!isRobot(leaderIdOf(guild))) continue;
    if (isGuildFull(toGuildRecord(world, guild))) withdrawApplications(player, [id]);
    else return joinGuild(player, guild);
  }
});

/** Has a robot leader accept a player's application after a few seconds. */
export function scheduleLeaderAnswer(player: Player, guild: Guild): void {
  const { world, now } = player;
  if (!isRobot(leaderIdOf(guild))) return;
  leaderAnswerJob.schedule(
    world,
    player.id,
    now + 5 + seededRandom(guild.id, now, 'answer').nextInt(MAX_ANSWER_DELAY - 5),
  );
}

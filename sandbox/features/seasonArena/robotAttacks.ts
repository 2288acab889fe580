import { dayOf } from '#define/days';
import { HOUR, MINUTE } from '#define/Time';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { seededRandom } from '#sandbox/core/robots';
import { arenaDayOf, pushArenaState } from './arenaDay';
import { attackPlayer } from './fights';
import { drawRivals } from './rivals';
import { isInSeason } from './season';

/** Number of revenge attacks by robots per day. */
const ATTACKS_PER_DAY = 3;
/** Seconds between the player's first fight of a day and the first attack. */
const FIRST_ATTACK_DELAY = 10 * MINUTE;
/** Minimum number of seconds between two attacks. */
const MIN_ATTACK_INTERVAL = 2 * HOUR;

const robotAttackJob = delayedJob('arenaAttack', (world, playerId: number) => {
  const player = world.findPlayer(playerId);
  // Skips players who haven't fought in this season yet.
  if (!isInSeason(player)) return;
  const ownState = arenaDayOf(player);
  const random = seededRandom(playerId, dayOf(world.now), `attack ${ownState.attacks}`);
  const robots = drawRivals(player, random).filter(({ isRobot }) => isRobot);
  const attacker = robots[random.nextInt(robots.length)];
  if (attacker) attackPlayer(attacker, player);
  if (++ownState.attacks < ATTACKS_PER_DAY)
    robotAttackJob.schedule(world, playerId, world.now + MIN_ATTACK_INTERVAL + random.nextInt(MIN_ATTACK_INTERVAL));
  pushArenaState(player);
});

/** Schedules attacks by robots after the player's first fight of a day. */
export const scheduleRobotAttacks = (player: Player): void =>
  robotAttackJob.schedule(player.world, player.id, player.now + FIRST_ATTACK_DELAY);

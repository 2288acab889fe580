import { dayOf } from '#define/days';
import { HOUR, MINUTE } from '#define/Time';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { seededRandom } from '#sandbox/core/robots';
import { attack } from './fights';
import { drawRivals } from './rivals';
import { takesPart } from './season';
import { pushArenaState, today } from './today';

/**
 * Number of revenge attacks by robots per day. The first comes `FIRST_ATTACK_DELAY` seconds after the player's first
 * fight, the others at least `MIN_ATTACK_INTERVAL` seconds apart.
 */
const ATTACKS = 3;
const FIRST = 10 * MINUTE;
const LATER = 2 * HOUR;

const comes = delayedJob('arenaAttack', (world, playerId: number) => {
  const player = world.findPlayer(playerId);
  // A player isn't attacked before their own first fight of the season.
  if (!takesPart(player)) return;
  const own = today(player);
  const luck = seededRandom(playerId, dayOf(world.now), `attack ${own.attacks}`);
  const neighbours = drawRivals(player, luck).filter(({ isRobot }) => isRobot);
  const attacker = neighbours[luck.below(neighbours.length)];
  if (attacker) attack(attacker, player);
  if (++own.attacks < ATTACKS) comes.schedule(world, playerId, world.now + LATER + luck.below(LATER));
  pushArenaState(player);
});

/** Schedules attacks by robots after the player's first fight of a day. */
export const scheduleRobotAttacks = (player: Player): void =>
  comes.schedule(player.world, player.id, player.now + FIRST);

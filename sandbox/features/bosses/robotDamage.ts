import { dayOf, nextDay } from '#define/days';
import { DAY } from '#define/Time';
import type { Player } from '#sandbox/core/Player';
import { seededRandom } from '#sandbox/core/robots';
import { progress } from '../campaign/progress';

/**
 * Returns the usual damage of a team in eight rounds, by its stage. It was measured with players who use everything
 * they have.
 */
const usualDamage = (stage: number): number => 100_000 * (stage / 57) ** 1.5;

/**
 * Returns the damage that a robot has done on the day of `now`, or 0 if it fights later that day. Depends on its stage,
 * its hour and a random factor.
 */
export function madeDamage(player: Player, now: number): number {
  const luck = seededRandom(player.id, dayOf(now), 'boss');
  const hour = luck.next() * 0.9 * DAY;
  const share = 0.6 + 0.6 * luck.next();
  const isEarly = DAY - (nextDay(now) - now) < hour;
  return isEarly ? 0 : Math.round(share * usualDamage(progress(player).sectionId));
}

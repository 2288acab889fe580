import { dayOf, nextDay } from '#define/days';
import { DAY } from '#define/Time';
import type { Player } from '#sandbox/core/Player';
import { seededRandom } from '#sandbox/core/robots';
import { campaignState } from '../campaign/campaignState';

/**
 * Returns the damage that a team at this stage usually does to a boss in eight rounds. Based on measurements with
 * players who use everything they have.
 */
const getTypicalDamage = (stage: number): number => 100_000 * (stage / 57) ** 1.5;

/**
 * Returns the damage that a robot has done on the day of `now`, or 0 if the robot hasn't fought yet on that day. The
 * damage depends on the robot's stage and a random factor.
 */
export function getRobotDamage(player: Player, now: number): number {
  const random = seededRandom(player.id, dayOf(now), 'boss');
  const fightTime = random.next() * 0.9 * DAY;
  const damageFactor = 0.6 + 0.6 * random.next();
  const isBeforeFight = DAY - (nextDay(now) - now) < fightTime;
  return isBeforeFight ? 0 : Math.round(damageFactor * getTypicalDamage(campaignState(player).sectionId));
}

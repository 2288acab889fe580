import { dayOf, nextDay } from '#define/days';
import { DAY } from '#define/Time';
import { luckOf } from '#sandbox/core/origins';
import type { Player } from '#sandbox/core/Player';
import { progress } from '../campaign/progress';

/** What a team of a stage does in eight rounds, as measured on players who use all that they have. */
const usualDamage = (stage: number): number => 100_000 * (stage / 57) ** 1.5;

/**
 * The best blow that a made player has done on the day of a moment, up to then. It follows from his stage, from the hour at
 * which he plays, and from some luck with his team.
 */
export function madeDamage(player: Player, now: number): number {
  const luck = luckOf(player.id, dayOf(now), 'boss');
  const hour = luck.next() * 0.9 * DAY;
  const share = 0.6 + 0.6 * luck.next();
  const isEarly = DAY - (nextDay(now) - now) < hour;
  return isEarly ? 0 : Math.round(share * usualDamage(progress(player).sectionId));
}

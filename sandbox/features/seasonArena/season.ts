import { dayOf, weekOf } from '#define/days';
import { DAY } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import { strengthOfTeam } from '../heroes/strength';
import { fightersFor } from '../teams/fighters';
import { computeStartingPoints } from './points';

/**
 * The player's points in the last season in which the player took part. `week` is the week of the season, `start` the
 * number of points at its start, and `gained` the number of points gained since.
 */
const seasonStateOf = playerState('arenaSeason', () => ({ week: 0, start: 0, gained: 0 }));

/** Maximum number of points that a robot gains per day without fighting. The actual number is random. */
const MAX_DAILY_ROBOT_GAIN = 40;

/** Strength of the player's season arena team. */
export const arenaStrengthOf = (player: Player): number => strengthOfTeam(fightersFor(player, Module.SeasonArena));

/**
 * Whether the player takes part in the season at `time`. A season begins on Monday; real players join with their first
 * fight.
 */
export const isInSeason = (player: Player, time = player.now): boolean =>
  player.isRobot || seasonStateOf(player).week === weekOf(time);

export function pointsOf(player: Player, time = player.now): number {
  const { week, start, gained } = seasonStateOf(player);
  const currentPoints = week === weekOf(time) ? start + gained : computeStartingPoints(arenaStrengthOf(player));
  return player.isRobot ? currentPoints + simulatedGainOf(player.id, time) : currentPoints;
}

export function changePoints(player: Player, change: number): void {
  joinSeason(player);
  seasonStateOf(player).gained += change;
}

/**
 * Saves the player's starting points when the player joins the season. Before that, the points are computed from the
 * player's current strength.
 */
export function joinSeason(player: Player): void {
  const ownSeason = seasonStateOf(player);
  const week = weekOf(player.now);
  if (ownSeason.week !== week)
    Object.assign(ownSeason, { week, start: computeStartingPoints(arenaStrengthOf(player)), gained: 0 });
}

function simulatedGainOf(id: number, time: number): number {
  let totalGain = 0;
  for (let dayTime = time - DAY; weekOf(dayTime) === weekOf(time); dayTime -= DAY) {
    totalGain += seededRandom(id, dayOf(dayTime), 'arena').nextInt(MAX_DAILY_ROBOT_GAIN);
  }
  return totalGain;
}

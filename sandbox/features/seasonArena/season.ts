import { dayOf, weekOf } from '#define/days';
import { DAY } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import { strengthOfTeam } from '../heroes/strength';
import { fightersFor } from '../teams/fighters';
import { startingPoints } from './points';

/** The last season in which the player has fought. For robots it is the last one in which they were attacked. */
const seasonStateOf = playerState('arenaSeason', () => ({ week: 0, start: 0, gained: 0 }));

/** Upper limit of the points that a robot gains each day from fights that aren't simulated. */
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
  const currentPoints = week === weekOf(time) ? start + gained : startingPoints(arenaStrengthOf(player));
  return player.isRobot ? currentPoints + simulatedGainOf(player.id, time) : currentPoints;
}

export function changePoints(player: Player, change: number): void {
  joinSeason(player);
  seasonStateOf(player).gained += change;
}

/** Fixes the player's starting points for this season. Before that they change with the player's strength. */
export function joinSeason(player: Player): void {
  const ownSeason = seasonStateOf(player);
  const week = weekOf(player.now);
  if (ownSeason.week !== week)
    Object.assign(ownSeason, { week, start: startingPoints(arenaStrengthOf(player)), gained: 0 });
}

function simulatedGainOf(id: number, time: number): number {
  let sum = 0;
  for (let dayTime = time - DAY; weekOf(dayTime) === weekOf(time); dayTime -= DAY) {
    sum += seededRandom(id, dayOf(dayTime), 'arena').nextInt(MAX_DAILY_ROBOT_GAIN);
  }
  return sum;
}

import { dayOf, weekOf } from '#define/days';
import { DAY } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { luckOf } from '#sandbox/core/origins';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { strengthOfTeam } from '../heroes/strength';
import { fightersFor } from '../teams/fighters';
import { startingPoints } from './points';

/** The last season in which the player has fought, or was attacked if nobody plays him. */
const season = statePart('arenaSeason', () => ({ week: 0, start: 0, gained: 0 }));

/** A made player gains up to so many points a day by fights that nobody sees. */
const DRIFT = 40;

/** Of the team that attacks and defends. */
export const strengthIn = (player: Player): number => strengthOfTeam(fightersFor(player, Module.SeasonArena));

/** Everybody begins anew on Monday, and real players with their first fight. */
export const takesPart = (player: Player, time = player.now): boolean =>
  player.isMade || season(player).week === weekOf(time);

export function pointsOf(player: Player, time = player.now): number {
  const { week, start, gained } = season(player);
  const known = week === weekOf(time) ? start + gained : startingPoints(strengthIn(player));
  return player.isMade ? known + driftOf(player.id, time) : known;
}

export function changePoints(player: Player, change: number): void {
  join(player);
  season(player).gained += change;
}

/** From now on the player's points no longer follow from his strength. */
export function join(player: Player): void {
  const own = season(player);
  const week = weekOf(player.now);
  if (own.week !== week) Object.assign(own, { week, start: startingPoints(strengthIn(player)), gained: 0 });
}

function driftOf(id: number, time: number): number {
  let sum = 0;
  for (let each = time - DAY; weekOf(each) === weekOf(time); each -= DAY) {
    sum += luckOf(id, dayOf(each), 'arena').below(DRIFT);
  }
  return sum;
}

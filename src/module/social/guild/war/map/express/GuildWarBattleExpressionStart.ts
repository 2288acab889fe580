/*
 * Plays the opening of the battle on one route, from the banner to the first blow. Both soldiers
 * get the same three steps with mirrored points, and a timer then sets the route to Fighting.
 * `elapsed` goes into the steps and the timer alike, so an opening joined late still ends on time.
 */
import type { Point } from '#engine/scene/BaseNode';
import { ROLE_ACTION as Action } from '#extension/component/modelEnums';
import { GuildWarBattleStatus, GuildWarStartViewShowTime } from '../../GuildWarType';
import { getWalkTime } from '../routeTimes';
import {
  createWalkAction,
  GuildWarBattleExpression,
  type SoldierAction,
  type WarMap,
} from './GuildWarBattleExpression';

const createAdvanceActions = (from: Point, to: Point): SoldierAction[] => [
  { seconds: GuildWarStartViewShowTime, animation: Action.DJ },
  createWalkAction(Action.PB, from, to),
  { seconds: 0, animation: Action.GJ },
];

/** The soldiers of a route wait while the start banner is shown, then walk to the point where they meet. */
export class GuildWarBattleExpressionStart extends GuildWarBattleExpression {
  override play(map: WarMap, route = 1, elapsed = 0): void {
    const [ownStart, , ownFightPoint, otherFightPoint, , otherStart] = this.routePointsOf(route);
    const [left, right] = this.soldiersOf(map, route);
    this.setStatus(route, GuildWarBattleStatus.Start);
    this.playActions(left, ownStart, createAdvanceActions(ownStart, ownFightPoint), elapsed);
    this.playActions(right, otherStart, createAdvanceActions(otherStart, otherFightPoint), elapsed);
    // The own soldier's walk sets the time, as in `getRouteStateAt`. On the upper route it is 360
    // units at 60 per second, so 6 seconds after the banner.
    const arrivalSeconds = GuildWarStartViewShowTime + getWalkTime(ownStart, ownFightPoint);
    this.setStatusAfter(arrivalSeconds - elapsed, route, GuildWarBattleStatus.Fighting);
  }
}

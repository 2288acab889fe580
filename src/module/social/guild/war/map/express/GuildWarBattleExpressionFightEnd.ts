import type { Point } from '#engine/scene/BaseNode';
import { ROLE_ACTION as Action } from '#extension/component/modelEnums';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarModule } from '../../GuildWarModule';
import { GuildWarBattleStatus, RouteMap2Name } from '../../GuildWarType';
import { getLeavingTime } from '../routeTimes';
import {
  createFlyActions,
  createWalkAction,
  GuildWarBattleExpression,
  type SoldierAction,
  type WarMap,
} from './GuildWarBattleExpression';

/** Returns the actions of the winner, who walks over the loser's position to the far end of the route. */
const createAdvanceActions = (from: Point, loserPosition: Point, to: Point): SoldierAction[] => [
  { seconds: 0.2, animation: Action.DJ },
  createWalkAction(Action.PB, from, loserPosition),
  createWalkAction(Action.PB, loserPosition, to),
  { seconds: 0, animation: Action.DJ },
];

/**
 * Animates the end of the fight on a route. The winner walks on, and the loser flies off the map. After a draw, both
 * soldiers fly off the map.
 */
export class GuildWarBattleExpressionFightEnd extends GuildWarBattleExpression {
  override play(map: WarMap, route = 1, elapsed = 0): void {
    const { result } = GuildWarModule.Ins.getRouteInfoByRouteIndex(route) ?? {};
    const [ownStart, , ownFightPoint, otherFightPoint, , otherStart] = this.routePointsOf(route);
    const [left, right] = this.soldiersOf(map, route);
    const isWon = result === Result.EBattleResultWin;
    const isLost = result === Result.EBattleResultLose;
    this.setStatus(route, GuildWarBattleStatus.FightEnd);
    this.playActions(
      left,
      ownFightPoint,
      isWon ? createAdvanceActions(ownFightPoint, otherFightPoint, otherStart) : createFlyActions(Action.SJ, 0),
      elapsed,
    );
    this.playActions(
      right,
      otherFightPoint,
      isLost ? createAdvanceActions(otherFightPoint, ownFightPoint, ownStart) : createFlyActions(Action.SJ, 1),
      elapsed,
    );
    this.setStatusAfter(getLeavingTime(RouteMap2Name[route], result) - elapsed, route, GuildWarBattleStatus.Over);
  }
}

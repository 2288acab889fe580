import type { Point } from '#engine/scene/BaseNode';
import { ROLE_ACTION as Action } from '#extension/component/modelEnums';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarModule } from '../../GuildWarModule';
import { GuildWarBattleStatus, RouteMap2Name } from '../../GuildWarType';
import { leavingTime } from '../routeTimes';
import { fly, GuildWarBattleExpression, type SoldierAction, type WarMap, walk } from './GuildWarBattleExpression';

/** Walks over the loser's position to the far end of the route. */
const advanceActions = (from: Point, loserPosition: Point, to: Point): SoldierAction[] => [
  { seconds: 0.2, action: Action.DJ },
  walk(Action.PB, from, loserPosition),
  walk(Action.PB, loserPosition, to),
  { seconds: 0, action: Action.DJ },
];

/** The winner of a route walks on, and the loser flies off the map. After a draw both fly. */
export class GuildWarBattleExpressionFightEnd extends GuildWarBattleExpression {
  override play(map: WarMap, route = 1, elapsed = 0): void {
    const { result } = GuildWarModule.Ins.getRouteInfoByRouteIndex(route) ?? {};
    const [ownStart, , ownFightPoint, otherFightPoint, , otherStart] = this.placesOf(route);
    const [left, right] = this.soldiersOf(map, route);
    const isWon = result === Result.EBattleResultWin;
    const isLost = result === Result.EBattleResultLose;
    this.setStatus(route, GuildWarBattleStatus.FightEnd);
    this.lead(
      left,
      ownFightPoint,
      isWon ? advanceActions(ownFightPoint, otherFightPoint, otherStart) : fly(Action.SJ, 0),
      elapsed,
    );
    this.lead(
      right,
      otherFightPoint,
      isLost ? advanceActions(otherFightPoint, ownFightPoint, ownStart) : fly(Action.SJ, 1),
      elapsed,
    );
    this.setStatusAfter(leavingTime(RouteMap2Name[route], result) - elapsed, route, GuildWarBattleStatus.Over);
  }
}

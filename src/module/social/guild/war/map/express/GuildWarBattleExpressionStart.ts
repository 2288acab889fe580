import type { Point } from '#engine/scene/BaseNode';
import { ROLE_ACTION as Action } from '#extension/component/modelEnums';
import { GuildWarBattleStatus, GuildWarStartViewShowTime } from '../../GuildWarType';
import { walkTime } from '../routeTimes';
import { GuildWarBattleExpression, type SoldierAction, type WarMap, walk } from './GuildWarBattleExpression';

const advanceActions = (from: Point, to: Point): SoldierAction[] => [
  { seconds: GuildWarStartViewShowTime, action: Action.DJ },
  walk(Action.PB, from, to),
  { seconds: 0, action: Action.GJ },
];

/** The soldiers of a route wait while the start banner is shown, then walk to the point where they meet. */
export class GuildWarBattleExpressionStart extends GuildWarBattleExpression {
  override play(map: WarMap, route = 1, elapsed = 0): void {
    const [ownStart, , ownFightPoint, otherFightPoint, , otherStart] = this.placesOf(route);
    const [left, right] = this.soldiersOf(map, route);
    this.setStatus(route, GuildWarBattleStatus.Start);
    this.lead(left, ownStart, advanceActions(ownStart, ownFightPoint), elapsed);
    this.lead(right, otherStart, advanceActions(otherStart, otherFightPoint), elapsed);
    const arrivalSeconds = GuildWarStartViewShowTime + walkTime(ownStart, ownFightPoint);
    this.setStatusAfter(arrivalSeconds - elapsed, route, GuildWarBattleStatus.Fighting);
  }
}

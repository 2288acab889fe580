import type { Point } from '#engine/scene/BaseNode';
import { ROLE_ACTION as Action } from '#extension/component/modelEnums';
import { GuildWarBattleStatus, GuildWarStartViewShowTime } from '../../GuildWarType';
import { walkTime } from '../routeTimes';
import { GuildWarBattleExpression, type SoldierAction, type WarMap, walk } from './GuildWarBattleExpression';

const advance = (from: Point, to: Point): SoldierAction[] => [
  { seconds: GuildWarStartViewShowTime, action: Action.DJ },
  walk(Action.PB, from, to),
  { seconds: 0, action: Action.GJ },
];

/** The soldiers of a route wait while the start banner is shown, then walk to the point where they meet. */
export class GuildWarBattleExpressionStart extends GuildWarBattleExpression {
  override play(map: WarMap, route = 1, late = 0): void {
    const [own, , ownClash, otherClash, , other] = this.placesOf(route);
    const [left, right] = this.soldiersOf(map, route);
    this.setStatus(route, GuildWarBattleStatus.Start);
    this.lead(left, own, advance(own, ownClash), late);
    this.lead(right, other, advance(other, otherClash), late);
    const arrival = GuildWarStartViewShowTime + walkTime(own, ownClash);
    this.setStatusAfter(arrival - late, route, GuildWarBattleStatus.Fighting);
  }
}

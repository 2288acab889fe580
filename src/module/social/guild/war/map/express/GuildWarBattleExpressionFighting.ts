import { ROLE_ACTION as Action } from '#extension/component/modelEnums';
import { GuildWarModule } from '../../GuildWarModule';
import { GuildWarBattleStatus } from '../../GuildWarType';
import { currentRouteState } from '../routeTimes';
import { GuildWarBattleExpression, type WarMap } from './GuildWarBattleExpression';
import { GuildWarBattleExpressionFightEnd } from './GuildWarBattleExpressionFightEnd';
import { GuildWarBattleExpressionStart } from './GuildWarBattleExpressionStart';

/** Joins a running battle: puts all routes into their current state and continues from there. */
export class GuildWarBattleExpressionFighting extends GuildWarBattleExpression {
  private readonly start = new GuildWarBattleExpressionStart();
  private readonly end = new GuildWarBattleExpressionFightEnd();

  override play(map: WarMap): void {
    for (const route of GuildWarModule.Ins.myRecords) {
      const { status, late: elapsed } = currentRouteState(route);
      if (status === GuildWarBattleStatus.Start) this.start.play(map, route.index, elapsed);
      else if (status === GuildWarBattleStatus.Fighting) this.strike(map, route.index);
      else this.end.play(map, route.index, elapsed);
      if (status === GuildWarBattleStatus.Waiting) this.setStatus(route.index ?? 0, status);
    }
  }

  override clear(): void {
    super.clear();
    this.start.clear();
    this.end.clear();
  }

  private strike(map: WarMap, route = 1): void {
    const [, , ...fightPoints] = this.placesOf(route);
    this.setStatus(route, GuildWarBattleStatus.Fighting);
    for (const [side, soldier] of this.soldiersOf(map, route).entries()) {
      this.lead(soldier, fightPoints[side], [{ seconds: 0, action: Action.GJ }], 0);
    }
  }
}

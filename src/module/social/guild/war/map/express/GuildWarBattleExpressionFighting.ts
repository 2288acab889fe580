/*
 * Resumes each route of the battle at the moment given by `getCurrentRouteState`, so the three
 * states can occur side by side. Routes that are still walking or already over go to a start and
 * an end expression with their elapsed seconds, and only the fight is played here. This object
 * owns both expressions, so `clear` has to reach them too.
 */
import { ROLE_ACTION as Action } from '#extension/component/modelEnums';
import { GuildWarModule } from '../../GuildWarModule';
import { GuildWarBattleStatus } from '../../GuildWarType';
import { getCurrentRouteState } from '../routeTimes';
import { GuildWarBattleExpression, type WarMap } from './GuildWarBattleExpression';
import { GuildWarBattleExpressionFightEnd } from './GuildWarBattleExpressionFightEnd';
import { GuildWarBattleExpressionStart } from './GuildWarBattleExpressionStart';

/**
 * Animates a battle that is already running when the map opens. Puts each route into its current state and continues
 * from there.
 */
export class GuildWarBattleExpressionFighting extends GuildWarBattleExpression {
  private readonly startExpression = new GuildWarBattleExpressionStart();
  private readonly endExpression = new GuildWarBattleExpressionFightEnd();

  override play(map: WarMap): void {
    for (const route of GuildWarModule.Ins.myRecords) {
      const { status, elapsed } = getCurrentRouteState(route);
      // `elapsed` counts from the start of the battle here, but from the end of the fight in the
      // last branch.
      if (status === GuildWarBattleStatus.Start) this.startExpression.play(map, route.index, elapsed);
      else if (status === GuildWarBattleStatus.Fighting) this.playFight(map, route.index);
      else this.endExpression.play(map, route.index, elapsed);
      if (status === GuildWarBattleStatus.Waiting) this.setStatus(route.index ?? 0, status);
    }
  }

  override clear(): void {
    super.clear();
    this.startExpression.clear();
    this.endExpression.clear();
  }

  private playFight(map: WarMap, route = 1): void {
    // Skips the player's start and tower, so index 0 is the own meeting point and index 1 the
    // opponent's, matching the order of the soldiers.
    const [, , ...fightPoints] = this.routePointsOf(route);
    this.setStatus(route, GuildWarBattleStatus.Fighting);
    for (const [side, soldier] of this.soldiersOf(map, route).entries()) {
      this.playActions(soldier, fightPoints[side], [{ seconds: 0, animation: Action.GJ }], 0);
    }
  }
}

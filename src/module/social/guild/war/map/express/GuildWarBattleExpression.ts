import type { Point } from '#engine/scene/BaseNode';
import { type Tween, tween } from '#engine/tween/Tween';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { LogMgr } from '#extension/event/LogMgr';
import { GuildWarModule } from '../../GuildWarModule';
import { GuildWarBattleStatus, RouteMap2Name } from '../../GuildWarType';
import { FlyTime, walkTime } from '../routeTimes';
import { EntityPos, RouteModel } from '../warPlaces';

/** Map on which the soldiers move. */
export interface WarMap {
  soldier(slot: number): RoleSpine;
}

export interface IGuildWarBattleExpression {
  /** Starts the animation as if `elapsed` seconds of it had already passed. */
  play(map: WarMap, route?: number, late?: number): void;
  clear(): void;
}

/** One step of a soldier's animation. */
export interface SoldierAction {
  /** Duration; 0 if the action has no end of its own. */
  readonly seconds: number;
  readonly action: string;
  /** Target position. Without it, the soldier stays where it is. */
  readonly to?: Point;
  /** Degrees by which the soldier rotates. */
  readonly turn?: number;
}

/** Positions to which beaten soldiers fly, the own one first, and degrees by which they rotate on the way. */
const FlyTargetPos: readonly Point[] = [
  { x: -500, y: 450 },
  { x: 500, y: 450 },
];
const RotateSpeed = 900;

export const walk = (action: string, from: Point, to: Point): SoldierAction => ({
  seconds: walkTime(from, to),
  action,
  to,
});

export const fly = (action: string, side: 0 | 1): SoldierAction[] => [
  { seconds: FlyTime, action, to: FlyTargetPos[side], turn: side ? -RotateSpeed : RotateSpeed },
  { seconds: 0, action },
];

const between = (from: number, to: number, share: number): number => from + (to - from) * share;

/** Animates the soldiers of a route from one state of the battle to the next. */
export abstract class GuildWarBattleExpression implements IGuildWarBattleExpression {
  private readonly _twList = new Set<Tween>();

  abstract play(map: WarMap, route?: number, late?: number): void;

  clear(): void {
    for (const each of this._twList) each.stop();
    this._twList.clear();
  }

  protected placesOf(route: number): readonly Point[] {
    return EntityPos[RouteMap2Name[route]];
  }

  /** The own soldier and the opposing one; undefined for a guild without members on the route. */
  protected soldiersOf(map: WarMap, route: number): readonly (RoleSpine | undefined)[] {
    const sizes = GuildWarModule.Ins.getSizes(route);
    return RouteModel[RouteMap2Name[route]].map((slot, side) => (sizes[side] > 0 ? map.soldier(slot) : undefined));
  }

  protected setStatus(route: number, status: GuildWarBattleStatus): void {
    LogMgr.log(`更新战斗状态  ${route}  GuildWarBattleStatus.${GuildWarBattleStatus[status]}`);
    GuildWarModule.Ins.battleStatus.setValue(route, status);
  }

  protected setStatusAfter(seconds: number, route: number, status: GuildWarBattleStatus): void {
    const wait = tween({}).delay(Math.max(0, seconds));
    this.run(wait.call(() => this.setStatus(route, status)));
  }

  /** Plays the actions one after another, and skips the first `elapsed` seconds. The last action has no end. */
  protected lead(soldier: RoleSpine | undefined, from: Point, deeds: readonly SoldierAction[], late: number): void {
    if (!soldier) return;
    const { node } = soldier;
    const way = tween(node);
    let [place, left] = [from, late];
    for (const { seconds, action, to = place, turn = 0 } of deeds) {
      const done = seconds > 0 ? Math.min(1, left / seconds) : 0;
      left = Math.max(0, left - seconds);
      const [x, y] = [between(place.x, to.x, done), between(place.y, to.y, done)];
      const spin = (ratio: number) => {
        node.angle = turn * between(done, 1, ratio) ** 2;
      };
      place = to;
      if (done === 1) continue;
      way
        .call(() => {
          node.setPosition(x, y);
          soldier.playAction(action, true);
        })
        .to(seconds * (1 - done), { x: to.x, y: to.y }, { onUpdate: (_, ratio) => spin(ratio) });
    }
    this.run(way);
  }

  private run(way: Tween): void {
    this._twList.add(way);
    way.call(() => this._twList.delete(way)).start();
    // Puts the soldier into position in this frame already.
    way.step(0);
  }
}

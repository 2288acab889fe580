import type { Point } from '#engine/scene/BaseNode';
import { type Tween, tween } from '#engine/tween/Tween';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { LogMgr } from '#extension/event/LogMgr';
import { GuildWarModule } from '../../GuildWarModule';
import { GuildWarBattleStatus, RouteMap2Name } from '../../GuildWarType';
import { FlyTime, walkTime } from '../routeTimes';
import { EntityPos, RouteModel } from '../warPlaces';

/** The map on which soldiers move. */
export interface WarMap {
  soldier(slot: number): RoleSpine;
}

export interface IGuildWarBattleExpression {
  /** `late` seconds ago it would have begun: everybody is already so far. */
  play(map: WarMap, route?: number, late?: number): void;
  clear(): void;
}

/** What a soldier does for some time. */
export interface Deed {
  /** 0 for what goes on until somebody ends it. */
  readonly seconds: number;
  readonly action: string;
  /** He stays where he is without it. */
  readonly to?: Point;
  /** Degrees by which he turns over. */
  readonly turn?: number;
}

/** Where beaten soldiers fly, the own ones first, and how often they turn over. */
const FlyTargetPos: readonly Point[] = [
  { x: -500, y: 450 },
  { x: 500, y: 450 },
];
const RotateSpeed = 900;

export const walk = (action: string, from: Point, to: Point): Deed => ({ seconds: walkTime(from, to), action, to });

export const fly = (action: string, side: 0 | 1): Deed[] => [
  { seconds: FlyTime, action, to: FlyTargetPos[side], turn: side ? -RotateSpeed : RotateSpeed },
  { seconds: 0, action },
];

const between = (from: number, to: number, share: number): number => from + (to - from) * share;

/** A short script that leads the soldiers of a route from one picture of the battle to the next. */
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

  /** The own soldier and the other one. There is none where the guild has sent nobody. */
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

  /** One deed after the other; the last one has no end. What lies `late` seconds back is done already. */
  protected lead(soldier: RoleSpine | undefined, from: Point, deeds: readonly Deed[], late: number): void {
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
    // He is in his place from this frame on.
    way.step(0);
  }
}

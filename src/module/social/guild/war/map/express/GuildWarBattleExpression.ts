import type { Point } from '#engine/scene/BaseNode';
import { type Tween, tween } from '#engine/tween/Tween';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { LogMgr } from '#extension/event/LogMgr';
import { GuildWarModule } from '../../GuildWarModule';
import { GuildWarBattleStatus, RouteMap2Name } from '../../GuildWarType';
import { EntityPos, RouteModel } from '../mapPositions';
import { FlyTime, getWalkTime } from '../routeTimes';

/** Map on which the soldiers move. */
export interface WarMap {
  getSoldier(slot: number): RoleSpine;
}

export interface IGuildWarBattleExpression {
  /** Starts the animation as if `elapsed` seconds of it had already passed. */
  play(map: WarMap, route?: number, elapsed?: number): void;
  clear(): void;
}

/** One step of a soldier's animation. */
export interface SoldierAction {
  /** Duration in seconds; 0 if the action continues until the animation is stopped. */
  readonly seconds: number;
  readonly animation: string;
  /** Target position. Without it, the soldier stays where it is. */
  readonly to?: Point;
  /** Degrees by which the soldier rotates. */
  readonly rotation?: number;
}

/** Positions to which beaten soldiers fly. The first one is for the soldier of the player's guild. */
const FlyTargetPos: readonly Point[] = [
  { x: -500, y: 450 },
  { x: 500, y: 450 },
];
const RotateSpeed = 900;

export const createWalkAction = (animation: string, from: Point, to: Point): SoldierAction => ({
  seconds: getWalkTime(from, to),
  animation,
  to,
});

export const createFlyActions = (animation: string, side: 0 | 1): SoldierAction[] => [
  { seconds: FlyTime, animation, to: FlyTargetPos[side], rotation: side ? -RotateSpeed : RotateSpeed },
  { seconds: 0, animation },
];

const interpolate = (from: number, to: number, ratio: number): number => from + (to - from) * ratio;

/** Animates the soldiers of a route from one state of the battle to the next. */
export abstract class GuildWarBattleExpression implements IGuildWarBattleExpression {
  private readonly _twList = new Set<Tween>();

  abstract play(map: WarMap, route?: number, elapsed?: number): void;

  clear(): void {
    for (const each of this._twList) each.stop();
    this._twList.clear();
  }

  protected routePointsOf(route: number): readonly Point[] {
    return EntityPos[RouteMap2Name[route]];
  }

  /**
   * Returns both soldiers of a route, starting with the soldier of the player's guild. A soldier is undefined if the
   * guild has no members on the route.
   */
  protected soldiersOf(map: WarMap, route: number): readonly (RoleSpine | undefined)[] {
    const memberCounts = GuildWarModule.Ins.getMemberCounts(route);
    return RouteModel[RouteMap2Name[route]].map((slot, side) =>
      memberCounts[side] > 0 ? map.getSoldier(slot) : undefined,
    );
  }

  protected setStatus(route: number, status: GuildWarBattleStatus): void {
    LogMgr.log(`更新战斗状态  ${route}  GuildWarBattleStatus.${GuildWarBattleStatus[status]}`);
    GuildWarModule.Ins.battleStatus.setValue(route, status);
  }

  protected setStatusAfter(seconds: number, route: number, status: GuildWarBattleStatus): void {
    const delay = tween({}).delay(Math.max(0, seconds));
    this.startTween(delay.call(() => this.setStatus(route, status)));
  }

  /**
   * Plays the actions one after another, but skips the first `elapsed` seconds. The animation of the last action
   * continues until the soldier gets another one.
   */
  protected playActions(
    soldier: RoleSpine | undefined,
    from: Point,
    actions: readonly SoldierAction[],
    elapsed: number,
  ): void {
    if (!soldier) return;
    const { node } = soldier;
    const sequence = tween(node);
    let [position, secondsToSkip] = [from, elapsed];
    for (const { seconds, animation, to = position, rotation = 0 } of actions) {
      const progress = seconds > 0 ? Math.min(1, secondsToSkip / seconds) : 0;
      secondsToSkip = Math.max(0, secondsToSkip - seconds);
      const [x, y] = [interpolate(position.x, to.x, progress), interpolate(position.y, to.y, progress)];
      const rotateNode = (ratio: number) => {
        node.angle = rotation * interpolate(progress, 1, ratio) ** 2;
      };
      position = to;
      if (progress === 1) continue;
      sequence
        .call(() => {
          node.setPosition(x, y);
          soldier.playAction(animation, true);
        })
        .to(seconds * (1 - progress), { x: to.x, y: to.y }, { onUpdate: (_, ratio) => rotateNode(ratio) });
    }
    this.startTween(sequence);
  }

  private startTween(sequence: Tween): void {
    this._twList.add(sequence);
    sequence.call(() => this._twList.delete(sequence)).start();
    // Runs the first step at once, so that the soldier is in the right position in the current frame.
    sequence.step(0);
  }
}

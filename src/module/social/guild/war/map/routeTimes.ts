import { TimerManager } from '#core/time/TimerManager';
import type { Point } from '#engine/scene/BaseNode';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import type { Route } from '#rules/guildWar/routeState';
import { phaseStartOf } from '#rules/guildWar/schedule';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarBattleStatus, GuildWarStartViewShowTime, RouteMap2Name } from '../GuildWarType';
import { EntityPos } from './mapPositions';

/** Walking speed of soldiers, in map units per second. */
export const MoveSpeed = 60;
/** Seconds for which a beaten soldier flies. */
export const FlyTime = 1.4;

export const getWalkTime = (from: Point, to: Point): number => Math.hypot(to.x - from.x, to.y - from.y) / MoveSpeed;

/**
 * Returns the number of seconds between the last duel on a route and the time when the route counts as finished. The
 * winner can still be walking at that time.
 */
export function getLeavingTime(routeKey: string, result: Result | undefined): number {
  const [ownStart, , ownFightPoint, otherFightPoint, , otherStart] = EntityPos[routeKey];
  const crossingTime = getWalkTime(ownFightPoint, otherFightPoint);
  if (result === Result.EBattleResultWin) return Math.max(crossingTime, getWalkTime(otherFightPoint, otherStart));
  if (result === Result.EBattleResultLose) return Math.max(crossingTime, getWalkTime(ownFightPoint, ownStart));
  return FlyTime;
}

export interface RouteState {
  readonly status: GuildWarBattleStatus;
  /**
   * Seconds since the battle started, since the soldiers met, or since their fight ended. `status` tells which of these
   * applies.
   */
  readonly elapsed: number;
}

/**
 * Returns the state of a route at the time `now`. The result doesn't depend on what the map has shown. `start` is the
 * start time of the battle.
 */
export function getRouteStateAt(route: Route, start: number, now: number): RouteState {
  const routeKey = RouteMap2Name[route.index ?? 0];
  const [startPoint, , fightPoint] = EntityPos[routeKey];
  const meetingTime = start + GuildWarStartViewShowTime + getWalkTime(startPoint, fightPoint);
  if (now < meetingTime) return { status: GuildWarBattleStatus.Start, elapsed: now - start };
  const lastDuelTime = Array.from(route.records ?? []).at(-1)?.battleDt ?? 0;
  const fightEndTime = Math.max(meetingTime, lastDuelTime);
  if (now < fightEndTime) return { status: GuildWarBattleStatus.Fighting, elapsed: now - meetingTime };
  const elapsed = now - fightEndTime;
  const isLeaving = elapsed < getLeavingTime(routeKey, route.result);
  return { status: isLeaving ? GuildWarBattleStatus.FightEnd : GuildWarBattleStatus.Waiting, elapsed };
}

/** Returns the current state of a route in the running round. */
export function getCurrentRouteState(route: Route): RouteState {
  const round = GuildWarModule.Ins.curRoundPhaseTiemInfo!;
  return getRouteStateAt(route, phaseStartOf(round, Status.Battle), TimerManager.Ins.getServerTime(false));
}

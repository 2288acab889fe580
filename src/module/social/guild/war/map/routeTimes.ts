import { TimerManager } from '#core/time/TimerManager';
import type { Point } from '#engine/scene/BaseNode';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { startOf } from '#rules/guildWar/schedule';
import type { Route } from '#rules/guildWar/step';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarBattleStatus, GuildWarStartViewShowTime, RouteMap2Name } from '../GuildWarType';
import { EntityPos } from './warPlaces';

/** Walking speed of soldiers, in map units per second. */
export const MoveSpeed = 60;
/** Seconds for which a beaten soldier flies. */
export const FlyTime = 1.4;

export const walkTime = (from: Point, to: Point): number => Math.hypot(to.x - from.x, to.y - from.y) / MoveSpeed;

/** Seconds after the last duel until a route counts as finished. The winner may still be walking. */
export function leavingTime(word: string, result: Result | undefined): number {
  const [own, , ownClash, otherClash, , other] = EntityPos[word];
  const between = walkTime(ownClash, otherClash);
  if (result === Result.EBattleResultWin) return Math.max(between, walkTime(otherClash, other));
  if (result === Result.EBattleResultLose) return Math.max(between, walkTime(ownClash, own));
  return FlyTime;
}

export interface RouteState {
  readonly status: GuildWarBattleStatus;
  /** Seconds since the soldiers started, met or parted, depending on `status`. */
  readonly late: number;
}

/**
 * Returns the state of a route at a given time, independent of what the map has shown. `start` is the start of the
 * battle.
 */
export function routeStateAt(route: Route, start: number, now: number): RouteState {
  const word = RouteMap2Name[route.index ?? 0];
  const [rest, , clash] = EntityPos[word];
  const arrival = start + GuildWarStartViewShowTime + walkTime(rest, clash);
  if (now < arrival) return { status: GuildWarBattleStatus.Start, late: now - start };
  const last = Array.from(route.records ?? []).at(-1)?.battleDt ?? 0;
  const end = Math.max(arrival, last);
  if (now < end) return { status: GuildWarBattleStatus.Fighting, late: now - arrival };
  const late = now - end;
  const isLeaving = late < leavingTime(word, route.result);
  return { status: isLeaving ? GuildWarBattleStatus.FightEnd : GuildWarBattleStatus.Waiting, late };
}

/** Returns the current state of a route in the running round. */
export function currentRouteState(route: Route): RouteState {
  const round = GuildWarModule.Ins.curRoundPhaseTiemInfo!;
  return routeStateAt(route, startOf(round, Status.Battle), TimerManager.Ins.getServerTime(false));
}

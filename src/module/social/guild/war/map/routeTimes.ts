import { TimerManager } from '#core/time/TimerManager';
import type { Point } from '#engine/scene/BaseNode';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { startOf } from '#rules/guildWar/schedule';
import type { Route } from '#rules/guildWar/step';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarBattleStatus, GuildWarStartViewShowTime, RouteMap2Name } from '../GuildWarType';
import { EntityPos } from './warPlaces';

/** How fast soldiers walk, in units of the map a second. */
export const MoveSpeed = 60;
/** Seconds for which a beaten soldier flies. */
export const FlyTime = 1.4;

export const walkTime = (from: Point, to: Point): number => Math.hypot(to.x - from.x, to.y - from.y) / MoveSpeed;

/** Seconds after which a route counts as left: the winner may still be on his way. */
export function leavingTime(word: string, result: Result | undefined): number {
  const [own, , ownClash, otherClash, , other] = EntityPos[word];
  const between = walkTime(ownClash, otherClash);
  if (result === Result.EBattleResultWin) return Math.max(between, walkTime(otherClash, other));
  if (result === Result.EBattleResultLose) return Math.max(between, walkTime(ownClash, own));
  return FlyTime;
}

export interface RouteMoment {
  readonly status: GuildWarBattleStatus;
  /** Seconds since the soldiers set out, clashed or parted. */
  readonly late: number;
}

/** How far a route is at a moment, whoever has watched it until then. `start` is when the battle began. */
export function momentOf(route: Route, start: number, now: number): RouteMoment {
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

/** How far a route of the running round is now. */
export function presentMoment(route: Route): RouteMoment {
  const round = GuildWarModule.Ins.curRoundPhaseTiemInfo!;
  return momentOf(route, startOf(round, Status.Battle), TimerManager.Ins.getServerTime(false));
}

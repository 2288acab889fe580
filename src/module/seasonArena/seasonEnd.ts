import { EntranceTimeLO } from '#config/tables/activity';
import { TimerManager } from '#core/time/TimerManager';
import { nextDay, SUNDAY, weekdayOf } from '#define/days';
import { DAY } from '#define/Time';
import { Json } from '#extension/collection/Json';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** Seconds until the season ends, at midnight after its last weekday; 0 between two seasons. */
export function getSecondsUntilSeasonEnd(): number {
  const now = TimerManager.Ins.getServerTime();
  const [[, , weekdays]] = Json.parse(EntranceTimeLO.get(Module.SeasonArena)?.timeConfig) ?? [[0, 0, [SUNDAY]]];
  return Math.max(0, nextDay(now) - now + DAY * (Math.max(...weekdays) - weekdayOf(now)));
}

import { EntranceTimeLO } from '#config/tables/activity';
import { TimerManager } from '#core/time/TimerManager';
import { DAY, HOUR, MINUTE } from '#define/Time';
import { Json } from '#extension/collection/Json';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

const SUNDAY = 7;

/** Seconds until the midnight that ends the last weekday of the season; 0 when that is over. */
export function untilSeasonEnd(): number {
  const now = new Date(TimerManager.Ins.getServerTime() * 1000);
  const [[, , weekdays]] = Json.parse(EntranceTimeLO.get(Module.SeasonArena)?.timeConfig) ?? [[0, 0, [SUNDAY]]];
  const days = Math.max(...weekdays) - (now.getDay() || SUNDAY);
  return Math.max(0, DAY * days + HOUR * (24 - now.getHours()) - MINUTE * now.getMinutes() - now.getSeconds());
}

import { TrialBossBossLO } from '#config/tables/challenge';
import { weekdayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { getOpeningHoursOn, isEntranceOpen } from './openingHours';

/** Returns the boss of a day; undefined if there is none. `day` is any time on that day. */
export const getTrialBossOn = (day: number): TrialBossBossLO | undefined =>
  getOpeningHoursOn(Module.TrialBoss, day).length ? TrialBossBossLO.get(weekdayOf(day)) : undefined;

/** Returns the boss that can be fought at a time; undefined while the entrance is closed. */
export const getTrialBossAt = (now: number): TrialBossBossLO | undefined =>
  isEntranceOpen(Module.TrialBoss, now) ? getTrialBossOn(now) : undefined;

import { TrialBossBossLO } from '#config/tables/challenge';
import { weekdayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { isEntranceOpen, openingHoursOn } from './openingHours';

/** Returns the boss of a day; undefined if there is none. `day` is any time on that day. */
export const trialBossOn = (day: number): TrialBossBossLO | undefined =>
  openingHoursOn(Module.TrialBoss, day).length ? TrialBossBossLO.get(weekdayOf(day)) : undefined;

/** Returns the boss that can be fought at a time; undefined while the entrance is closed. */
export const trialBossAt = (now: number): TrialBossBossLO | undefined =>
  isEntranceOpen(Module.TrialBoss, now) ? trialBossOn(now) : undefined;

import { TrialBossBossLO } from '#config/tables/challenge';
import { weekdayOf } from '#define/days';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { hoursOn, isEntranceOpen } from './openingHours';

/** The field boss of the day that a moment lies in; nothing on a day without one. */
export const trialBossOn = (day: number): TrialBossBossLO | undefined =>
  hoursOn(Module.TrialBoss, day).length ? TrialBossBossLO.get(weekdayOf(day)) : undefined;

/** Who can be fought at a moment. */
export const trialBossAt = (now: number): TrialBossBossLO | undefined =>
  isEntranceOpen(Module.TrialBoss, now) ? trialBossOn(now) : undefined;

import { addGuildExp } from '#config/guild/experience';
import { dayOf } from '#define/days';
import type { Guild } from './guilds';

/** Number of days for which the experience earned by a guild is stored. */
const ACTIVITY_DAYS = 7;

export function earnGuildExp(guild: Guild, exp: number, time: number): void {
  const day = dayOf(time);
  const recentDays = Object.entries(guild.earned).filter(([each]) => Number(each) > day - ACTIVITY_DAYS);
  const earned = { ...Object.fromEntries(recentDays), [day]: (guild.earned[day] ?? 0) + exp };
  Object.assign(guild, addGuildExp(guild, exp), { earned });
}

/** Returns the experience that the members have earned for the guild within a week. */
export const recentExpOf = ({ earned }: Guild, now: number): number =>
  Object.entries(earned)
    .filter(([day]) => Number(day) > dayOf(now) - ACTIVITY_DAYS)
    .reduce((sum, [, exp]) => sum + exp, 0);

import type { IEntityDataLoader } from '#config/schema/entities';
import { ActivityTaskLO } from '#config/tables/activity';
import { TimerManager } from '#core/time/TimerManager';
import type { REWARD_STATUS } from '#define/Reward';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import {
  daysOf,
  findClaimableDay,
  getSignInLength,
  type SignIn,
  type SignInCode,
  statusOfDay,
} from '#rules/activities/signIns';
import { rewardsOf } from '#rules/activities/tasks';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { ActivityModule } from '../common/ActivityModule';

/** A day of a sign-in, with the data that the view shows. */
export interface SignInDay {
  readonly day: number;
  readonly status: REWARD_STATUS;
  readonly rewards: readonly IEntityDataLoader[];
}

/** Returns the days in the order of the activity's config, or the default days if the config lists none. */
function configuredDaysOf(code: SignInCode): readonly ActivityTaskLO[] {
  const listedDays = code === Code.DailySignIn ? [] : (ActivityModule.Ins.getInfo(code)?.config?.[1] ?? []);
  const rows = listedDays.flatMap(([day]) => ActivityTaskLO.get(Number(day)) ?? []);
  return rows.length ? rows : daysOf(code);
}

export function signInOf(code: SignInCode): SignIn {
  const { tasks, extra } = ActivityModule.Ins.getData(code) ?? { tasks: [] };
  const { startDt } = ActivityModule.Ins.getInfo(code) ?? {};
  const dayOfRun = startDt ? Math.floor((TimerManager.Ins.getServerTime() - startDt) / DAY) + 1 : 0;
  return { code, days: configuredDaysOf(code), day: Math.min(getSignInLength(code), extra?.day ?? dayOfRun), tasks };
}

export function signInDays(code: SignInCode): SignInDay[] {
  const signIn = signInOf(code);
  return signIn.days.map((row, i) => ({
    day: i + 1,
    status: statusOfDay(signIn, i + 1),
    rewards: rewardsOf(row).flatMap(
      ([type, item, num]) => EntityDataLoader.Ins.getDataLoader({ type, code: item, num }) ?? [],
    ),
  }));
}

/** Returns the day that the button claims, or undefined if there is none. */
export const claimableDayOf = (code: SignInCode): number | undefined => findClaimableDay(signInOf(code));

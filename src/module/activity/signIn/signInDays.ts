import type { IEntityDataLoader } from '#config/schema/entities';
import type { REWARD_STATUS } from '#define/Reward';
import { daysOf, findClaimable, type SignInCode, type SignInData, statusOfDay } from '#rules/activities/signIns';
import { rewardsOf } from '#rules/activities/tasks';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { ActivityModule } from '../common/ActivityModule';

/** A day of a sign-in, as its picture shows it. */
export interface SignInDay {
  readonly day: number;
  readonly status: REWARD_STATUS;
  readonly rewards: readonly IEntityDataLoader[];
}

const NO_DATA: SignInData = { day: 0, tasks: [] };

/** A server may leave out what is empty. */
export const dataOf = (code: SignInCode): SignInData => ({ ...NO_DATA, ...ActivityModule.Ins.getData(code) });

export const signInDays = (code: SignInCode): SignInDay[] =>
  daysOf(code).map((row, i) => ({
    day: i + 1,
    status: statusOfDay(code, dataOf(code), i + 1),
    rewards: rewardsOf(row).flatMap(
      ([type, item, num]) => EntityDataLoader.Ins.getDataLoader({ type, code: item, num }) ?? [],
    ),
  }));

/** The day whose reward a tap on the button takes. */
export const claimableDay = (code: SignInCode): number | undefined => findClaimable(code, dataOf(code));

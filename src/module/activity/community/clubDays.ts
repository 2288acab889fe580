/*
 * Turns the community activity's tasks into the days of the sign-in. Nothing is cached here, so
 * each call reads the current data of `ActivityModule`; while that has no tasks, there are no days
 * and no visit.
 */
import { ActivityTaskLO } from '#config/tables/activity';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { clubDayOf, FIRST_CLUB_TASK } from '#rules/activities/community';
import { rewardsOf, statusOf, taskCode } from '#rules/activities/tasks';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { ActivityModule } from '../common/ActivityModule';
import type { SignInDay } from '../signIn/signInDays';

interface ClubDay extends SignInDay {
  readonly code: number;
}

const tasks = () => ActivityModule.Ins.getData(Code.GameCommunityTask)?.tasks ?? [];

/** Today: the first task of the day says so. */
export const hasVisitedClub = (): boolean =>
  tasks().some(({ code, key = 0 }) => code === taskCode(Code.GameCommunityTask, FIRST_CLUB_TASK + 1) && key > 0);

/** The days of the community's sign-in, as their socks show them. */
export const clubDays = (): ClubDay[] =>
  tasks().flatMap((task): ClubDay[] => {
    // Tasks that don't belong to a sign-in day, and tasks without a row in the table, add no
    // entry.
    const day = clubDayOf(task.code);
    const row = ActivityTaskLO.get(task.code);
    if (!day || !row) return [];
    // A reward without a data loader is left out, but its day stays.
    const rewards = rewardsOf(row).flatMap(
      ([type, item, num]) => EntityDataLoader.Ins.getDataLoader({ type, code: item, num }) ?? [],
    );
    return [{ code: task.code, day, status: statusOf(task), rewards }];
  });

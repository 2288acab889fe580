/*
 * Reads the tasks of the game club activity and derives two things from them: whether today's
 * visit has been counted, and the list of sign-in days.
 */
import { ActivityTaskLO } from '#config/tables/activity';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { LAST_SIGN_IN_POSITION, signInDayOf } from '#rules/activities/community';
import { rewardsOf, statusOf, toTaskCode } from '#rules/activities/tasks';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { ActivityModule } from '../common/ActivityModule';
import type { SignInDay } from '../signIn/signInDays';

interface ClubDay extends SignInDay {
  readonly code: number;
}

/**
 * Returns an empty list while the activity has no data, so `hasVisitedClub` is then false and
 * `getClubDays` is empty.
 */
const getClubTasks = () => ActivityModule.Ins.getData(Code.GameCommunityTask)?.tasks ?? [];

/** Whether the player has visited the game club today. The first daily task counts the visits. */
export const hasVisitedClub = (): boolean =>
  getClubTasks().some(
    ({ code, key = 0 }) => code === toTaskCode(Code.GameCommunityTask, LAST_SIGN_IN_POSITION + 1) && key > 0,
  );

/** Days of the community's sign-in, with status and rewards. */
export const getClubDays = (): ClubDay[] =>
  getClubTasks().flatMap((task): ClubDay[] => {
    // The activity mixes sign-in days with daily tasks. A task that isn't a sign-in day, or has no
    // row in the table, is dropped by the empty list.
    const day = signInDayOf(task.code);
    const row = ActivityTaskLO.get(task.code);
    if (!day || !row) return [];
    const rewards = rewardsOf(row).flatMap(
      ([type, item, num]) => EntityDataLoader.Ins.getDataLoader({ type, code: item, num }) ?? [],
    );
    return [{ code: task.code, day, status: statusOf(task), rewards }];
  });

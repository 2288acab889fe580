import { dayOf } from '#define/days';
import { MINUTE } from '#define/Time';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import {
  COMMUNITY_ACTIVITIES,
  type CommunityCode,
  countReportedTotal,
  type ReportedTotal,
  SIGN_IN_DAYS,
  signInDayOf,
} from '#rules/activities/community';
import { type ActivityTask, isClaimable, tasksOf } from '#rules/activities/tasks';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { type PlayerRun, type RequestArgs, registerActivity } from '#sandbox/features/activity/registerActivity';
import { requireClaimableTask, rewardOf } from './requireClaimableTask';

/** Player's state in the community activities that isn't reset at the end of a day. */
const communityState = playerState('community', () => ({
  /** Last total that the client has reported, by `TaskSubType`, and the day number of this report. */
  heard: {} as Record<number, { total: number; day: number }>,
  /** Number of sign-in days in the current round of rewards. */
  days: 0,
  /** Sign-in days whose rewards were claimed in the current round. */
  takenDays: [] as number[],
}));

interface CommunityDay {
  /**
   * Time at which the day began for this player, in epoch seconds. The client can't report more streaming time than has
   * passed since then.
   */
  readonly since: number;
  /** Today's progress, by `TaskSubType`. */
  readonly done: Record<number, number>;
  /** Codes of the tasks whose rewards were claimed. */
  readonly taken: number[];
}

function taskRecordsOf(
  player: Player,
  code: CommunityCode,
  { today }: PlayerRun<object, CommunityDay>,
): ActivityTask[] {
  const { days, takenDays } = communityState(player);
  return tasksOf(code).map((row) => {
    const day = signInDayOf(row.code);
    return day
      ? { code: row.code, key: days, isTarget: takenDays.includes(day) }
      : { code: row.code, key: today.done[row.taskSubType] ?? 0, isTarget: today.taken.includes(row.code) };
  });
}

/** Adds a sign-in day. If the rewards of all days were claimed, starts again from the first day. */
function addSignInDay(player: Player): void {
  const state = communityState(player);
  if (state.takenDays.length === SIGN_IN_DAYS) Object.assign(state, { days: 0, takenDays: [] });
  state.days = Math.min(SIGN_IN_DAYS, state.days + 1);
}

function countTotal(
  player: Player,
  { today: { since, done } }: PlayerRun<object, CommunityDay>,
  report: ReportedTotal,
): void {
  const [taskType] = report;
  const { heard: lastReports } = communityState(player);
  const countBefore = done[taskType] ?? 0;
  const maxIncrease =
    taskType === TaskSubType.LiveStateDuration ? Math.floor((player.now - since) / MINUTE) - countBefore : undefined;
  const { increase, lastReport: newReport } = countReportedTotal(
    report,
    dayOf(player.now),
    lastReports[taskType],
    maxIncrease,
  );
  lastReports[taskType] = newReport;
  done[taskType] = countBefore + increase;
  if (taskType === TaskSubType.ActivityGameCommunitySignIn && increase > 0) addSignInDay(player);
}

/** Returns the valid totals that the client has reported for this activity's tasks. */
function readTotals(code: CommunityCode, { totals }: RequestArgs): ReportedTotal[] {
  const countedTaskTypes = tasksOf(code).map(({ taskSubType }) => taskSubType);
  const isTotal = (entry: unknown): entry is ReportedTotal =>
    Array.isArray(entry) && countedTaskTypes.includes(entry[0]) && Number.isSafeInteger(entry[1]) && entry[1] >= 0;
  return Array.isArray(totals) ? totals.filter(isTotal) : [];
}

for (const code of COMMUNITY_ACTIVITIES) {
  registerActivity({
    code,
    today: (player): CommunityDay => ({ since: player.now, done: {}, taken: [] }),
    dataOf: (player, run) => ({ tasks: taskRecordsOf(player, code, run) }),
    operate(player, run, args) {
      for (const report of readTotals(code, args)) countTotal(player, run, report);
      return {};
    },
    claim(player, run, { id }) {
      const task = requireClaimableTask(taskRecordsOf(player, code, run), id);
      const day = signInDayOf(task.code);
      if (day) communityState(player).takenDays.push(day);
      else run.today.taken.push(task.code);
      return rewardOf(task);
    },
    /**
     * Pays unclaimed rewards at the end of the day. Sign-in days are left out, because they can still be claimed later.
     */
    settle: (player, run) =>
      taskRecordsOf(player, code, run)
        .filter((task) => isClaimable(task) && !signInDayOf(task.code))
        .flatMap(rewardOf),
  });
}

/*
 * Builds the state of a sign-in activity from a single number, the count of claimed days.
 * `runSignIn` derives the flags of the days, the progress of their tasks and the current day from
 * it, then starts the activity. The samples differ only in the activity code and the default
 * count.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { daysOf, type SignInCode, type SignInData, tasksOfDay } from '#rules/activities/signIns';
import { targetOf } from '#rules/activities/tasks';
import type { ConfigOf } from '#rules/activities/types';
import { runActivity } from '../activities';
import type { Samples } from '../views';

/** `view=ActView12?taken=5` sets the number of days that are already claimed. The next day can be claimed. */
const runSignIn =
  (code: SignInCode, defaultClaimedDays: number) =>
  (urlParams = new URLSearchParams()) => {
    const claimedDays = Number(urlParams.get('taken') ?? defaultClaimedDays);
    // With `taken=5`, the indexes 0 to 4 are claimed, which are the days 1 to 5.
    const days = daysOf(code).map((row, i) => ({ code: row.code, targeted: i < claimedDays }));
    // `<=` includes the day after the last claimed one, so its tasks are complete as well. Tasks
    // of later days have their index within the day as progress: 0, 1, 2 and so on.
    const tasks = days.flatMap((_, i) =>
      tasksOfDay(code, i + 1).map((row, index) => ({
        code: row.code,
        key: i <= claimedDays ? targetOf(row)[0] : index,
      })),
    );
    const data: SignInData = { tasks: [...days, ...tasks], extra: { day: claimedDays + 1 } };
    const config = ['', ['每天来签到一次，就能拿走一只袜子里的奖励。']] as unknown as ConfigOf<SignInCode>;
    return runActivity<SignInCode>(code, { data, config });
  };

export default {
  ActView8: runSignIn(Code.DailySignIn, 10),
  ActView12: runSignIn(Code.SevenLoginDay, 3),
  ActView68: runSignIn(Code.DailyLogin, 3),
  ActView333: runSignIn(Code.NewSignIn, 3),
  ActView336: runSignIn(Code.HalloweenSignIn, 3),
  ActView10336: runSignIn(Code.DoubleElevenSignIn, 2),
} satisfies Samples;

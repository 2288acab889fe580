/*
 * Runs all sign-in activities with one set of rules. The stored state holds only visits and
 * claimed days; signInOf turns it into the view on which data, claims and settling are based.
 * Activities with tasks follow the day of the run, while the others follow the number of visits,
 * which the listener for new days raises. A claim takes every available day at once, and the
 * open-ended activities end with their last claim.
 */
import { dayOf } from '#define/days';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import {
  daysOf,
  getSignInLength,
  SIGN_INS,
  type SignIn,
  type SignInCode,
  type SignInData,
  statusOfDay,
  TASK_SIGN_INS,
  VISIT_SIGN_INS,
} from '#rules/activities/signIns';
import { rewardsOf, targetOf, tasksOf, toTaskCode } from '#rules/activities/tasks';
import type { ConfigOf } from '#rules/activities/types';
import { progressOf } from '#sandbox/common/taskProgress';
import type { EntityTriple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { type PlayerRun, registerActivity } from '#sandbox/features/activity/registerActivity';
import { endActivityRun, runOf } from '#sandbox/features/activity/runs';

interface SignInState {
  /** Number of days on which the player has signed in. */
  visits: number;
  /** Number of the last day that was counted, so that each day counts only once. */
  lastDay: number;
  /** Days whose rewards were claimed. */
  readonly taken: number[];
}

/** Sign-in activities that don't end until the player has claimed the rewards of all days. */
const OPEN_ENDED_SIGN_INS: readonly Code[] = [Code.SevenLoginDay, Code.NewSignIn, Code.DailySignIn];

/**
 * The player reads here that each daily sign-in gives the reward from one sock, that missed days
 * aren't lost, and that the activity starts again after 30 days.
 */
const HELP_TEXTS = ['1. 每天来签到一次，就能拿走一只袜子里的奖励。', '2. 漏签不会作废，签满30天重新开始。'];

const hasTasks = (code: SignInCode): boolean => TASK_SIGN_INS.some((each) => each === code);

/** Returns the player's state in a sign-in activity. */
export function signInOf(player: Player, code: SignInCode, run: PlayerRun): SignIn {
  const { day, state, sums } = run as PlayerRun<SignInState>;
  const days = daysOf(code);
  const tasks = tasksOf(code).map((row) => {
    // The list holds rows for days and rows for tasks. indexOf compares by identity and gives -1
    // for a task, so position 0 means that the row is a task and needs its progress instead of a
    // claimed mark.
    const position = days.indexOf(row) + 1;
    if (position > 0) return { code: row.code, targeted: state.taken.includes(position) };
    return { code: row.code, key: progressOf(player, sums, row.taskSubType, targetOf(row)) };
  });
  // Visits can go on after the last day while rewards are still unclaimed, so the day is capped.
  // With 7 days and 9 visits, the result is 7.
  return { code, days, day: Math.min(days.length, hasTasks(code) ? day : state.visits), tasks };
}

/**
 * Days count from 1 and rows from 0.
 */
const rewardOf = (code: SignInCode, day: number): readonly EntityTriple[] => rewardsOf(daysOf(code)[day - 1]);

/** Returns the days whose rewards the player can claim now. */
function getClaimableDays(player: Player, code: SignInCode, run: PlayerRun<SignInState>): number[] {
  const signIn = signInOf(player, code, run);
  const days = signIn.days.map((_, i) => i + 1);
  return days.filter((day) => statusOfDay(signIn, day) === REWARD_STATUS.AVAILABLE);
}

/**
 * The monthly activity has its list of days first and the help texts second. The others have an
 * empty text first and the days second.
 */
function configOf(code: SignInCode) {
  const days = Array.from({ length: getSignInLength(code) }, (_, i) => [toTaskCode(code, i + 1)] as const);
  return (code === Code.DailySignIn ? [days, HELP_TEXTS] : ['', days]) as ConfigOf<SignInCode>;
}

for (const code of SIGN_INS) {
  registerActivity({
    code,
    config: configOf(code),
    // The day on which the run starts is already the first visit. Storing it as the last counted
    // day keeps a later event on the same day from counting it again.
    state: (player): SignInState => ({ visits: 1, lastDay: dayOf(player.now), taken: [] }),
    dataOf(player, run): SignInData {
      const { day, tasks } = signInOf(player, code, run);
      return { tasks, extra: { day } };
    },
    /** Claims the given day and all other available days. */
    claim(player, run, { day }) {
      if (typeof day !== 'number') throw new RequestError(ActivityError.NoSuchEntry);
      const status = statusOfDay(signInOf(player, code, run), day);
      if (status === REWARD_STATUS.RECEIVED) throw new RequestError(ActivityError.Taken);
      if (status !== REWARD_STATUS.AVAILABLE) throw new RequestError(ActivityError.NotReached);
      // Must be computed before the days are marked as taken, because afterwards none of them
      // would be available.
      const dueDays = getClaimableDays(player, code, run);
      run.state.taken.push(...dueDays);
      // Each day enters the list only once, so its length equals the number of days exactly when
      // everything is claimed. The rewards below come from the days collected above and don't need
      // the run any more.
      if (OPEN_ENDED_SIGN_INS.includes(code) && run.state.taken.length === getSignInLength(code))
        endActivityRun(player, code);
      return dueDays.flatMap((each) => rewardOf(code, each));
    },
    // Pays only the days that are available at the end. Days that were never reached are lost.
    settle: (player, run) => getClaimableDays(player, code, run).flatMap((day) => rewardOf(code, day)),
  });
}

onPlayerEvent('dayStart', (player) => {
  const today = dayOf(player.now);
  for (const code of VISIT_SIGN_INS) {
    const state = runOf(player, code)?.state as SignInState | undefined;
    // Skips activities that aren't running and days that were already counted. Sign-ins on days
    // 10, 10 and 14 add one visit for day 10 and one for day 14, so gaps cost nothing.
    if (!state || state.lastDay === today) continue;
    state.visits++;
    state.lastDay = today;
  }
});

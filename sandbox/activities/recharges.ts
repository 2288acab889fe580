/*
 * Rewards players for what they pay while an activity run lasts. Three activities share the same
 * claim and settle rules: two compare the amount paid in the run with their goals, and the third
 * compares the number of days with a payment. The run's state holds the total at the start and the
 * claimed ids, so the paid amount is derived and not stored. Day counts can't be derived that way,
 * so a progress listener keeps them in the run's state.
 */
import { dayOf } from '#define/days';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { getCurrentStageRows } from '#rules/activities/recharges';
import { onProgress } from '#sandbox/common/taskProgress';
import type { EntityTriple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { getPurchaseCounts } from '#sandbox/features/activity/offers';
import {
  contentOf,
  type PlayerRun,
  type RequestArgs,
  registerActivity,
  rowsOf,
} from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { totalPaidBy } from '#sandbox/features/payment/totalPaidBy';

interface RechargeState {
  /** Total of the player's payments before the run, in yuan. */
  readonly before: number;
  /** Ids of the goals whose rewards were claimed. */
  readonly claimed: number[];
}

type PaymentGoal = readonly [id: number, needed: number, rewards: readonly EntityTriple[], ...more: unknown[]];

/**
 * Remembers the player's total at the start of the run, because only the growth since then counts.
 * With 100 yuan paid before the run and 130 in total now, the amount paid in the run is 30.
 */
const createRechargeState = (player: Player): RechargeState => ({ before: totalPaidBy(player), claimed: [] });
const getAmountPaidInRun = (player: Player, { state }: PlayerRun<RechargeState>): number =>
  totalPaidBy(player) - state.before;

/** Returns the functions `claim` and `settle` for activities that reward payments. */
function createPaymentGoalRules<S extends RechargeState>(
  goals: (run: PlayerRun<S>) => readonly PaymentGoal[],
  reachedAmount: (player: Player, run: PlayerRun<S>) => number,
) {
  // Computed anew on each call, because both the list of goals and the claimed ids can change
  // after a claim.
  const claimableGoals = (player: Player, run: PlayerRun<S>) =>
    goals(run).filter(
      ([id, requiredAmount]) => reachedAmount(player, run) >= requiredAmount && !run.state.claimed.includes(id),
    );
  return {
    // Takes the goal's id from `code`, or from `id` if the request has no `code`. An unknown goal,
    // a claimed one and one that isn't reached yet all end in the same NotReached error, because
    // none of them is in the claimable list.
    claim(player: Player, run: PlayerRun<S>, { id, code = id }: RequestArgs): readonly EntityTriple[] {
      const claimable = claimableGoals(player, run).find((goal) => goal[0] === code);
      if (!claimable) throw new RequestError(ActivityError.NotReached);
      // Marks the goal before its rewards are handed back, so a repeated request no longer finds
      // it.
      run.state.claimed.push(claimable[0]);
      return claimable[2];
    },
    settle(player: Player, run: PlayerRun<S>): readonly EntityTriple[] {
      const allRewards: EntityTriple[] = [];
      // Claiming all rewards of one group of goals can unlock the next group, so the loop looks for claimable rewards
      // again.
      for (let claimable = claimableGoals(player, run); claimable.length > 0; claimable = claimableGoals(player, run)) {
        // The list is a finished copy from before the claims, so adding ids inside this loop
        // doesn't disturb it. The added ids drop out of the next list, which is what lets the
        // outer loop end.
        for (const [id, , rewards] of claimable) {
          run.state.claimed.push(id);
          allRewards.push(...rewards);
        }
      }
      return allRewards;
    },
  };
}

registerActivity({
  code: Code.WishGifts,
  state: createRechargeState,
  dataOf: (player, run) => ({
    giftTargeted: getPurchaseCounts(player, Code.WishGifts).map(({ code, times }) => [code, times] as const),
    amount: getAmountPaidInRun(player, run),
    rechargeTargeted: run.state.claimed,
  }),
  offers: () => rowsOf(Code.WishGifts)[0].map(([key, goods, rewards, most]) => ({ key, goods, rewards, most })),
  // The amount of a payment goal is also its id.
  ...createPaymentGoalRules(
    () => rowsOf(Code.WishGifts)[1].map(([amount, rewards]) => [amount, amount, rewards]),
    getAmountPaidInRun,
  ),
});

/** Returns the rewards for a run. There are several lists of rewards, which the runs use in turn. */
function rewardCycleOf({ startDt }: PlayerRun) {
  const [, cycles] = rowsOf(Code.OpenServerRecharge);
  // Runs that start within the same block of 21 days use the same list. A run that starts on day
  // 45 gives floor(45 / 21) = 2, and with three lists this picks index 2, the last one. The
  // remainder keeps the index within the lists however late the run starts.
  return cycles[Math.floor(dayOf(startDt) / 21) % cycles.length];
}

registerActivity({
  code: Code.OpenServerRecharge,
  state: createRechargeState,
  // The claimed ids travel as a JSON string here, while the other two activities send them as an
  // array.
  dataOf: (player, run) => ({
    amount: getAmountPaidInRun(player, run),
    targeted: JSON.stringify(run.state.claimed),
    curCycle: rewardCycleOf(run)[0],
  }),
  ...createPaymentGoalRules((run) => getCurrentStageRows(rewardCycleOf(run)[1], run.state.claimed), getAmountPaidInRun),
});

/**
 * Extends the common state with a count of days on which the player paid. The claim rules compare
 * this count with the goals, so the needed value of a goal means days here and not yuan.
 */
interface PaidDaysState extends RechargeState {
  days: number;
  lastDay: number;
}

registerActivity({
  code: Code.RechargeTargetDay,
  state: (player): PaidDaysState => ({ ...createRechargeState(player), days: 0, lastDay: 0 }),
  dataOf: (_player, { state }) => ({ day: state.days, targeted: state.claimed }),
  ...createPaymentGoalRules<PaidDaysState>(
    () => contentOf(Code.RechargeTargetDay)[1],
    (_player, { state }) => state.days,
  ),
});

// Counts a day at its first payment and ignores further payments on that day. Payments on days
// 100, 100 and 103 give a count of 2, so the days needn't be consecutive.
onProgress(TaskSubType.RechargeMoney, (player) => {
  const run = runOf(player, Code.RechargeTargetDay) as PlayerRun<PaidDaysState> | undefined;
  const today = dayOf(player.now);
  // Payments made while the player has no run of this activity leave nothing behind.
  if (!run || run.state.lastDay === today) return;
  run.state.lastDay = today;
  run.state.days++;
});

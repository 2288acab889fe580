import { dayOf } from '#define/days';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { rowsOfStage } from '#rules/activities/recharges';
import { onProgress } from '#sandbox/common/taskProgress';
import type { Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { type Args, activity, contentOf, type PlayerRun, rowsOf } from '#sandbox/features/activity/activity';
import { purchaseCounts } from '#sandbox/features/activity/offers';
import { runOf } from '#sandbox/features/activity/runs';
import { paidBy } from '#sandbox/features/payment/paidBy';

interface Paid {
  /** Total of the player's payments before the run, in 元. */
  readonly before: number;
  /** Ids of the goals whose rewards were claimed. */
  readonly claimed: number[];
}

type Goal = readonly [id: number, needed: number, rewards: readonly Triple[], ...more: unknown[]];

const begin = (player: Player): Paid => ({ before: paidBy(player), claimed: [] });
const paidIn = (player: Player, { state }: PlayerRun<Paid>): number => paidBy(player) - state.before;

/** Claiming and final payout for activities that reward payments. */
function rewarding<S extends Paid>(
  goals: (run: PlayerRun<S>) => readonly Goal[],
  reached: (player: Player, run: PlayerRun<S>) => number,
) {
  const dueOf = (player: Player, run: PlayerRun<S>) =>
    goals(run).filter(([id, needed]) => reached(player, run) >= needed && !run.state.claimed.includes(id));
  return {
    claim(player: Player, run: PlayerRun<S>, { id, code = id }: Args): readonly Triple[] {
      const due = dueOf(player, run).find((goal) => goal[0] === code);
      if (!due) throw new RequestError(ActivityError.NotReached);
      run.state.claimed.push(due[0]);
      return due[2];
    },
    settle(player: Player, run: PlayerRun<S>): readonly Triple[] {
      const all: Triple[] = [];
      // Claiming all rewards of one stage can unlock the next stage.
      for (let due = dueOf(player, run); due.length > 0; due = dueOf(player, run)) {
        for (const [id, , rewards] of due) {
          run.state.claimed.push(id);
          all.push(...rewards);
        }
      }
      return all;
    },
  };
}

activity({
  code: Code.WishGifts,
  state: begin,
  dataOf: (player, run) => ({
    giftTargeted: purchaseCounts(player, Code.WishGifts).map(({ code, times }) => [code, times] as const),
    amount: paidIn(player, run),
    rechargeTargeted: run.state.claimed,
  }),
  offers: () => rowsOf(Code.WishGifts)[0].map(([key, goods, rewards, most]) => ({ key, goods, rewards, most })),
  // The amount of a goal is also its id.
  ...rewarding(() => rowsOf(Code.WishGifts)[1].map(([amount, rewards]) => [amount, amount, rewards]), paidIn),
});

/** Cycle of rewards for a run. Each run uses the next one. */
function cycleOf({ startDt }: PlayerRun) {
  const [, cycles] = rowsOf(Code.OpenServerRecharge);
  return cycles[Math.floor(dayOf(startDt) / 21) % cycles.length];
}

activity({
  code: Code.OpenServerRecharge,
  state: begin,
  dataOf: (player, run) => ({
    amount: paidIn(player, run),
    targeted: JSON.stringify(run.state.claimed),
    curCycle: cycleOf(run)[0],
  }),
  ...rewarding((run) => rowsOfStage(cycleOf(run)[1], run.state.claimed), paidIn),
});

interface PaidDays extends Paid {
  days: number;
  lastDay: number;
}

activity({
  code: Code.RechargeTargetDay,
  state: (player): PaidDays => ({ ...begin(player), days: 0, lastDay: 0 }),
  dataOf: (_player, { state }) => ({ day: state.days, targeted: state.claimed }),
  ...rewarding<PaidDays>(
    () => contentOf(Code.RechargeTargetDay)[1],
    (_player, { state }) => state.days,
  ),
});

onProgress(TaskSubType.RechargeMoney, (player) => {
  const run = runOf(player, Code.RechargeTargetDay) as PlayerRun<PaidDays> | undefined;
  const today = dayOf(player.now);
  if (!run || run.state.lastDay === today) return;
  run.state.lastDay = today;
  run.state.days++;
});

import { getLatestPossibleDay } from '#define/days';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type FirstRechargeDay, getFirstRechargeRewards } from '#rules/activities/firstRecharge';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { type PlayerRun, registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { beforeRunUpdate, endActivityRun, getPersonalRun, runOf } from '#sandbox/features/activity/runs';
import { homeOffersOf } from './homeOffers';

const CODE = Code.Newfirstrecharge;

/** Code of the gift that the player buys. It gives one reward on each of three days. */
export const FIRST_RECHARGE_GIFT = 1;

interface FirstRechargeState {
  /** Time of the purchase in epoch seconds, or 0. */
  dt: number;
  readonly taken: number[];
}

function dataOf(player: Player, { state: { dt, taken } }: PlayerRun<FirstRechargeState>) {
  const [oneisget, twoisget, threeisget] = [1, 2, 3].map((day) => taken.includes(day));
  const isQuiet = homeOffersOf(player, CODE).some((gift) => gift.isQuiet);
  return { lDt: dt, oneisget, twoisget, threeisget, extra: { isQuiet } };
}

const rewardDaysOf = (player: Player, run: PlayerRun<FirstRechargeState>): FirstRechargeDay[] =>
  getFirstRechargeRewards(rowsOf(CODE), dataOf(player, run), getLatestPossibleDay(run.state.dt, player.now));

registerActivity({
  code: CODE,
  state: (): FirstRechargeState => ({ dt: 0, taken: [] }),
  dataOf,
  offers: (_player, { state }) => [
    {
      key: FIRST_RECHARGE_GIFT,
      goods: rowsOf(CODE)[0],
      rewards: [],
      most: 1,
      sold(player) {
        state.dt = player.now;
      },
    },
  ],
  claim(player, run, { day }) {
    const rewardDay = rewardDaysOf(player, run).find((each) => each.day === day);
    if (!rewardDay) throw new RequestError(ActivityError.NoSuchEntry);
    if (rewardDay.isReceive) throw new RequestError(ActivityError.Taken);
    if (!rewardDay.isCanReceive) throw new RequestError(ActivityError.NotReached);
    run.state.taken.push(rewardDay.day);
    if (run.state.taken.length === 3) endActivityRun(player, CODE);
    return rewardDay.rewards;
  },
  /**
   * Returns all unclaimed rewards when the activity ends, even those of later days, because the player has paid for
   * them.
   */
  settle: (player, run) =>
    run.state.dt ? rewardDaysOf(player, run).flatMap(({ isReceive, rewards }) => (isReceive ? [] : rewards)) : [],
});

/**
 * Ends the career gift's activity together with the first recharge's activity, because only players who bought the
 * first recharge can get the career gift.
 */
beforeRunUpdate((player) => {
  const run = getPersonalRun(player, CODE);
  if (run) endActivityRun(player, Code.CareerGift, run.endDt);
});

/** Whether the player has bought the first recharge and its activity is still running. */
export function hasFirstRecharge(player: Player): boolean {
  const state = runOf(player, CODE)?.state as FirstRechargeState | undefined;
  return state !== undefined && state.dt > 0;
}

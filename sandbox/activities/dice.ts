/*
 * Runs a board game in which dice move the player around a ring of cells. A throw is paid for,
 * advances the position, counts completed laps and grants rewards from the cells it lands on. Lap
 * prizes are claimed separately, and those left over are paid when the run is settled. Position,
 * laps and claimed prizes sit in the run's state, which is also sent to the client as it is.
 */
import { scaleAmounts } from '#config/growth/costs';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { BOARD_STONES, getCurrentLapPrize, THROW_COUNTS } from '#rules/activities/dice';
import type { ConfigOf } from '#rules/activities/types';
import { pickRandom } from '#sandbox/common/pickRandom';
import { grant, pay } from '#sandbox/common/trade';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { scaleFood } from '#sandbox/features/activity/scaleFood';
import { addDailyBoxRewards } from '#sandbox/features/tasks/task';

const CODE = Code.DiceBoard;
const DIE_FACES = 6;

registerActivity({
  code: CODE,
  state: () => ({ id: 0, round: 0, targeted: [] as number[] }),
  config(player): ConfigOf<typeof CODE> {
    // Food in the cells is scaled for the player here for display. A throw picks from the unscaled
    // rows and scales the result once, when it is granted.
    const [cells, ...others] = rowsOf(CODE);
    return [cells.map(([cell, rewards, building]) => [cell, scaleFood(player, rewards), building]), ...others];
  },
  dataOf: (_player, { state }) => state,

  operate(player, { state }, { times: num }) {
    // Accepts just the listed numbers of throws, so a missing, fractional or negative count is
    // refused before anything is paid.
    const count = THROW_COUNTS.find((each) => each === num);
    if (!count) throw new RequestError(ActivityError.NoSuchEntry);
    const [cells, cost] = rowsOf(CODE);
    const clientCost = pay(player, scaleAmounts(cost, count));
    const steps = Array.from({ length: count }, () => 1 + Math.floor(DIE_FACES * Math.random()));
    const rewards = steps.flatMap((step) => {
      // Each die starts from the cell where the previous one ended. From the second-last cell a 5
      // passes the end, adds a lap and stops at index 3; landing exactly on the end gives index 0
      // and also counts as a lap.
      const newPosition = state.id + step;
      if (newPosition >= BOARD_STONES.length) state.round++;
      state.id = newPosition % BOARD_STONES.length;
      const cell = cells.find(([id]) => id === state.id);
      // A position without a row in the table pays nothing.
      return cell ? [pickRandom(cell[1])] : [];
    });
    return { clientCost, clientReward: grant(player, scaleFood(player, rewards)), info: { steps } };
  },

  claim(_player, { state }, { round }) {
    const { needed: requiredRounds, rewards, status } = getCurrentLapPrize(rowsOf(CODE)[3], state);
    if (status !== REWARD_STATUS.AVAILABLE) throw new RequestError(ActivityError.NotReached);
    // The client names the lap prize it wants. If that isn't the current one, for example when a
    // request is repeated after the next prize became current, nothing is paid.
    if (round !== requiredRounds) throw new RequestError(ActivityError.Taken);
    state.targeted.push(requiredRounds);
    return rewards;
  },

  // With 5 laps done and prizes at 3, 5 and 8 laps, of which 3 was claimed, this pays the prize
  // for 5.
  settle: (_player, { state: { round, targeted } }) =>
    rowsOf(CODE)[3]
      .filter(([requiredRounds]) => requiredRounds <= round && !targeted.includes(requiredRounds))
      .flatMap(([, rewards]) => rewards),
});

/** Adds dice to each daily reward box while the activity runs. */
addDailyBoxRewards((player) => (runOf(player, CODE) ? rowsOf(CODE)[1] : []));

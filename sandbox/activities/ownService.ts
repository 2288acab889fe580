/*
 * Registers an activity that grants all its rewards at once when the player's total payments reach
 * the required amount. A claim marks the run as granted and ends it, so the rewards are given once
 * per run.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { contentOf, registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { endActivityRun } from '#sandbox/features/activity/runs';
import { totalPaidBy } from '#sandbox/features/payment/totalPaidBy';

const CODE = Code.UserNameRecharge;

registerActivity({
  code: CODE,
  state: () => ({ isGranted: false }),
  dataOf: (player, { state }) => ({ amount: totalPaidBy(player), targeted: state.isGranted ? [CODE] : [] }),
  claim(player, { state }) {
    // The required amount is the second value of the first content entry.
    const [[, requiredPayment]] = contentOf(CODE);
    if (totalPaidBy(player) < requiredPayment) throw new RequestError(ActivityError.NotReached);
    if (state.isGranted) throw new RequestError(ActivityError.Taken);
    state.isGranted = true;
    endActivityRun(player, CODE);
    return rowsOf(CODE);
  },
});

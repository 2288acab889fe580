import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { Refusal } from '#sandbox/core/ErrorCode';
import { activity, contentOf, rowsOf } from '#sandbox/features/activity/activity';
import { finish } from '#sandbox/features/activity/runs';
import { paidBy } from '#sandbox/features/payment/paidBy';
import { ActivityError } from '#sandbox/refusals/activity';

const CODE = Code.UserNameRecharge;

activity({
  code: CODE,
  state: () => ({ isGranted: false }),
  dataOf: (player, { state }) => ({ amount: paidBy(player), targeted: state.isGranted ? [CODE] : [] }),
  claim(player, { state }) {
    const [[, asked]] = contentOf(CODE);
    if (paidBy(player) < asked) throw new Refusal(ActivityError.NotReached);
    if (state.isGranted) throw new Refusal(ActivityError.Taken);
    state.isGranted = true;
    finish(player, CODE);
    return rowsOf(CODE);
  },
});

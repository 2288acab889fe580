import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import { sumsOf } from '../deeds';
import { Refusal } from '../ErrorCode';
import { activity, contentOf, rowsOf } from '../features/activity/activity';
import { finish } from '../features/activity/runs';
import type { Player } from '../Player';
import { ActivityError } from '../refusals/activity';

const CODE = Code.UserNameRecharge;
const paidBy = (player: Player): number => sumsOf(player)[Deed.RechargeMoney] ?? 0;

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

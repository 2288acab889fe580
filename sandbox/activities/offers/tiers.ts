import { dayOf } from '#define/days';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { TierRow } from '#rules/activities/firstRecharge';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { activity, type PlayerRun, rowsOf } from '#sandbox/features/activity/activity';
import { endActivityRun } from '#sandbox/features/activity/runs';
import { paidBy } from '#sandbox/features/payment/paidBy';

const CODE = Code.FirstRecharge;

/** Days on which rows were claimed, by row code. */
type Taken = Record<number, number>;

/**
 * Whether a row can be claimed. The first day needs the payments; each further day can be claimed a day after the
 * previous one.
 */
function isReady(player: Player, [code, sum, day]: TierRow, taken: Taken): boolean {
  if (code in taken || paidBy(player) < sum) return false;
  const before = rowsOf(CODE).find((row) => row[1] === sum && row[2] === day - 1);
  return !before || taken[before[0]] < dayOf(player.now);
}

activity({
  code: CODE,
  state: (): { taken: Taken } => ({ taken: {} }),
  dataOf: (player, { state: { taken } }) => ({
    rewardTargeted: JSON.stringify(Object.keys(taken).map(Number)),
    ready: rowsOf(CODE)
      .filter((row) => isReady(player, row, taken))
      .map(([code]) => code),
    amount: paidBy(player),
  }),
  claim(player, { state: { taken } }: PlayerRun<{ taken: Taken }>, { id }) {
    const row = rowsOf(CODE).find(([code]) => code === id);
    if (!row) throw new RequestError(ActivityError.NoSuchEntry);
    if (row[0] in taken) throw new RequestError(ActivityError.Taken);
    if (!isReady(player, row, taken)) throw new RequestError(ActivityError.NotReached);
    taken[row[0]] = dayOf(player.now);
    if (Object.keys(taken).length === rowsOf(CODE).length) endActivityRun(player, CODE);
    return row[3];
  },
});

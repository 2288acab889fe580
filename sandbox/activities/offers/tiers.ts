import { dayOf } from '#define/days';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { TierRow } from '#rules/activities/firstRecharge';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { type PlayerRun, registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { endActivityRun } from '#sandbox/features/activity/runs';
import { totalPaidBy } from '#sandbox/features/payment/totalPaidBy';

const CODE = Code.FirstRecharge;

/** Day numbers on which the player has claimed rewards, by the code of the reward. */
type ClaimDays = Record<number, number>;

/**
 * Whether a reward can be claimed. The first reward of a payment goal is available when the player has paid enough.
 * Each further reward is available a day after the previous one was claimed.
 */
function isTierClaimable(player: Player, [code, requiredPayment, day]: TierRow, claimDays: ClaimDays): boolean {
  if (code in claimDays || totalPaidBy(player) < requiredPayment) return false;
  const previousDayRow = rowsOf(CODE).find((row) => row[1] === requiredPayment && row[2] === day - 1);
  return !previousDayRow || claimDays[previousDayRow[0]] < dayOf(player.now);
}

registerActivity({
  code: CODE,
  state: (): { taken: ClaimDays } => ({ taken: {} }),
  dataOf: (player, { state: { taken: claimDays } }) => ({
    rewardTargeted: JSON.stringify(Object.keys(claimDays).map(Number)),
    ready: rowsOf(CODE)
      .filter((row) => isTierClaimable(player, row, claimDays))
      .map(([code]) => code),
    amount: totalPaidBy(player),
  }),
  claim(player, { state: { taken: claimDays } }: PlayerRun<{ taken: ClaimDays }>, { id }) {
    const row = rowsOf(CODE).find(([code]) => code === id);
    if (!row) throw new RequestError(ActivityError.NoSuchEntry);
    if (row[0] in claimDays) throw new RequestError(ActivityError.Taken);
    if (!isTierClaimable(player, row, claimDays)) throw new RequestError(ActivityError.NotReached);
    claimDays[row[0]] = dayOf(player.now);
    if (Object.keys(claimDays).length === rowsOf(CODE).length) endActivityRun(player, CODE);
    return row[3];
  },
});

/*
 * Offers the gifts that are available on the current day of the run. Each sale adds the gift's key
 * to `bought`, from which the next call works out the statuses again.
 */
import { getLatestPossibleDay } from '#define/days';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getGiftStatus } from '#rules/activities/dailyGifts';
import { registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';

const CODE = Code.SmallGift;

interface DailyGiftsState {
  readonly bought: number[];
}

registerActivity({
  code: CODE,
  state: (): DailyGiftsState => ({ bought: [] }),
  dataOf: (_player, { state }) => ({ targeted: state.bought }),
  offers: (player, { state: { bought }, startDt }) => {
    const today = getLatestPossibleDay(startDt, player.now);
    // Gift positions start at 1, so row 0 is checked as gift 1.
    return rowsOf(CODE)
      .filter((_, i) => getGiftStatus(rowsOf(CODE), bought, i + 1, today) === REWARD_STATUS.AVAILABLE)
      .map(([key, goods, rewards]) => ({ key, goods, rewards, most: 1, sold: () => void bought.push(key) }));
  },
});

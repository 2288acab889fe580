import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { WEEK_CARDS, type WeekCardCode } from '#rules/activities/weekCards';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { getPurchaseCounts } from '#sandbox/features/activity/offers';
import { type PlayerRun, registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';

interface WeekCardState {
  isBuy: boolean;
  /** Days whose rewards were claimed. */
  readonly targeted: number[];
}

/** Returns the days that have started and whose rewards the player can claim. */
const getClaimableDays = (code: WeekCardCode, { day: today, state: { isBuy, targeted } }: PlayerRun<WeekCardState>) =>
  rowsOf(code)[1].filter(([day]) => isBuy && day <= today && !targeted.includes(day));

for (const code of WEEK_CARDS) {
  registerActivity({
    code,
    state: (): WeekCardState => ({ isBuy: false, targeted: [] }),
    dataOf: (_player, { state }) => state,
    offers(_player, { state }) {
      const onSold = () => {
        state.isBuy = true;
      };
      return [{ key: 1, goods: rowsOf(code)[2], rewards: [], most: 1, sold: onSold }];
    },
    claim(_player, run, { id }) {
      const dayRow = getClaimableDays(code, run).find(([day]) => day === id);
      if (!dayRow) throw new RequestError(ActivityError.NotReached);
      run.state.targeted.push(dayRow[0]);
      return dayRow[1];
    },
    settle: (_player, run) =>
      getClaimableDays(code, { ...run, day: Number.POSITIVE_INFINITY }).flatMap(([, rewards]) => rewards),
  });
}

/** Sells the gifts of a week. Each gift can be bought from its own day until the end of the week. */
registerActivity({
  code: Code.WeekGift,
  dataOf: (player) => ({ targeted: getPurchaseCounts(player, Code.WeekGift) }),
  offers: (_player, { day: today }) =>
    rowsOf(Code.WeekGift)
      .filter(([day]) => day <= today)
      .map(([key, goods, rewards]) => ({ key, goods: goods || undefined, rewards, most: 1 })),
});

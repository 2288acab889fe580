import { drawSlot, RINGS, RUN_TIMES } from '#rules/activities/rings';
import { grant, pay, times } from '#sandbox/common/trade';
import { Refusal } from '#sandbox/core/ErrorCode';
import { activity, contentOf } from '#sandbox/features/activity/activity';
import { atStage } from '#sandbox/features/activity/prizes';
import { foodASecond } from '#sandbox/features/campaign/pot';
import { ActivityError } from '#sandbox/refusals/activity';

for (const code of RINGS) {
  const star = () => contentOf(code)[2];
  activity({
    code,
    state: () => ({ luck: 0 }),
    dataOf: (player, { state }) => ({ foodASecond: foodASecond(player), luck: state.luck }),

    operate(player, { state }, { times: num }) {
      const count = RUN_TIMES.find((each) => each === num);
      if (!count) throw new Refusal(ActivityError.NoSuchEntry);
      const [cost, slots] = contentOf(code);
      const clientCost = pay(player, times(cost, count));
      const drawn = Array.from({ length: count }, () => drawSlot(slots, Math.random()));
      const prizes = atStage(
        player,
        drawn.map(([, , [prize]]) => prize),
      );
      state.luck += count;
      return { clientCost, clientReward: grant(player, prizes), info: { drawn: drawn.map(([place]) => place) } };
    },

    claim(_player, { state }) {
      const [luck, rewards] = star() ?? [Number.POSITIVE_INFINITY, []];
      if (state.luck < luck) throw new Refusal(ActivityError.NotReached);
      state.luck -= luck;
      return rewards;
    },

    settle(_player, { state }) {
      const [luck, rewards] = star() ?? [Number.POSITIVE_INFINITY, []];
      return times(rewards, Math.floor(state.luck / luck)).filter(([, , num]) => num > 0);
    },
  });
}

import { times } from '#config/growth/costs';
import { drawSlot, RINGS, type RingCode, RUN_TIMES } from '#rules/activities/rings';
import type { ContentOf } from '#rules/activities/types';
import { grant, pay } from '#sandbox/common/trade';
import { Refusal } from '#sandbox/core/ErrorCode';
import { activity, contentOf } from '#sandbox/features/activity/activity';
import { atStage } from '#sandbox/features/activity/prizes';
import { ActivityError } from '#sandbox/refusals/activity';

for (const code of RINGS) {
  const star = () => contentOf(code)[2];
  activity({
    code,
    state: () => ({ luck: 0 }),
    content(player): ContentOf<RingCode> {
      const [cost, slots, ...others] = contentOf(code);
      return [cost, slots.map(([place, weight, prizes]) => [place, weight, atStage(player, prizes)]), ...others];
    },
    dataOf: (_player, { state }) => state,

    operate(player, { state }, { times: num }) {
      const count = RUN_TIMES.find((each) => each === num);
      if (!count) throw new Refusal(ActivityError.NoSuchEntry);
      const [cost, slots] = contentOf(code);
      const clientCost = pay(player, times(cost, count));
      const drawn = Array.from({ length: count }, () => drawSlot(slots, Math.random())[2][0]);
      const bingo = atStage(player, drawn);
      state.luck += count;
      return { clientCost, clientReward: grant(player, bingo), info: { bingo } };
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

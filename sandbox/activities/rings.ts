/*
 * Registers every prize ring with the same rules. A request pays for a number of draws, receives
 * one prize per draw and gains one point of luck for each. Luck is the only state: a claim
 * exchanges it for the guaranteed reward, and settling pays out what the remaining luck is still
 * worth.
 */
import { scaleAmounts } from '#config/growth/costs';
import { drawSlot, LAP_COUNTS, PRIZE_RING_CODES, type RingCode } from '#rules/activities/rings';
import type { ContentOf } from '#rules/activities/types';
import { grant, pay } from '#sandbox/common/trade';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { contentOf, registerActivity } from '#sandbox/features/activity/registerActivity';
import { scaleFood } from '#sandbox/features/activity/scaleFood';

for (const code of PRIZE_RING_CODES) {
  const guaranteedReward = () => contentOf(code)[2];
  registerActivity({
    code,
    state: () => ({ luck: 0 }),
    // Scales the food prizes for display only. A draw starts from the unscaled content and scales
    // its own prizes, so the factor isn't applied twice.
    content(player): ContentOf<RingCode> {
      const [cost, slots, ...others] = contentOf(code);
      return [
        cost,
        slots.map(([position, weight, prizes]) => [position, weight, scaleFood(player, prizes)]),
        ...others,
      ];
    },
    dataOf: (_player, { state }) => state,

    operate(player, { state }, { times: num }) {
      // Accepts only the listed numbers of draws, so no request can choose an arbitrary or
      // negative count.
      const count = LAP_COUNTS.find((each) => each === num);
      if (!count) throw new RequestError(ActivityError.NoSuchEntry);
      const [cost, slots] = contentOf(code);
      const clientCost = pay(player, scaleAmounts(cost, count));
      const drawnPrizes = Array.from({ length: count }, () => drawSlot(slots, Math.random())[2][0]);
      const bingo = scaleFood(player, drawnPrizes);
      state.luck += count;
      return { clientCost, clientReward: grant(player, bingo), info: { bingo } };
    },

    claim(_player, { state }) {
      // A ring without a guaranteed reward needs infinite luck, so the check below refuses every
      // claim.
      const [requiredLuck, rewards] = guaranteedReward() ?? [Number.POSITIVE_INFINITY, []];
      if (state.luck < requiredLuck) throw new RequestError(ActivityError.NotReached);
      state.luck -= requiredLuck;
      return rewards;
    },

    settle(_player, { state }) {
      const [requiredLuck, rewards] = guaranteedReward() ?? [Number.POSITIVE_INFINITY, []];
      // Pays the reward once for each full amount of luck. With 25 luck and 10 required, the
      // factor is 2 and the remaining 5 expire. With too little luck the factor is 0, and the
      // filter removes the empty amounts.
      return scaleAmounts(rewards, Math.floor(state.luck / requiredLuck)).filter(([, , num]) => num > 0);
    },
  });
}

/*
 * Runs the experience, stage and honour passes at chosen levels. The experience and honour runners
 * take a level and return a function, so the prices, times and activities are set only when the
 * view opens. Each runner loads the prices before it starts its activity.
 */
import { TimerManager } from '#core/time/TimerManager';
import { DAY } from '#define/Time';
import { PriceList } from '#module/common/offer/PriceList';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { tasksOf } from '#rules/activities/tasks';
import { GOODS } from '#rules/payment/goods';
import { runActivity } from '../activities';
import type { Samples } from '../views';

/**
 * Lists levels from 1 to `levelCount`. At level 12 the callers pass 11, so the current level stays
 * unclaimed. At level 0 they pass -1, which `Array.from` treats as an empty length.
 */
const createClaimedRewards = (levelCount: number, isBuyTarget = false) =>
  Array.from({ length: levelCount }, (_, i) => ({ level: i + 1, isBuyTarget }));

const runExperiencePass = (level: number, isPurchase: boolean) => () => {
  PriceList.Ins.replace(GOODS);
  const extra = { exp: 86, bought: 0 };
  const triggerDt = TimerManager.Ins.getServerTime() - 3 * DAY;
  const data = { level, targeted: createClaimedRewards(level - 1), isPurchase, orderCode: 1, triggerDt, extra };
  return runActivity(Code.ExperienceWarOrder, { data });
};

const runStagePass = () => {
  PriceList.Ins.replace(GOODS);
  const data = { level: 63, isPurchase: false, targeted: [], orderCode: 40, isFirst: true };
  return runActivity(Code.HangUpSystemWarOrder, { data });
};

/** Runs the honour pass with tasks that are done, in progress and claimed. */
const runHonorPass = (level: number, isPurchase: boolean) => () => {
  PriceList.Ins.replace(GOODS);
  // The five keys run 4, 3, 2, 1, 0, and only the last task is claimed. The task activity starts
  // first, and the result of the pass is the one returned.
  const tasks = tasksOf(Code.HonorOrderTask).slice(0, 5);
  runActivity(Code.HonorOrderTask, {
    data: { tasks: tasks.map(({ code }, i) => ({ code, key: 4 - i, isTarget: i === 4 })) },
  });
  const data = { level, exp: 40, targeted: createClaimedRewards(level - 1), isPurchase };
  return runActivity(Code.HonorOrder, { data });
};

/**
 * The reward view calls the runner at once and spreads its result, so that `goText` can be added
 * to the opening data.
 */
export default {
  ActView123: runExperiencePass(12, false),
  // Shows the view as it opens by itself, before the player has reached any level of the pass.
  ActView123RewardView: () => ({ ...runExperiencePass(0, false)(), goText: '前往' }),
  ActView123BuyLevelView: runExperiencePass(12, true),
  ActView123UpLevelView: [12, 11],
  ActView5: runStagePass,
  ActView5Reward: runStagePass,
  ActView303: runHonorPass(12, false),
  ActView303Reward: runHonorPass(12, false),
} satisfies Samples;

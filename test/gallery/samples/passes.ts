import { TimerManager } from '#core/time/TimerManager';
import { DAY } from '#define/Time';
import { PriceList } from '#module/common/offer/PriceList';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { tasksOf } from '#rules/activities/tasks';
import { GOODS } from '#rules/payment/goods';
import { runActivity } from '../activities';
import type { Samples } from '../views';

const taken = (upTo: number, isBuyTarget = false) =>
  Array.from({ length: upTo }, (_, i) => ({ level: i + 1, isBuyTarget }));

const runOrder = (level: number, isPurchase: boolean) => () => {
  PriceList.Ins.replace(GOODS);
  const extra = { exp: 86, bought: 0 };
  const triggerDt = TimerManager.Ins.getServerTime() - 3 * DAY;
  const data = { level, targeted: taken(level - 1), isPurchase, orderCode: 1, triggerDt, extra };
  return runActivity(Code.ExperienceWarOrder, { data });
};

const runStages = () => {
  PriceList.Ins.replace(GOODS);
  const data = { level: 63, isPurchase: false, targeted: [], orderCode: 40, isFirst: true };
  return runActivity(Code.HangUpSystemWarOrder, { data });
};

/** Runs the honour pass with tasks that are done, in progress and claimed. */
const runHonor = (level: number, isPurchase: boolean) => () => {
  PriceList.Ins.replace(GOODS);
  const tasks = tasksOf(Code.HonorOrderTask).slice(0, 5);
  runActivity(Code.HonorOrderTask, {
    data: { tasks: tasks.map(({ code }, i) => ({ code, key: 4 - i, isTarget: i === 4 })) },
  });
  const data = { level, exp: 40, targeted: taken(level - 1), isPurchase };
  return runActivity(Code.HonorOrder, { data });
};

export default {
  ActView123: runOrder(12, false),
  // The view as it opens by itself, before the player has reached any level.
  ActView123RewardView: () => ({ ...runOrder(0, false)(), goText: '前往' }),
  ActView123BuyLevelView: runOrder(12, true),
  ActView123UpLevelView: [12, 11],
  ActView5: runStages,
  ActView5Reward: runStages,
  ActView303: runHonor(12, false),
  ActView303Reward: runHonor(12, false),
} satisfies Samples;

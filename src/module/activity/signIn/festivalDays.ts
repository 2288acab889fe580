import { findTaskState, type TaskSignInCode, tasksOfDay } from '#rules/activities/signIns';
import { targetOf } from '#rules/activities/tasks';
import type { DayReward } from './ActView336RewardComp';
import type { DayTask } from './ActView10336TaskComp';
import { type SignInDay, signInOf } from './signInDays';

export function dayTasks(code: TaskSignInCode, day: number): DayTask[] {
  const signIn = signInOf(code);
  return tasksOfDay(code, day).map((config) => {
    const [max] = targetOf(config);
    const cur = findTaskState(signIn, config)?.key ?? 0;
    return { desc: config.desc, max, cur, hasBegun: day <= signIn.day, config };
  });
}

export const dayRewards = ({ day, status, rewards }: SignInDay, claim: (day: number) => void): DayReward[] =>
  rewards.map(({ entity }) => ({ entity, status, claim: () => claim(day) }));

export const FESTIVAL_HELP = [
  '1. 每天开放一组任务，完成当天任务即可领取当天奖励。',
  '2. 任务从活动开始起累计，错过的日子可以在活动结束前补上。',
];

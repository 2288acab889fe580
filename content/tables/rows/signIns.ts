import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityTaskLO } from '#config/tables/activity';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { getSignInLength, getTaskPosition, type SignInCode, type TaskSignInCode } from '#rules/activities/signIns';
import { toTaskCode } from '#rules/activities/tasks';
import { BUDGET } from '../budget';
import { numbersUpTo } from '../growth';
import { diamonds, type ItemName, item } from '../items';

const { day: dailyPay, week: weeklyPay } = BUDGET.signIn;
/**
 * Diamonds that a sign-in activity pays per day. Two such activities always run at the same time, so each pays half of
 * the budget.
 */
const DAILY_DIAMONDS = dailyPay.diamonds / 2;

/**
 * Returns the hourglasses for one day. Three days of a week have hourglasses. The first day has none, because two hours
 * of idle income would make the campaign too easy for a new player.
 */
const hourglasses = (weekRatio: number) => item('hourglass', Math.round(weeklyPay.hourglass * weekRatio));

/**
 * Creates the rewards for the seven days of a player's own sign-in: diamonds and hourglasses in turn, and recruiting
 * tickets on the last day.
 */
const createWeekRewards = (callCount: number): EntityTriple[] => [
  diamonds(2 * DAILY_DIAMONDS),
  hourglasses(0.3),
  diamonds(2 * DAILY_DIAMONDS),
  hourglasses(0.3),
  diamonds(3 * DAILY_DIAMONDS),
  hourglasses(0.4),
  item('call', callCount),
];

/** Number of recruiting tickets at the end of the first week. The activity's text promises ten. */
const FIRST_WEEK_CALLS = 10;
const DAYS_PER_MONTH = getSignInLength(Code.DailySignIn);

const normalWeek = createWeekRewards(weeklyPay.call);
const monthRewards = numbersUpTo(DAYS_PER_MONTH).map((dayNumber) =>
  dayNumber === DAYS_PER_MONTH ? diamonds(5 * DAILY_DIAMONDS) : normalWeek[(dayNumber - 1) % normalWeek.length],
);

/** Rewards for each day of a festival: diamonds, and the currency of the festival's shops. */
const festivalRewards = (token: ItemName): EntityTriple[][] =>
  numbersUpTo(7).map((dayNumber) => [diamonds(DAILY_DIAMONDS), item(token, dayNumber === 7 ? 5 : 1)]);

const REWARDS_BY_DAY: Readonly<Record<SignInCode, readonly (readonly EntityTriple[])[]>> = {
  [Code.SevenLoginDay]: createWeekRewards(FIRST_WEEK_CALLS).map((reward) => [reward]),
  [Code.NewSignIn]: normalWeek.map((reward) => [reward]),
  [Code.DailySignIn]: monthRewards.map((reward) => [reward]),
  [Code.DailyLogin]: festivalRewards('candy'),
  [Code.HalloweenSignIn]: festivalRewards('lantern'),
  [Code.DoubleElevenSignIn]: festivalRewards('candy'),
};

type DayTask = readonly [taskType: TaskSubType, target: number];

const TASK_TEXTS: { readonly [taskType in TaskSubType]?: string } = {
  [TaskSubType.ReceiveHangUpRewardTimes]: '累计领取挂机奖励{0}次',
  [TaskSubType.HangUpSystemClickTimes]: '累计点击敌人{0}次',
  [TaskSubType.HeroUpGradeTimes]: '累计为狗将升级{0}次',
  [TaskSubType.HangUpBoss]: '累计挑战首领{0}次',
  [TaskSubType.EquipUpGradeTimes]: '累计强化装备{0}次',
  [TaskSubType.TouchGoldHand]: '累计兑换狗粮{0}次',
  [TaskSubType.HighGashaponTimes]: '累计招募狗将{0}次',
  [TaskSubType.ToyMakerEntryTimes]: '累计抓取玩具{0}次',
  [TaskSubType.ShopBuyTimes]: '累计在商店兑换{0}次',
};

/** Tasks for each day. Progress in all tasks counts from the activity's first day on. */
// biome-ignore format: a day a line
const TASKS_BY_DAY: Readonly<Record<TaskSignInCode, readonly (readonly DayTask[])[]>> = {
  [Code.HalloweenSignIn]: [
    [[TaskSubType.ReceiveHangUpRewardTimes, 2], [TaskSubType.HangUpSystemClickTimes, 50]],
    [[TaskSubType.HeroUpGradeTimes, 15], [TaskSubType.HangUpBoss, 2]],
    [[TaskSubType.TouchGoldHand, 2], [TaskSubType.EquipUpGradeTimes, 20]],
    [[TaskSubType.HighGashaponTimes, 3], [TaskSubType.ReceiveHangUpRewardTimes, 6]],
    [[TaskSubType.HangUpSystemClickTimes, 300], [TaskSubType.ToyMakerEntryTimes, 4]],
    [[TaskSubType.HangUpBoss, 6], [TaskSubType.HeroUpGradeTimes, 40]],
    [[TaskSubType.ReceiveHangUpRewardTimes, 10], [TaskSubType.EquipUpGradeTimes, 50]],
  ],
  [Code.DoubleElevenSignIn]: [
    [[TaskSubType.ShopBuyTimes, 1], [TaskSubType.ReceiveHangUpRewardTimes, 2]],
    [[TaskSubType.HighGashaponTimes, 2], [TaskSubType.HeroUpGradeTimes, 15]],
    [[TaskSubType.ToyMakerEntryTimes, 3], [TaskSubType.HangUpBoss, 2]],
    [[TaskSubType.TouchGoldHand, 3], [TaskSubType.EquipUpGradeTimes, 25]],
    [[TaskSubType.ShopBuyTimes, 3], [TaskSubType.HangUpSystemClickTimes, 300]],
    [[TaskSubType.HighGashaponTimes, 6], [TaskSubType.ReceiveHangUpRewardTimes, 8]],
    [[TaskSubType.ShopBuyTimes, 5], [TaskSubType.HangUpBoss, 6]],
  ],
};

const numericEntries = <K extends number, V>(record: Readonly<Record<K, V>>) =>
  Object.entries<V>(record).map(([code, value]) => [Number(code) as K, value] as const);

export default [
  tableRows(ActivityTaskLO, [
    ...numericEntries(REWARDS_BY_DAY).flatMap(([code, days]) =>
      days.map((rewards, i) => ({
        code: toTaskCode(code, i + 1),
        taskSubType: TaskSubType.LoginDay,
        target: [i + 1],
        rewards,
        desc: `登录${i + 1}天`,
      })),
    ),
    ...numericEntries(TASKS_BY_DAY).flatMap(([code, days]) =>
      days.flatMap((tasks, dayNumber) =>
        tasks.map(([taskSubType, num], i) => ({
          code: toTaskCode(code, getTaskPosition(dayNumber + 1, i + 1)),
          taskSubType,
          target: [num],
          rewards: [],
          desc: TASK_TEXTS[taskSubType]?.replace('{0}', `${num}`) ?? '',
        })),
      ),
    ),
  ]),
];

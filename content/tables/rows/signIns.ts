import { rows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityTaskLO } from '#config/tables/activity';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import { lengthOf, placeOnDay, type SignInCode, type TaskSignInCode } from '#rules/activities/signIns';
import { taskCode } from '#rules/activities/tasks';
import { BUDGET } from '../budget';
import { numbersUpTo } from '../growth';
import { diamonds, type ItemName, item } from '../items';

const { day, week } = BUDGET.signIn;
/**
 * Two sign-in activities run at the same time, the player's own and that of the week. Each pays half of the diamonds.
 */
const DIAMONDS = day.diamonds / 2;

/**
 * Hourglasses for one of three days in a week. The first day has none, because two hours of the pot's income would make
 * the campaign too easy for a new player.
 */
const hours = (share: number) => item('hourglass', Math.round(week.hourglass * share));

/** Rewards for a player's own week: diamonds and hourglasses in turn, and calls on the last day. */
const ownWeek = (calls: number): EntityTriple[] => [
  diamonds(2 * DIAMONDS),
  hours(0.3),
  diamonds(2 * DIAMONDS),
  hours(0.3),
  diamonds(3 * DIAMONDS),
  hours(0.4),
  item('call', calls),
];

/** Calls at the end of the first week. The activity's text promises ten. */
const FIRST_CALLS = 10;
const MONTH = lengthOf(Code.DailySignIn);

const usual = ownWeek(week.call);
const month = numbersUpTo(MONTH).map((date) =>
  date === MONTH ? diamonds(5 * DIAMONDS) : usual[(date - 1) % usual.length],
);

/** Rewards of a festival for each day, with the currency of its shops. */
const festive = (token: ItemName): EntityTriple[][] =>
  numbersUpTo(7).map((date) => [diamonds(DIAMONDS), item(token, date === 7 ? 5 : 1)]);

const DAYS: Readonly<Record<SignInCode, readonly (readonly EntityTriple[])[]>> = {
  [Code.SevenLoginDay]: ownWeek(FIRST_CALLS).map((reward) => [reward]),
  [Code.NewSignIn]: usual.map((reward) => [reward]),
  [Code.DailySignIn]: month.map((reward) => [reward]),
  [Code.DailyLogin]: festive('candy'),
  [Code.HalloweenSignIn]: festive('lantern'),
  [Code.DoubleElevenSignIn]: festive('candy'),
};

type Task = readonly [deed: Deed, target: number];

const WORDS: { readonly [deed in Deed]?: string } = {
  [Deed.ReceiveHangUpRewardTimes]: '累计领取挂机奖励{0}次',
  [Deed.HangUpSystemClickTimes]: '累计点击敌人{0}次',
  [Deed.HeroUpGradeTimes]: '累计为狗将升级{0}次',
  [Deed.HangUpBoss]: '累计挑战首领{0}次',
  [Deed.EquipUpGradeTimes]: '累计强化装备{0}次',
  [Deed.TouchGoldHand]: '累计兑换狗粮{0}次',
  [Deed.HighGashaponTimes]: '累计招募狗将{0}次',
  [Deed.ToyMakerEntryTimes]: '累计抓取玩具{0}次',
  [Deed.ShopBuyTimes]: '累计在商店兑换{0}次',
};

/** Tasks of each day. Progress counts from the first day on. */
// biome-ignore format: a day a line
const TASKS: Readonly<Record<TaskSignInCode, readonly (readonly Task[])[]>> = {
  [Code.HalloweenSignIn]: [
    [[Deed.ReceiveHangUpRewardTimes, 2], [Deed.HangUpSystemClickTimes, 50]],
    [[Deed.HeroUpGradeTimes, 15], [Deed.HangUpBoss, 2]],
    [[Deed.TouchGoldHand, 2], [Deed.EquipUpGradeTimes, 20]],
    [[Deed.HighGashaponTimes, 3], [Deed.ReceiveHangUpRewardTimes, 6]],
    [[Deed.HangUpSystemClickTimes, 300], [Deed.ToyMakerEntryTimes, 4]],
    [[Deed.HangUpBoss, 6], [Deed.HeroUpGradeTimes, 40]],
    [[Deed.ReceiveHangUpRewardTimes, 10], [Deed.EquipUpGradeTimes, 50]],
  ],
  [Code.DoubleElevenSignIn]: [
    [[Deed.ShopBuyTimes, 1], [Deed.ReceiveHangUpRewardTimes, 2]],
    [[Deed.HighGashaponTimes, 2], [Deed.HeroUpGradeTimes, 15]],
    [[Deed.ToyMakerEntryTimes, 3], [Deed.HangUpBoss, 2]],
    [[Deed.TouchGoldHand, 3], [Deed.EquipUpGradeTimes, 25]],
    [[Deed.ShopBuyTimes, 3], [Deed.HangUpSystemClickTimes, 300]],
    [[Deed.HighGashaponTimes, 6], [Deed.ReceiveHangUpRewardTimes, 8]],
    [[Deed.ShopBuyTimes, 5], [Deed.HangUpBoss, 6]],
  ],
};

const entries = <K extends number, V>(record: Readonly<Record<K, V>>) =>
  Object.entries<V>(record).map(([code, value]) => [Number(code) as K, value] as const);

export default [
  rows(ActivityTaskLO, [
    ...entries(DAYS).flatMap(([code, days]) =>
      days.map((rewards, i) => ({
        code: taskCode(code, i + 1),
        taskSubType: Deed.LoginDay,
        target: [i + 1],
        rewards,
        desc: `登录${i + 1}天`,
      })),
    ),
    ...entries(TASKS).flatMap(([code, days]) =>
      days.flatMap((tasks, date) =>
        tasks.map(([taskSubType, num], i) => ({
          code: taskCode(code, placeOnDay(date + 1, i + 1)),
          taskSubType,
          target: [num],
          rewards: [],
          desc: WORDS[taskSubType]?.replace('{0}', `${num}`) ?? '',
        })),
      ),
    ),
  ]),
];

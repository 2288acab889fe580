import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityImgLO, ActivityTaskLO } from '#config/tables/activity';
import { UnlockLO } from '#config/tables/module';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { CALENDAR, getActivityModuleId } from '#rules/activities/calendar';
import { type TaskListCode, toTaskCode } from '#rules/activities/tasks';
import { PASSENGER_COUNT } from '../../art/station';
import { BUDGET } from '../budget';
import { numbersUpTo } from '../growth';
import { diamonds, type ItemName, item } from '../items';

const { day: dailyPay, week: weeklyPay } = BUDGET.taskLists;

type TaskEntry = readonly [
  taskType: TaskSubType,
  target: number | readonly number[],
  text: string,
  ...rewards: EntityTriple[],
];

/**
 * Tasks for things that players do every day anyway, with a slightly higher target than usual. In the text, {0} is the
 * target.
 */
const COMMON_TASKS = [
  [TaskSubType.ReceiveHangUpRewardTimes, 3, '领取挂机奖励{0}次'],
  [TaskSubType.HangUpSystemClickTimes, 100, '在战场上点击敌人{0}次'],
  [TaskSubType.HeroUpGradeTimes, 15, '为狗将升级{0}次'],
  [TaskSubType.HangUpBoss, 2, '挑战首领{0}次'],
  [TaskSubType.EquipUpGradeTimes, 15, '强化装备{0}次'],
  [TaskSubType.TouchGoldHand, 1, '兑换狗粮{0}次'],
  [TaskSubType.HighGashaponTimes, 1, '招募狗将{0}次'],
  [TaskSubType.ToyMakerEntryTimes, 2, '抓取玩具{0}次'],
  [TaskSubType.ShopBuyTimes, 1, '在商店兑换{0}次'],
] as const;

/** Daily tasks with their rewards. Any three consecutive tasks together pay the budget of one day. */
const dailyTasks = COMMON_TASKS.map(([taskType, target, text], i): TaskEntry => {
  const prize = i % 3 ? diamonds(dailyPay.diamonds / 2) : item('torch', dailyPay.torch);
  return [taskType, target, text, prize];
});

const monthlyTasks = COMMON_TASKS.slice(0, 4 * weeklyPay.goldCoin + 4).map(([taskType, target, text], i): TaskEntry => {
  return [taskType, 3 * target, text, i % 2 ? item('goldCoin') : item('coin', 2)];
});

/** Creates the tasks of a festival. Their rewards include the currency of the festival's shops. */
const festivalTasks = (token: ItemName, tasks: readonly (readonly [TaskSubType, number, string])[]): TaskEntry[] =>
  tasks.map(([taskType, target, text], i) => [
    ...([taskType, target, text] as const),
    ...(i < weeklyPay.call ? [item('call')] : [diamonds(weeklyPay.diamonds / 3)]),
    item(token, 2),
  ]);

const RECRUITING_TASKS = [1, 3, 5, 8, 10].map((num) => [TaskSubType.HighGashaponTimes, num, '累计招募{0}次'] as const);

/** Tasks that give points for the honor pass. Players are expected to finish five of them a day. */
const honorPassTasks = (
  [
    [TaskSubType.ChampionTimes, 3, '挑战荣耀之塔{0}次'],
    [TaskSubType.TrialBossTimes, 2, '挑战野外BOSS{0}次'],
    [TaskSubType.CrystalTowerOpenTowerBox, 10, '在水晶塔敲开{0}个水晶'],
    [TaskSubType.ArenaChallengeTimes, 3, '在竞技赛中出战{0}次'],
    [TaskSubType.ToyMakerEntryTimes, 3, '抓取玩具{0}次'],
    [TaskSubType.HangUpBoss, 2, '挑战首领{0}次'],
    [TaskSubType.RiskFinishTask, 5, '完成每日任务{0}个'],
  ] as const
).map((task): TaskEntry => [...task, [Entity.EEntityTypeExp, Exp.EExpTypeHonorOrder, 30]]);

const TASK_LISTS: Readonly<Record<TaskListCode, readonly TaskEntry[]>> = {
  [Code.DailyCommonTask]: dailyTasks,
  [Code.MonthCommonTask]: monthlyTasks,
  [Code.FlashCapsuleHigh]: festivalTasks('candy', RECRUITING_TASKS),
  [Code.FlashCapsuleHigh7010]: festivalTasks('lantern', RECRUITING_TASKS),
  [Code.OfferTask]: festivalTasks('candy', [
    [TaskSubType.HangUpBoss, 3, '击退{0}名首领'],
    [TaskSubType.HangUpSystemClickTimes, 200, '在战场上点击敌人{0}次'],
    [TaskSubType.ToyMakerEntryTimes, 3, '抓取玩具{0}次'],
    [TaskSubType.ReceiveHangUpRewardTimes, 5, '领取挂机奖励{0}次'],
    [TaskSubType.EquipUpGradeTimes, 30, '强化装备{0}次'],
  ]),
  [Code.HonorOrderTask]: honorPassTasks,
  [Code.LevelReward]: numbersUpTo(10).map((step) => [
    TaskSubType.LevelUpTeam,
    20 * step,
    '玩家等级达到{0}级',
    item('meat', 10),
  ]),
  [Code.CollectHero]: numbersUpTo(6).map((step) => [
    TaskSubType.HeroUpGradeNums,
    [5 * step, 1],
    '集结{0}名狗将',
    item('coin', 3),
  ]),
};

const TASK_ROWS = Object.entries(TASK_LISTS).flatMap(([list, entries]) =>
  entries.map(([taskSubType, goal, text, ...rewards], i) => {
    const target = [goal].flat();
    return {
      code: toTaskCode(Number(list), i + 1),
      taskSubType,
      target,
      rewards,
      desc: text.replace('{0}', `${target[0]}`),
    };
  }),
);

const uiPath = (name: string) => `activity/ui/${name}`;

/**
 * Returns the path of an activity's title picture. The daily sign-in uses the common title picture of full-screen
 * pages.
 */
const titlePictureOf = (code: Code): string =>
  code === Code.DailySignIn ? ResPathUtils.getCommonTexturePath('window/title') : uiPath(`title/${code}`);

export default [
  tableRows(
    ActivityImgLO,
    CALENDAR.map(({ code, name, icon, entrance = -1 }, priority) => ({
      id: code,
      entrance,
      priority,
      inList: entrance > 0 ? 1 : 0,
      des: name,
      des_title: name,
      img_icon: uiPath(`icon/${icon}`),
      img_title: titlePictureOf(code),
      img_bg: '',
      img_item: uiPath(`entrance/passenger${priority % PASSENGER_COUNT}`),
    })),
  ),
  tableRows(
    UnlockLO,
    CALENDAR.flatMap(({ code, condition }) =>
      condition ? [{ moduleId: getActivityModuleId(code), condition, rewards: [] }] : [],
    ),
  ),
  tableRows(ActivityTaskLO, TASK_ROWS),
];

import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import {
  DailyTaskBoxRewardLO,
  SecondAchievementLevelLO,
  SecondAchievementTaskLO,
  TaskLO,
  WeekTaskBoxRewardLO,
} from '#config/tables/task';
import { moduleForTask } from '#define/taskModules';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { TaskSubType_Task_Enum as TaskSubType, TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { BUDGET } from '../budget';
import { numbersUpTo } from '../growth';
import { diamonds, item } from '../items';

const { day: dailyPay, week: weeklyPay } = BUDGET.tasks;

const experiencePoints = (pointType: Exp, num: number): EntityTriple => [Entity.EEntityTypeExp, pointType, num];

/** Columns with the same value in all tasks and achievements. */
const DEFAULT_COLUMNS = { costs: [], icon: '', desc: '', progress: 0, jumpModuleParams: '', battleType: 0 };
/** Further columns with the same value in all daily and weekly tasks. */
const DEFAULT_TASK_COLUMNS = { title: '', isInit: 1, preTask: 0, isNow: 1, map: 0, targetTimes: 1, isAuto: 0 };

/**
 * Tasks that players finish on a normal day anyway: [what is counted, daily target, weekly target, points of the daily
 * task, text]. In the text, {0} is the target. On the first day, features unlock one by one, so players can't reach the
 * last daily box before the second hour.
 */
const COMMON_TASKS = [
  [TaskSubType.LoginDay, 1, 5, 5, '登录游戏{0}天'],
  [TaskSubType.ReceiveHangUpRewardTimes, 2, 10, 5, '领取挂机奖励{0}次'],
  [TaskSubType.HangUpSystemClickTimes, 60, 300, 5, '在战场上点击敌人{0}次'],
  [TaskSubType.HangUpBoss, 25, 125, 10, '挑战首领{0}次'],
  [TaskSubType.HeroUpGradeTimes, 10, 50, 5, '为狗将升级{0}次'],
  [TaskSubType.EquipUpGradeTimes, 10, 50, 5, '强化装备{0}次'],
  [TaskSubType.TouchGoldHand, 1, 7, 5, '兑换狗粮{0}次'],
  [TaskSubType.ToyMakerEntryTimes, 1, 10, 5, '抓取玩具{0}次'],
  [TaskSubType.HighGashaponTimes, 1, 10, 5, '招募狗将{0}次'],
  [TaskSubType.ChampionTimes, 1, 5, 10, '挑战荣耀之塔{0}次'],
  [TaskSubType.GuildDevoteTimes, 1, 5, 10, '在联盟签到{0}次'],
  [TaskSubType.FriendCanGet, 3, 15, 10, '打开罐头{0}个'],
  [TaskSubType.FriendInteractTimes, 1, 5, 10, '和萌宠或主人互动{0}次'],
  [TaskSubType.TrialBossTimes, 1, 5, 10, '挑战野外BOSS{0}次'],
  [TaskSubType.ArenaChallengeTimes, 2, 10, 10, '在竞技赛中出战{0}次'],
] as const;

const [LAST_BOX_POINTS, BOX_COUNT] = [100, 5];

/** Pass points that all daily tasks give together. */
const PASS_POINTS = 210;

type CommonTask = (typeof COMMON_TASKS)[number];

/** Creates the daily or weekly tasks. `totalDiamonds` are divided among them in proportion to their points. */
function createTaskRows(
  type: Type,
  pointType: Exp,
  totalDiamonds: number,
  targetAndPointsOf: (commonTask: CommonTask) => readonly [times: number, points: number],
) {
  const totalPoints = COMMON_TASKS.reduce((total, commonTask) => total + targetAndPointsOf(commonTask)[1], 0);
  return COMMON_TASKS.map((commonTask, i) => {
    const [subType, , , , text] = commonTask;
    const [target, num] = targetAndPointsOf(commonTask);
    return {
      ...DEFAULT_COLUMNS,
      ...DEFAULT_TASK_COLUMNS,
      code: type * 1000 + i + 1,
      type,
      subType,
      level: 0,
      target: [target],
      jumpModule: moduleForTask(subType),
      name: text.replace('{0}', `${target}`),
      rewards: [
        experiencePoints(pointType, num),
        diamonds(Math.round((totalDiamonds * num) / totalPoints)),
        ...passPointsFor(type),
      ],
    };
  });
}

const passPointsFor = (type: Type): EntityTriple[] =>
  type === Type.Daily ? [experiencePoints(Exp.EExpTypeExperienceWarOrder, PASS_POINTS / COMMON_TASKS.length)] : [];

/** Creates one box per reward, at equal distances up to `LAST_BOX_POINTS`. */
const createBoxRows = (prizes: readonly EntityTriple[]) =>
  prizes.map((prize, i) => ({ id: i + 1, exp: (LAST_BOX_POINTS / BOX_COUNT) * (i + 1), rewards: [prize] }));

/**
 * Series of achievements: [what is counted, target of each step, additional conditions such as a minimum level, text].
 */
const ACHIEVEMENT_SERIES = [
  [TaskSubType.HangUpSystemSection, [10, 40, 100, 180, 260], [], '通过冒险第{0}关'],
  [TaskSubType.HeroMaxUpGrade, [20, 60, 120, 180, 240], [], '将一名狗将升到{0}级'],
  [TaskSubType.HeroUpGradeNums, [1, 2, 3, 4, 5], [100], '{0}名狗将达到100级'],
  [TaskSubType.HeroStarNums, [1, 3, 5, 8, 12], [4], '{0}名狗将达到4星'],
  [TaskSubType.HeroUpStarTimes, [1, 5, 15, 30, 60], [], '为狗将升星{0}次'],
  [TaskSubType.FightCap, [10_000, 50_000, 200_000, 500_000, 1_000_000], [], '战力达到{0}'],
  [TaskSubType.EquipUpGradeTimes, [50, 200, 500, 1000, 2000], [], '强化装备{0}次'],
  [TaskSubType.ToyMakerEntryTimes, [10, 50, 100, 200, 400], [], '抓取玩具{0}次'],
  [TaskSubType.LevelUpTeam, [10, 30, 60, 100, 150], [], '玩家等级达到{0}级'],
  [TaskSubType.LoginDay, [3, 7, 14, 30, 60], [], '累计登录{0}天'],
  [TaskSubType.HighGashaponTimes, [10, 50, 100, 200, 400], [], '招募狗将{0}次'],
  [TaskSubType.ShopBuyTimes, [5, 30, 100, 250, 500], [], '在商店兑换{0}次'],
  [TaskSubType.MysticalShopRefreshTime, [3, 20, 60, 150, 300], [], '刷新黑市{0}次'],
  [TaskSubType.ChampionLayer, [10, 50, 100, 180, 300], [], '登上荣耀之塔第{0}层'],
  [TaskSubType.JoinGuild, [1], [], '加入一个联盟'],
  [TaskSubType.GuildDevoteTimes, [3, 10, 30, 60, 120], [], '在联盟签到{0}次'],
  [TaskSubType.GuildTranscriptTimes, [5, 30, 100, 200, 400], [], '挑战试炼BOSS{0}次'],
  [TaskSubType.GuildSkillLearnTimes, [1, 10, 50, 120, 240], [], '将联盟科技提升{0}级'],
  [TaskSubType.FriendInteractTimes, [5, 30, 100, 250, 500], [], '和萌宠或主人互动{0}次'],
] as const;

const achievementRows = ACHIEVEMENT_SERIES.flatMap(([subType, goals, otherTargets, text], seriesIndex) =>
  goals.map((goal, step) => ({
    ...DEFAULT_COLUMNS,
    code: 11_000 + 10 * (seriesIndex + 1) + step,
    type: Type.SecondAchievement,
    subType,
    level: step + 1,
    jumpModule: moduleForTask(subType),
    target: [goal, ...otherTargets],
    name: text.replace('{0}', `${goal}`),
    rewards: [experiencePoints(Exp.EExpTypeSecondAchievement, 10 * (step + 1)), diamonds(4 * (step + 1))],
  })),
);

const DAILY_BOX_REWARDS = (['coin', 'medal', 'orangeShard', 'call', 'voucher'] as const).map((name) =>
  item(name, dailyPay[name]),
);
const WEEKLY_BOX_REWARDS = [
  item('goldCoin', weeklyPay.goldCoin / 2),
  item('steak', weeklyPay.steak),
  item('call', weeklyPay.call),
  item('goldCoin', weeklyPay.goldCoin / 2),
  item('redShard', weeklyPay.redShard),
];

/** Achievement levels. Level 1 has no reward, because every player starts there. */
const achievementLevels = numbersUpTo(10).map((level) => ({
  level,
  exp: 60 + 55 * level,
  rewards: level === 1 ? [] : [item(level % 2 ? 'general' : 'foodChoice'), diamonds(16 * level)],
}));

/**
 * Items that tasks pay in boxes and achievement levels. The diamonds and points of the tasks themselves aren't
 * included.
 */
export const TASK_REWARDS = [
  ...DAILY_BOX_REWARDS,
  ...WEEKLY_BOX_REWARDS,
  ...achievementLevels.flatMap(({ rewards }) => rewards),
];

export default [
  tableRows(TaskLO, [
    ...createTaskRows(Type.Daily, Exp.EExpTypeDailyTask, dailyPay.diamonds, ([, targetCount, , num]) => [
      targetCount,
      num,
    ]),
    // Weekly targets are about five times the daily ones, so that players can miss a day or two.
    ...createTaskRows(Type.Week, Exp.EExpTypeWeekTask, weeklyPay.diamonds, ([, , targetCount]) => [targetCount, 10]),
  ]),
  tableRows(SecondAchievementTaskLO, achievementRows),
  tableRows(SecondAchievementLevelLO, achievementLevels),
  tableRows(DailyTaskBoxRewardLO, createBoxRows(DAILY_BOX_REWARDS)),
  tableRows(WeekTaskBoxRewardLO, createBoxRows(WEEKLY_BOX_REWARDS)),
];

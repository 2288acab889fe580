/*
 * Builds the task rows for two activities, visits to the community and streaming, and the gift
 * lists that the constants table shows. The task lists are the single source: the rows pay their
 * rewards one by one, while COMMUNITY_GIFTS adds the same rewards up, so a changed reward reaches
 * both places. Amounts are shares of the budget and are not rounded here.
 */
import { tableRows } from '#config/AssetWriter';
import { sumTriples } from '#config/growth/costs';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityTaskLO } from '#config/tables/activity';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { type CommunityCode, LAST_SIGN_IN_POSITION, SIGN_IN_DAYS } from '#rules/activities/community';
import { toTaskCode } from '#rules/activities/tasks';
import { BUDGET } from '../budget';
import { numbersUpTo } from '../growth';
import { diamonds, item } from '../items';

/**
 * The daily diamonds are split 0.3, 0.4 and 0.3, which pays the whole day's amount. One cookie
 * goes to the sign-in and the rest to the likes, so the daily cookies must be at least 2 for the
 * likes to pay anything.
 */
const { day: dailyPay, week: weeklyPay } = BUDGET.community;
const STREAMING_PAY = BUDGET.streaming.day;

/**
 * An entry's place in its list decides its task code, so inserting one in the middle renumbers
 * those after it.
 */
type TaskEntry = readonly [taskType: TaskSubType, target: number, text: string, reward: EntityTriple];

/** Daily tasks for a visit to the community. */
const COMMUNITY_TASKS: readonly TaskEntry[] = [
  [TaskSubType.ActivityGameCommunitySignIn, 1, '打开游戏圈', item('cookie', 1)],
  [TaskSubType.ActivityGameCommunityLike, 3, '给帖子点赞3次', item('cookie', dailyPay.cookie - 1)],
  [TaskSubType.ActivityGameCommunityComment, 1, '评论1个帖子', diamonds(dailyPay.diamonds * 0.3)],
  [TaskSubType.ActivityGameCommunityPost, 1, '发布1个帖子', diamonds(dailyPay.diamonds * 0.4)],
  [TaskSubType.ActivityGameCommunitySubscribe, 1, '关注1位玩伴', diamonds(dailyPay.diamonds * 0.3)],
];

/** Daily tasks for minutes of streaming. */
const STREAMING_TASKS: readonly TaskEntry[] = [
  [TaskSubType.LiveStateDuration, 10, '累计直播10分钟', item('cookie', STREAMING_PAY.cookie)],
  [TaskSubType.LiveStateDuration, 30, '累计直播30分钟', diamonds(STREAMING_PAY.diamonds * 0.4)],
  [TaskSubType.LiveStateDuration, 60, '累计直播60分钟', diamonds(STREAMING_PAY.diamonds * 0.6)],
];

/** Rewards for visiting the community, by the number of days with a visit. */
const SIGN_IN_REWARDS = numbersUpTo(SIGN_IN_DAYS - 1).map((dayNumber) =>
  dayNumber % 2 ? item('cookie', weeklyPay.cookie / 3) : diamonds(weeklyPay.diamonds / 3),
);

/**
 * Daily tasks are numbered after the sign-in positions, because both kinds share the code range of
 * one activity. The first entry gets LAST_SIGN_IN_POSITION + 1.
 */
const taskRows = (code: CommunityCode, tasks: readonly TaskEntry[]) =>
  tasks.map(([taskSubType, target, desc, reward], i) => ({
    code: toTaskCode(code, LAST_SIGN_IN_POSITION + i + 1),
    taskSubType,
    target: [target],
    rewards: [reward],
    desc,
  }));

const rewardsOf = (tasks: readonly TaskEntry[]) => sumTriples(tasks.map(([, , , reward]) => reward));

/** Gifts that the pages of the official accounts promise. */
export const COMMUNITY_GIFTS = {
  /** Gift for a day in the community. */
  club: rewardsOf(COMMUNITY_TASKS),
  /** Gift for followers. */
  account: [diamonds(100), item('call', 2), item('cookie', 2)],
  /** Gift for a day of streaming. */
  video: rewardsOf(STREAMING_TASKS),
};

/**
 * The calls are appended as the reward for the last day, which completes the list to SIGN_IN_DAYS
 * entries. The index plus one serves both as the position in the task code and as the number of
 * days required.
 */
export default [
  tableRows(ActivityTaskLO, [
    ...[...SIGN_IN_REWARDS, item('call', weeklyPay.call)].map((reward, i) => ({
      code: toTaskCode(Code.GameCommunityTask, i + 1),
      taskSubType: TaskSubType.ActivityGameCommunitySignIn,
      target: [i + 1],
      rewards: [reward],
      desc: `打开游戏圈${i + 1}天`,
    })),
    ...taskRows(Code.GameCommunityTask, COMMUNITY_TASKS),
    ...taskRows(Code.LiveTask, STREAMING_TASKS),
  ]),
];

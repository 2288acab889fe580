/*
 * Follows the community totals from the host platform's hook through the client to the sandbox
 * server, and checks the counts, rewards, red dots and messages that result. Each test starts its
 * own game and keeps it in `game`, which the helpers use and `afterEach` ends. The reported totals
 * are cumulative, so the tests check how much of a total is added to the current day.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { GameHooks } from '#core/agent/GameHooks';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { DAY, HOUR, MINUTE } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { type CommunityCode, signInDayOf } from '#rules/activities/community';
import { isClaimable, tasksOf } from '#rules/activities/tasks';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { findActivity } from '#sandbox/features/activity/registerActivity';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { setSwitches } from '#test/harness/setSwitches';
import { ActivityModule } from '../common/ActivityModule';
import { CommunityWelfareModule } from './CommunityWelfareModule';

const CLUB_CODE = Code.GameCommunityTask;
const { ActivityGameCommunityLike: Like, ActivityGameCommunitySignIn: Visit, LiveStateDuration: Live } = TaskSubType;

let game: FeatureHarness;

beforeEach(() => {
  setSwitches({ CommunityWelfareEntrance: 1, LiveSteam: 1 });
});

// Restoring all mocks here also covers a test that fails before its own `mockRestore`. Otherwise
// the refusing `operate` would remain for the next test.
afterEach(() => {
  game.end();
  vi.restoreAllMocks();
});

async function startGame(): Promise<void> {
  game = createFeatureHarness((player) => raiseToLevel(player, 3));
  await game.waitUntilOpen('HangUpView');
}

/**
 * The short step gives the report time to reach the server and be answered before the test reads
 * the counts.
 */
const reportTotals = (...totals: [TaskSubType, number][]) => {
  GameHooks.Ins.updateGameClubData(totals);
  game.step(0.1);
};

const tasks = (code: CommunityCode) => ActivityModule.Ins.getData(code)?.tasks ?? [];
/** Returns the numbers of the tasks whose reward can be claimed. */
const claimableTasks = (code: CommunityCode) =>
  tasks(code)
    .filter(isClaimable)
    .map((task) => task.code - 100 * code);

/** Today's count for a task type. */
function todaysCount(taskType: TaskSubType, code: CommunityCode = CLUB_CODE): number | undefined {
  // Sign-in tasks are passed over, so the row found is the daily one even if a sign-in task has
  // the same type.
  const row = tasksOf(code).find((each) => each.taskSubType === taskType && !signInDayOf(each.code));
  return tasks(code).find((task) => task.code === row?.code)?.key;
}

const claim = (code: CommunityCode, taskNumber: number) => {
  ActivityModule.Ins.getCommonReward({ code, jsonArgs: JSON.stringify({ id: 100 * code + taskNumber }) });
  game.step(0.1);
};

test('each action that the host platform reports counts once, and rewards are paid once', async () => {
  await startGame();
  reportTotals([Like, 2], [Visit, 1]);
  reportTotals([Like, 2], [Visit, 1]);
  // A lower total, NaN and a negative total change nothing: the count stays at 2.
  reportTotals([Like, 1], [Like, Number.NaN], [Like, -4]);
  expect([todaysCount(Like), claimableTasks(CLUB_CODE)]).toEqual([2, [1, 41]]);
  expect(NoticeMgr.Ins.hasRedDot(NoticeType.COMMUNITY_WELFARE_ENTRANCE)).toBe(true);
  for (const taskNumber of [1, 41, 41, 1]) claim(CLUB_CODE, taskNumber);
  expect([claimableTasks(CLUB_CODE), game.shownMessages]).toEqual([[], ['奖励已经领取过了', '奖励已经领取过了']]);

  game.clock.step(DAY * 1000);
  await game.waitUntil('the next day has begun', () => todaysCount(Like) === 0);
  // The totals run on into the next day. Repeating 2 adds nothing, and the later total of 5 adds 5
  // − 2 = 3.
  reportTotals([Like, 2]);
  expect([todaysCount(Like), claimableTasks(CLUB_CODE)]).toEqual([0, []]);
  reportTotals([Like, 5], [Visit, 1]);
  // Task 41 can be claimed again on the new day, while task 1 stays claimed and 2 follows it. Task
  // 42 joins at three likes; two weren't enough the day before.
  expect([todaysCount(Like), claimableTasks(CLUB_CODE)]).toEqual([3, [2, 41, 42]]);
});

test('actions that the host platform reports before the game starts or without a connection still count', async () => {
  game = createFeatureHarness((player) => raiseToLevel(player, 3));
  GameHooks.Ins.updateGameClubData([[Visit, 1]]);
  await game.waitUntil('the server has received the visit', () => claimableTasks(CLUB_CODE).length > 0);
  game.network.breakConnections();
  reportTotals([Like, 3]);
  game.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  // Waits instead of checking at once, because the module sends a report that failed without being
  // refused again only after a delay.
  await game.waitUntil('the server has received the likes', () => todaysCount(Like) === 3);
});

test('a refused report shows one message, and the next report counts', async () => {
  await startGame();
  const operate = vi.spyOn(findActivity(CLUB_CODE)!, 'operate').mockImplementation(() => {
    throw new RequestError(ActivityError.NotOpen);
  });
  reportTotals([Like, 2]);
  // Longer than the module's retry delay of 10 seconds, so a repeated report would show up as a
  // second message.
  game.step(30);
  expect(game.shownMessages).toHaveLength(1);
  operate.mockRestore();
  // The total of 3 includes the two refused likes, so the count becomes 3 and not 1.
  reportTotals([Like, 3]);
  expect(todaysCount(Like)).toBe(3);
});

test('streaming time is limited to the time that the player has been online', async () => {
  await startGame();
  const minutes = () => todaysCount(Live, Code.LiveTask);
  reportTotals([Live, 60]);
  expect(minutes()).toBe(0);
  game.clock.step(12 * MINUTE * 1000);
  await game.waitUntil('the connection is restored', () => !game.isLoading);
  // The same total now adds 12 of its 60 minutes, so minutes that weren't counted the first time
  // aren't used up.
  reportTotals([Live, 60]);
  expect([minutes(), claimableTasks(Code.LiveTask)]).toEqual([12, [41]]);
});

test('nothing is counted and no red dot is lit if the host platform has no community', async () => {
  setSwitches({});
  await startGame();
  reportTotals([Visit, 1]);
  expect([claimableTasks(CLUB_CODE), NoticeMgr.Ins.hasRedDot(NoticeType.COMMUNITY_WELFARE_ENTRANCE)]).toEqual([
    [],
    false,
  ]);
});

test('a player who has booked the official stream is notified when it begins', async () => {
  await startGame();
  const { Ins } = CommunityWelfareModule;
  Ins.bookStream();
  const start = Ins.nextStreamStart;
  expect([Ins.isStreamBooked, Ins.isStreaming]).toEqual([true, false]);
  // One second past the start, in milliseconds, so that the timer set by `scheduleStreamUpdate` is
  // due.
  game.clock.step((start - TimerManager.Ins.getServerTime() + 1) * 1000);
  await game.waitUntil('the player is notified', () => game.shownMessages.includes('官方直播开始啦，快去视频号看看！'));
  expect([Ins.isStreaming, Ins.nextStreamStart]).toEqual([true, start]);
  game.clock.step(HOUR * 1000);
  await game.waitUntil('the stream has ended', () => !Ins.isStreaming);
  // The booking isn't deleted. It holds the start of one stream, and `nextStreamStart` is now
  // seven days later, so the two no longer match.
  expect([Ins.isStreamBooked, Ins.nextStreamStart]).toEqual([false, start + 7 * DAY]);
});

/*
 * Tests the task lists through a client's requests, with a harness whose clock and server tick the
 * tests control. Progress is added directly with countProgress inside a transaction, and its
 * effects are then read from replies and pushes. The last test instead compares the task tables
 * with the source text of the features.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { DailyTaskBoxRewardLO } from '#config/tables/task';
import { item } from '#content/tables/items';
import { EEntityType_Common_Enum as EntityType } from '#proxy/CommonProto';
import * as Proto from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { TaskError } from '#sandbox/errors/task';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import type { ProtocolClient } from '#test/harness/ProtocolClient';
import { TASK_LISTS, taskRowsOf } from './taskLists';

const { TaskType_Task_Enum: Type, TaskSubType_Task_Enum: TaskSubType } = Proto;

const HOUR = 3_600_000;

let harness: FeatureHarness;
let bob: ProtocolClient;

beforeEach(() => {
  harness = createFeatureHarness();
  bob = harness.otherClient;
  bob.player.world.transact(() => handleSignIn(bob.player));
  // Sets the baseline of sent data, so that later pushes contain only the tasks that a test
  // changes.
  bob.ask(Proto.GetTaskModuleInfo_Task_C2S, {});
});
afterEach(() => harness.end());

const hangUpTaskOf = (type: Proto.TaskType_Task_Enum) =>
  taskRowsOf(type as Parameters<typeof taskRowsOf>[0]).find(
    ({ subType }) => subType === TaskSubType.ReceiveHangUpRewardTimes,
  )!;
const collectHangUpRewards = (times: number) =>
  bob.player.world.transact(() => countProgress(bob.player, TaskSubType.ReceiveHangUpRewardTimes, times));
const claimDailyTask = () =>
  bob.ask(Proto.GetTaskReward_Task_C2S, { type: Type.Daily, code: hangUpTaskOf(Type.Daily).code });
const openBox = (id: number) => bob.ask(Proto.ReceieveDailyTaskBoxReward_Task_C2S, { id });

test('an action counts in every list that has a task for it, and each reward is paid once', () => {
  collectHangUpRewards(1);
  // The others must be empty: one action that affects two lists has to arrive as a single push.
  const [{ changedTasks }, ...others] = bob.receivedPushes(Proto.TaskP_Task_S2C);
  const expectedTasks = [Type.Daily, Type.Week].map((type) => ({ code: hangUpTaskOf(type).code, key: 1 }));
  expect([[...(changedTasks ?? [])], others]).toMatchObject([expectedTasks, []]);
  // The daily task needs more than one collection, and without a claimed task there are no points
  // for the first box.
  expect([claimDailyTask(), openBox(1)]).toMatchObject([{ err: TaskError.NotDone }, { err: TaskError.NotDone }]);
  collectHangUpRewards(1);
  expect(claimDailyTask()).toMatchObject({ clientReward: { exp: [{ num: 5 }] }, dailyTask: { exp: 5 } });
  expect(claimDailyTask()).toMatchObject({ err: TaskError.Claimed });
  // Completes more daily tasks, so that claiming them all brings enough points for the first box.
  bob.player.world.transact(() => {
    for (const taskType of [TaskSubType.HangUpBoss, TaskSubType.HeroUpGradeTimes])
      countProgress(bob.player, taskType, 60);
  });
  bob.ask(Proto.GetTaskAllReward_Task_C2S, { type: Type.Daily });
  const [, code] = item('coin');
  expect(openBox(1)).toMatchObject({ dailyTask: { targeted: [1] }, clientReward: { items: [{ code, num: 1 }] } });
  expect(openBox(1)).toMatchObject({ err: TaskError.Claimed });
});

test('the daily list restarts at midnight, the weekly list on Monday, and achievements never', () => {
  const progress = (type: Proto.TaskType_Task_Enum, taskType = TaskSubType.ReceiveHangUpRewardTimes) => {
    const { tasks } = bob.ask(Proto.GetTaskInfo_Task_C2S, { type }) as Proto.GetTaskInfoR_Task_S2C;
    const { code } = taskRowsOf(type as Parameters<typeof taskRowsOf>[0]).find(({ subType }) => subType === taskType)!;
    return tasks?.find((task) => task.code === code)?.key;
  };
  const days = [];
  // Eight days are needed for a Monday after the first day, whatever day the clock starts on. If
  // it starts on a Monday, the next one is day 7.
  for (let day = 0; day < 8; day++) {
    collectHangUpRewards(1);
    expect(progress(Type.Daily, TaskSubType.LoginDay), "today's sign-in counts for today's task").toBe(1);
    days.push([progress(Type.Daily), progress(Type.Week), progress(Type.SecondAchievement, TaskSubType.LoginDay)]);
    harness.clock.step(24 * HOUR);
    // Lets the server notice the new day before the next collection is counted.
    harness.network.server.tick();
  }
  // The weekly progress is also 1 on day 0, so only a later day with 1 shows a restart.
  const monday = days.findIndex(([, week], day) => day > 0 && week === 1);
  // The clock is now eight days past the start. If the restart was on day 3, going back 5 days
  // must give a Monday, which is 1 in getDay.
  expect(new Date(harness.clock.now() - (8 - monday) * 24 * HOUR).getDay()).toBe(1);
  // With the restart on day 3, the weekly progress must be 1, 2, 3, 1, 2, 3, 4, 5. The daily
  // progress stays at 1, and the achievement grows by 1 each day.
  expect(days).toEqual(days.map((_, day) => [1, day < monday ? day + 1 : ((day - monday) % 7) + 1, day + 1]));
});

test('features count all actions that tasks require, and the daily tasks give enough points for the last box', () => {
  const features = Object.values(import.meta.glob('../../**/*.ts', { query: '?raw', import: 'default', eager: true }));
  // Collects the names that follow the enum in the source text. A type counts as covered as soon
  // as some file mentions it this way.
  const countedTypes = new Set(
    features.flatMap((text) => String(text).match(/(?<=(?:TaskSubType|TaskSubType_Task_Enum)\.)\w+/g) ?? []),
  );
  const rows = TASK_LISTS.flatMap(taskRowsOf);
  // The enum maps numbers back to names, so a failure lists the names of the task types that no
  // feature mentions.
  expect(rows.map(({ subType }) => TaskSubType[subType]).filter((taskType) => !countedTypes.has(taskType))).toEqual([]);
  const points = taskRowsOf(Type.Daily).flatMap(({ rewards }) => rewards?.triples ?? []);
  // Only rewards of the experience type add to the sum; items among the rewards are ignored.
  const sum = points.reduce((all, [type, , num]) => all + (type === EntityType.EEntityTypeExp ? num : 0), 0);
  expect(sum).toBeGreaterThanOrEqual(Math.max(...DailyTaskBoxRewardLO.store.getValues().map(({ exp }) => exp)));
});

/*
 * Plays the activity feature from end to end: a real client runs against a sandbox server, and the
 * tests tap, move the clock and compare both sides. Before each test a game starts with all
 * activities running; tests that need another world end it and start their own. The helpers work
 * on the shared current game, so they must be called after it has started. Many checks compare a
 * pair of amounts, with the client's first and the server's second, to show that a reward is paid
 * exactly once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { diamonds, item } from '#content/tables/items';
import { AgentConfig } from '#core/agent/AgentConfig';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { TimerManager } from '#core/time/TimerManager';
import { ACTIVITY_ENTRANCE } from '#define/Entrance';
import { DAY, HOUR } from '#define/Time';
import { ClassUtils } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { getSingletons } from '#extension/base/singleton';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code, ActivityBaseInfo_Activity_S2C as Info } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { CALENDAR } from '#rules/activities/calendar';
import { countProgress } from '#sandbox/common/taskProgress';
import { amountOf } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { findActivity } from '#sandbox/features/activity/registerActivity';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagModule } from '../../bag/BagModule';
import { MainBtnConfig } from '../../hangUp/home/MainBtnConfig';
import { WalletModule } from '../../wallet/WalletModule';
import { timeLeft } from '../activities';
import type { ActView8 } from '../signIn/ActView8';
import { ActivityConfig } from './ActivityConfig';
import { ActivityModule } from './ActivityModule';
import type { ActivityEntry } from './entrance/ActEntranceItem';
import { ActivityDataComponent } from './list/ActivityDataComponent';
import type { ActivityRow } from './list/ActivityRow';

const { MonthCommonTask, DailyCommonTask, OfferTask, FlashCapsuleHigh, DailySignIn } = Code;

/**
 * Replaced by each call of startGame. Helpers read it when they run, so they must not keep parts
 * of an earlier game.
 */
let game: FeatureHarness;

/** Starts a player who has unlocked all features. */
async function startGame(prepare: (player: Player) => void = () => {}): Promise<void> {
  game = createFeatureHarness((player) => {
    advanceToStage(player, 40);
    raiseToLevel(player, 20);
    // Runs last, so a test can override the defaults, for example by advancing to stage 241
    // instead of 40.
    prepare(player);
  });
  await game.waitUntilIdle();
}

/** Starts a game in which all activities are running. */
beforeEach(() => startGame(({ world }) => openAllActivities(world)));
// Ends whichever game is current, including one that the test started itself. Restoring the mocks
// keeps a replaced method, such as ClassUtils.load, from breaking the next test.
afterEach(() => {
  game.end();
  vi.restoreAllMocks();
});

const module = () => ActivityModule.Ins;

/**
 * Counts progress on the server's side, inside a transaction. The client isn't told directly, so
 * callers wait before they look at its rows.
 */
const countTask = (taskType: TaskSubType, times: number) => {
  game.player.world.transact(() => countProgress(game.player, taskType, times));
  game.step();
};

async function passTime(seconds: number): Promise<void> {
  // The clock takes milliseconds. It has to move before the server ticks, so that the server
  // already acts on the new time, and only then is the client given time to react.
  game.clock.step(seconds * 1000);
  game.network.server.tick();
  await game.waitUntilIdle();
}

/** Returns the visible list rows, which are drawn as tickets. */
const shownRows = (): ActivityDataComponent[] =>
  game
    .find('list')
    .getComponentsInChildren(ActivityDataComponent)
    .filter(({ node }) => node.activeInHierarchy);
/**
 * Only finds rows that are visible. For a row that is scrolled out of view, or isn't in the list,
 * the lookup throws.
 */
const buttonOf = (code: number): Node =>
  shownRows()
    .find(({ data }) => data.id === code)!
    .node.find('ColorBtn')!;

const [type, coin] = item('coin');
/**
 * The client's amount comes first and the server's second. Other code takes the pair apart in this
 * order.
 */
const coinCounts = () => [BagModule.Ins.getItemNumByID(coin), amountOf(game.player, type, coin)];

/**
 * Finishes a task of the monthly activity. Returns the number of coins that the player will have after claiming the
 * reward, on the client and on the server.
 */
async function finishTask(): Promise<number[]> {
  module().openViewByCode(MonthCommonTask);
  await game.waitUntilOpen('ActEntranceView');
  await game.waitUntilIdle();
  // Taken before the task is finished, so the result holds even if something were paid without a
  // tap. With 10 coins on both sides, the result is [12, 12].
  const before = coinCounts();
  countTask(TaskSubType.ReceiveHangUpRewardTimes, 9);
  await game.waitUntilIdle();
  return before.map((num) => num + 2);
}
/**
 * Rows are numbered from a hundred times the activity's code. An activity with code 12 would have
 * 1201 as its first row and 1203 as its third.
 */
const TASK_CODE = 100 * MonthCommonTask + 1;

/** Opens an activity as a player would, by tapping its entry in the group's window. */
async function openByTap(code: Code, entrance: number): Promise<void> {
  UIMgr.Ins.openByName('ActEntranceView', UILayerType.View, { entrance });
  await game.waitUntilIdle();
  // If the activity is the only one in its group and has a view of its own, this view has already opened instead of the
  // window.
  if (!game.isOpen('ActEntranceView')) return;
  const entryList = game.find('list_topItems').getComponent(ScrollerListComponent)!;
  const index = entryList.dataProvider.findIndex((wagon) => (wagon as ActivityEntry).row.id === code);
  // The entry may lie outside the visible part of the list, so it is scrolled into view before the
  // tap. The half second that follows is as long as the tween that moves the list in.
  entryList.scrollToIndex(index);
  game.step(0.5);
  await game.tapAndWait(entryList.getItemByIndex(index)!);
}

test('every activity can be opened by taps, shows its data and closes at its end', async () => {
  // The game from beforeEach is replaced, because this test needs a player who has come much
  // further than stage 40.
  game.end();
  await startGame((player) => {
    advanceToStage(player, 241);
    openAllActivities(player.world);
  });
  // Enables the host platform's community and live streaming, because two activities need them.
  Object.assign(AgentConfig.Ins.checkConfig, { CommunityWelfareEntrance: 1, LiveSteam: 1 });
  // Has to follow the change of the settings, or results cached under the old ones could still be
  // used.
  SDKMgr.Ins.clearCache();
  // Leaves out activities without a group and those that the sandbox server doesn't implement. The
  // others are opened by a tap on their entry.
  const groupedActivities = CALENDAR.filter(({ code, entrance }) => entrance && findActivity(code));
  for (const { code, entrance = 0, name } of groupedActivities) {
    await openByTap(code, entrance);
    expect(module().isViewHasOpen(code), name).toBe(true);
    UIMgr.Ins.close(ActivityConfig.Ins.getConfig(code)!.view);
  }
  // These have a view but belong to no group, so there is no entry to tap and they are opened by
  // code.
  const homeScreenActivities = CALENDAR.filter(
    ({ code, entrance }) => !entrance && ActivityConfig.Ins.getConfig(code)?.view,
  );
  for (const { code, name } of homeScreenActivities) {
    module().openViewByCode(code);
    await game.waitUntilIdle();
    expect(module().isViewHasOpen(code), name).toBe(true);
    UIMgr.Ins.closeAllViewAndPanel();
  }
  // The loops have closed what they opened, so a page is opened once more for the end of its
  // activity to act on.
  await openByTap(DailyCommonTask, ACTIVITY_ENTRANCE.CYCLE);
  await passTime(8 * DAY);
  const isOpen = [...groupedActivities, ...homeScreenActivities].filter(({ code }) => module().isViewHasOpen(code));
  expect([isOpen, game.isOpen('ActView20'), game.errors]).toEqual([[], false, []]);
  expect(game.shownMessages).toContain('活动已经结束');
});

test("reports that the script of a page can't be loaded", async () => {
  const failed: string[] = [];
  UIMgr.Ins.addListener(UIEventType.LoadFail, (_: UIEventType, [name]: [string]) => failed.push(name));
  await openByTap(DailyCommonTask, ACTIVITY_ENTRANCE.CYCLE);
  // Installed only after the window and its first page have loaded, so that the failure hits
  // nothing but the next page.
  vi.spyOn(ClassUtils, 'load').mockRejectedValue(new Error('offline'));
  module().openViewByCode(MonthCommonTask);
  await game.waitUntilIdle();
  expect(failed).toEqual([ActivityConfig.Ins.getConfig(MonthCommonTask)!.view]);
});

test('scrolls to the entry of an activity that was opened from elsewhere', async () => {
  const { entrance } = CALENDAR.find(({ code }) => code === MonthCommonTask)!;
  const last = module()
    .getActivityImgByEntrance(entrance!)
    .sort((a, b) => b.priority - a.priority);
  // Views with this word in their name are skipped, because a panel opens above the window and its
  // entry isn't marked as chosen there.
  const { id } = last.find((row) => !ActivityConfig.Ins.getConfig(row.id)?.view.includes('Panel'))!;
  module().openViewByCode(id);
  await game.waitUntilOpen('ActEntranceView');
  await game.waitUntilIdle();
  const entryList = game.find('list_topItems').getComponent(ScrollerListComponent)!;
  const index = entryList.dataProvider.findIndex((wagon) => (wagon as ActivityEntry).isChosen);
  // The end index is exclusive, as in the window's own check. If the list shows 3 up to 8, the
  // entries 3 to 7 count as visible.
  expect([(entryList.dataProvider[index] as ActivityEntry).row.id, index >= entryList.beginShowIndex]).toEqual([
    id,
    true,
  ]);
  expect(index).toBeLessThan(entryList.endShowIndex);
});

test('one tap claims all finished tasks, which are paid once on client and server', async () => {
  countTask(TaskSubType.HeroUpGradeTimes, 45);
  // Two tasks are finished here, one by the hero upgrades and one by finishTask, and each pays 2
  // coins. From 10 coins, finishTask gives 12 and the addition makes it 14.
  const expectedCoins = (await finishTask()).map((num) => num + 2);
  // The second tap must not send a claim that is paid again.
  game.tapTwice(buttonOf(TASK_CODE));
  await game.waitUntilOpen('CommonRewardView');
  game.tap('sure_btn');
  await game.waitUntilIdle();
  expect([coinCounts(), game.shownMessages, game.errors]).toEqual([expectedCoins, [], []]);
  const rows = game.find('list').getComponent(ScrollerListComponent)!.dataProvider as ActivityRow[];
  const last = rows.slice(-2).map(({ id }) => id);
  expect(last, 'claimed rows have moved to the end of the list').toEqual([TASK_CODE, TASK_CODE + 2]);
});

test('a tap on the message about a finished task opens its page', async () => {
  countTask(TaskSubType.HeroUpGradeTimes, 45);
  const title = () => UIMgr.Ins.getView('TaskPopMsgView')?.component('title_lb', Label).string;
  // The same view can show messages about other tasks, so the title is checked as well.
  await game.waitUntil('it comes', () => game.isOpen('TaskPopMsgView') && title() === '活动任务完成');
  game.step(0.3);
  game.tap('ScaleRoot');
  await game.waitUntilIdle();
  expect(module().isViewHasOpen(MonthCommonTask)).toBe(true);
});

/**
 * Ways to disturb a claim right after the tap. Depending on the moment, the server may or may not
 * have received the request, and the test accepts both.
 */
const interruptions: [what: string, happen: () => Promise<void> | void][] = [
  ['the page closes before the animation of the row ends', () => UIMgr.Ins.close('ActEntranceView')],
  [
    'the page closes before the answer',
    () => {
      // The network stands still only while the page closes, so the answer can't arrive before
      // that.
      game.network.isStalled = true;
      UIMgr.Ins.close('ActEntranceView');
      game.network.isStalled = false;
    },
  ],
  ['the game is left and entered again', () => game.enter()],
  [
    'the connection is lost',
    async () => {
      game.network.breakConnections();
      // Lets the client notice the loss before it connects again.
      await game.waitUntilIdle();
      game.connect();
    },
  ],
];
test.each(interruptions)('a claim is paid once if %s', async (_, interrupt) => {
  const expectedCoins = await finishTask();
  game.tap(buttonOf(TASK_CODE));
  await interrupt();
  await game.waitUntilIdle();
  // The reward pop-up may only have opened after the page was closed.
  await game.waitUntilIdle();
  if (game.isOpen('CommonRewardView')) game.tap('sure_btn');
  await game.waitUntilIdle();
  const [onClient, onServer] = coinCounts();
  // Whatever the interruption did, both sides must agree before a second claim is tried.
  expect(onClient).toBe(onServer);
  // The claim was lost before it was paid, so the row must still be claimable. From 10 coins, 10
  // here leads to another claim and 12 at the end, while 12 needs none. A double payment would
  // give 14 and fail the last check.
  if (onServer < expectedCoins[1]) {
    module().openViewByCode(MonthCommonTask);
    await game.waitUntilIdle();
    await game.tapAndWait(buttonOf(TASK_CODE));
    await game.waitUntilOpen('CommonRewardView');
    game.tap('sure_btn');
    await game.waitUntilIdle();
  }
  expect([coinCounts(), game.errors]).toEqual([expectedCoins, []]);
});

/**
 * Each way must leave the page free again and let the client show the diamonds that the server has
 * already paid.
 */
const animationEndings: [what: string, end: (view: ActView8) => void][] = [
  ['its last frame', () => game.step(2)],
  ['skipping', (view) => view.skipRewardAnimations()],
  ['closing the page', (view) => view.close()],
];
test.each(animationEndings)('%s ends an animation, and the reward is paid once', async (_, end) => {
  await openByTap(DailySignIn, ACTIVITY_ENTRANCE.FIX);
  const view = UIMgr.Ins.getView('ActView8') as ActView8;
  const busyChangeSpy = vi.spyOn(view, 'onBusyChange');
  const [money, diamond] = diamonds(1);
  const diamondCounts = () => [WalletModule.Ins.getCurrency(diamond), amountOf(game.player, money, diamond)];
  const [diamondsBefore] = diamondCounts();
  game.tap('signBtn');
  // Compares the server's amount with the client's earlier one. This works because both are equal
  // before the tap.
  await game.waitUntil('the server has paid the reward', () => diamondCounts()[1] > diamondsBefore);
  // While the animation plays, the client holds the reward back: the server has paid, but the
  // wallet still shows the old amount.
  expect([view.isBusy, diamondCounts()[0]]).toEqual([true, diamondsBefore]);
  end(view);
  await game.waitUntilIdle();
  if (game.isOpen('CommonRewardView')) game.tap('sure_btn');
  await game.waitUntilIdle();
  const [onClient, onServer] = diamondCounts();
  // Only the last call counts, because the page may report a change several times. It must have
  // ended as not busy.
  expect([onClient, busyChangeSpy.mock.calls.at(-1), game.errors]).toEqual([onServer, [false], []]);
});

test('at midnight an open page stays open and gets the tasks of the new day', async () => {
  game.end();
  // Starts without opening all activities, so that they follow the calendar and midnight brings a
  // real change of tasks.
  await startGame();
  await openByTap(DailyCommonTask, ACTIVITY_ENTRANCE.CYCLE);
  const tasksOfDay = () =>
    module()
      .getData(DailyCommonTask)
      ?.tasks.map(({ code }) => code);
  const first = tasksOfDay();
  const closeSpy = vi.spyOn(UIMgr.Ins, 'close');
  await passTime(DAY);
  // The spy shows that the page wasn't closed and opened again in between, which a check of the
  // final state alone would miss.
  expect([module().onNewDayGettingData, closeSpy.mock.calls, game.isOpen('ActView20')]).toEqual([false, [], true]);
  expect(tasksOfDay()).not.toEqual(first);
  const onClient = UIMgr.Ins.getView('ActView20')!.component('list', ScrollerListComponent)
    .dataProvider as ActivityRow[];
  // The rows on screen must match the new data in number and order, not just the data in the
  // module.
  expect(onClient.map(({ id }) => id)).toEqual(tasksOfDay());
});

test("the number of listeners, timers and red dots doesn't grow over three days and a new sign-in", async () => {
  /**
   * Returns the number of permanent timers. One-off timers come and go, so the minimum over several frames is taken.
   */
  const countPermanentTimers = () => {
    // Fifty steps of 0.1 seconds cover five seconds. A one-off timer that ends within them is
    // missing from at least one sample, while a permanent one is in each.
    const sizes = Array.from({ length: 50 }, () => {
      game.step(0.1);
      return TimeMgr.Ins.size;
    });
    return Math.min(...sizes);
  };
  const count = () => ({
    listeners: [...getSingletons()].reduce((sum, one) => sum + (Number(Reflect.get(one, 'listenerCount')) || 0), 0),
    timers: countPermanentTimers(),
    dots: CALENDAR.filter(({ code }) => NoticeMgr.Ins.hasRedDot(NoticeType.makeActivityType(code))).length,
  });
  // Skips the first days, because their offers expire.
  for (let day = 0; day < 2; day++) await passTime(DAY);
  const before = count();
  for (let day = 0; day < 3; day++) await passTime(DAY);
  expect(count()).toEqual(before);
  // Signing in again must replace the earlier listeners and timers instead of adding a second set.
  game.enter();
  await game.waitUntilIdle();
  expect(count()).toEqual(before);
});

test('an activity that begins or ends while the player is online needs no reload', async () => {
  game.end();
  await startGame();
  const festivals = () => [FlashCapsuleHigh, OfferTask].map((code) => module().isOpen(code));
  // At first, only the second festival is running.
  expect(festivals()).toEqual([false, true]);
  await openByTap(OfferTask, ACTIVITY_ENTRANCE.CYCLE);
  await passTime(4 * DAY);
  expect([festivals(), game.shownMessages]).toEqual([[true, false], ['活动已经结束']]);
  // Only the page of the ended activity goes. The window stays, because its group still has
  // running activities.
  expect([game.isOpen('ActEntranceView'), module().isViewHasOpen(OfferTask)]).toEqual([true, false]);
  expect(MainBtnConfig.isShown('CYCLE_ACTIVITY')).toBe(true);
});

test('a page closes when its activity ends, even if the server sends nothing', async () => {
  // The end is set on the client alone. The server knows nothing of it and can't announce it.
  const endDt = TimerManager.Ins.getServerTime() + HOUR;
  module().setInfos([Object.assign(new Info(), { code: MonthCommonTask, startDt: 0, endDt })]);
  await openByTap(MonthCommonTask, ACTIVITY_ENTRANCE.CYCLE);
  expect(module().isViewHasOpen(MonthCommonTask)).toBe(true);
  // Moves the clock without the server tick that passTime makes, so the client has to notice the
  // end by itself.
  game.clock.step(HOUR * 1000);
  await game.waitUntil('the page has closed', () => !module().isViewHasOpen(MonthCommonTask));
  expect(game.shownMessages).toEqual(['活动已经结束']);
});

// Start and length are seconds from now, and the last value tells whether the activity is open now
// and an hour later. The length isn't counted from the start: the third case begins after one hour
// and ends 24 hours from now, so it is open for 23.
test.each([
  ['starts now', 0, DAY, [true, true]],
  ['has no end', 0, undefined, [true, true]],
  ['starts in an hour', HOUR, DAY, [false, true]],
  ['ends in an hour', 0, HOUR, [true, false]],
])(
  'an activity that %s opens at the right time if the server only sends its description',
  async (_, start, length, isOpen) => {
    const now = TimerManager.Ins.getServerTime();
    // Empties the list first, so that the description below is all that the client knows.
    module().removeAllExcept([]);
    // Without a length, the end stays undefined instead of becoming a number.
    const endDt = length && now + length;
    module().setInfos([Object.assign(new Info(), { code: DailySignIn, startDt: now + start, endDt })]);
    game.step(2);
    const isOpenNow = module().isOpen(DailySignIn);
    await passTime(HOUR);
    game.step(2);
    expect([isOpenNow, module().isOpen(DailySignIn)]).toEqual(isOpen);
    expect(timeLeft(DailySignIn)()).toBeLessThan(DAY);
  },
);

test('a failing hook or invalid JSON only affects its own activity', () => {
  const errors: unknown[] = [];
  Log.setSink((_, values) => errors.push(values));
  const config = ActivityConfig.Ins.getConfig(MonthCommonTask)!;
  // Makes the hook of the first activity fail. The broken JSON of the second follows, and the
  // third is stored last to show that neither failure stops later data.
  vi.spyOn(config.moduleInfo!, 'noticeFunc').mockImplementation(() => {
    throw new Error('no rows');
  });
  module().storeJsonData(MonthCommonTask, '{"tasks":[]}');
  module().storeJsonData(OfferTask, '{"tasks":');
  module().storeJsonData(DailyCommonTask, '{"tasks":[]}');
  expect(errors.length).toBeGreaterThan(0);
  expect(module().getData(DailyCommonTask)).toMatchObject({ tasks: [] });
  // The JSON is cut off, so the data that the activity had before must still be there.
  expect(module().getData(OfferTask)?.tasks.length).toBeGreaterThan(0);
});

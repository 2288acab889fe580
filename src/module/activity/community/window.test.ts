/*
 * Tests the community window in a running game, from its tabs to the claim of a daily reward. The
 * host's `cmd` is replaced by a mock that records what the game asks of the native club button,
 * and the tests compare these records with what the page shows. `takeHostCommands` empties the
 * record, so each check sees only the commands since the previous one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { UIMgr } from '#core/manager/UIMgr';
import type { HostCommand } from '#core/sdk/PlatformHost';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { setSwitches } from '#test/harness/setSwitches';
import { ActivityModule } from '../common/ActivityModule';

const WINDOW_NAME = 'CommunityWelfareEntrance';

/**
 * Created anew for each test and ended after it, so no window or activity state passes from one
 * test to the next.
 */
let game: FeatureHarness;
/** Commands sent to the host for its native button: either its position or whether it is visible. */
let hostCommands: unknown[];

beforeEach(async () => {
  // The switch is set before the game is created, so it is already in place when the home screen
  // opens.
  setSwitches({ CommunityWelfareEntrance: 1 });
  hostCommands = [];
  game = createFeatureHarness();
  vi.spyOn(SDKMgr.Ins.sdk, 'cmd').mockImplementation(({ type, x, y, visible }: HostCommand) => {
    // A position is recorded as a pair and a visibility as a boolean, so one list also keeps the
    // order between both kinds. Other commands are swallowed.
    if (type === 'initGameClubButton') hostCommands.push([x, y]);
    if (type === 'updateGameClubButton') hostCommands.push(visible);
  });
  await game.waitUntilOpen('HangUpView');
});
afterEach(() => {
  // The game ends while the mock is still in place, so commands sent during the shutdown don't
  // reach the real `cmd`.
  game.end();
  vi.restoreAllMocks();
});

async function openWindow(): Promise<void> {
  // Opens the window through its activity, which needs the activity to exist. The test for an
  // ended activity therefore opens it by name.
  ActivityModule.Ins.openViewByCode(Code.GameCommunityTask);
  await game.waitUntilOpen(WINDOW_NAME);
  await game.waitForLoading();
  game.step(0.6);
}

const tabs = () => game.find('tab_items').children;
/**
 * Captions may contain line breaks, which are removed so that the expected texts stay plain.
 */
const captions = () => tabs().map((tab) => tab.getComponentInChildren(Label)!.string.replaceAll('\n', ''));
/**
 * Looked up again on each call, because the current page changes with the tab.
 */
const page = () => UIMgr.Ins.getView(WINDOW_NAME)!.component('viewStack', ViewStackComponent).getCurView()!;
const button = () => page().node('btn_go');
const caption = () => button().getComponentInChildren(Label)!.string;

async function openTab(index: number): Promise<void> {
  game.tap(tabs()[index]);
  await game.waitForLoading();
  game.step(0.4);
}

/** Returns the commands since the last call. */
const takeHostCommands = () => hostCommands.splice(0);

test("hiding a tab doesn't change the pages of the other tabs", async () => {
  // Both 0 and the text 'false' must count as switched off.
  setSwitches({ CommunityWelfareEntrance: 1, CommunityWelfarePublic: 0, CommunityWelfareVideo: 'false' });
  await openWindow();
  expect([captions(), page().name]).toEqual([['游戏圈', '签到活动', '福利活动'], 'CommunityWelfareGameClub']);
  // With two tabs hidden, index 1 is the sign-in page rather than the public account. This would
  // fail if pages were chosen by their place in the full list.
  await openTab(1);
  expect(page().name).toBe('CommunityWelfareGameSign');
  await openTab(2);
  expect(page().name).toBe('CommunityWelfareGameTask');
  UIMgr.Ins.close(WINDOW_NAME);
  // Switches that aren't listed leave their tabs visible, so all five return.
  setSwitches({ CommunityWelfareEntrance: 1 });
  await openWindow();
  expect(captions()).toEqual(['游戏圈', '公众号', '视频号', '签到活动', '福利活动']);
});

test('the host’s native button covers the page’s button, and is hidden while something else covers it', async () => {
  await openWindow();
  // Top left corner of the button in world coordinates, half its width to the left and half its
  // height up from the centre. It is a function because the corner moves when the screen is
  // resized.
  const buttonCorner = () => Object.values(button().toWorld(-button().width / 2, button().height / 2));
  // Opening sends just the position, with no separate command for visibility.
  expect(takeHostCommands()).toEqual([buttonCorner()]);

  // One view for each of three layers, to show that the layer of the covering view doesn't matter.
  const coveringViews = [
    ['ActView14', UILayerType.View, undefined],
    ['NetRecontentView', UILayerType.Loading, {}],
    ['PowerSaveDescView', UILayerType.SideCover, undefined],
  ] as const;
  for (const [cover, layer, data] of coveringViews) {
    UIMgr.Ins.open(cover, layer, data);
    await game.waitUntilOpen(cover);
    game.step(0.3);
    // The name of the view is compared too, so a failure tells which one caused it.
    expect([cover, takeHostCommands()]).toEqual([cover, [false]]);
    UIMgr.Ins.close(cover);
    game.step(0.6);
    expect([cover, takeHostCommands()]).toEqual([cover, [true]]);
  }

  // The public account page has no button to the club, so the native one is hidden.
  await openTab(1);
  expect(takeHostCommands()).toEqual([false]);
  // Returning to a page with the button only makes it visible again; the position isn't sent a
  // second time.
  await openTab(4);
  expect(takeHostCommands()).toEqual([true]);
  const originalViewport = engine.viewport;
  // A screen 200 higher moves the button, so its new position must be sent.
  engine.resize({ ...originalViewport, height: originalViewport.height + 200 });
  game.step(0.3);
  expect(takeHostCommands()).toEqual([buttonCorner()]);
  engine.resize(originalViewport);
  game.step(0.3);
  // Drops the commands caused by restoring the size, so that the next check sees only those of
  // closing.
  takeHostCommands();

  UIMgr.Ins.close(WINDOW_NAME);
  expect(takeHostCommands()).toEqual([false]);
  // Waits a second longer to prove that no late command shows the button again after the window
  // has closed.
  game.step(1);
  expect(takeHostCommands()).toEqual([]);
  await openWindow();
  expect(takeHostCommands()).toEqual([buttonCorner()]);
});

test('the window still leads to the game club when its activity has ended', async () => {
  // Removes all activities, so the pages have to do without any data.
  ActivityModule.Ins.removeAllExcept([]);
  UIMgr.Ins.openByName(WINDOW_NAME, UILayerType.View);
  await game.waitUntilOpen(WINDOW_NAME);
  // These are the three tabs whose button leads to the club: tasks, sign-in and the club itself.
  for (const index of [4, 3, 0]) {
    await openTab(index);
    // Sets an empty list while the page is open, so that an update without data is covered as well
    // as the opening.
    ActivityModule.Ins.setInfos([]);
    expect([page()?.name, caption()]).toEqual([expect.any(String), '进入游戏圈']);
  }
  expect([game.shownMessages, game.errors]).toEqual([[], []]);
});

test('a player must visit the game club before claiming the day’s reward', async () => {
  await openWindow();
  await openTab(3);
  // Opening the window and changing to the sign-in tab together send a single command.
  expect([caption(), takeHostCommands().length]).toEqual(['进入游戏圈', 1]);
  // Reports one visit. The page's own button then takes over for signing in, so the native one
  // must be out of its way.
  ActivityModule.Ins.updateGameClubData([[TaskSubType.ActivityGameCommunitySignIn, 1]]);
  game.step(0.4);
  expect([caption(), takeHostCommands()]).toEqual(['签 到', [false]]);
  // The second tap must not cause a message, which the empty list below checks.
  game.tapTwice(button());
  await game.waitUntilOpen('CommonRewardView');
  expect([caption(), game.shownMessages]).toEqual(['明天再来', []]);
});

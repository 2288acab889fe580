/*
 * Runs the reward view in a harness whose clock the tests advance by hand, and checks what a
 * player would notice: visible rewards, countdown, scrolling, closing and currency amounts. Tests
 * open the view directly, send it further rewards as events, or pass a server reward through
 * `EntityDataParser`. The expected times follow from the delays and the scroll speed in
 * `RewardGrid`, so a change there shifts the steps here. Every test gets a fresh harness and a
 * `closeCount` of 0.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { node, rewardCell } from '#component/kit';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import '#component/registerComponents';
import type { EntityRecord } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { BasePanel } from '#core/view/BasePanel';
import { ClassUtils } from '#engine/base/ClassUtils';
import { pointer } from '#engine/input/Pointer';
import { TouchEvent } from '#engine/input/Touch';
import { Label } from '#engine/text/Label';
import { List } from '#extension/collection/List';
import { GameSprite } from '#extension/component/GameSprite';
import { UILayerType } from '#extension/view/layers';
import { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { WalletModule } from '../../wallet/WalletModule';
import { CommonModule } from '../CommonModule';
import { CommonModuleEventType } from '../CommonModuleEventType';
import { CommonRewardBaseItem } from './CommonRewardBaseItem';
import { CommonRewardView, type RewardViewData } from './CommonRewardView';

readTables();

let harness: ViewHarness;
let closeCount: number;

beforeEach(() => {
  harness = createViewHarness();
  closeCount = 0;
  CommonModule.Ins.addListener(CommonModuleEventType.CloseCommonRewardView, () => closeCount++);
});

// Restoring the mocks matters to the tests that follow the one with the hero, which replaces
// methods of the shared `ClassUtils`.
afterEach(() => {
  harness.end();
  vi.restoreAllMocks();
});

/**
 * Codes are given as offsets: 101 stands for 30000101. Without arguments the list is empty.
 */
const rewardListOf = (...codes: number[]) =>
  EntityDataLoader.Ins.getRewardList(codes.map((code) => ({ type: 3, code: 30000000 + code, num: 1 })));

async function openRewardView(data: RewardViewData): Promise<void> {
  UIMgr.Ins.open(CommonRewardView, UILayerType.View, data);
  await harness.waitForLoading();
}

/** Loads the view in advance: it then opens without delay, and the test can check its timing. */
async function loadView(): Promise<void> {
  // An empty list is enough to load the view. The step gives it time to fade out, and the counter
  // is reset so that this close isn't counted by the test.
  await openRewardView({ entityList: rewardListOf() });
  UIMgr.Ins.close(CommonRewardView);
  harness.step(0.5);
  closeCount = 0;
}

const isViewOpen = () => UIMgr.Ins.isOpen(CommonRewardView);
const rewardCells = () => harness.find('rewards').getComponentsInChildren(CommonRewardBaseItem);
/**
 * A cell counts if it has data and full opacity. Free cells at the end of a row and rewards still
 * hidden are left out.
 */
const countVisible = () => rewardCells().filter(({ node, data }) => data && node.opacity === 255).length;
const labelText = (name: string) => harness.find(name).getComponent(Label)!.string;

// The same reward is sent twice, so the amount must rise by 2 × 500 = 1000, in one go, when the
// view closes. The rewards are due 0.25 s and 0.31 s after the start: none is visible at 0.2 s,
// one at 0.28 s, and both at 0.38 s, when the countdown has begun.
test("shows rewards one by one, closes by itself, and adds the rewards to the player's amounts only then", async () => {
  const reward = Object.assign(new SClientReward_GameDef_S2C(), { money: new List({ code: 2, num: 500 }) });
  await loadView();
  EntityDataParser.Ins.applyAndShowReward(reward);
  EntityDataParser.Ins.applyAndShowReward(reward);
  harness.step(0.2);
  expect([countVisible(), WalletModule.Ins.getCurrency(2)]).toEqual([0, 0]);
  harness.step(0.08);
  expect(countVisible()).toBe(1);
  harness.step(0.1);
  expect([countVisible(), labelText('countdown_lb')]).toEqual([2, '3秒后自动关闭']);
  harness.step(3.1);
  // The label reaches 0 while the view is still open; the view closes within the following second.
  expect([isViewOpen(), labelText('countdown_lb')]).toEqual([true, '0秒后自动关闭']);
  harness.step(1);
  expect([isViewOpen(), WalletModule.Ins.getCurrency(2), closeCount]).toEqual([false, 1000, 1]);
});

test('ignores a tap on what lies below the view right after the view has closed by itself', async () => {
  await loadView();
  let taps = 0;
  const nodeBelow = harness.add(node('below', { size: [720, 1280] }));
  nodeBelow.on(TouchEvent.Tap, () => taps++);
  UIMgr.Ins.open(CommonRewardView, UILayerType.View, { entityList: rewardListOf(101) });
  harness.step(4);
  // The position is measured while the view is open: it is where a player aiming at the button
  // would tap just too late.
  const { x, y, width, height } = harness.find('sure_btn').worldRect();
  const tapBelow = () => {
    pointer.down(x + width / 2, y + height / 2);
    pointer.up(x + width / 2, y + height / 2);
    harness.step(0.5);
    return taps;
  };
  // Short steps stop close to the moment of closing. The first tap must be swallowed; it is
  // followed by a step of 0.5 s, after which the second one must reach the node below. `taps` is a
  // running total, hence 0 and then 1.
  while (isViewOpen()) harness.step(0.05);
  expect([tapBelow(), tapBelow()]).toEqual([0, 1]);
});

test('opens again for a reward that arrives while the view is closing', async () => {
  const reward = Object.assign(new SClientReward_GameDef_S2C(), { money: new List({ code: 2, num: 500 }) });
  const sendReward = () => EntityDataParser.Ins.applyAndShowReward(reward);
  // Sends the second reward at the first close only, or the view would open again after the last
  // close too. This relies on the listener from `beforeEach` running first, so that `closeCount`
  // is already 1 here.
  const onClosed = vi.fn(() => closeCount === 1 && sendReward());
  CommonModule.Ins.addListener(CommonModuleEventType.CloseCommonRewardView, onClosed);
  sendReward();
  await harness.waitForLoading();
  UIMgr.Ins.close(CommonRewardView);
  await harness.waitForLoading();
  harness.step(1);
  // The first close has credited 500. The second reward is on display and must stay out of the
  // amount until the view closes again.
  expect([isViewOpen(), countVisible(), WalletModule.Ins.getCurrency(2)]).toEqual([true, 1, 500]);
  UIMgr.Ins.close(CommonRewardView);
  expect([isViewOpen(), WalletModule.Ins.getCurrency(2)]).toEqual([false, 1000]);
});

test('shows the remaining rewards at once on a tap, accepts more rewards, and closes without server data', async () => {
  await openRewardView({ entityList: rewardListOf(101, 102, 103, 104, 105, 106, 107) });
  harness.tap('touch_layer');
  expect([countVisible(), harness.find('touch_layer').active]).toEqual([7, false]);
  CommonModule.Ins.dispatchEvent(CommonModuleEventType.OndCommonRewardItemAdd, rewardListOf(108, 110));
  // Nine rewards still fit into two rows, so no scrolling delays the new ones: they appear at once
  // and 0.06 s later.
  harness.step(0.5);
  expect(countVisible()).toBe(9);
  harness.tap('sure_btn');
  expect([isViewOpen(), closeCount]).toEqual([false, 1]);
});

/** Indexes of the rows that are completely visible. */
function visibleRows(): number[] {
  const list = harness.find('rewards').getComponent(ScrollerListComponent)!;
  const { y, height } = list.node.worldRect();
  return list.dataProvider.flatMap((_, i) => {
    const row = list.getItemByIndex(i)?.worldRect();
    // Allows 1 px for rounding. Rows that have no item at the moment give an empty array, which
    // `flatMap` drops.
    return row && row.y > y - 1 && row.y + row.height < y + height + 1 ? i : [];
  });
}

test('with many rows, pauses at the last row, scrolls back to the first, and only then starts the countdown', async () => {
  const repeatedReward = (num: number) => rewardListOf(...Array<number>(num).fill(101));
  const stateAfter = (seconds: number) => {
    harness.step(seconds);
    return [visibleRows(), labelText('countdown_lb')];
  };
  await loadView();
  UIMgr.Ins.open(CommonRewardView, UILayerType.View, { entityList: repeatedReward(18) });
  // 18 rewards fill four rows, and the last one appears after 0.25 + 17 × 0.06 = 1.27 s. The list
  // then rests for 0.8 s and needs 0.34 s for the 340 px back to the top. So it shows the last
  // rows at 1.8 s and is back at the first by 2.8 s.
  expect([stateAfter(0.3), stateAfter(1.5), stateAfter(1)]).toEqual([
    [[0, 1], ''],
    [[2, 3], ''],
    [[0, 1], '3秒后自动关闭'],
  ]);
  const addRewards = (num: number) =>
    CommonModule.Ins.dispatchEvent(CommonModuleEventType.OndCommonRewardItemAdd, repeatedReward(num));
  // Reward 19 goes into the fourth row, which has two free cells. The list must scroll down again
  // before the reward appears, and the countdown disappears.
  addRewards(1);
  expect(stateAfter(0.6), 'a reward added to a row with free cells').toEqual([[2, 3], '']);
  // Scrolling down takes 0.34 s and the pause 0.8 s, so the way back lasts from about 1.14 s to
  // 1.48 s after the addition. At 1.2 s the next rewards arrive in the middle of it. They bring
  // the total to 21, which starts a fifth row.
  harness.step(0.6);
  addRewards(2);
  expect(stateAfter(0.8), 'rewards added while the list scrolls back').toEqual([[3, 4], '']);
  UIMgr.Ins.close(CommonRewardView);
  harness.step(0.5);

  // A tap shows all rewards at once. After the player has scrolled, the list doesn't scroll back by itself.
  UIMgr.Ins.open(CommonRewardView, UILayerType.View, { entityList: repeatedReward(18) });
  expect(stateAfter(0.3)).toEqual([[0, 1], '']);
  harness.tap('touch_layer');
  expect(stateAfter(0.6)).toEqual([[2, 3], '']);
  const { x, y, width, height } = harness.find('rewards').worldRect();
  const [fingerX, fingerY] = [x + width / 2, y + height / 2];
  pointer.down(fingerX, fingerY);
  harness.step(0.1);
  // A drag by 170 px moves the list by one row, from rows 2 and 3 to rows 1 and 2. It comes before
  // the automatic scroll back is due, about 1.14 s after the tap. If the drag didn't cancel that
  // timer, rows 0 and 1 would be visible at the end.
  pointer.move(fingerX, fingerY - 170);
  harness.step(0.3);
  pointer.up(fingerX, fingerY - 170);
  expect(stateAfter(1.8)).toEqual([[1, 2], '1秒后自动关闭']);
});

test('calls the handler of the second button after the view has closed, even if more rewards were added', async () => {
  const calls: string[] = [];
  // Records whether the view is still open at the moment of the call, which makes the order of
  // closing and calling testable.
  const confirmHandle = () => void calls.push(`again, open: ${isViewOpen()}`);
  const config = { toggleTag: '', getCost1: () => null, getCost2: () => ({ type: 1, code: 1, num: 20 }) };
  const mulConfig = { ...config, getTip1: () => '确定', getTip2: (): string | null => '再开10次', confirmHandle };
  await openRewardView({ entityList: rewardListOf(101), mulConfig, sweepTip: '扫荡' });
  // These rewards join the open view without a `mulConfig` or a `sweepTip`. The second button and
  // the tip from the first call must survive that.
  await openRewardView({ entityList: rewardListOf(102) });
  harness.step(1);
  expect(harness.find('sweep_tip').active).toBe(true);
  expect([harness.find('skip_toggle').active, harness.find('resource_bar').active]).toEqual([false, true]);
  harness.tap('again_btn');
  expect(calls).toEqual(['again, open: false']);
  // Opened afresh, the view must not keep the old tip, and a `getTip2` that returns null hides the
  // second button.
  await openRewardView({ entityList: rewardListOf(101), mulConfig: { ...mulConfig, getTip2: () => null } });
  expect([harness.find('again_btn').active, harness.find('sweep_tip').active]).toEqual([false, false]);
});

test('other rewards, also of the same kind, wait while a new hero is presented; without others, the view closes', async () => {
  class NewHeroGetView extends BasePanel {
    override skinName = 'resources/prefabs/view/common/blockTouchView';
  }
  // The real method is fetched before the spy replaces it. If `findClass` called
  // `ClassUtils.getClass` instead, it would end up in the mock and call itself endlessly. Taken
  // off its object, the method needs `call` to get its `this` back.
  const { getClass } = ClassUtils;
  const findClass = (name: string) => (name === NewHeroGetView.name ? NewHeroGetView : getClass.call(ClassUtils, name));
  vi.spyOn(ClassUtils, 'getClass').mockImplementation(findClass as typeof getClass);
  vi.spyOn(ClassUtils, 'isKnown').mockReturnValue(true);
  const hero = { type: 4, code: 41000201, num: 1 };
  await openRewardView({ entityList: EntityDataLoader.Ins.getRewardList([hero, hero, { type: 1, code: 1, num: 5 }]) });
  harness.step(0.4);
  await harness.waitForLoading();
  harness.step(1);
  // Adding rewards must not resume a paused playback: `add` starts playing only if the previous
  // rewards were done, and a pause leaves them unfinished.
  CommonModule.Ins.dispatchEvent(CommonModuleEventType.OndCommonRewardItemAdd, rewardListOf(101));
  harness.step(1);
  expect(countVisible()).toBe(1);
  UIMgr.Ins.close(NewHeroGetView);
  harness.step(1);
  // The two heroes, the third reward and the added one. The second copy of the hero appears
  // without another presentation, which would have paused the playback again.
  expect(countVisible()).toBe(4);
  UIMgr.Ins.close(CommonRewardView);
  harness.step(1);

  // Tells whether the reward view is still open half a second after the hero's panel has closed.
  // The result is read before the cleanup, which closes the view in any case so that the next call
  // starts without it.
  const isOpenAfterPresentation = async (...rewards: EntityRecord[]) => {
    await openRewardView({ entityList: EntityDataLoader.Ins.getRewardList(rewards) });
    harness.step(0.4);
    await harness.waitForLoading();
    harness.step(1);
    UIMgr.Ins.close(NewHeroGetView);
    harness.step(0.5);
    const isOpen = isViewOpen();
    UIMgr.Ins.close(CommonRewardView);
    harness.step(1);
    return isOpen;
  };
  expect(await isOpenAfterPresentation(hero)).toBe(false);
  expect(await isOpenAfterPresentation(hero, hero)).toBe(true);
  // One entry with an amount of 2 keeps the view open just as two entries do.
  expect(await isOpenAfterPresentation({ ...hero, num: 2 })).toBe(true);
});

// The label is rounded to one decimal, without a trailing zero: 3.25 becomes 3.3 and 1.04 becomes
// 1. The mark depends on the exact rate, so 1.04 still gets one although its label reads 1. The
// last column is the end of the background's file name.
test.each([
  [1, false, '', ''],
  [1.04, true, '1倍', 'zi'],
  [2, true, '2倍', 'lan'],
  [3.25, true, '3.3倍', 'lv'],
])('labels a reward of %f times the normal amount', (rate, isMarked, label, color) => {
  const node = harness.add(rewardCell('reward'));
  const [entityLoader] = rewardListOf(101).entites;
  node.getComponent(CommonRewardBaseItem)!.data = { entityLoader, rate };
  expect([
    node.find('conversionNode')!.active,
    node.find('rateLb')!.getComponent(Label)!.string,
    node.find('rateBg')!.getComponent(GameSprite)!.source,
  ]).toEqual([isMarked, label, color && `touchGold/ui/common_img_zhekou${color}`]);
});

test('keeps the rewards visible while the view fades out, and opens without them the next time', async () => {
  await openRewardView({ entityList: rewardListOf(101, 102, 103) });
  harness.step(2);
  UIMgr.Ins.close(CommonRewardView);
  harness.step(0.05);
  // 0.05 s after the close the view is still fading, and its rewards must not vanish before it
  // does.
  expect(countVisible()).toBe(3);
  harness.step(1);
  UIMgr.Ins.open(CommonRewardView, UILayerType.View, { entityList: rewardListOf(104) });
  // The new reward isn't due before 0.25 s, so any visible cell would be a leftover from the
  // previous opening.
  harness.step(0.01);
  expect(countVisible()).toBe(0);
});

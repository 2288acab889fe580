import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { node, rewardCell } from '#component/kit';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import '#component/register';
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

let play: ViewHarness;
let closings: number;

beforeEach(() => {
  play = createViewHarness();
  closings = 0;
  CommonModule.Ins.addListener(CommonModuleEventType.CloseCommonRewardView, () => closings++);
});

afterEach(() => {
  play.end();
  vi.restoreAllMocks();
});

const listOf = (...codes: number[]) =>
  EntityDataLoader.Ins.getRewardList(codes.map((code) => ({ type: 3, code: 30000000 + code, num: 1 })));

async function open(data: RewardViewData): Promise<void> {
  UIMgr.Ins.open(CommonRewardView, UILayerType.View, data);
  await play.waitForLoading();
}

/** Loads the view in advance: it then opens without delay, and the test can check its timing. */
async function loadView(): Promise<void> {
  await open({ entityList: listOf() });
  UIMgr.Ins.close(CommonRewardView);
  play.step(0.5);
  closings = 0;
}

const isOpen = () => UIMgr.Ins.isOpen(CommonRewardView);
const cells = () => play.find('rewards').getComponentsInChildren(CommonRewardBaseItem);
const seen = () => cells().filter(({ node, data }) => data && node.opacity === 255).length;
const text = (name: string) => play.find(name).getComponent(Label)!.string;

test("shows rewards one by one, closes by itself, and adds the rewards to the player's amounts only then", async () => {
  const reward = Object.assign(new SClientReward_GameDef_S2C(), { money: new List({ code: 2, num: 500 }) });
  await loadView();
  EntityDataParser.Ins.applyAndShowReward(reward);
  EntityDataParser.Ins.applyAndShowReward(reward);
  play.step(0.2);
  expect([seen(), WalletModule.Ins.getCurrency(2)]).toEqual([0, 0]);
  play.step(0.08);
  expect(seen()).toBe(1);
  play.step(0.1);
  expect([seen(), text('countdown_lb')]).toEqual([2, '3秒后自动关闭']);
  play.step(3.1);
  expect([isOpen(), text('countdown_lb')]).toEqual([true, '0秒后自动关闭']);
  play.step(1);
  expect([isOpen(), WalletModule.Ins.getCurrency(2), closings]).toEqual([false, 1000, 1]);
});

test('ignores a tap on what lies below the view right after the view has closed by itself', async () => {
  await loadView();
  let taps = 0;
  const below = play.add(node('below', { size: [720, 1280] }));
  below.on(TouchEvent.Tap, () => taps++);
  UIMgr.Ins.open(CommonRewardView, UILayerType.View, { entityList: listOf(101) });
  play.step(4);
  const { x, y, width, height } = play.find('sure_btn').worldRect();
  const reach = () => {
    pointer.down(x + width / 2, y + height / 2);
    pointer.up(x + width / 2, y + height / 2);
    play.step(0.5);
    return taps;
  };
  while (isOpen()) play.step(0.05);
  expect([reach(), reach()]).toEqual([0, 1]);
});

test('opens again for a reward that arrives while the view is closing', async () => {
  const reward = Object.assign(new SClientReward_GameDef_S2C(), { money: new List({ code: 2, num: 500 }) });
  const give = () => EntityDataParser.Ins.applyAndShowReward(reward);
  const answer = vi.fn(() => closings === 1 && give());
  CommonModule.Ins.addListener(CommonModuleEventType.CloseCommonRewardView, answer);
  give();
  await play.waitForLoading();
  UIMgr.Ins.close(CommonRewardView);
  await play.waitForLoading();
  play.step(1);
  expect([isOpen(), seen(), WalletModule.Ins.getCurrency(2)]).toEqual([true, 1, 500]);
  UIMgr.Ins.close(CommonRewardView);
  expect([isOpen(), WalletModule.Ins.getCurrency(2)]).toEqual([false, 1000]);
});

test('shows the remaining rewards at once on a tap, accepts more rewards, and closes without server data', async () => {
  await open({ entityList: listOf(101, 102, 103, 104, 105, 106, 107) });
  play.tap('touch_layer');
  expect([seen(), play.find('touch_layer').active]).toEqual([7, false]);
  CommonModule.Ins.dispatchEvent(CommonModuleEventType.OndCommonRewardItemAdd, listOf(108, 110));
  play.step(0.5);
  expect(seen()).toBe(9);
  play.tap('sure_btn');
  expect([isOpen(), closings]).toEqual([false, 1]);
});

/** Indexes of the rows that are completely visible. */
function rowsInSight(): number[] {
  const list = play.find('rewards').getComponent(ScrollerListComponent)!;
  const { y, height } = list.node.worldRect();
  return list.dataProvider.flatMap((_, i) => {
    const row = list.getItemByIndex(i)?.worldRect();
    return row && row.y > y - 1 && row.y + row.height < y + height + 1 ? i : [];
  });
}

test('with many rows, pauses at the last row, scrolls back to the first, and only then starts the countdown', async () => {
  const many = (num: number) => listOf(...Array<number>(num).fill(101));
  const look = (seconds: number) => {
    play.step(seconds);
    return [rowsInSight(), text('countdown_lb')];
  };
  await loadView();
  UIMgr.Ins.open(CommonRewardView, UILayerType.View, { entityList: many(18) });
  expect([look(0.3), look(1.5), look(1)]).toEqual([
    [[0, 1], ''],
    [[2, 3], ''],
    [[0, 1], '3秒后自动关闭'],
  ]);
  const join = (num: number) => CommonModule.Ins.dispatchEvent(CommonModuleEventType.OndCommonRewardItemAdd, many(num));
  join(1);
  expect(look(0.6), 'a reward added to a row with free cells').toEqual([[2, 3], '']);
  play.step(0.6);
  join(2);
  expect(look(0.8), 'rewards added while the list scrolls back').toEqual([[3, 4], '']);
  UIMgr.Ins.close(CommonRewardView);
  play.step(0.5);

  // A tap shows all rewards at once. After the player has scrolled, the list doesn't scroll back by itself.
  UIMgr.Ins.open(CommonRewardView, UILayerType.View, { entityList: many(18) });
  expect(look(0.3)).toEqual([[0, 1], '']);
  play.tap('touch_layer');
  expect(look(0.6)).toEqual([[2, 3], '']);
  const { x, y, width, height } = play.find('rewards').worldRect();
  const [fingerX, fingerY] = [x + width / 2, y + height / 2];
  pointer.down(fingerX, fingerY);
  play.step(0.1);
  pointer.move(fingerX, fingerY - 170);
  play.step(0.3);
  pointer.up(fingerX, fingerY - 170);
  expect(look(1.8)).toEqual([[1, 2], '1秒后自动关闭']);
});

test('calls the handler of the second button after the view has closed, even if more rewards were added', async () => {
  const calls: string[] = [];
  const confirmHandle = () => void calls.push(`again, open: ${isOpen()}`);
  const config = { toggleTag: '', getCost1: () => null, getCost2: () => ({ type: 1, code: 1, num: 20 }) };
  const mulConfig = { ...config, getTip1: () => '确定', getTip2: (): string | null => '再开10次', confirmHandle };
  await open({ entityList: listOf(101), mulConfig, sweepTip: '扫荡' });
  await open({ entityList: listOf(102) });
  play.step(1);
  expect(play.find('sweep_tip').active).toBe(true);
  expect([play.find('skip_toggle').active, play.find('resource_bar').active]).toEqual([false, true]);
  play.tap('again_btn');
  expect(calls).toEqual(['again, open: false']);
  await open({ entityList: listOf(101), mulConfig: { ...mulConfig, getTip2: () => null } });
  expect([play.find('again_btn').active, play.find('sweep_tip').active]).toEqual([false, false]);
});

test('other rewards wait while a new hero is presented; without others, the view closes after the presentation', async () => {
  class NewHeroGetView extends BasePanel {
    override skinName = 'resources/prefabs/view/common/blockTouchView';
  }
  const { getClass } = ClassUtils;
  const find = (name: string) => (name === NewHeroGetView.name ? NewHeroGetView : getClass.call(ClassUtils, name));
  vi.spyOn(ClassUtils, 'getClass').mockImplementation(find as typeof getClass);
  vi.spyOn(ClassUtils, 'isKnown').mockReturnValue(true);
  const hero = { type: 4, code: 41000201, num: 1 };
  await open({ entityList: EntityDataLoader.Ins.getRewardList([hero, hero, { type: 1, code: 1, num: 5 }]) });
  play.step(0.4);
  await play.waitForLoading();
  play.step(1);
  CommonModule.Ins.dispatchEvent(CommonModuleEventType.OndCommonRewardItemAdd, listOf(101));
  play.step(1);
  expect(seen()).toBe(1);
  UIMgr.Ins.close(NewHeroGetView);
  play.step(1);
  expect(seen()).toBe(4);
  UIMgr.Ins.close(CommonRewardView);
  play.step(1);

  await open({ entityList: EntityDataLoader.Ins.getRewardList([hero, hero]) });
  play.step(0.4);
  await play.waitForLoading();
  play.step(1);
  UIMgr.Ins.close(NewHeroGetView);
  play.step(0.5);
  expect(UIMgr.Ins.isOpen(CommonRewardView)).toBe(false);
});

test.each([
  [1, false, '', ''],
  [1.04, true, '1倍', 'zi'],
  [2, true, '2倍', 'lan'],
  [3.25, true, '3.3倍', 'lv'],
])('labels a reward of %f times the normal amount', (rate, isMarked, label, color) => {
  const node = play.add(rewardCell('reward'));
  const [entityLoader] = listOf(101).entites;
  node.getComponent(CommonRewardBaseItem)!.data = { entityLoader, rate };
  expect([
    node.find('conversionNode')!.active,
    node.find('rateLb')!.getComponent(Label)!.string,
    node.find('rateBg')!.getComponent(GameSprite)!.source,
  ]).toEqual([isMarked, label, color && `touchGold/ui/common_img_zhekou${color}`]);
});

test('keeps the rewards visible while the view fades out, and opens without them the next time', async () => {
  await open({ entityList: listOf(101, 102, 103) });
  play.step(2);
  UIMgr.Ins.close(CommonRewardView);
  play.step(0.05);
  expect(seen()).toBe(3);
  play.step(1);
  UIMgr.Ins.open(CommonRewardView, UILayerType.View, { entityList: listOf(104) });
  play.step(0.01);
  expect(seen()).toBe(0);
});

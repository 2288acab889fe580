import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TaskLO } from '#config/tables/task';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { HOUR } from '#define/Time';
import { Label } from '#engine/text/Label';
import { GameButton } from '#extension/component/GameButton';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { TaskSubType_Task_Enum as TaskSubType, TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { HangUpSystemProxy } from '../hangUp/HangUpSystemProxy';
import { WalletModule } from '../wallet/WalletModule';
import { taskRowsOf } from './pages/taskRowsOf';
import { TaskModule } from './TaskModule';
import { TaskView } from './TaskView';

let harness: FeatureHarness;
beforeEach(() => {
  harness = createFeatureHarness((player) => advanceToStage(player, 6));
});
afterEach(() => harness.end());

const getOwnedDiamonds = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeDiamond);
const makeProgress = (taskType: TaskSubType, times = 1) => {
  harness.player.world.transact(() => countProgress(harness.player, taskType, times));
  harness.step();
};
const getButtonTexts = () =>
  harness
    .find('scrollerView')
    .getComponentsInChildren(GameButton)
    .filter(({ node }) => node.name === 'go_btn' && node.activeInHierarchy)
    .map(({ node }) => node.find('text')!.getComponent(Label)!.string);

/** Tasks that give 30 points together. */
const TASKS_FOR_30_POINTS = [
  ...[TaskSubType.HangUpBoss, TaskSubType.HeroUpGradeTimes, TaskSubType.EquipUpGradeTimes],
  ...[TaskSubType.HangUpSystemClickTimes, TaskSubType.HighGashaponTimes],
];

test('shows a toast for a finished task, then claims all task rewards and all boxes with one tap each', async () => {
  makeProgress(TaskSubType.ReceiveHangUpRewardTimes);
  expect(harness.isOpen('TaskPopMsgView')).toBe(false);
  makeProgress(TaskSubType.ReceiveHangUpRewardTimes);
  await harness.waitUntilOpen('TaskPopMsgView');
  expect(harness.find('desc_lb').getComponent(Label)!.string).toBe('领取挂机奖励2次');
  harness.tap('ScaleRoot');
  await harness.waitUntilOpen('TaskView');
  harness.step(1);
  expect(getButtonTexts().slice(0, 3)).toEqual(['领 取', '领 取', '前 往']);

  const [, [, , diamondReward]] = TaskLO.store.find(({ type }) => type === Type.Daily)!.rewards!.triples;
  const diamondsBefore = getOwnedDiamonds();
  harness.tap(harness.find('scrollerView').find('go_btn')!);
  await harness.waitUntilOpen('CommonRewardView');
  harness.tap('sure_btn');
  await harness.waitUntilIdle();
  expect([getOwnedDiamonds() - diamondsBefore, harness.find('activation_lb').getComponent(Label)!.string]).toEqual([
    2 * diamondReward,
    '10',
  ]);
  expect(getButtonTexts()).not.toContain('领 取');
  for (const taskType of TASKS_FOR_30_POINTS) makeProgress(taskType, 60);
  harness.tap(harness.find('scrollerView').find('go_btn')!);
  await harness.waitUntilOpen('CommonRewardView');
  harness.tap('sure_btn');
  await harness.waitUntilIdle();
  await harness.tapAndWait('reward_box_01');
  expect(TaskModule.Ins.dailyTaskInfo?.targeted).toEqual([1, 2]);
});

test('loads missing tasks when the module unlocks, and adds new tasks from pushes', async () => {
  harness.end();
  harness = createFeatureHarness();
  const { Ins } = TaskModule;
  const countDailyTasks = () => Ins.getShownTasks(Type.Daily).length;
  // Simulates a server that sends no tasks at the start of the game.
  Ins.taskAllInfo.clear();
  advanceToStage(harness.player, 6);
  HangUpSystemProxy.Ins.GetHangUpSystemInfoRequest();
  await harness.waitUntilIdle();
  const initialCount = countDailyTasks();
  expect(initialCount).toBeGreaterThan(3);

  const { code } = TaskLO.store.getValues().find(({ subType }) => subType === TaskSubType.ReceiveHangUpRewardTimes)!;
  Ins.taskAllInfo.getValue(Type.Daily)!.remove(code);
  expect(countDailyTasks()).toBe(initialCount - 1);
  makeProgress(TaskSubType.ReceiveHangUpRewardTimes);
  expect(countDailyTasks()).toBe(initialCount);
});

test("resets the tasks on an open page at midnight, so yesterday's rewards can't be claimed any more", async () => {
  makeProgress(TaskSubType.HeroUpGradeTimes, 10);
  UIMgr.Ins.open(TaskView, UILayerType.View);
  await harness.waitUntilIdle();
  const countClaimable = () => TaskModule.Ins.getShownTasks(Type.Daily).filter(({ isClaimable }) => isClaimable).length;
  expect(countClaimable()).toBe(2);
  harness.clock.step(24 * 3_600_000);
  harness.network.server.tick();
  await harness.waitUntilIdle();
  // Only one reward can be claimed on the new day: the reward for the login task, which is done again.
  expect([countClaimable(), getButtonTexts().filter((text) => text === '领 取')]).toEqual([1, ['领 取']]);
});

test('opens the right module from the button of each task', async () => {
  advanceToStage(harness.player, 60);
  campaignState(harness.player).collectedDt -= HOUR;
  harness.enter();
  const openedViews: string[] = [];
  UIMgr.Ins.addListener(UIEventType.Open, (_, [name]) => void openedViews.push(name));
  const tasks = [Type.Daily, Type.Week, Type.SecondAchievement].flatMap((type) => TaskModule.Ins.getShownTasks(type));
  const modules = new Set(tasks.map(({ config }) => config!.jumpModule));
  expect(modules.size).toBeGreaterThan(3);
  for (const module of modules) {
    UIMgr.Ins.open(TaskView, UILayerType.View);
    await harness.waitUntilIdle();
    openedViews.length = 0;
    expect(JumpMgr.Ins.jumpIfUnlocked(module), Module[module]).toBe(true);
    await harness.waitUntilIdle();
    expect(openedViews.length > 0 || !harness.isOpen('TaskView'), Module[module]).toBe(true);
    for (const name of openedViews) UIMgr.Ins.close(name);
    harness.step(1);
  }
});

test("passes the parameters of the task's table row to the module", () => {
  const task = TaskModule.Ins.getShownTasks(Type.Daily).find(({ isDone }) => !isDone)!;
  vi.spyOn(task.config!, 'jumpModuleParams', 'get').mockReturnValue('{"page":2}');
  const jumpSpy = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(true);
  const [row] = taskRowsOf([task], () => {});
  row.btnFunc(row);
  expect(jumpSpy.mock.calls).toEqual([[task.config!.jumpModule, { page: 2 }]]);
});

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
import { progress } from '#sandbox/features/campaign/progress';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { HangUpSystemProxy } from '../hangUp/HangUpSystemProxy';
import { WalletModule } from '../wallet/WalletModule';
import { rowsOf } from './pages/rowsOf';
import { TaskModule } from './TaskModule';
import { TaskView } from './TaskView';

let play: FeatureHarness;
beforeEach(() => {
  play = createFeatureHarness((player) => advanceToStage(player, 6));
});
afterEach(() => play.end());

const diamonds = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeDiamond);
const does = (deed: TaskSubType, times = 1) => {
  play.player.world.transact(() => countProgress(play.player, deed, times));
  play.step();
};
const buttons = () =>
  play
    .find('scrollerView')
    .getComponentsInChildren(GameButton)
    .filter(({ node }) => node.name === 'go_btn' && node.activeInHierarchy)
    .map(({ node }) => node.find('text')!.getComponent(Label)!.string);

/** Tasks that give 30 points together. */
const CHORES = [
  ...[TaskSubType.HangUpBoss, TaskSubType.HeroUpGradeTimes, TaskSubType.EquipUpGradeTimes],
  ...[TaskSubType.HangUpSystemClickTimes, TaskSubType.HighGashaponTimes],
];

test('shows a toast for a finished task, then claims all task rewards and all boxes with one tap each', async () => {
  does(TaskSubType.ReceiveHangUpRewardTimes);
  expect(play.isOpen('TaskPopMsgView')).toBe(false);
  does(TaskSubType.ReceiveHangUpRewardTimes);
  await play.untilOpen('TaskPopMsgView');
  expect(play.find('desc_lb').getComponent(Label)!.string).toBe('领取挂机奖励2次');
  play.tap('ScaleRoot');
  await play.untilOpen('TaskView');
  play.step(1);
  expect(buttons().slice(0, 3)).toEqual(['领 取', '领 取', '前 往']);

  const [, [, , prize]] = TaskLO.store.find(({ type }) => type === Type.Daily)!.rewards!.triples;
  const before = diamonds();
  play.tap(play.find('scrollerView').find('go_btn')!);
  await play.untilOpen('CommonRewardView');
  play.tap('sure_btn');
  await play.waitUntilIdle();
  expect([diamonds() - before, play.find('activation_lb').getComponent(Label)!.string]).toEqual([2 * prize, '10']);
  expect(buttons()).not.toContain('领 取');
  for (const deed of CHORES) does(deed, 60);
  play.tap(play.find('scrollerView').find('go_btn')!);
  await play.untilOpen('CommonRewardView');
  play.tap('sure_btn');
  await play.waitUntilIdle();
  await play.tapAndWait('reward_box_01');
  expect(TaskModule.Ins.dailyTaskInfo?.targeted).toEqual([1, 2]);
});

test('loads missing tasks when the module unlocks, and adds new tasks from pushes', async () => {
  play.end();
  play = createFeatureHarness();
  const { Ins } = TaskModule;
  const daily = () => Ins.shownTasks(Type.Daily).length;
  // Simulates enter-game data without tasks.
  Ins.taskAllInfo.clear();
  advanceToStage(play.player, 6);
  HangUpSystemProxy.Ins.GetHangUpSystemInfoRequest();
  await play.waitUntilIdle();
  const all = daily();
  expect(all).toBeGreaterThan(3);

  const { code } = TaskLO.store.getValues().find(({ subType }) => subType === TaskSubType.ReceiveHangUpRewardTimes)!;
  Ins.taskAllInfo.getValue(Type.Daily)!.remove(code);
  expect(daily()).toBe(all - 1);
  does(TaskSubType.ReceiveHangUpRewardTimes);
  expect(daily()).toBe(all);
});

test("resets the tasks on an open page at midnight, so yesterday's rewards can't be claimed any more", async () => {
  does(TaskSubType.HeroUpGradeTimes, 10);
  UIMgr.Ins.open(TaskView, UILayerType.View);
  await play.waitUntilIdle();
  const done = () => TaskModule.Ins.shownTasks(Type.Daily).filter(({ isClaimable }) => isClaimable).length;
  expect(done()).toBe(2);
  play.clock.step(24 * 3_600_000);
  play.network.server.tick();
  await play.waitUntilIdle();
  // The login task is done on the new day, too.
  expect([done(), buttons().filter((text) => text === '领 取')]).toEqual([1, ['领 取']]);
});

test('opens the right module from the button of each task', async () => {
  advanceToStage(play.player, 60);
  progress(play.player).collectedDt -= HOUR;
  play.enter();
  const opened: string[] = [];
  UIMgr.Ins.addListener(UIEventType.Open, (_, [name]) => void opened.push(name));
  const tasks = [Type.Daily, Type.Week, Type.SecondAchievement].flatMap((type) => TaskModule.Ins.shownTasks(type));
  const modules = new Set(tasks.map(({ config }) => config!.jumpModule));
  expect(modules.size).toBeGreaterThan(3);
  for (const module of modules) {
    UIMgr.Ins.open(TaskView, UILayerType.View);
    await play.waitUntilIdle();
    opened.length = 0;
    expect(JumpMgr.Ins.enter(module), Module[module]).toBe(true);
    await play.waitUntilIdle();
    expect(opened.length > 0 || !play.isOpen('TaskView'), Module[module]).toBe(true);
    for (const name of opened) UIMgr.Ins.close(name);
    play.step(1);
  }
});

test("passes the parameters of the task's table row to the module", () => {
  const task = TaskModule.Ins.shownTasks(Type.Daily).find(({ isDone }) => !isDone)!;
  vi.spyOn(task.config!, 'jumpModuleParams', 'get').mockReturnValue('{"page":2}');
  const jump = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(true);
  const [row] = rowsOf([task], () => {});
  row.btnFunc(row);
  expect(jump.mock.calls).toEqual([[task.config!.jumpModule, { page: 2 }]]);
});

/*
 * Covers three mechanisms that share global state: the distribution of login data to features, the
 * commands that run after a reward, and the news about unlocked features. Each test registers its
 * own handlers, commands or jumps and then checks what ran and in which order. Singletons, the log
 * sink and the data handlers are reset after each test, so that none of them leaks into the next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ModuleOpenLO } from '#config/tables/module';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { createUnlockInfo } from '#core/unlock/UnlockInfo';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { Log } from '#engine/base/Log';
import { clearSingletons } from '#extension/base/singleton';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { GetLoginGameCommonInfoR_LoginGame_S2C } from '#proxy/LoginGameProto';
import { GetTaskModuleInfoR_Task_S2C } from '#proxy/TaskProto';
import { readTables } from '#sandbox/core/tables';
import { stubStorage } from '#test/harness/stubStorage';
import { BagModule } from '../bag/BagModule';
import './CommonModule';
import { distributeGameData, GameDataOrder, gameDataHandlers, onGameData } from '#core/game/gameData';
import { FeatureNews } from './atHome/FeatureNews';
import { OrderCommands, type OrderCommend, OrderCommendType } from './OrderCommands';

readTables();

let errors: string[];
/**
 * Copied while the module loads, because afterEach empties the registry and the imports that
 * registered handlers don't run a second time.
 */
const originalHandlers = [...gameDataHandlers];

beforeEach(() => {
  errors = [];
  Log.setSink((level, values) => {
    // Keeps errors only, so that a test can count the failures that were logged instead of thrown.
    if (level === 'error') errors.push(String(values[0]));
  });
});

afterEach(() => {
  Log.setSink(null);
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  clearSingletons();
  gameDataHandlers.clear();
  for (const [order, handler] of originalHandlers) onGameData(order, handler);
});

test("features receive their data in order, and missing data or an error doesn't affect the others", () => {
  const received: string[] = [];
  const { Hero, Equip, Task } = GameDataOrder;
  // Registered in the reverse of the expected order, so the result can't come from the order of
  // registration.
  onGameData(Task, ({ taskInfo }) => received.push(`tasks ${taskInfo?.dailyTask}`));
  onGameData(Equip, ({ equipInfo }) => received.push(`equips ${equipInfo}`));
  onGameData(Hero, () => {
    received.push('heroes');
    throw new Error('no list');
  });
  const data = new GetLoginGameCommonInfoR_LoginGame_S2C();
  distributeGameData(data);
  // The error of the first handler doesn't stop the second, which runs even without its data. The
  // handler for tasks is left out, as taskInfo is missing.
  expect(received.splice(0)).toEqual(['heroes', 'equips undefined']);
  // The bag counts as initialised, with no items, although the message holds nothing for it.
  expect([errors.length, BagModule.Ins.initDataComplete, BagModule.Ins.allItems.length]).toEqual([1, true, 0]);

  const isOpen = vi.spyOn(UnlockMgr.Ins, 'checkPass');
  // Returns whether the handler for tasks ran for a given error code and unlock state. It looks
  // for 'tasks undefined' because the message it creates has no dailyTask.
  const receivesTasks = (err: number, allow: boolean) => {
    isOpen.mockReturnValue({ ...createUnlockInfo(Module.Task), allow });
    data.taskInfo = Object.assign(new GetTaskModuleInfoR_Task_S2C(), { err });
    distributeGameData(data);
    return received.splice(0).includes('tasks undefined');
  };
  // Only an error code together with a locked feature holds the data back: code 0 passes while
  // locked, and code 7 passes once the feature is open.
  expect([receivesTasks(0, false), receivesTasks(7, false), receivesTasks(7, true)]).toEqual([true, false, true]);
});

test('commands after a reward run in order, each only if its condition is met', () => {
  const commands = new OrderCommands();
  const executedCommands: string[] = [];
  const activeCommands = new Set(['gifts', 'level', 'last']);
  const command = (name: string, order: number): OrderCommend => ({
    order,
    // Looked up at each run, so deleting a name between two runs is enough to skip its command.
    judgeFunc: () => activeCommands.has(name),
    judgeFuncThisObj: null,
    commendFunc() {
      executedCommands.push(name);
      if (name === 'level') throw new Error('no panel');
    },
    commendFuncThisObj: null,
  });
  const gifts = command('gifts', 2);
  // Added with the orders 3, 2 and 1, but expected to run as 1, 2 and 3.
  for (const each of [command('last', 3), gifts, command('level', 1)]) commands.add(OrderCommendType.OnRewardGet, each);
  const run = () => {
    commands.run(OrderCommendType.OnRewardGet);
    return executedCommands.splice(0);
  };
  // 'level' records its name and then throws, and the other two still run.
  expect(run()).toEqual(['level', 'gifts', 'last']);
  activeCommands.delete('level');
  expect(run()).toEqual(['gifts', 'last']);
  // Passes a copy, so the removal can't depend on getting the same object that was added.
  commands.remove(OrderCommendType.OnRewardGet, { ...gifts });
  expect(run()).toEqual(['last']);
});

test('a feature is announced once it can be opened, but not if it was already unlocked when the player first used the device', () => {
  let stage = 4;
  const announceAtStage = (featureNews: FeatureNews, sectionId: number) => {
    stage = sectionId;
    // The comparison is strict: a feature that needs section 4 is still locked at stage 4 and
    // opens at 5.
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, (needed) => stage > needed);
    featureNews.announce();
    return featureNews.getFeatures('HangUpView')?.map(({ moduleId }) => moduleId) ?? [];
  };
  stubStorage();

  const news = new FeatureNews();
  JumpMgr.Ins.addModuleJumpConfig(Module.HeroGaCha, () => {});
  // The first announcement on empty storage reports nothing, since whatever is unlocked by then
  // counts as known.
  expect(announceAtStage(news, 4)).toEqual([]);
  expect(announceAtStage(news, 6), "the task view can't be reached yet").toEqual([Module.HeroGaCha]);
  JumpMgr.Ins.addModuleJumpConfig(Module.Task, () => {});
  expect(announceAtStage(news, 6)).toEqual([Module.HeroGaCha, Module.Task]);
  news.markSeen(ModuleOpenLO.store.getValues().find(({ moduleId }) => moduleId === Module.HeroGaCha)!.id);
  expect(announceAtStage(news, 6)).toEqual([Module.Task]);
  // A new instance also leaves out the feature marked as seen, so that mark must outlive the
  // object that set it.
  expect(announceAtStage(new FeatureNews(), 6), 'after a restart').toEqual([Module.Task]);
  news.onEnterGame();
  // Sent between onEnterGame and cleanUp. Opening the view of a feature is enough to drop its
  // news, without a call of markSeen.
  UIMgr.Ins.dispatchEvent(UIEventType.Open, 'TaskView');
  news.cleanUp();
  expect(announceAtStage(news, 6), 'the player has already opened the task view').toEqual([]);

  const others = [Module.CrystalTower, Module.ShopMystical, Module.Guild];
  for (const moduleId of others) JumpMgr.Ins.addModuleJumpConfig(moduleId, () => {});
  expect(announceAtStage(news, 21), 'only the last three features are announced').toEqual(others);
  // Once these three are seen, nothing is left, so older features that were passed over don't
  // return.
  for (const { id } of news.getFeatures('HangUpView')!) news.markSeen(id);
  expect(announceAtStage(new FeatureNews(), 21)).toEqual([]);
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UnlockLO } from '#config/tables/module';
import { RefClass } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { clearSingletons } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { stubRows } from '#test/harness/stubRows';
import { UIMgr } from '../manager/UIMgr';
import { PopMgr } from '../tip/PopMgr';
import { BasePanel } from '../view/BasePanel';
import { BaseView } from '../view/BaseView';
import { JumpMgr, jsInstanceof } from './JumpMgr';

@RefClass
class JumpedPanel extends BasePanel<string> {}
@RefClass
class NoView {}
const NO_VIEW_NAME = NoView.name;

const logLines: unknown[] = [];
let jumpMgr: JumpMgr;
let openView: ReturnType<typeof vi.fn>;
let closeAllViews: ReturnType<typeof vi.fn>;

beforeEach(() => {
  Log.setSink((_, values) => logLines.push(values.join(' ')));
  jumpMgr = JumpMgr.Ins;
  openView = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue();
  closeAllViews = vi.spyOn(UIMgr.Ins, 'closeAllViewAndPanel').mockReturnValue();
});

afterEach(() => {
  clearSingletons();
  Log.setSink(null);
  logLines.length = 0;
});

test('opens views by class and by name, and opens nothing for an invalid target', () => {
  expect(jumpMgr.jumpTo(JumpedPanel, 'a')).toBe(true);
  expect(jumpMgr.jumpTo('JumpedPanel', 'b')).toBe(true);
  expect(openView.mock.calls).toEqual([
    [JumpedPanel, UILayerType.View, 'a'],
    [JumpedPanel, UILayerType.View, 'b'],
  ]);
  expect([0, '', null, undefined].map((target) => jumpMgr.jumpTo(target))).toEqual([false, false, false, false]);
  expect(logLines).toEqual([]);
  expect(['GonePanel', NO_VIEW_NAME].map((name) => jumpMgr.jumpTo(name))).toEqual([false, false]);
  expect([openView.mock.calls.length, logLines.length]).toEqual([2, 2]);
});

test('a module id runs the jump of the module', () => {
  const jump = vi.fn();
  expect(jumpMgr.jumpTo(Module.Friend)).toBe(false);
  jumpMgr.addModuleJumpConfig(Module.Friend, jump);
  jumpMgr.addModuleJumpConfig(Module.Friend, JumpedPanel);
  expect(logLines).toEqual(['模块801跳转配置不存在', '模块801跳转配置已存在']);
  expect(jumpMgr.jumpTo(Module.Friend, 'data')).toBe(true);
  expect(jump).toHaveBeenCalledExactlyOnceWith();

  jumpMgr.remoModuleJumpConfig(Module.Friend, JumpedPanel);
  expect(jumpMgr.getModuleJumpConfig(Module.Friend)).toBe(jump);
  jumpMgr.remoModuleJumpConfig(Module.Friend, jump);
  for (const target of [JumpedPanel, 'JumpedPanel']) {
    jumpMgr.addModuleJumpConfig(Module.Friend, target);
    expect(jumpMgr.jumpTo(Module.Friend, 'data')).toBe(true);
    expect(openView).toHaveBeenLastCalledWith(JumpedPanel, UILayerType.View, 'data');
    jumpMgr.remoModuleJumpConfig(Module.Friend, target);
  }
  expect(closeAllViews).not.toHaveBeenCalled();
});

test('main screens close the open views first, unless the id says to keep them', () => {
  const jump = vi.fn();
  jumpMgr.addModuleJumpConfig(Module.Hero, jump);
  jumpMgr.jumpTo(1000000 + Module.Hero);
  expect([jump.mock.calls.length, closeAllViews.mock.calls.length]).toEqual([1, 0]);
  jumpMgr.jumpTo(Module.Hero);
  expect([jump.mock.calls.length, closeAllViews.mock.calls.length]).toEqual([2, 1]);
  jumpMgr.addScreenJump(Module.Friend, jump);
  jumpMgr.jumpTo(Module.Friend);
  expect([jump.mock.calls.length, closeAllViews.mock.calls.length]).toEqual([3, 2]);
});

test('jumps only to unlocked modules, even if the id says to keep the open views', () => {
  const lockedModule = 7;
  const restoreRows = stubRows(UnlockLO.store, [
    [lockedModule, { moduleId: lockedModule, condition: new List<number>(Unlock.Enable, 0), rewards: undefined }],
  ]);
  const tip = vi.spyOn(PopMgr.Ins, 'show').mockReturnValue();
  for (const id of [lockedModule, Module.Hero]) jumpMgr.addModuleJumpConfig(id, () => {});
  const ids = [lockedModule, 1000000 + lockedModule, Module.Hero, 1000000 + Module.Hero];
  expect(ids.map((id) => jumpMgr.jumpIfUnlocked(id))).toEqual([false, false, true, true]);
  expect(ids.every((id) => jumpMgr.getModuleJumpConfig(id))).toBe(true);
  expect(tip).toHaveBeenCalledTimes(2);
  restoreRows();
});

test('jsInstanceof finds the ancestors of a class by name', () => {
  expect([jsInstanceof(JumpedPanel, BaseView), jsInstanceof(BaseView, BaseView)]).toEqual([true, true]);
  expect([jsInstanceof(BaseView, JumpedPanel), jsInstanceof(() => {}, BaseView)]).toEqual([false, false]);
});

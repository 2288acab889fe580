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
const noView = NoView.name;

const logged: unknown[] = [];
let jumps: JumpMgr;
let open: ReturnType<typeof vi.fn>;
let closeAll: ReturnType<typeof vi.fn>;

beforeEach(() => {
  Log.setSink((_, values) => logged.push(values.join(' ')));
  jumps = JumpMgr.Ins;
  open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue();
  closeAll = vi.spyOn(UIMgr.Ins, 'closeAllViewAndPanel').mockReturnValue();
});

afterEach(() => {
  clearSingletons();
  Log.setSink(null);
  logged.length = 0;
});

test('opens views by class and by name, and opens nothing for an invalid target', () => {
  expect(jumps.jumpTo(JumpedPanel, 'a')).toBe(true);
  expect(jumps.jumpTo('JumpedPanel', 'b')).toBe(true);
  expect(open.mock.calls).toEqual([
    [JumpedPanel, UILayerType.View, 'a'],
    [JumpedPanel, UILayerType.View, 'b'],
  ]);
  expect([0, '', null, undefined].map((target) => jumps.jumpTo(target))).toEqual([false, false, false, false]);
  expect(logged).toEqual([]);
  expect(['GonePanel', noView].map((name) => jumps.jumpTo(name))).toEqual([false, false]);
  expect([open.mock.calls.length, logged.length]).toEqual([2, 2]);
});

test('a module id runs the jump of the module', () => {
  const jump = vi.fn();
  expect(jumps.jumpTo(Module.Friend)).toBe(false);
  jumps.addModuleJumpConfig(Module.Friend, jump);
  jumps.addModuleJumpConfig(Module.Friend, JumpedPanel);
  expect(logged).toEqual(['模块801跳转配置不存在', '模块801跳转配置已存在']);
  expect(jumps.jumpTo(Module.Friend, 'data')).toBe(true);
  expect(jump).toHaveBeenCalledExactlyOnceWith();

  jumps.remoModuleJumpConfig(Module.Friend, JumpedPanel);
  expect(jumps.getModuleJumpConfig(Module.Friend)).toBe(jump);
  jumps.remoModuleJumpConfig(Module.Friend, jump);
  for (const target of [JumpedPanel, 'JumpedPanel']) {
    jumps.addModuleJumpConfig(Module.Friend, target);
    expect(jumps.jumpTo(Module.Friend, 'data')).toBe(true);
    expect(open).toHaveBeenLastCalledWith(JumpedPanel, UILayerType.View, 'data');
    jumps.remoModuleJumpConfig(Module.Friend, target);
  }
  expect(closeAll).not.toHaveBeenCalled();
});

test('main screens close the open views first, unless the id says to keep them', () => {
  const jump = vi.fn();
  jumps.addModuleJumpConfig(Module.Hero, jump);
  jumps.jumpTo(1000000 + Module.Hero);
  expect([jump.mock.calls.length, closeAll.mock.calls.length]).toEqual([1, 0]);
  jumps.jumpTo(Module.Hero);
  expect([jump.mock.calls.length, closeAll.mock.calls.length]).toEqual([2, 1]);
  jumps.addScreenJump(Module.Friend, jump);
  jumps.jumpTo(Module.Friend);
  expect([jump.mock.calls.length, closeAll.mock.calls.length]).toEqual([3, 2]);
});

test('enters only unlocked modules, with both forms of their id', () => {
  const locked = 7;
  const takeBack = stubRows(UnlockLO.store, [
    [locked, { moduleId: locked, condition: new List<number>(Unlock.Enable, 0), rewards: undefined }],
  ]);
  const tip = vi.spyOn(PopMgr.Ins, 'show').mockReturnValue();
  for (const id of [locked, Module.Hero]) jumps.addModuleJumpConfig(id, () => {});
  const ids = [locked, 1000000 + locked, Module.Hero, 1000000 + Module.Hero];
  expect(ids.map((id) => jumps.enter(id))).toEqual([false, false, true, true]);
  expect(ids.every((id) => jumps.getModuleJumpConfig(id))).toBe(true);
  expect(tip).toHaveBeenCalledTimes(2);
  takeBack();
});

test('jsInstanceof finds the ancestors of a class by name', () => {
  expect([jsInstanceof(JumpedPanel, BaseView), jsInstanceof(BaseView, BaseView)]).toEqual([true, true]);
  expect([jsInstanceof(BaseView, JumpedPanel), jsInstanceof(() => {}, BaseView)]).toEqual([false, false]);
});

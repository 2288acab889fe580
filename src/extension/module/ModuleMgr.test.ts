/*
 * Takes two modules through two games and records their hooks in the shared list of calls. One
 * module is registered and throws when it enters the game; the other isn't registered and listens
 * to an event of the first. The list therefore shows the order of the hooks, that a failure stays
 * with its own module, and when listeners end.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { RefClass } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { clearSingletons, singleton } from '../base/singleton';
import { BaseModule } from './BaseModule';
import { ModuleMgr, MVCRegister } from './ModuleMgr';

const calls: string[] = [];
/**
 * Whether a test of this file is running. The modules below are also active in other test files, where they must not
 * throw errors.
 */
let isTestRunning = false;

@RefClass
class TestSettingModule extends BaseModule {
  static get Ins(): TestSettingModule {
    return singleton(TestSettingModule);
  }
  override onEnterGame() {
    calls.push('setting enters');
    // Needed in each game, because leaving the game ends the subscription.
    this.listen(TestMailModule.Ins, 'mail', this.onMail);
  }
  override onExitGame() {
    calls.push('setting exits');
  }
  private onMail() {
    calls.push('setting hears');
  }
}

@MVCRegister
@RefClass
class TestMailModule extends BaseModule<{ mail: [] }> {
  static get Ins(): TestMailModule {
    return singleton(TestMailModule);
  }
  override onLoad() {
    calls.push('mail loads');
  }
  override onEnterGame() {
    if (isTestRunning) throw 'broken';
  }
  override onUpdateData() {
    calls.push('mail updates');
  }
}

beforeEach(() => {
  isTestRunning = true;
});

afterEach(() => {
  isTestRunning = false;
  Log.setSink(null);
  clearSingletons();
});

test('calls the hooks of registered modules and of those in use, and ends their listeners when the game is left', () => {
  const errors: unknown[] = [];
  // Ignores the errors of modules that other test files have registered.
  Log.setSink((_, [message, error]) => message === 'TestMailModule failed:' && errors.push(error));
  const mail = TestMailModule.Ins;
  // Reading `Ins` creates this module. It lacks `MVCRegister`, so `init` alone would not create
  // it.
  expect(TestSettingModule.Ins.moduleName).toBe('TestSettingModule');

  // Adds no call, since there are no daily updates before `enterGame`.
  ModuleMgr.Ins.updateData();
  for (const _ of [1, 2]) {
    ModuleMgr.Ins.init();
    ModuleMgr.Ins.enterGame();
    ModuleMgr.Ins.updateData();
    mail.dispatchEvent('mail');
    ModuleMgr.Ins.exitGame();
    // Nobody hears this event, as `exitGame` has already cleaned up the modules.
    mail.dispatchEvent('mail');
  }
  const callsPerGame = ['setting enters', 'mail updates', 'setting hears', 'setting exits'];
  // The mail module loads once although `init` runs twice, because `ModuleMgr` remembers which
  // modules it has loaded.
  expect(calls).toEqual(['mail loads', ...callsPerGame, ...callsPerGame]);
  expect(errors).toEqual(['broken', 'broken']);
});

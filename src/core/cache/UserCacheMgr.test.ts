/*
 * Tests the cache from saving to reading in a later run. A second manager stands for the next run:
 * it shares the stubbed storage with the first, but has no values in memory and no player
 * selected. The tests also cover how modules reach their records, and what happens when stored
 * texts are damaged or the storage is gone.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { RefClass } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { List } from '#extension/collection/List';
import { BaseModule } from '#extension/module/BaseModule';
import { stubStorage } from '#test/harness/stubStorage';
import { LocalStorageModuleEventType } from './LocalStorageKeys';
import { UserCacheMgr } from './UserCacheMgr';

/**
 * The getter lives on the class and not in the stored data, so it works after reading only if the
 * value comes back as an instance of this class.
 */
@RefClass
class CachedSettings {
  volume = 0.7;
  accounts = new List<string>();
  get isLoud() {
    return this.volume > 0.5;
  }
}

afterEach(() => {
  vi.unstubAllGlobals();
  Log.setSink(null);
});

test('stored values keep their type in the next run, and belong to one player', () => {
  stubStorage();
  const cache = new UserCacheMgr();
  const onLoaded = vi.fn();
  cache.addListener(LocalStorageModuleEventType.Loaded, onLoaded);
  const settings = new CachedSettings();
  settings.accounts.add('a');
  cache.saveGlobalData('SettingModule', settings);
  cache.openPlayer('42');
  expect([cache.getData('seen'), onLoaded.mock.calls.length]).toEqual([undefined, 1]);
  cache.saveData('seen', new List('one', 'two'));
  cache.saveData('Act123', { time: 5 });
  // Saving under the same key replaces the earlier value, so the next run must find time 6.
  cache.saveData('Act123', { time: 6 });
  cache.saveBaseTypeData('hash', '摘要');
  cache.saveBaseTypeData('skip', false);

  const nextRun = new UserCacheMgr();
  const stored = nextRun.getGlobalData<CachedSettings>('SettingModule');
  expect([stored?.isLoud, stored?.accounts.contains('a')]).toEqual([true, true]);
  // Player values are stored under keys such as player/42/seen, so neither a manager without an
  // open player nor player 43 finds this one.
  expect(nextRun.getData('seen')).toBeUndefined();
  nextRun.openPlayer('43');
  expect(nextRun.getData('seen')).toBeUndefined();
  nextRun.openPlayer('42');
  expect(['Act123', 'hash', 'skip'].map((key) => nextRun.getData(key))).toEqual([{ time: 6 }, '摘要', false]);
  const seen = nextRun.getData<List<string>>('seen');
  expect([seen?.removeAt(0), seen?.length]).toEqual(['one', 1]);
  // Removing an item changed only the copy in `seen`, so a new read still finds both.
  expect(nextRun.getData<List<string>>('seen')?.length).toBe(2);
});

test('a module finds the record that is stored under its name, until it clears the record', () => {
  stubStorage();
  // The constructor also registers the manager as the record store of BaseModule, which is how the
  // module below reaches the record.
  new UserCacheMgr().saveGlobalData('KeepingModule', new CachedSettings());
  class KeepingModule extends BaseModule {}
  const module = new KeepingModule();
  expect(module.loadCacheData()).toBeInstanceOf(CachedSettings);
  module.clearCacheData();
  expect(module.loadCacheData()).toBeUndefined();
});

test('damaged texts count as missing, and without storage the values are kept for this run', () => {
  const warnings: unknown[] = [];
  Log.setSink((level) => warnings.push(level));
  const texts = stubStorage();
  const cache = new UserCacheMgr();
  cache.saveBaseTypeData('a', 1);
  for (const key of texts.keys()) texts.set(key, 'torn');
  // The first read reports the damage and empties the entry, so the second finds nothing to report
  // and the count stays at 1.
  expect([cache.getData('a'), cache.getData('a'), warnings.length]).toEqual([undefined, undefined, 1]);

  vi.unstubAllGlobals();
  cache.saveBaseTypeData('a', 2);
  cache.saveBaseTypeData('b', 3);
  // Both values come from memory now. Only the first failed write warns, which raises the count
  // from 1 to 2.
  expect([cache.getData('a'), cache.getData('b'), warnings.length]).toEqual([2, 3, 2]);
});

/*
 * Tests the path of the table files from request to filled tables: loading with retries,
 * unpacking, and parsing over several frames. The tables are shared by all tests here, so a test
 * may find them already read by an earlier one. Each test gets a fresh harness, whose frames must
 * be stepped for the main tables to finish.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ConstLO, ErrorCodeLO } from '#config/tables/constant';
import { ItemLO, ResChangeLO } from '#config/tables/item';
import { BytesAsset } from '#engine/assets/basicAssets';
import { Log } from '#engine/base/Log';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { AgentConfig } from './AgentConfig';
import { ConfigLoader } from './ConfigLoader';
import { loadMainTables, loadPreloadTables, prepareMainTables } from './tableAssets';
import { fetchTables, unpackTables } from './tableFile';

let harness: ViewHarness;

beforeEach(() => {
  Log.setSink(() => {});
  harness = createViewHarness();
});

afterEach(() => {
  vi.restoreAllMocks();
  harness.end();
  Log.setSink(null);
});

/** Steps frames until the work is done. */
async function stepUntilDone<T>(work: Promise<T>): Promise<T> {
  let isDone = false;
  void work.finally(() => {
    isDone = true;
  });
  // Awaiting the work alone would not advance any frames, and the main tables are read over
  // several of them.
  while (!isDone) await harness.waitForLoading();
  return work;
}

test('both assets fill their tables, and loading them again does no harm', async () => {
  // In the second run the last table of each file is already read, so both functions return true
  // without fetching an asset.
  for (let run = 0; run < 2; run++) {
    expect(await loadPreloadTables()).toBe(true);
    expect([ConstLO.store.length > 0, ErrorCodeLO.get(4)?.errorStr]).toEqual([true, '账号验证失败']);
    expect(await stepUntilDone(loadMainTables())).toBe(true);
    expect(ItemLO.store.length).toBeGreaterThan(0);
  }
});

test('ConfigLoader fills the tables in a scene without login', async () => {
  const loadPaths = ['login/config/preload_config', 'resources/config/config'];
  const bothTablesRead = new Promise<void>((done) => {
    // Counts down from 2, so the promise resolves only once both paths have reported their end.
    let left = loadPaths.length;
    const loadFinish = () => --left === 0 && done();
    harness.find('ViewRoot').addComponent(ConfigLoader, { loadPaths, loadFinish });
  });
  await stepUntilDone(bothTablesRead);
});

test.each(['http://tables', 'http://tables/'])('loads the remote tables from below %s', async (res_host) => {
  // Without this, tables read by an earlier test would make prepareMainTables return before it
  // requests anything.
  vi.spyOn(ResChangeLO, 'isRead', 'get').mockReturnValue(false);
  const load = vi.spyOn(ResourceManager.sInstance, 'loadRemote').mockImplementation((_address, _options, done) => {
    done(new Error('offline'), null);
    return 0;
  });
  AgentConfig.Ins.onLoadCheckConfigRemoDone(null, { data: { configVer: '5', res_host } });
  await prepareMainTables();
  // Both hosts must give the same address, because a slash at the end of the host is removed
  // before the path is added.
  expect(load.mock.lastCall?.[0]).toBe('http://tables/config/config.5.bin');
});

test('tries to load an asset three times, and refuses a damaged one', async () => {
  const validAsset = new BytesAsset(new Uint8Array());
  // The first fetch uses up null, null and the asset. The second uses three nulls and gives up,
  // which leaves one answer.
  const answers = [null, null, validAsset, null, null, null, validAsset];
  const fetchNext = () => fetchTables((done) => done(null, answers.shift()!));
  expect([await fetchNext(), await fetchNext(), answers.length]).toEqual([validAsset, null, 1]);
  expect(unpackTables(new BytesAsset(new Uint8Array([1, 2, 3, 4])), 'config')).toBe(null);
});

/*
 * Plays boss warnings and introductions through `playBossInterlude` and checks that the fight is
 * told to go on exactly once, however the announcement ends. `done` is logged by the callback that
 * the fight would pass, `closed` by the event that only the introduction sends. Most tests wait
 * for loading first and then advance the time by hand.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { HeroLO } from '#config/tables/hero';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { hitTest } from '#engine/input/hitTest';
import { readTables } from '#sandbox/core/tables';
import { DiskFiles } from '#test/harness/DiskFiles';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { BattleModule, BattleModuleEventType } from '../BattleModule';
import { playBossInterlude } from './playBossInterlude';

type BossInterlude = Parameters<typeof playBossInterlude>[0];

let harness: ViewHarness;
let events: string[];

beforeAll(readTables);
beforeEach(() => {
  harness = createViewHarness();
  Log.setSink(() => {});
  events = [];
  BattleModule.Ins.addListener(BattleModuleEventType.BossDescViewClose, () => events.push('closed'));
});
afterEach(() => {
  harness.end();
  Log.setSink(null);
});

/**
 * A function, because the hero table is read in `beforeAll`, after this line has run. The last
 * hero serves as the boss, so no code has to be fixed here.
 */
const createBossInterlude = (): BossInterlude => ({ kind: 'bossDesc', code: HeroLO.store.getValues().at(-1)!.code });
const BOSS_WARNING: BossInterlude = { kind: 'bossTip', animation: 'ui_fangyutai_1' };

/**
 * Also checks that loading alone doesn't end the announcement. Returns the function that ends it
 * early.
 */
async function startInterlude(interlude: BossInterlude) {
  const endInterlude = playBossInterlude(interlude, () => events.push('done'));
  await harness.waitForLoading();
  expect(events).toEqual([]);
  return endInterlude;
}

test('a warning closes after a second, a boss introduction three seconds after the landing', async () => {
  await startInterlude(BOSS_WARNING);
  expect(hitTest(engine.root, 0, 0), 'no node may receive the tap').toBe(null);
  harness.step(1.1);
  expect(events).toEqual(['done']);
  events = [];
  await startInterlude(createBossInterlude());
  // The boss lands after 0.3 seconds and the view closes 3 seconds later, at 3.3. It is still open
  // at 3.1 and closed at 3.4.
  harness.step(3.1);
  expect(events).toEqual([]);
  harness.step(0.3);
  expect(events).toEqual(['closed', 'done']);
});

test('a tap closes the introduction only after the boss has appeared', async () => {
  await startInterlude(createBossInterlude());
  harness.tap('night');
  expect(events).toEqual([]);
  // Taps count after the landing at 0.3 seconds and two squashes of 0.32 seconds each, so from
  // about 0.94 seconds on.
  harness.step(1);
  harness.tap('night');
  expect(events).toEqual(['closed', 'done']);
});

test('a boss announcement ends when the fight leaves its screen, even if the announcement is still loading', async () => {
  // Ended before anything has loaded. The view never opens, so `closed` is missing, but the fight
  // still has to get its `done`.
  playBossInterlude(createBossInterlude(), () => events.push('done'))();
  await harness.waitForLoading();
  expect(events).toEqual(['done']);
  events = [];
  const endInterlude = await startInterlude(createBossInterlude());
  endInterlude();
  // A second call, and the closing timer that would have run out during the next 5 seconds, must
  // not log anything again.
  endInterlude();
  harness.step(5);
  expect(events).toEqual(['closed', 'done']);
});

test('a boss that loaded too late for its introduction is shown correctly in the next one', async () => {
  const { files: originalFiles } = assets;
  let finishLoading = () => {};
  const modelLoading = new Promise<void>((done) => {
    finishLoading = done;
  });
  assets.files = {
    // Holds back only the files of models. The view itself can load and open without its boss.
    bytes: (url) => (url.includes('model/') ? modelLoading : Promise.resolve()).then(() => originalFiles.bytes(url)),
    image: (url) => originalFiles.image(url),
  };
  playBossInterlude(createBossInterlude(), () => events.push('done'));
  while (!events.includes('done')) {
    // Lets the promises of the other files settle between frames. Without this pause the loop
    // would block them and never end.
    await harness.yieldToEventLoop();
    harness.step();
  }
  expect(events).toEqual(['closed', 'done']);
  finishLoading();
  await harness.waitForLoading();
  events = [];
  await startInterlude(createBossInterlude());
  // The scale is negative only if the handler for the loaded model ran, since the layout leaves
  // `boss` unmirrored and the slide-in resets only `model`.
  expect(harness.find('boss').scaleX).toBeLessThan(0);
});

test("the fight continues if all views are closed, or if the announcement can't be loaded", async () => {
  await startInterlude(createBossInterlude());
  UIMgr.Ins.closeAllViewAndPanel();
  harness.step(5);
  expect(events).toEqual(['closed', 'done']);
  events = [];
  // Empties the caches, so that the announcement can't be opened from memory and has to be read
  // from a folder without files.
  UIMgr.Ins.clearInstanceCacheStore();
  assets.cache.removeUnused(0);
  assets.files = new DiskFiles('nowhere');
  playBossInterlude(createBossInterlude(), () => events.push('done'));
  await harness.waitForLoading();
  harness.step(5);
  expect(events).toEqual(['done']);
});

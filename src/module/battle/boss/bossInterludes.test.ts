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

let play: ViewHarness;
let heard: string[];

beforeAll(readTables);
beforeEach(() => {
  play = createViewHarness();
  Log.setSink(() => {});
  heard = [];
  BattleModule.Ins.addListener(BattleModuleEventType.BossDescViewClose, () => heard.push('closed'));
});
afterEach(() => {
  play.end();
  Log.setSink(null);
});

const boss = (): BossInterlude => ({ kind: 'bossDesc', code: HeroLO.store.getValues().at(-1)!.code });
const warning: BossInterlude = { kind: 'bossTip', animation: 'ui_fangyutai_1' };

async function begin(interlude: BossInterlude) {
  const end = playBossInterlude(interlude, () => heard.push('done'));
  await play.waitForLoading();
  expect(heard).toEqual([]);
  return end;
}

test('a warning closes after a second, a boss introduction three seconds after the landing', async () => {
  await begin(warning);
  expect(hitTest(engine.root, 0, 0), 'no node may receive the tap').toBe(null);
  play.step(1.1);
  expect(heard).toEqual(['done']);
  heard = [];
  await begin(boss());
  play.step(3.1);
  expect(heard).toEqual([]);
  play.step(0.3);
  expect(heard).toEqual(['closed', 'done']);
});

test('a tap closes the introduction only after the boss has appeared', async () => {
  await begin(boss());
  play.tap('night');
  expect(heard).toEqual([]);
  play.step(1);
  play.tap('night');
  expect(heard).toEqual(['closed', 'done']);
});

test('leaving the fight screen ends its announcement, even if that is still loading', async () => {
  playBossInterlude(boss(), () => heard.push('done'))();
  await play.waitForLoading();
  expect(heard).toEqual(['done']);
  heard = [];
  const end = await begin(boss());
  end();
  end();
  play.step(5);
  expect(heard).toEqual(['closed', 'done']);
});

test('a boss that loaded too late for its introduction is shown correctly in the next one', async () => {
  const { files } = assets;
  let arrive = () => {};
  const arrival = new Promise<void>((done) => {
    arrive = done;
  });
  assets.files = {
    bytes: (url) => (url.includes('model/') ? arrival : Promise.resolve()).then(() => files.bytes(url)),
    image: (url) => files.image(url),
  };
  playBossInterlude(boss(), () => heard.push('done'));
  while (!heard.includes('done')) {
    await play.rest();
    play.step();
  }
  expect(heard).toEqual(['closed', 'done']);
  arrive();
  await play.waitForLoading();
  heard = [];
  await begin(boss());
  expect(play.find('boss').scaleX).toBeLessThan(0);
});

test("the fight continues if all views are closed, or if the announcement can't be loaded", async () => {
  await begin(boss());
  UIMgr.Ins.closeAllViewAndPanel();
  play.step(5);
  expect(heard).toEqual(['closed', 'done']);
  heard = [];
  UIMgr.Ins.clearInstanceCacheStore();
  assets.cache.sweep(0);
  assets.files = new DiskFiles('nowhere');
  playBossInterlude(boss(), () => heard.push('done'));
  await play.waitForLoading();
  play.step(5);
  expect(heard).toEqual(['done']);
});

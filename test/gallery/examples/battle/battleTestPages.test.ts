/*
 * Runs the two battle test pages in a view harness and checks the units, labels and lives that
 * result. Each test opens a page with a query string, as the gallery address would, then steps the
 * harness and reads the page's public members. The tables are read once and shared by the tests,
 * while the harness is new for each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { HeroLO } from '#config/tables/hero';
import { UIMgr } from '#core/manager/UIMgr';
import type { Class } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import type { Component } from '#engine/scene/Component';
import { UILayerType } from '#extension/view/layers';
import { BattleBaseModel } from '#module/battle/models/BattleBaseModel';
import { BattleEntityType } from '#rules/battle/BattleClientDef';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '../../../harness/ViewHarness';
import { findView } from '../../views';
import { BattleAIDebug } from './BattleAIDebug';
import { BattleDebug } from './BattleDebug';

readTables();

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
  // Turns off logging. There is no storage here, so saving the inputs would log messages.
  Log.setSink(() => {});
});
afterEach(() => {
  harness.end();
  Log.setSink(null);
});

/**
 * Finds the view by the class name plus `View`, so `BattleDebug` opens `BattleDebugView`. The
 * component is looked up only after the harness is idle, because opening a view takes time to
 * finish.
 */
async function openTestPage<C extends Component>(testPage: Class<C>, query: string): Promise<C> {
  const { type, makeData } = await findView(`${testPage.name}View`);
  UIMgr.Ins.open(type, UILayerType.View, makeData(new URLSearchParams(query)));
  await harness.waitUntilIdle();
  return engine.root.getComponentInChildren(testPage)!;
}

const findUnits = ({ render }: BattleDebug) =>
  render.objsLayer!.getComponentsInChildren(BattleBaseModel).map((model) => model.getData());
/**
 * The dummies are the units of camp 2. The result is undefined while no such unit has a model in
 * the scene.
 */
const findDummy = (testPage: BattleDebug) => findUnits(testPage).find((unit) => unit?.camp === 2);

test('createEntity reports an invalid hero code, and creates a torch as a fighter without a model', async () => {
  const testPage = await openTestPage(BattleAIDebug, '');
  // Array elements are evaluated from left to right, so the label is read after `createEntity` has
  // written its message. `abc` and `0` are refused as numbers, whereas `99` is a number that the
  // tables lack.
  const messages = ['abc', '0', '99'].map((code) => [testPage.createEntity(code, 1, 1101), testPage.log_label.string]);
  expect(messages).toEqual([
    [undefined, '英雄id有误:abc,请写入数字'],
    [undefined, '英雄id有误:0,请写入数字'],
    [undefined, '单位id有误:99,请检查配置'],
  ]);
  // The type passed in is `TORCH`, yet the unit comes back as a `HERO` with an empty model name.
  const torch = testPage.createEntity('41000109', 1, 1101, BattleEntityType.TORCH);
  expect(torch).toMatchObject({ entityType: BattleEntityType.HERO, model: '', angerMax: 100, life: 1000 });
});

test('heroes fight one wave of the stage after another', async () => {
  const testPage = await openTestPage(BattleAIDebug, 'pass=5&speed=2');
  const seenLabels = new Set<string>();
  // The loop stops at the third different label. The limit of 200 steps, 100 seconds of stepped
  // time, makes a stuck fight fail the test instead of running forever.
  for (let i = 0; i < 200 && seenLabels.size < 3; i++) {
    harness.step(0.5);
    await harness.waitForLoading();
    seenLabels.add(testPage.log_label.string);
  }
  // A set keeps the order of insertion, so this also checks that the waves came in order.
  expect([...seenLabels]).toEqual(['第5关  1/5', '第5关  2/5', '第5关  3/5']);
});

test('at most nine dummies stand in a row, and none if the tables have no dummy', async () => {
  const testPage = await openTestPage(BattleDebug, 'enemies=12');
  expect(testPage.createEnemy(0)).toMatchObject({ entityId: 2101, life: 100, lifeMax: 100, pos: { x: 113, y: 16 } });
  // One hero and nine dummies, although the query asks for twelve.
  expect(findUnits(testPage)).toHaveLength(10);
  const dummy = HeroLO.get(41000109)!;
  // The store has to be writable before the entry can be removed.
  HeroLO.store.setReadonly(false);
  HeroLO.store.remove(dummy.code);
  try {
    testPage.open(new URLSearchParams('enemies=12'));
    await harness.waitUntilIdle();
    expect(findUnits(testPage)).toHaveLength(1);
  } finally {
    // The table is shared with the other tests, so the dummy goes back even if an expectation
    // fails.
    HeroLO.store.add(dummy.code, dummy);
  }
});

test('before each use of a skill, units get full life or keep their damage, as chosen', async () => {
  for (const replace of [1, 0]) {
    const testPage = await openTestPage(BattleDebug, `skill=1002&enemies=1&replace=${replace}`);
    // Collects the dummy's life each time it changes, starting from 100. With `replace` on, the
    // third value is 100 again because the next use brings new units; with it off, the second hit
    // lowers the life further.
    const lives = [100];
    while (lives.length < 3) {
      harness.step();
      // A dummy that is not in the scene counts as life 0.
      const life = findDummy(testPage)?.life ?? 0;
      if (life !== lives.at(-1)) lives.push(life);
    }
    expect(lives[1]).toBeLessThan(100);
    if (replace) expect(lives[2]).toBe(100);
    else expect(lives[2]).toBeLessThan(lives[1]);
  }
});

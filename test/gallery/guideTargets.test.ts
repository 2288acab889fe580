import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type GuideFinder, GuideStepLO } from '#config/tables/guide';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { createUnlockInfo } from '#core/unlock/UnlockInfo';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { Json } from '#extension/collection/Json';
import { UILayerType } from '#extension/view/layers';
import { EntityDataLoader } from '#module/entity/EntityDataLoader';
import { GuideTouchArea } from '#module/guide/GuideTouchArea';
import { guideFinders } from '#module/guide/guideFinders';
import { MainBtnConfig } from '#module/hangUp/home/MainBtnConfig';
import { readTables } from '#sandbox/core/tables';
import { stubStorage } from '../harness/stubStorage';
import { createViewHarness, type ViewHarness } from '../harness/ViewHarness';
// Loads the pages of other features, which are looked up by name.
import '../../src/screens';
import { findView } from './views';

readTables();

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
  stubStorage();
  // Makes everything affordable and unlocked, and gives each button a page to open.
  vi.spyOn(UnlockMgr.prototype, 'checkPass').mockImplementation(createUnlockInfo);
  vi.spyOn(EntityDataLoader.prototype, 'checkEnough').mockReturnValue(true);
  vi.spyOn(JumpMgr.prototype, 'hasTarget').mockReturnValue(true);
});
afterEach(() => {
  UIMgr.Ins.closeByLayerType(UILayerType.View);
  harness.step(0.5);
  harness.end();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

// Keeps the original function and restores it after all tests. The sample data of the home screen replaces this
// function, which would affect other test files in the same worker.
const { isShown } = MainBtnConfig;
afterAll(() => {
  MainBtnConfig.isShown = isShown;
});

/** View in which each `GuideFinder` searches for its node. */
const VIEW_OF_FINDER: Partial<Record<GuideFinder, string>> = {
  menu: 'MainView',
  mode: 'CommonEntranceView',
  foe: 'HangUpView',
  leader: 'HeroMainView',
  hero: 'HeroMainView',
  summonerButton: 'HeroMainView',
  heroButton: 'HeroMainView',
  freeHero: 'HeroFormationView',
  teamDone: 'HeroFormationView',
  leaver: 'HeroFormationView',
  heir: 'HeroChangePutDownConfirmPanel',
  gift: 'BagView',
};

/** Nodes that the steps of the player's guide point at. `tab` is the tab that the step opens first. */
const guideTargets = GuideStepLO.store.getValues().flatMap(({ target }) => {
  const targetCalls = Json.parse(target) ?? [];
  return targetCalls.map((call, i) => ({
    call,
    tab: targetCalls.slice(0, i).findLast(([finder]) => finder === 'tab'),
  }));
});
// All targets except the leader's torch, which exists only in a fight of the running game.
const testableTargets = guideTargets.filter(({ call }) => call[0] !== 'torch');
const uniqueTargets = [...new Map(testableTargets.map((target) => [target.call.join(' '), target]))];

test.each(uniqueTargets)(
  'a step of the guide finds the node it points at: %s',
  async (_, { call: [finder, ...args], tab }) => {
    const view = VIEW_OF_FINDER[finder] ?? args[0];
    const { type, makeData } = await findView(view);
    UIMgr.Ins.open(type, UILayerType.View, makeData());
    await harness.waitUntilIdle();
    harness.step(2);
    if (tab?.[1] === view) {
      harness.tap(guideFinders.tab(...tab.slice(1))!);
      await harness.waitUntilIdle();
    }
    const node = guideFinders[finder](...args);
    expect(node?.activeInHierarchy).toBe(true);
    expect(new GuideTouchArea(node!, { x: 0, y: 0 }, undefined).isTouchable).toBe(true);
  },
);

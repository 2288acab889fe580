import { afterAll, afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { Log } from '#engine/base/Log';
import { MAX_HEIGHT } from '#engine/frame/designSize';
import { engine } from '#engine/frame/Engine';
import { tweens } from '#engine/tween/TweenGroup';
import { getSingletons } from '#extension/base/singleton';
import { Monitor } from '#extension/pool/Monitor';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import type { ActivityViewData } from '#module/activity/common/page/withActivity';
import { MainBtnConfig } from '#module/hangUp/home/MainBtnConfig';
import { readTables } from '#sandbox/core/tables';
import { collectErrors } from '../harness/collectErrors';
import { createViewHarness, type ViewHarness } from '../harness/ViewHarness';
import { omitOptionalData } from './activities';
import { findTextFaults } from './looks/textFaults';
import { findUncoveredBars } from './looks/uncoveredBars';
import { findViews, type ShownView } from './views';

/** Views that can't open without the data of their activity. Every server sends this data. */
const VIEWS_WITH_REQUIRED_DATA = ['ActViewLiveStream', 'ActView340Chose'];

let harness: ViewHarness;
let errors: readonly string[];

async function openAndClose({ name, type, makeData }: ShownView, checkView?: () => void): Promise<void> {
  const openedViews: string[] = [];
  const onOpen = (_: UIEventType, [openedName]: string[]) => openedViews.push(openedName);
  UIMgr.Ins.addListener(UIEventType.Open, onOpen);
  UIMgr.Ins.open(type, UILayerType.View, makeData());
  await harness.waitForLoading();
  harness.step(0.5);
  // Checks for errors first, because an error usually explains all other failures.
  expect(errors).toEqual([]);
  expect(openedViews).toContain(name);
  UIMgr.Ins.removeListener(UIEventType.Open, onOpen);
  checkView?.();
  UIMgr.Ins.close(type);
  // Removes the messages that appeared when the view closed. They would disappear by themselves only later.
  UIMgr.Ins.closeByLayerType(UILayerType.PopTip);
  harness.step(0.5);
}

/** Counts everything that a view could forget to release, such as listeners and timers. */
function countUnreleased() {
  UIMgr.Ins.clearInstanceCacheStore();
  Monitor.Ins.freeMemory();
  harness.step(0.1);
  assets.cache.removeUnused(0);
  return {
    listeners: [...getSingletons()].reduce((sum, one) => sum + (Number(Reflect.get(one, 'listenerCount')) || 0), 0),
    timers: TimeMgr.Ins.size,
    tweens: tweens.size,
    assets: assets.cache.assetsInUse().map(({ uuid }) => uuid),
  };
}

/**
 * Declares the tests for a part of all views. There are `parts` test files with one part each, so that several workers
 * share the views.
 */
export async function testViews(part: number, parts = 4): Promise<void> {
  readTables();
  beforeEach(() => {
    harness = createViewHarness();
    errors = collectErrors();
  });
  afterEach(() => {
    harness.end();
    Log.setSink(null);
  });
  // Keeps the original function and restores it after all tests. The sample data of the home screen replaces this
  // function, which would affect other test files in the same worker.
  const { isShown } = MainBtnConfig;
  afterAll(() => {
    MainBtnConfig.isShown = isShown;
  });

  const checkTexts = () => {
    // Waits until entrance animations have ended.
    harness.step(1);
    expect(findTextFaults()).toEqual([]);
  };

  const checkBars = () => {
    const { viewport } = engine;
    engine.resize({ ...viewport, height: MAX_HEIGHT, safeTop: 90, safeBottom: 60 });
    harness.step(0.1);
    const uncoveredBars = findUncoveredBars();
    engine.resize(viewport);
    harness.step(0.1);
    expect(uncoveredBars).toEqual([]);
  };

  const views = (await findViews()).filter((_, i) => i % parts === part);
  test.each(views)(
    '$name opens with its sample data, is readable, opens again and releases everything',
    async (view) => {
      await openAndClose(view, checkTexts);
      const before = countUnreleased();
      await openAndClose(view, checkBars);
      await openAndClose(view);
      expect(countUnreleased()).toEqual(before);
      expect(errors).toEqual([]);
    },
  );

  const activities = views.filter(({ name, type }) => 'code' in new type() && !VIEWS_WITH_REQUIRED_DATA.includes(name));
  test.each(activities)(
    '$name works if the server leaves out fields that are 0 or empty',
    async ({ type, makeData }) => {
      const viewData = makeData() as ActivityViewData | undefined;
      if (viewData) omitOptionalData(viewData.activityCode);
      UIMgr.Ins.open(type, UILayerType.View, viewData);
      await harness.waitForLoading();
      harness.step(0.5);
      expect(errors).toEqual([]);
      checkTexts();
    },
  );
}

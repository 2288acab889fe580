import { afterAll, afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { Log } from '#engine/base/Log';
import { tweens } from '#engine/tween/TweenGroup';
import { singletons } from '#extension/base/singleton';
import { Monitor } from '#extension/pool/Monitor';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import type { ActivityWish } from '#module/activity/common/page/showingActivity';
import { MainBtnConfig } from '#module/hangUp/home/MainBtnConfig';
import { readTables } from '#sandbox/core/tables';
import { hearErrors } from '../harness/hearErrors';
import { type Play, playViews } from '../harness/Play';
import { tellLess } from './activities';
import { findTextFaults } from './looks/textFaults';
import { findViews, type ShownView } from './views';

/** A stream always has goods, and jars are of a kind. */
const NEVER_EMPTY = ['ActViewLiveStream', 'ActView340Chose'];

let play: Play;
let errors: readonly string[];

async function showOnce({ name, type, makeData }: ShownView, look?: () => void): Promise<void> {
  const opened: string[] = [];
  const hear = (_: UIEventType, [which]: string[]) => opened.push(which);
  UIMgr.Ins.addListener(UIEventType.Open, hear);
  UIMgr.Ins.open(type, UILayerType.View, makeData());
  await play.settle();
  play.step(0.5);
  expect(opened).toContain(name);
  UIMgr.Ins.removeListener(UIEventType.Open, hear);
  look?.();
  UIMgr.Ins.close(type);
  // Its last words go by themselves, but later.
  UIMgr.Ins.closeByLayerType(UILayerType.PopTip);
  play.step(0.5);
}

/** Whatever a view could forget to give back. */
function leftovers() {
  UIMgr.Ins.clearInstanceCacheStore();
  Monitor.Ins.freeMemory();
  play.step(0.1);
  assets.cache.sweep(0);
  return {
    listeners: [...singletons()].reduce((sum, one) => sum + (Number(Reflect.get(one, 'listenerCount')) || 0), 0),
    timers: TimeMgr.Ins.size,
    tweens: tweens.size,
    assets: assets.cache.held().map(({ uuid }) => uuid),
  };
}

/**
 * Tests one of `parts` equal parts of all views, so that several workers share them: whoever tests the first one in a file of
 * its own needs the others, too.
 */
export async function testViews(part: number, parts = 4): Promise<void> {
  readTables();
  beforeEach(() => {
    play = playViews();
    errors = hearErrors();
  });
  afterEach(() => {
    play.end();
    Log.setSink(null);
  });
  // The sample of the home screen chooses its buttons, and other tests run in the same worker.
  const { isShown } = MainBtnConfig;
  afterAll(() => {
    MainBtnConfig.isShown = isShown;
  });

  const readTexts = () => {
    // Until whatever falls or pops into place stands there.
    play.step(1);
    expect(findTextFaults()).toEqual([]);
  };

  const views = (await findViews()).filter((_, i) => i % parts === part);
  test.each(views)('$name opens on its sample, can be read, opens again, and leaves nothing behind', async (view) => {
    await showOnce(view, readTexts);
    const before = leftovers();
    await showOnce(view);
    await showOnce(view);
    expect(leftovers()).toEqual(before);
    expect(errors).toEqual([]);
  });

  const activities = views.filter(({ name, type }) => 'code' in new type() && !NEVER_EMPTY.includes(name));
  test.each(activities)('$name bears a server that leaves out what is 0 or empty', async ({ type, makeData }) => {
    const wish = makeData() as ActivityWish | undefined;
    if (wish) tellLess(wish.activityCode);
    UIMgr.Ins.open(type, UILayerType.View, wish);
    await play.settle();
    play.step(0.5);
    readTexts();
    expect(errors).toEqual([]);
  });
}

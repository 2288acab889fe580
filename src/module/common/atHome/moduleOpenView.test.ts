/*
 * Runs ModuleOpenView in a view harness against a fake queue of features. Two methods of
 * CommonModule are replaced, so that a local array supplies the waiting features and loses its
 * first one whenever the view reports one as shown. Each opening adds one feature, waits for
 * loading, advances the harness and returns the text together with the number of children in
 * gp_center.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/registerComponents';
import { ModuleOpenLO } from '#config/tables/module';
import { UIMgr } from '#core/manager/UIMgr';
import { Label } from '#engine/text/Label';
import { List } from '#extension/collection/List';
import { UILayerType } from '#extension/view/layers';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { CommonModule } from '../CommonModule';
import { ModuleOpenView } from './ModuleOpenView';

readTables();

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => {
  harness.end();
  vi.restoreAllMocks();
});

test('features that are unlocked during an announcement are added to it, and a tap closes it', async () => {
  const newFeatures: ModuleOpenLO[] = [];
  vi.spyOn(CommonModule.Ins, 'getNextModuleIds').mockImplementation(() => new List(...newFeatures));
  // Ignores its arguments and drops the head, so the queue is only right if features are reported
  // in order.
  vi.spyOn(CommonModule.Ins, 'addHasShowModule').mockImplementation(() => void newFeatures.shift());
  const openViewWith = async (id: number) => {
    newFeatures.push(ModuleOpenLO.get(id)!);
    UIMgr.Ins.open(ModuleOpenView, UILayerType.View, { viewName: 'HangUpView' });
    await harness.waitForLoading();
    harness.step(1);
    return [harness.find('lb_desc').getComponent(Label)!.string, harness.find('gp_center').children.length];
  };
  expect(await openViewWith(1)).toEqual(['装备', 1]);
  // The view is still open here, so the second name joins the first.
  expect(await openViewWith(2)).toEqual(['装备、招募', 2]);
  harness.tap('sl_content');
  expect(UIMgr.Ins.isOpen(ModuleOpenView)).toBe(false);
  expect(await openViewWith(3), 'the view starts empty the next time').toEqual(['任务', 1]);
});

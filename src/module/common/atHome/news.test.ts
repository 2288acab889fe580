/*
 * Plays three openings of ModuleOpenView and compares the announced names and the number of
 * children in gp_center. The array `waiting` stands in for the module's queue: the test pushes to
 * it, and the replaced addHasShowModule shifts from it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/register';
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

let play: ViewHarness;
beforeEach(() => {
  play = createViewHarness();
});
afterEach(() => {
  play.end();
  vi.restoreAllMocks();
});

test('features that are unlocked during an announcement are added to it, and a tap closes it', async () => {
  const waiting: ModuleOpenLO[] = [];
  // Builds a new List at each call, so it reflects what is waiting at that moment.
  vi.spyOn(CommonModule.Ins, 'getNextModuleIds').mockImplementation(() => new List(...waiting));
  vi.spyOn(CommonModule.Ins, 'addHasShowModule').mockImplementation(() => void waiting.shift());
  const announced = async (id: number) => {
    waiting.push(ModuleOpenLO.get(id)!);
    UIMgr.Ins.open(ModuleOpenView, UILayerType.View, { viewName: 'HangUpView' });
    await play.waitForLoading();
    // The view is read only after loading has ended and the harness has advanced.
    play.step(1);
    return [play.find('lb_desc').getComponent(Label)!.string, play.find('gp_center').children.length];
  };
  expect(await announced(1)).toEqual(['装备', 1]);
  expect(await announced(2)).toEqual(['装备、招募', 2]);
  play.tap('sl_content');
  expect(UIMgr.Ins.isOpen(ModuleOpenView)).toBe(false);
  // After the tap the count is 1 again and not 3, because closing has discarded the earlier two.
  expect(await announced(3), 'the view starts empty the next time').toEqual(['任务', 1]);
});

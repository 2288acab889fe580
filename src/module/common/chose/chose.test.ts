/*
 * Operates CommonChosePanel through its cells and buttons, and collects what closeCB receives in
 * reportedChoices. That array is replaced before each test, so one test's reports don't reach the
 * next. The panel is opened with a shared set of candidates whose locks, codes and levels exercise
 * the sort order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/registerComponents';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { UILayerType } from '#extension/view/layers';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { type ChoseEntry, type ChoseParams, CommonChosePanel } from './CommonChosePanel';

readTables();

let harness: ViewHarness;
let reportedChoices: string[][];
beforeEach(() => {
  harness = createViewHarness();
  reportedChoices = [];
});
afterEach(() => {
  harness.end();
  vi.restoreAllMocks();
});

const CANDIDATES = {
  a: { code: 30000102, level: 3 },
  b: { code: 30000101, isLocked: true },
  c: { code: 30000102, level: 1 },
  d: { code: 30000103 },
  e: { code: 30000101 },
};

/**
 * The given params are spread last, so a test can replace any default, including closeCB.
 */
async function openPanel(params: Partial<ChoseParams>): Promise<void> {
  const closeCB = (uuids: string[]) => void reportedChoices.push(uuids);
  UIMgr.Ins.open(CommonChosePanel, UILayerType.View, [
    { title: '选择', getInfos: () => CANDIDATES, closeCB, ...params },
  ]);
  await harness.waitForLoading();
  harness.step(0.5);
}

const list = () => harness.find('ScrollView').getComponent(ScrollerListComponent)!;
const getShownIds = () => (list().dataProvider as ChoseEntry[]).map(({ uuid }) => uuid);

test('the player can choose items up to the maximum, and the caller receives the choice', async () => {
  const showMessage = vi.spyOn(PopMgr.Ins, 'show').mockReturnValue();
  await openPanel({ selectUuids: ['c'], excludeUuids: ['d'], checkFull: ({ length }) => length >= 2 });
  // d is excluded. e has the lowest code, c precedes a by level, and b comes last because it is
  // locked, although its code equals that of e.
  expect(getShownIds()).toEqual(['e', 'c', 'a', 'b']);
  const tap = (uuid: string) => harness.tap(list().getItemByIndex(getShownIds().indexOf(uuid))!);
  tap('a');
  // c was preselected and a has just been added, which makes 2, so e is refused.
  tap('e');
  expect(showMessage.mock.calls).toEqual([['已选满']]);
  tap('c');
  // Dropping c has made room for b.
  tap('b');
  harness.tap('btn_confirm');
  expect(reportedChoices).toEqual([['a', 'b']]);
});

test('reports an empty choice if there are no candidates', async () => {
  await openPanel({ excludeUuids: Object.keys(CANDIDATES), selectUuids: ['a'] });
  expect(harness.find('btn_confirm').active).toBe(false);
  UIMgr.Ins.closeAllViewAndPanel();
  // a is preselected but also excluded, so it isn't reported.
  expect(reportedChoices).toEqual([[]]);
});

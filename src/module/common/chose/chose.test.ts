import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/register';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { UILayerType } from '#extension/view/layers';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { type ChoseEntry, type ChoseParams, CommonChosePanel } from './CommonChosePanel';

readTables();

let play: ViewHarness;
let answers: string[][];
beforeEach(() => {
  play = createViewHarness();
  answers = [];
});
afterEach(() => {
  play.end();
  vi.restoreAllMocks();
});

const infos = {
  a: { code: 30000102, level: 3 },
  b: { code: 30000101, isLocked: true },
  c: { code: 30000102, level: 1 },
  d: { code: 30000103 },
  e: { code: 30000101 },
};

async function open(params: Partial<ChoseParams>): Promise<void> {
  const closeCB = (uuids: string[]) => void answers.push(uuids);
  UIMgr.Ins.open(CommonChosePanel, UILayerType.View, [{ title: '选择', getInfos: () => infos, closeCB, ...params }]);
  await play.waitForLoading();
  play.step(0.5);
}

const list = () => play.find('ScrollView').getComponent(ScrollerListComponent)!;
const shown = () => (list().dataProvider as ChoseEntry[]).map(({ uuid }) => uuid);

test('the player can choose items up to the maximum, and the caller receives the choice', async () => {
  const tip = vi.spyOn(PopMgr.Ins, 'show').mockReturnValue();
  await open({ selectUuids: ['c'], excludeUuids: ['d'], checkFull: ({ length }) => length >= 2 });
  expect(shown()).toEqual(['e', 'c', 'a', 'b']);
  const tap = (uuid: string) => play.tap(list().getItemByIndex(shown().indexOf(uuid))!);
  tap('a');
  tap('e');
  expect(tip.mock.calls).toEqual([['已选满']]);
  tap('c');
  tap('b');
  play.tap('btn_confirm');
  expect(answers).toEqual([['a', 'b']]);
});

test('reports an empty choice if there are no candidates', async () => {
  await open({ excludeUuids: Object.keys(infos), selectUuids: ['a'] });
  expect(play.find('btn_confirm').active).toBe(false);
  UIMgr.Ins.closeAllViewAndPanel();
  expect(answers).toEqual([[]]);
});

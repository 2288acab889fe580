/*
 * Checks that views cope with tables and results of other sizes than usual. Each test changes
 * table rows through spies or passes its own data, opens the view through `openView`, and then
 * compares the collected errors together with the nodes shown. The spies sit on shared stores and
 * rows, so they are restored after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TouchGoldHandRewardsLO } from '#config/tables/activity';
import { CrystalTowerLO } from '#config/tables/challenge';
import { DailyTaskBoxRewardLO } from '#config/tables/task';
import { UIMgr } from '#core/manager/UIMgr';
import { Log } from '#engine/base/Log';
import { Label } from '#engine/text/Label';
import { toList } from '#extension/collection/List';
import { UILayerType } from '#extension/view/layers';
import type { GameResult } from '#module/activity/games/onDemand/frame/ActView337EndView';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { daysOf } from '#rules/activities/signIns';
import { readTables } from '#sandbox/core/tables';
import { collectErrors } from '../harness/collectErrors';
import { createViewHarness, type ViewHarness } from '../harness/ViewHarness';
import { findView } from './views';

// The tests take rows and days from the tables, so these must be filled first.
readTables();

let harness: ViewHarness;
let errors: readonly string[];

beforeEach(() => {
  harness = createViewHarness();
  errors = collectErrors();
});
afterEach(() => {
  vi.restoreAllMocks();
  harness.end();
  Log.setSink(null);
});

/**
 * Without `data`, the view opens with the sample data of the gallery.
 */
async function openView(name: string, data?: unknown): Promise<void> {
  const { type, makeData } = await findView(name);
  UIMgr.Ins.open(type, UILayerType.View, data ?? makeData());
  await harness.waitForLoading();
}

test.each([
  ['CrystalTowerMainView', CrystalTowerLO.store, 'item_', 5],
  ['DailyTaskView', DailyTaskBoxRewardLO.store, 'reward_box_0', 5],
  ['TouchGoldView', TouchGoldHandRewardsLO.store, 'field', 4],
] as const)('%s shows no more table rows than its layout has nodes for', async (view, store, namePrefix, nodeCount) => {
  // Copied before the spy is set, so the second round still starts from the real rows instead of
  // the two of the first round.
  const rows = [...store.getValues()];
  for (const length of [2, 7]) {
    // Repeats rows if the table has too few. With 3 rows, a length of 7 takes rows 0, 1, 2, 0, 1,
    // 2, 0.
    const testRows = toList(Array.from({ length }, (_, i) => rows[i % rows.length]));
    vi.spyOn(store, 'getValues').mockReturnValue(testRows as never);
    await openView(view);
    const shownNodes = harness
      .find(`${namePrefix}1`)
      .parent!.children.filter(({ name, active }) => active && name.startsWith(namePrefix));
    // Two rows show two nodes; seven rows show five, or four in `TouchGoldView`.
    expect([errors, shownNodes.length]).toEqual([[], Math.min(length, nodeCount)]);
    UIMgr.Ins.close(view);
    // Lets the closing view finish before the next round opens it again.
    harness.step(0.5);
  }
});

test("the first week's sign-in opens when a day has no reward", async () => {
  const [, day] = daysOf(Code.SevenLoginDay);
  vi.spyOn(day, 'rewards', 'get').mockReturnValue('');
  await openView('ActView12');
  expect(errors).toEqual([]);
});

test.each([
  [2, 150, '还差50分…', 2],
  [2, 250, '', 2],
  [4, 150, '还差50分…', 3],
  [4, 350, '还差50分…', 3],
])(
  'a game with %i prizes: the result of %i points shows the points missing for the next prize',
  async (count, points, missing, judges) => {
    // Prizes are due at 100, 200 and so on. With 150 points the next one is at 200, so 50 are
    // missing; 250 points exceed both of two prizes, so nothing is missing.
    await openView('ActView337EndView', {
      points,
      prizes: Array.from({ length: count }, (_, i) => [100 * (i + 1), 10, []] as const),
      rewards: [],
      scoreName: '',
      getGamesLeft: () => 1,
      playAgain: () => {},
    } satisfies GameResult);
    harness.step(3);
    const speechBubble = harness.find('bubble');
    // A hidden bubble counts as no text, whatever its label still holds.
    expect(speechBubble.active ? harness.find('missing').getComponent(Label)!.string : '').toBe(missing);
    expect([errors, harness.find('judges').children.filter(({ active }) => active).length]).toEqual([[], judges]);
  },
);

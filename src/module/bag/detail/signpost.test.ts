/*
 * Checks how the signpost divides its space between boards and reading dog. The number of visible
 * boards isn't read from the list but calculated back from the height of the node.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import '#component/registerComponents';
import { WayLO } from '#config/tables/module';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { Signpost } from './Signpost';
import { signpost } from './signpostElements';

// Has to run before the tests, which take a row from `WayLO`.
readTables();

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => harness.end());

// With 9 ways and 1 board taken, 5 - 1 = 4 boards fit. The list scrolls without the dog, so 4 -
// 0.4 = 3.6 are shown. With 3 taken, the minimum of 3 applies, which gives 2.6.
test.each([
  { ways: 1, taken: 0, reads: true, shown: 1 },
  { ways: 4, taken: 0, reads: true, shown: 4 },
  { ways: 5, taken: 0, reads: false, shown: 5 },
  { ways: 9, taken: 0, reads: true, shown: 4 },
  { ways: 4, taken: 1, reads: false, shown: 4 },
  { ways: 9, taken: 1, reads: false, shown: 3.6 },
  { ways: 9, taken: 3, reads: false, shown: 2.6 },
])(
  'the signpost shows $shown of $ways boards if other parts take the space of $taken boards; reading dog visible: $reads',
  (row) => {
    const signpostComponent = harness.add(signpost('ways')).getComponent(Signpost)!;
    const [way] = WayLO.store.getValues();
    // One row is repeated, since only the number of ways matters.
    signpostComponent.ways = Array.from({ length: row.ways }, () => way);
    signpostComponent.updateHeight(row.taken);
    harness.step(0.5);
    const groundHeight = row.reads ? 166 : 76;
    expect(signpostComponent.reader?.active).toBe(row.reads);
    expect((signpostComponent.node.height - 78 - groundHeight + 22) / 112).toBeCloseTo(row.shown);
  },
);

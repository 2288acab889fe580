import { afterEach, beforeEach, expect, test } from 'vitest';
import '#component/register';
import { WayLO } from '#config/tables/module';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { Signpost } from './Signpost';
import { signpost } from './signpostElements';

readTables();

let play: ViewHarness;
beforeEach(() => {
  play = createViewHarness();
});
afterEach(() => play.end());

test.each([
  { ways: 1, taken: 0, reads: true, shown: 1 },
  { ways: 4, taken: 0, reads: true, shown: 4 },
  { ways: 5, taken: 0, reads: false, shown: 5 },
  { ways: 9, taken: 0, reads: true, shown: 4 },
  { ways: 4, taken: 1, reads: false, shown: 4 },
  { ways: 9, taken: 1, reads: false, shown: 3.6 },
  { ways: 9, taken: 3, reads: false, shown: 2.6 },
])('$shown of $ways boards are visible beside $taken other parts; reading dog visible: $reads', (row) => {
  const post = play.add(signpost('ways')).getComponent(Signpost)!;
  const [way] = WayLO.store.getValues();
  post.ways = Array.from({ length: row.ways }, () => way);
  post.fit(row.taken);
  play.step(0.5);
  const ground = row.reads ? 166 : 76;
  expect(post.reader?.active).toBe(row.reads);
  expect((post.node.height - 78 - ground + 22) / 112).toBeCloseTo(row.shown);
});

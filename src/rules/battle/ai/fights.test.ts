import { createHash } from 'node:crypto';
import { beforeAll, expect, test } from 'vitest';
import { readTables } from '#sandbox/tables';
import { endOf, evenMatch } from '#test/harness/fights';
import { decideFight } from './decideFight';

beforeAll(readTables);

test('the same fight always ends the same way', () => {
  const ends = Array.from({ length: 50 }, (_, i) => endOf(decideFight(evenMatch(i), { uuid: `${i}`, maxRound: 30 })));
  expect(ends[0]).toMatchInlineSnapshot(`"2,10,0,0,0,0,0,0,57,3809,7105,4530"`);
  expect(createHash('sha256').update(ends.join('\n')).digest('hex').slice(0, 12)).toMatchInlineSnapshot(
    `"bb7c99df9ff3"`,
  );
});

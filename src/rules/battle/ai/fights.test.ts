import { createHash } from 'node:crypto';
import { beforeAll, expect, test } from 'vitest';
import { readTables } from '#sandbox/tables';
import { endOf, evenMatch } from '#test/harness/fights';
import { decideFight } from './decideFight';

beforeAll(readTables);

test('the same fight always ends the same way', () => {
  const ends = Array.from({ length: 50 }, (_, i) => endOf(decideFight(evenMatch(i), { uuid: `${i}`, maxRound: 30 })));
  expect(ends[0]).toMatchInlineSnapshot(`"1,18,0,0,3141,2488,5623,0,0,0,0,0"`);
  expect(createHash('sha256').update(ends.join('\n')).digest('hex').slice(0, 12)).toMatchInlineSnapshot(
    `"072e82e500ca"`,
  );
});

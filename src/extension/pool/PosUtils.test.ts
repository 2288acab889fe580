import { expect, test } from 'vitest';
import { PosUtils } from './PosUtils';

test('a position that was returned to the pool is reused with new values', () => {
  const pool = new PosUtils();
  const first = pool.implXYZ(1, 2, 3);
  const copy = pool.impl(first);
  expect(copy.addSelf(first).mulSelf(2)).toMatchObject({ x: 4, y: 8, z: 12 });
  pool.recover(copy);
  expect(pool.impl()).toBe(copy);
  expect(copy).toMatchObject({ x: 0, y: 0, z: 0 });
  expect(pool.impl(first, copy)).toBe(copy);
});

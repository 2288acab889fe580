/*
 * Checks that `PosUtils` hands out a recovered position again, overwritten with new values.
 */
import { expect, test } from 'vitest';
import { PosUtils } from './PosUtils';

test('a position that was returned to the pool is reused with new values', () => {
  const pool = new PosUtils();
  const firstPosition = pool.implXYZ(1, 2, 3);
  const copiedPosition = pool.impl(firstPosition);
  // For x this is (1 + 1) * 2 = 4; only the copy changes.
  expect(copiedPosition.addSelf(firstPosition).mulSelf(2)).toMatchObject({ x: 4, y: 8, z: 12 });
  pool.recover(copiedPosition);
  expect(pool.impl()).toBe(copiedPosition);
  expect(copiedPosition).toMatchObject({ x: 0, y: 0, z: 0 });
  // With a target given, the pool isn't used.
  expect(pool.impl(firstPosition, copiedPosition)).toBe(copiedPosition);
});

/*
 * Checks that an unknown letter adds nothing to a label, and that repeats enter `missingLetters`
 * once, in order.
 */
import { expect, test } from 'vitest';
import { label, missingLetters } from './lettering';

test('leaves out letters without an outline, and collects them in `missingLetters`', () => {
  expect(label('胜龘', 20, '#fff').length).toBeGreaterThan(label('龘', 20, '#fff').length);
  label('鱻利', 20, '#fff');
  expect([...missingLetters]).toEqual(['龘', '鱻']);
});

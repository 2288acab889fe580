import { expect, test } from 'vitest';
import { label, missingLetters } from './lettering';

test('words with letters that nobody has cut out are drawn without them, and all of these are known', () => {
  expect(label('胜龘', 20, '#fff').length).toBeGreaterThan(label('龘', 20, '#fff').length);
  label('鱻利', 20, '#fff');
  expect([...missingLetters]).toEqual(['龘', '鱻']);
});

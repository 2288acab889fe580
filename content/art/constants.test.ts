import { expect, test } from 'vitest';
import type { Picture } from './picture';

test('every picture that the constants of the client name has a recipe', () => {
  const lists: Record<string, Picture[]> = import.meta.glob('./pictures/*.ts', { eager: true, import: 'default' });
  const recipes = new Set(Object.values(lists).flatMap((list) => list.map(({ path }) => path)));
  const constants = import.meta.glob('/src/define/*.ts', { eager: true });

  const named = new Set<string>();
  const look = (value: unknown) => {
    if (typeof value === 'string' && /^(\w+\/ui|shuzhi|ext_ui)\/.*[^/]$/.test(value)) named.add(value);
    else if (value && typeof value === 'object') Object.values(value).forEach(look);
  };
  look(constants);
  expect(named).toContain('resources/ui/common/item_frame/common_img_wppzk_1');
  expect([...named].filter((path) => !recipes.has(path.replace(/\.png$/, '')))).toEqual([]);
});

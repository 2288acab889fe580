import { expect, test } from 'vitest';
import { DRAWN_PICTURES } from '#test/harness/recipes';

test("all pictures named in the client's constants are drawn", () => {
  const constants = import.meta.glob('/src/define/*.ts', { eager: true });

  const named = new Set<string>();
  const look = (value: unknown) => {
    if (typeof value === 'string' && /^(\w+\/ui|shuzhi|ext_ui)\/.*[^/]$/.test(value)) named.add(value);
    else if (value && typeof value === 'object') Object.values(value).forEach(look);
  };
  look(constants);
  expect(named).toContain('resources/ui/common/item_frame/common_img_wppzk_1');
  expect([...named].filter((path) => !DRAWN_PICTURES.has(path.replace(/\.png$/, '')))).toEqual([]);
});

import type { Picture } from '#content/art/picture';

const lists: Record<string, readonly Picture[]> = import.meta.glob('/content/art/pictures/*.ts', {
  eager: true,
  import: 'default',
});

/** The paths of all pictures that are drawn. */
export const RECIPES = new Set(Object.values(lists).flatMap((list) => list.map(({ path }) => path)));

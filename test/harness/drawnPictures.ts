import type { Picture } from '#content/art/picture';

const pictureLists: Record<string, readonly Picture[]> = import.meta.glob('/content/art/pictures/*.ts', {
  eager: true,
  import: 'default',
});

/** Paths of all pictures that the scripts in `content/art/pictures` draw. */
export const DRAWN_PICTURES = new Set(Object.values(pictureLists).flatMap((list) => list.map(({ path }) => path)));

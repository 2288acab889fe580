import type { List } from '#extension/collection/List';

type NumberColumn<R> = { [K in keyof R]: R[K] extends number ? K : never }[keyof R];

/**
 * Returns a function that computes a value from a table's rows and caches it. The value is computed again if the number
 * of rows has changed.
 */
export function createRowCache<T>(store: { readonly length: number }, compute: () => T): () => T {
  let rowCount = -1;
  let cachedValue: T;
  return () => {
    if (rowCount !== store.length) {
      rowCount = store.length;
      cachedValue = compute();
    }
    return cachedValue;
  };
}

/** Returns a function that finds a row by two columns, using an index. If several rows match, the first is returned. */
export function createRowFinder<R>(store: List<R>, first: NumberColumn<R>, second: NumberColumn<R>) {
  const index = createRowCache(store, () => {
    const rows = new Map<R[NumberColumn<R>], Map<R[NumberColumn<R>], R>>();
    for (const row of [...store].reverse()) {
      const found = rows.get(row[first]) ?? new Map();
      rows.set(row[first], found.set(row[second], row));
    }
    return rows;
  });
  return (a: number, b: number): R | undefined =>
    index()
      .get(a as R[NumberColumn<R>])
      ?.get(b as R[NumberColumn<R>]);
}

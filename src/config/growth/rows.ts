import type { List } from '#extension/collection/List';

type NumberOf<R> = { [K in keyof R]: R[K] extends number ? K : never }[keyof R];

/** Returns a function that computes a value from a table's rows once, and again when the number of rows has changed. */
export function computedFromRows<T>(store: { readonly length: number }, make: () => T): () => T {
  let size = -1;
  let made: T;
  return () => {
    if (size !== store.length) {
      size = store.length;
      made = make();
    }
    return made;
  };
}

/** Returns a function that finds a row by two columns, using an index. If several rows match, the first is returned. */
export function findRow<R>(store: List<R>, first: NumberOf<R>, second: NumberOf<R>) {
  const index = computedFromRows(store, () => {
    const rows = new Map<R[NumberOf<R>], Map<R[NumberOf<R>], R>>();
    for (const row of [...store].reverse()) {
      const found = rows.get(row[first]) ?? new Map();
      rows.set(row[first], found.set(row[second], row));
    }
    return rows;
  });
  return (a: number, b: number): R | undefined =>
    index()
      .get(a as R[NumberOf<R>])
      ?.get(b as R[NumberOf<R>]);
}

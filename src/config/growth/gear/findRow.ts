import type { List } from '#extension/collection/List';

type NumberOf<R> = { [K in keyof R]: R[K] extends number ? K : never }[keyof R];

/** Finds the rows of a list table by two of their columns, without walking through them each time. */
export function findRow<R>(store: List<R>, first: NumberOf<R>, second: NumberOf<R>) {
  let size = -1;
  const index = new Map<R[NumberOf<R>], Map<R[NumberOf<R>], R>>();
  return (a: number, b: number): R | undefined => {
    if (size !== store.length) {
      size = store.length;
      index.clear();
      for (const row of store) {
        const rows = index.get(row[first]) ?? new Map();
        index.set(row[first], rows.set(row[second], row));
      }
    }
    return index.get(a as R[NumberOf<R>])?.get(b as R[NumberOf<R>]);
  };
}

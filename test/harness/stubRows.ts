import type { Dictionary, Key } from '#extension/collection/Dictionary';

/**
 * Adds rows to a table, even if another test has already loaded this table. Returns a function that removes the added
 * rows.
 */
export function stubRows<K extends Key, R>(store: Dictionary<K, R>, rows: readonly (readonly [key: K, row: R])[]) {
  store.setReadonly(false);
  for (const [key, row] of rows) {
    if (store.contains(key)) throw new Error(`There is a row ${key} already`);
    store.add(key, row);
  }
  return () => {
    store.setReadonly(false);
    for (const [key] of rows) store.remove(key);
  };
}

/** Returns a copy of a row with other values in some columns. */
export const copyRowWith = <R extends object>(row: R, changes: Partial<R>): R =>
  Object.create(row, Object.getOwnPropertyDescriptors(changes));

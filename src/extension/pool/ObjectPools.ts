/*
 * Keeps one list per type, which the first `put` of that type creates; taking an object also
 * removes it from its list.
 */
import { Dictionary, type Key } from '../collection/Dictionary';
import { List } from '../collection/List';

/** Unused objects that are kept for reuse, by type. */
export class ObjectPools<K extends Key, T> {
  private readonly pools = new Dictionary<K, List<T>>();

  take(type: K): T | undefined {
    return this.pools.getValue(type)?.pop();
  }

  takeAll(): T[] {
    // Collected before the pools are cleared, because the caller may still have to destroy them.
    const unusedObjects = this.pools.getValues().flatMap((pool) => [...pool]);
    this.pools.clear();
    return unusedObjects;
  }

  put(type: K, unused: T): void {
    const pool = this.pools.getValue(type);
    if (pool) pool.add(unused);
    else this.pools.add(type, new List(unused));
  }
}

import { Dictionary, type Key } from '../collection/Dictionary';
import { List } from '../collection/List';

/** Unused objects that are kept for reuse, by type. */
export class ObjectPools<K extends Key, T> {
  private readonly kinds = new Dictionary<K, List<T>>();

  take(type: K): T | undefined {
    return this.kinds.getValue(type)?.pop();
  }

  takeAll(): T[] {
    const all = this.kinds.getValues().flatMap((pool) => [...pool]);
    this.kinds.clear();
    return all;
  }

  keep(type: K, unused: T): void {
    const pool = this.kinds.getValue(type);
    if (pool) pool.add(unused);
    else this.kinds.add(type, new List(unused));
  }
}

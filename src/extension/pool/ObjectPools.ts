import { Dictionary, type Key } from '../collection/Dictionary';
import { List } from '../collection/List';

/** Unused objects that are kept for reuse, by type. */
export class ObjectPools<K extends Key, T> {
  private readonly kinds = new Dictionary<K, List<T>>();

  take(kind: K): T | undefined {
    return this.kinds.getValue(kind)?.pop();
  }

  takeAll(): T[] {
    const all = this.kinds.getValues().flatMap((spares) => [...spares]);
    this.kinds.clear();
    return all;
  }

  keep(kind: K, spare: T): void {
    const spares = this.kinds.getValue(kind);
    if (spares) spares.add(spare);
    else this.kinds.add(kind, new List(spare));
  }
}

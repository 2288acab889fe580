/**
 * An ordered set that may change while it is iterated. Removed items are skipped. New items wait for the next
 * iteration, unless the current one is started with `includesNewItems`. Iterations can be nested and allocate nothing.
 */
export class SafeIterationSet<T extends object> {
  private readonly items: (T | null)[] = [];
  private readonly places = new Map<T, number>();
  private walks = 0;

  get size(): number {
    return this.places.size;
  }

  has(item: T): boolean {
    return this.places.has(item);
  }

  add(item: T): void {
    if (this.places.has(item)) return;
    this.places.set(item, this.items.length);
    this.items.push(item);
  }

  remove(item: T): void {
    const index = this.places.get(item);
    if (index === undefined) return;
    this.places.delete(item);
    this.items[index] = null;
    this.close();
  }

  clear(): void {
    this.places.clear();
    this.items.fill(null);
    this.close();
  }

  visitAll<A>(visit: (item: T, argument: A) => void, argument: A, includesNewItems = false): void {
    const { items } = this;
    const count = items.length;
    this.walks++;
    try {
      for (let i = 0; i < (includesNewItems ? items.length : count); i++) {
        const item = items[i];
        if (item) visit(item, argument);
      }
    } finally {
      this.walks--;
      this.close();
    }
  }

  /** Closes gaps in the array once they outnumber the items, except during an iteration. */
  private close(): void {
    const { items, places: indexes } = this;
    if (this.walks > 0 || items.length <= indexes.size * 2) return;
    let keptCount = 0;
    for (const item of items) {
      if (!item) continue;
      indexes.set(item, keptCount);
      items[keptCount++] = item;
    }
    items.length = keptCount;
  }
}

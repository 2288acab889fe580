/**
 * An ordered set that may change while it is iterated. Removed items are skipped. New items wait for the next
 * iteration, unless the current one is started with `includesNewItems`. Iterations can be nested and allocate nothing.
 */
export class SafeIterationSet<T extends object> {
  private readonly items: (T | null)[] = [];
  private readonly indexes = new Map<T, number>();
  private runningIterations = 0;

  get size(): number {
    return this.indexes.size;
  }

  has(item: T): boolean {
    return this.indexes.has(item);
  }

  add(item: T): void {
    if (this.indexes.has(item)) return;
    this.indexes.set(item, this.items.length);
    this.items.push(item);
  }

  remove(item: T): void {
    const index = this.indexes.get(item);
    if (index === undefined) return;
    this.indexes.delete(item);
    this.items[index] = null;
    this.compact();
  }

  clear(): void {
    this.indexes.clear();
    this.items.fill(null);
    this.compact();
  }

  visitAll<A>(visit: (item: T, argument: A) => void, argument: A, includesNewItems = false): void {
    const { items } = this;
    const count = items.length;
    this.runningIterations++;
    try {
      for (let i = 0; i < (includesNewItems ? items.length : count); i++) {
        const item = items[i];
        if (item) visit(item, argument);
      }
    } finally {
      this.runningIterations--;
      this.compact();
    }
  }

  /**
   * Removes the gaps that deleted items have left in the array, if there are more gaps than items. Does nothing during
   * an iteration.
   */
  private compact(): void {
    const { items, indexes } = this;
    if (this.runningIterations > 0 || items.length <= indexes.size * 2) return;
    let keptCount = 0;
    for (const item of items) {
      if (!item) continue;
      indexes.set(item, keptCount);
      items[keptCount++] = item;
    }
    items.length = keptCount;
  }
}

/**
 * A queue that is processed in rounds: items added during a round wait for the next one. Its arrays are reused, so a
 * round in each frame allocates nothing.
 */
export class DoubleBufferedQueue<T extends object> {
  private waitingItems: (T | null)[] = [];
  private runningItems: (T | null)[] = [];
  private waitingCount = 0;
  private runningCount = 0;

  get size(): number {
    return this.waitingCount;
  }

  add(item: T): void {
    this.waitingItems[this.waitingCount++] = item;
  }

  /** Adds an item to the running round instead of the next one. */
  addToRunning(item: T): void {
    this.runningItems[this.runningCount++] = item;
  }

  run(visit: (item: T) => void): void {
    const items = this.waitingItems;
    this.waitingItems = this.runningItems;
    this.runningItems = items;
    this.runningCount = this.waitingCount;
    this.waitingCount = 0;
    for (let i = 0; i < this.runningCount; i++) {
      const item = items[i]!;
      items[i] = null;
      visit(item);
    }
    this.runningCount = 0;
  }
}

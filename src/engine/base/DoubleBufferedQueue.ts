/**
 * Work that is done in rounds: what is added during a round waits for the next one. The lists keep their room, so that
 * a round in each frame makes no garbage.
 */
export class DoubleBufferedQueue<T extends object> {
  private waiting: (T | null)[] = [];
  private running: (T | null)[] = [];
  private waitingCount = 0;
  private runningCount = 0;

  get size(): number {
    return this.waitingCount;
  }

  add(item: T): void {
    this.waiting[this.waitingCount++] = item;
  }

  /** Appends to the round that is running. */
  join(item: T): void {
    this.running[this.runningCount++] = item;
  }

  run(visit: (item: T) => void): void {
    const items = this.waiting;
    this.waiting = this.running;
    this.running = items;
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

import type { ChatEntry } from './ChatEntry';

/** Whether two rows show the same message. Compares several fields, because not every server numbers its messages. */
const isSameMessage = (a: ChatEntry, b: ChatEntry): boolean =>
  a.info.sendDt === b.info.sendDt &&
  a.info.msgId === b.info.msgId &&
  a.info.fromPlayer?.playerId === b.info.fromPlayer?.playerId &&
  a.textFlow === b.textFlow;

/** Messages of one channel, oldest first. A message may arrive both as a push and in a list. */
export class ChannelMessages {
  private entries: readonly ChatEntry[] = [];

  get all(): readonly ChatEntry[] {
    return this.entries;
  }

  /** Adds a message. Removes the oldest one if the limit is reached. */
  add(entry: ChatEntry, maxCount: number): void {
    const from = this.entries.length < maxCount ? 0 : 1;
    this.entries = [...this.entries.slice(from), entry];
  }

  /**
   * Adds a list of the newest messages. If messages are missing between this list and the older messages, removes the
   * older ones, which can be requested again.
   */
  mergeNewest(newest: readonly ChatEntry[]): void {
    const unmatchedEntries = [...this.entries];
    const merged = newest.map((entry) => {
      const index = unmatchedEntries.findIndex((existing) => isSameMessage(existing, entry));
      return index < 0 ? entry : unmatchedEntries.splice(index, 1)[0];
    });
    if (merged.length > 0)
      this.entries = [...this.entries.slice(0, Math.max(0, this.entries.indexOf(merged[0]))), ...merged];
  }

  prependOlder(older: readonly ChatEntry[]): void {
    const newEntries = older.filter((entry) => !this.entries.some((existing) => isSameMessage(existing, entry)));
    this.entries = [...newEntries, ...this.entries];
  }

  remove(shouldRemove: (entry: ChatEntry) => boolean): void {
    this.entries = this.entries.filter((entry) => !shouldRemove(entry));
  }
}

import type { ChatEntry } from './ChatEntry';

/** Compares several fields, because not every server numbers its messages. */
const isSame = (a: ChatEntry, b: ChatEntry): boolean =>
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
  add(entry: ChatEntry, most: number): void {
    const from = this.entries.length < most ? 0 : 1;
    this.entries = [...this.entries.slice(from), entry];
  }

  /**
   * Takes a list of the newest messages. If others are missing before them, drops all older ones, which can be
   * requested again.
   */
  takeNewest(newest: readonly ChatEntry[]): void {
    const rest = [...this.entries];
    const lines = newest.map((entry) => {
      const place = rest.findIndex((known) => isSame(known, entry));
      return place < 0 ? entry : rest.splice(place, 1)[0];
    });
    if (lines.length > 0)
      this.entries = [...this.entries.slice(0, Math.max(0, this.entries.indexOf(lines[0]))), ...lines];
  }

  takeOlder(older: readonly ChatEntry[]): void {
    const unknown = older.filter((entry) => !this.entries.some((known) => isSame(known, entry)));
    this.entries = [...unknown, ...this.entries];
  }

  remove(isGone: (entry: ChatEntry) => boolean): void {
    this.entries = this.entries.filter((entry) => !isGone(entry));
  }
}

import type { ChatEntry } from './ChatEntry';

/** Not every server numbers its lines. */
const isSame = (a: ChatEntry, b: ChatEntry): boolean =>
  a.info.sendDt === b.info.sendDt &&
  a.info.msgId === b.info.msgId &&
  a.info.fromPlayer?.playerId === b.info.fromPlayer?.playerId &&
  a.textFlow === b.textFlow;

/** The lines of one channel, oldest first. What was said last may come both by itself and in a list. */
export class ChatLines {
  private entries: readonly ChatEntry[] = [];

  get all(): readonly ChatEntry[] {
    return this.entries;
  }

  /** Beyond `most` the oldest leaves. */
  add(entry: ChatEntry, most: number): void {
    const from = this.entries.length < most ? 0 : 1;
    this.entries = [...this.entries.slice(from), entry];
  }

  /** Where more was missed than the list brings, what was known before goes: older lines can be asked for again. */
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

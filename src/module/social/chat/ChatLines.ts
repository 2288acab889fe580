import type { ChatEntry } from './ChatEntry';

const idOf = ({ info }: ChatEntry): number => info.msgId ?? 0;

/** The lines of one channel by their numbers: lists, pushes and what a new connection brings may overlap. */
export class ChatLines {
  private entries: ChatEntry[] = [];

  get all(): readonly ChatEntry[] {
    return this.entries;
  }

  /** Gives false for one that is known. Beyond `most` the oldest leaves. */
  add(entry: ChatEntry, most = Number.POSITIVE_INFINITY): boolean {
    const { entries } = this;
    const place = entries.findLastIndex((other) => idOf(other) <= idOf(entry));
    if (place >= 0 && idOf(entries[place]) === idOf(entry)) return false;
    entries.splice(place + 1, 0, entry);
    if (entries.length > most) entries.shift();
    return true;
  }

  /** Where more was missed than an answer brings, what was known before goes: older lines can be asked for again. */
  takeNewest(newest: readonly ChatEntry[]): void {
    const [first] = newest;
    const last = this.entries.at(-1);
    if (first && last && idOf(last) < idOf(first)) this.entries = [];
    for (const entry of newest) this.add(entry);
  }

  remove(isGone: (entry: ChatEntry) => boolean): void {
    this.entries = this.entries.filter((entry) => !isGone(entry));
  }
}

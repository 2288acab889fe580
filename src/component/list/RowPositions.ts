/** Positions of rows with different heights. The heights of rows that were never shown are estimated. */
export class RowPositions {
  gap = 0;
  paddingTop = 0;
  paddingBottom = 0;
  private entries: readonly object[] = [];
  private readonly indexes = new Map<object, number>();
  private readonly heights = new WeakMap<object, number>();
  /** Upper edges of the rows, measured from the top. The last value is the position of the next new row. */
  private readonly tops: number[] = [0];

  /** `estimateHeight` returns the estimated height of a row that was never shown. */
  constructor(private readonly estimateHeight: (entry: object) => number) {}

  /** Height of all rows together, with padding. */
  get height(): number {
    const { length } = this.entries;
    return length === 0 ? 0 : this.tops[length] - this.gap + this.paddingBottom;
  }

  /** Sets the entries, and returns whether any of the old entries is among the new ones. */
  setEntries(entries: readonly object[]): boolean {
    const oldEntries = this.entries;
    this.entries = entries;
    this.indexes.clear();
    for (let i = 0; i < entries.length; i++) this.indexes.set(entries[i], i);
    return oldEntries.some((entry) => this.indexes.has(entry));
  }

  /** Saves the height of a row, and returns whether it has changed. If so, `updateTops` must be called. */
  setHeight(entry: object, height: number): boolean {
    if (this.heights.get(entry) === height) return false;
    this.heights.set(entry, height);
    return true;
  }

  updateTops(): void {
    const { entries, tops, heights, gap } = this;
    tops[0] = this.paddingTop;
    for (let i = 0; i < entries.length; i++) {
      tops[i + 1] = tops[i] + (heights.get(entries[i]) ?? this.estimateHeight(entries[i])) + gap;
    }
  }

  /** Upper edge of an entry's row, or undefined if the entry is no longer in the list. */
  topOf(entry: object): number | undefined {
    const index = this.indexes.get(entry);
    return index === undefined ? undefined : this.tops[index];
  }

  /**
   * Returns the upper edge of the first row that starts at or below `from`. If there is no such row, returns the upper
   * edge of the last row.
   */
  firstTopFrom(from: number): number {
    const last = Math.max(0, this.entries.length - 1);
    return this.tops.find((top, i) => top >= from || i === last)!;
  }

  /** Entries whose rows lie at least partly between two heights, measured from the top. */
  entriesBetween(from: number, to: number): readonly object[] {
    const { entries, tops } = this;
    let begin = 0;
    let end = entries.length;
    while (begin < end) {
      const middle = (begin + end) >> 1;
      if (tops[middle + 1] <= from) begin = middle + 1;
      else end = middle;
    }
    while (end < entries.length && tops[end] < to) end++;
    return entries.slice(begin, end);
  }
}

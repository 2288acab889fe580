/** Where rows of unequal heights lie below one another. Those that nobody has seen yet are guessed. */
export class RowPositions {
  gap = 0;
  /** Free room above the first row, and below the last one. */
  before = 0;
  after = 0;
  private entries: readonly object[] = [];
  private readonly indexes = new Map<object, number>();
  private readonly heights = new WeakMap<object, number>();
  /** Upper edges, counted from the top, and that of the row that would come next. */
  private readonly tops: number[] = [0];

  /** `guess` gives the height of a row that was never shown. */
  constructor(private readonly guess: (entry: object) => number) {}

  /** Of all rows together. */
  get height(): number {
    const { length } = this.entries;
    return length === 0 ? 0 : this.tops[length] - this.gap + this.after;
  }

  /** Tells whether any of the former entries is still there. */
  setEntries(entries: readonly object[]): boolean {
    const former = this.entries;
    this.entries = entries;
    this.indexes.clear();
    for (let i = 0; i < entries.length; i++) this.indexes.set(entries[i], i);
    return former.some((entry) => this.indexes.has(entry));
  }

  /** Tells whether the height is news. `lineUp` has to follow then. */
  measure(entry: object, height: number): boolean {
    if (this.heights.get(entry) === height) return false;
    this.heights.set(entry, height);
    return true;
  }

  lineUp(): void {
    const { entries, tops, heights, gap } = this;
    tops[0] = this.before;
    for (let i = 0; i < entries.length; i++) {
      tops[i + 1] = tops[i] + (heights.get(entries[i]) ?? this.guess(entries[i])) + gap;
    }
  }

  /** Nothing for an entry that has left. */
  topOf(entry: object): number | undefined {
    const index = this.indexes.get(entry);
    return index === undefined ? undefined : this.tops[index];
  }

  /** The upper edge of the first row that begins there or further down, or else of the last one. */
  edgeFrom(from: number): number {
    const last = Math.max(0, this.entries.length - 1);
    return this.tops.find((top, i) => top >= from || i === last)!;
  }

  /** The entries that lie between two heights, from the top on. */
  between(from: number, to: number): readonly object[] {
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

import type { BinaryReader } from '#extension/stream/BinaryReader';
import type { Column } from './Column';

/**
 * One row. It knows its place in the stream and is read when it is first asked for something; its texts and lists wait until
 * they are asked for themselves. Most rows of a table never are.
 */
export class TableRow {
  // Declared only: fields that the engine has to define make a row twice as slow to create.
  declare private readonly _source: BinaryReader;
  declare private readonly _place: number;
  /** One a column: its value, or its place as long as it waits. */
  declare private _cells: unknown[] | undefined;

  constructor(source: BinaryReader, place: number) {
    this._source = source;
    this._place = place;
    this._cells = undefined;
  }

  /** Gives a row class its read-only accessors, named after the columns. */
  static addAccessors(target: TableRow, columns: Readonly<Record<string, Column>>): void {
    const list = Object.values(columns);
    Object.keys(columns).forEach((name, i) => {
      function get(this: TableRow) {
        const cells = this._cells ?? this.open(list);
        return list[i].pass && typeof cells[i] === 'number' ? this.fetch(cells, i, list[i]) : cells[i];
      }
      // Tests change single cells for a while: only what is configurable can be restored.
      Object.defineProperty(target, name, { get, enumerable: true, configurable: true });
    });
  }

  private open(columns: readonly Column[]): unknown[] {
    const cells = this.readAt(this._place, (reader) =>
      columns.map((column) => {
        if (!column.pass) return column.read(reader);
        const place = reader.offset;
        column.pass(reader);
        return place;
      }),
    );
    this._cells = cells;
    return cells;
  }

  private fetch(cells: unknown[], index: number, column: Column): unknown {
    const value = this.readAt(Number(cells[index]), column.read);
    cells[index] = value;
    return value;
  }

  /** Leaves the reader where it was: other tables may still be read from it. */
  private readAt<V>(place: number, read: (reader: BinaryReader) => V): V {
    const reader = this._source;
    const { offset } = reader;
    reader.offset = place;
    const value = read(reader);
    reader.offset = offset;
    return value;
  }
}

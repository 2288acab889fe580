import type { BinaryReader } from '#extension/stream/BinaryReader';
import type { Column } from './Column';

/**
 * A table row that is decoded only when it is first accessed, because most rows are never accessed. Texts and lists are
 * decoded even later: when they are accessed themselves.
 */
export class TableRow {
  // Reader that contains the row's data. `declare` prevents a field definition at runtime, which would make creating a
  // row twice as slow.
  declare private readonly _source: BinaryReader;
  declare private readonly _position: number;
  /**
   * One entry per column: the decoded value, or the position of the value in the data if it hasn't been decoded yet.
   */
  declare private _cells: unknown[] | undefined;

  constructor(source: BinaryReader, position: number) {
    this._source = source;
    this._position = position;
    this._cells = undefined;
  }

  /** Adds a read-only accessor for each column to a row class. */
  static addAccessors(target: TableRow, columns: Readonly<Record<string, Column>>): void {
    const list = Object.values(columns);
    Object.keys(columns).forEach((name, i) => {
      function get(this: TableRow) {
        const cells = this._cells ?? this.readCells(list);
        return list[i].skip && typeof cells[i] === 'number' ? this.readCell(cells, i, list[i]) : cells[i];
      }
      // Makes the accessors configurable, so that tests can replace single values and restore them.
      Object.defineProperty(target, name, { get, enumerable: true, configurable: true });
    });
  }

  private readCells(columns: readonly Column[]): unknown[] {
    const cells = this.readAt(this._position, (reader) =>
      columns.map((column) => {
        if (!column.skip) return column.read(reader);
        const position = reader.offset;
        column.skip(reader);
        return position;
      }),
    );
    this._cells = cells;
    return cells;
  }

  private readCell(cells: unknown[], index: number, column: Column): unknown {
    const value = this.readAt(Number(cells[index]), column.read);
    cells[index] = value;
    return value;
  }

  /**
   * Reads a value at a position, then returns the reader to its old position, because other tables may still be read
   * from there.
   */
  private readAt<V>(position: number, read: (reader: BinaryReader) => V): V {
    const reader = this._source;
    const { offset } = reader;
    reader.offset = position;
    const value = read(reader);
    reader.offset = offset;
    return value;
  }
}

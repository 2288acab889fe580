import type { BinaryReader } from '#extension/stream/BinaryReader';
import type { Column } from './Column';

/**
 * A table row that is read lazily. It remembers its position in the stream and is decoded on first access; texts and
 * lists are decoded when they are accessed themselves. Most rows are never accessed.
 */
export class TableRow {
  // `declare` prevents field definitions at runtime, which would make creating a row twice as slow.
  declare private readonly _source: BinaryReader;
  declare private readonly _position: number;
  /** One entry per column: the value, or its position in the stream until it is read. */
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
      // Configurable, so that tests can replace single cells and restore them.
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

  /** Restores the reader's position afterwards, because other tables may still be read from it. */
  private readAt<V>(position: number, read: (reader: BinaryReader) => V): V {
    const reader = this._source;
    const { offset } = reader;
    reader.offset = position;
    const value = read(reader);
    reader.offset = offset;
    return value;
  }
}

import type { BinaryReader } from '#extension/stream/BinaryReader';
import type { Column } from './Column';
import type { TableRow } from './TableRow';

/** Collection that stores the rows of a table. */
export interface RowTarget<Row = unknown> {
  add(key: unknown, row: Row): void;
}

/** Skips over the rows of a table. It only reads their keys, and columns that could be malformed. */
export class RowScanner {
  /**
   * Steps for moving past one row. Each step is a number of bytes to skip, or a function that reads or skips a column.
   */
  private readonly steps: (number | ((reader: BinaryReader) => unknown))[] = [];
  private keyStep = -1;

  constructor(columns: Readonly<Record<string, Column>>, key?: string) {
    const { steps } = this;
    for (const [name, column] of Object.entries(columns)) {
      const last = steps.at(-1);
      if (name === key) this.keyStep = steps.push(column.read) - 1;
      else if (column.size && typeof last === 'number') steps[steps.length - 1] = last + column.size;
      else steps.push(column.size ?? column.skip ?? column.read);
    }
  }

  /** Creates the next `count` rows. All tables share this loop, so that the JavaScript engine optimizes it early. */
  createRows(
    target: RowTarget,
    Row: new (source: BinaryReader, position: number) => TableRow,
    reader: BinaryReader,
    count: number,
  ) {
    for (let i = 0; i < count; i++) {
      const row = new Row(reader, reader.offset);
      target.add(this.skipRow(reader), row);
    }
  }

  /** Moves the reader past a row. Returns the row's key, if the table has one. */
  skipRow(reader: BinaryReader): unknown {
    const { steps, keyStep } = this;
    let key: unknown;
    for (let i = 0; i < steps.length; i++) {
      const step = steps[i];
      if (typeof step === 'number') reader.skip(step);
      else if (i === keyStep) key = step(reader);
      else step(reader);
    }
    return key;
  }
}

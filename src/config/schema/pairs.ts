/*
 * Reads pairs of integers from table data into small read-only objects, and writes them from
 * two-element arrays. Each class reads its own pair, and a shared factory turns that reader into a
 * column.
 */
import type { BinaryReader } from '#extension/stream/BinaryReader';
import type { Column } from './Column';

export class AttrPro {
  constructor(
    readonly type: number,
    readonly value: number,
  ) {}

  static parserData(reader: BinaryReader): AttrPro {
    return new AttrPro(reader.readInt(), reader.readInt());
  }
}

export class Vector2 {
  constructor(
    readonly x: number,
    readonly y: number,
  ) {}

  static parserData(reader: BinaryReader): Vector2 {
    return new Vector2(reader.readInt(), reader.readInt());
  }
}

/** A range from `min` to `max`, including both. */
export class Ranges {
  constructor(
    readonly min: number,
    readonly max: number,
  ) {}

  static parserData(reader: BinaryReader): Ranges {
    return new Ranges(reader.readInt(), reader.readInt());
  }
}

/**
 * Sets neither `size` nor `skip`, so `RowScanner` has to call `read` to move past a pair, and
 * `TableRow` decodes it on the first access to any column of the row.
 */
const createPairColumn = <V>(read: (reader: BinaryReader) => V): Column<V, readonly [number, number]> => ({
  weight: 6,
  read,
  write: (writer, [first, second]) => {
    writer.writeInt(first);
    writer.writeInt(second);
  },
});

export const Attr = createPairColumn(AttrPro.parserData);
export const Vector = createPairColumn(Vector2.parserData);
export const Range = createPairColumn(Ranges.parserData);

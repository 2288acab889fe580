import { Json } from '#extension/collection/Json';
import { List } from '#extension/collection/List';
import type { BinaryReader } from '#extension/stream/BinaryReader';
import type { BinaryWriter } from '#extension/stream/BinaryWriter';

/** One kind of column: what it is in a row (`V`), and how whoever writes rows states it (`P`). */
export interface Column<V = unknown, P = V> {
  /** Its share of the work of reading a row. */
  readonly weight: number;
  read(reader: BinaryReader): V;
  write(writer: BinaryWriter, value: P): void;
  /** Its length in bytes, where that is always the same. */
  readonly size?: number;
  /** Moves the reader past the value; without it the value has to be read, so that a malformed one is noticed. */
  pass?(reader: BinaryReader): void;
}

export const Int: Column<number> = {
  weight: 1,
  size: 4,
  read: (reader) => reader.readInt(),
  write: (writer, value) => writer.writeInt(value),
};

export const Long: Column<number> = {
  weight: 1,
  size: 8,
  read: (reader) => reader.readLong(),
  write: (writer, value) => writer.writeLong(value),
};

export const Float: Column<number> = {
  weight: 3,
  size: 8,
  read: (reader) => reader.readNumber(),
  write: (writer, value) => writer.writeNumber(value),
};

export const Text: Column<string> = {
  weight: 3,
  read: (reader) => reader.readString(),
  write: (writer, value) => writer.writeString(value),
  pass: (reader) => reader.skip(reader.readInt()),
};

/** Text that holds JSON and stays text in the row; whoever writes rows states the value itself, '' for none. */
export const textOf = <P>(): Column<string, P | ''> => ({
  ...Text,
  write: (writer, value) => writer.writeString(value === '' ? '' : JSON.stringify(value)),
});

/** JSON that the row holds decoded; nothing for an empty text. */
export const json = <V>(): Column<V | undefined> => ({
  weight: 6,
  read: (reader) => Json.parse<V>(reader.readString()),
  write: (writer, value) => writer.writeString(value === undefined ? '' : JSON.stringify(value)),
});

/** A read-only list, or nothing when it has no elements. */
export const listOf = <V, P>(element: Column<V, P>): Column<List<V> | undefined, readonly P[]> => ({
  weight: 6,
  read: (reader) => {
    const count = reader.readInt();
    if (count <= 0) return undefined;
    const list = new List<V>();
    for (let i = 0; i < count; i++) list.add(element.read(reader));
    list.setReadonly(true);
    return list;
  },
  write: (writer, values) => {
    writer.writeInt(values.length);
    for (const value of values) element.write(writer, value);
  },
  pass: (reader) => {
    const count = Math.max(0, reader.readInt());
    if (element.size) reader.skip(count * element.size);
    else for (let i = 0; i < count; i++) (element.pass ?? element.read)(reader);
  },
});

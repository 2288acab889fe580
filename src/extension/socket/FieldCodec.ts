/*
 * Converts single values to bytes and back, with one codec for each kind of value. A codec names
 * its wire type, from which field definitions build the key, and handles just the bytes after that
 * key. Record codecs hand over to the `FieldTable` of their class, whose fields can use codecs
 * again, so nesting is recursive.
 */
import { FieldTable } from './FieldTable';
import type { MessageClass } from './ProtoModule';
import type { WireReader } from './WireReader';
import type { WireWriter } from './WireWriter';

export enum WireType {
  Varint = 0,
  LengthDelimited = 2,
}

/** Reads and writes one type of value. */
export interface FieldCodec<V = unknown> {
  readonly wireType: WireType;
  read(reader: WireReader): V;
  write(writer: WireWriter, value: V): void;
  /** Returns the value that stands for a missing key or value of a map entry. */
  createDefaultValue(): V;
}

export const INT32 = createIntegerCodec((reader) => reader.readInt32(), -(2 ** 31), 2 ** 31 - 1);
export const UINT32 = createIntegerCodec((reader) => reader.readUint32(), 0, 2 ** 32 - 1);
export const INT64 = createIntegerCodec(
  (reader) => reader.readInt64(),
  Number.MIN_SAFE_INTEGER,
  Number.MAX_SAFE_INTEGER,
);
/**
 * The upper limit is 2^53 - 1 rather than 2^64 - 1, because a JavaScript number can't hold every
 * larger integer exactly.
 */
export const UINT64 = createIntegerCodec((reader) => reader.readUint64(), 0, Number.MAX_SAFE_INTEGER);

export const BOOL: FieldCodec<boolean> = {
  wireType: WireType.Varint,
  read: (reader) => reader.readBool(),
  write: (writer, value) => writer.writeVarint(value ? 1 : 0),
  createDefaultValue: () => false,
};

export const STRING: FieldCodec<string> = {
  wireType: WireType.LengthDelimited,
  read: (reader) => reader.readString(),
  write: (writer, value) => writer.writeString(value),
  createDefaultValue: () => '',
};

export const JSON_TEXT: FieldCodec = {
  wireType: WireType.LengthDelimited,
  read: (reader) => JSON.parse(reader.readString()),
  write: (writer, value) => writer.writeString(JSON.stringify(value)),
  createDefaultValue: () => null,
};

/**
 * Returns a codec for records of one class. `messageClass` is called only when the first record is read or written,
 * because two classes can refer to each other.
 */
export function createRecordCodec(messageClass: () => MessageClass): FieldCodec<object> {
  let table: FieldTable | undefined;
  return {
    wireType: WireType.LengthDelimited,
    read(reader) {
      table ??= FieldTable.of(messageClass());
      // The length has to be read first, since the table reads fields until that end position.
      return table.read(reader, reader.readBlockEnd());
    },
    write(writer, value) {
      table ??= FieldTable.of(messageClass());
      // `start` is local, so each nested record closes its own block.
      const start = writer.startBlock();
      table.write(writer, value);
      writer.endBlock(start);
    },
    // Creates a new object per call, so that map entries without a value don't share one record.
    createDefaultValue: () => new (messageClass())(),
  };
}

/**
 * Must stay a function declaration: the constants above call it while the module loads, before a
 * `const` here would be initialized.
 */
function createIntegerCodec(read: (reader: WireReader) => number, min: number, max: number): FieldCodec<number> {
  return {
    wireType: WireType.Varint,
    read,
    write(writer, value) {
      if (!Number.isInteger(value) || value < min || value > max) {
        throw new RangeError(`${value} is not a whole number from ${min} to ${max}`);
      }
      writer.writeVarint(value);
    },
    createDefaultValue: () => 0,
  };
}

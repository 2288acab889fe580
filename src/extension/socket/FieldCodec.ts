import { FieldTable } from './FieldTable';
import type { MessageClass } from './ProtoModule';
import type { WireReader } from './WireReader';
import type { WireWriter } from './WireWriter';

export enum Wire {
  Varint = 0,
  Block = 2,
}

/** Reads and writes one type of value. */
export interface FieldCodec<V = unknown> {
  readonly wire: Wire;
  read(reader: WireReader): V;
  write(writer: WireWriter, value: V): void;
  /** Returns the value that stands for a missing key or value of a map entry. */
  empty(): V;
}

export const INT32 = integerCodec((reader) => reader.int32(), -(2 ** 31), 2 ** 31 - 1);
export const UINT32 = integerCodec((reader) => reader.uint32(), 0, 2 ** 32 - 1);
export const INT64 = integerCodec((reader) => reader.int64(), Number.MIN_SAFE_INTEGER, Number.MAX_SAFE_INTEGER);
export const UINT64 = integerCodec((reader) => reader.uint64(), 0, Number.MAX_SAFE_INTEGER);

export const BOOL: FieldCodec<boolean> = {
  wire: Wire.Varint,
  read: (reader) => reader.bool(),
  write: (writer, value) => writer.varint(value ? 1 : 0),
  empty: () => false,
};

export const STRING: FieldCodec<string> = {
  wire: Wire.Block,
  read: (reader) => reader.string(),
  write: (writer, value) => writer.string(value),
  empty: () => '',
};

export const JSON_TEXT: FieldCodec = {
  wire: Wire.Block,
  read: (reader) => JSON.parse(reader.string()),
  write: (writer, value) => writer.string(JSON.stringify(value)),
  empty: () => null,
};

/** `messageClass` is called only when the first value is read or written, since records may refer to each other. */
export function recordKind(messageClass: () => MessageClass): FieldCodec<object> {
  let table: FieldTable | undefined;
  return {
    wire: Wire.Block,
    read(reader) {
      table ??= FieldTable.of(messageClass());
      return table.read(reader, reader.block());
    },
    write(writer, value) {
      table ??= FieldTable.of(messageClass());
      const start = writer.open();
      table.write(writer, value);
      writer.close(start);
    },
    empty: () => new (messageClass())(),
  };
}

function integerCodec(read: (reader: WireReader) => number, min: number, max: number): FieldCodec<number> {
  return {
    wire: Wire.Varint,
    read,
    write(writer, value) {
      if (!Number.isInteger(value) || value < min || value > max) {
        throw new RangeError(`${value} is not a whole number from ${min} to ${max}`);
      }
      writer.varint(value);
    },
    empty: () => 0,
  };
}

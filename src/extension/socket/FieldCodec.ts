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
  defaultValue(): V;
}

export const INT32 = integerCodec((reader) => reader.readInt32(), -(2 ** 31), 2 ** 31 - 1);
export const UINT32 = integerCodec((reader) => reader.readUint32(), 0, 2 ** 32 - 1);
export const INT64 = integerCodec((reader) => reader.readInt64(), Number.MIN_SAFE_INTEGER, Number.MAX_SAFE_INTEGER);
export const UINT64 = integerCodec((reader) => reader.readUint64(), 0, Number.MAX_SAFE_INTEGER);

export const BOOL: FieldCodec<boolean> = {
  wireType: WireType.Varint,
  read: (reader) => reader.readBool(),
  write: (writer, value) => writer.writeVarint(value ? 1 : 0),
  defaultValue: () => false,
};

export const STRING: FieldCodec<string> = {
  wireType: WireType.LengthDelimited,
  read: (reader) => reader.readString(),
  write: (writer, value) => writer.writeString(value),
  defaultValue: () => '',
};

export const JSON_TEXT: FieldCodec = {
  wireType: WireType.LengthDelimited,
  read: (reader) => JSON.parse(reader.readString()),
  write: (writer, value) => writer.writeString(JSON.stringify(value)),
  defaultValue: () => null,
};

/** `messageClass` is called only when the first value is read or written, since records may refer to each other. */
export function recordCodec(messageClass: () => MessageClass): FieldCodec<object> {
  let table: FieldTable | undefined;
  return {
    wireType: WireType.LengthDelimited,
    read(reader) {
      table ??= FieldTable.of(messageClass());
      return table.read(reader, reader.readBlockEnd());
    },
    write(writer, value) {
      table ??= FieldTable.of(messageClass());
      const start = writer.startBlock();
      table.write(writer, value);
      writer.endBlock(start);
    },
    defaultValue: () => new (messageClass())(),
  };
}

function integerCodec(read: (reader: WireReader) => number, min: number, max: number): FieldCodec<number> {
  return {
    wireType: WireType.Varint,
    read,
    write(writer, value) {
      if (!Number.isInteger(value) || value < min || value > max) {
        throw new RangeError(`${value} is not a whole number from ${min} to ${max}`);
      }
      writer.writeVarint(value);
    },
    defaultValue: () => 0,
  };
}

import type { BinaryReader } from './BinaryReader';
import type { BinaryWriter } from './BinaryWriter';

/** Writes and reads values of any type. */
export interface ValueStream {
  write(writer: BinaryWriter, value: unknown): void;
  read(reader: BinaryReader): unknown;
}

/** Converts one type of value into bytes and back. Values inside it are passed to `stream`, which keeps their types. */
export interface IStreamParser<T = unknown> {
  accepts(value: unknown): value is T;
  write(writer: BinaryWriter, value: T, stream: ValueStream): void;
  read(reader: BinaryReader, stream: ValueStream): T;
}

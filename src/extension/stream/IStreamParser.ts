import type { BinaryReader } from './BinaryReader';
import type { BinaryWriter } from './BinaryWriter';

/** Writes and reads values of any type. */
export interface ValueStream {
  write(writer: BinaryWriter, value: unknown): void;
  read(reader: BinaryReader): unknown;
}

/**
 * Converts one type of value into bytes and back. Nested values are passed to `stream`, which also stores their types.
 */
export interface IStreamParser<T = unknown> {
  accepts(value: unknown): value is T;
  write(writer: BinaryWriter, value: T, stream: ValueStream): void;
  read(reader: BinaryReader, stream: ValueStream): T;
}

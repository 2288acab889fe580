import type { BinaryReader } from './BinaryReader';
import type { BinaryWriter } from './BinaryWriter';

/** Writes and reads elements of any kind. */
export interface ValueStream {
  write(writer: BinaryWriter, value: unknown): void;
  read(reader: BinaryReader): unknown;
}

/** Turns one kind of value into bytes and back; values inside it go through `stream`, and so keep their own kind. */
export interface IStreamParser<T = unknown> {
  accepts(value: unknown): value is T;
  write(writer: BinaryWriter, value: T, stream: ValueStream): void;
  read(reader: BinaryReader, stream: ValueStream): T;
}

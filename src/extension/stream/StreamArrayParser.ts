/*
 * Stores an array as its length, followed by each item. The items go through `stream`, which adds
 * their types, so an array can mix types and contain other arrays. `StreamListParser` inherits the
 * writing.
 */
import type { BinaryReader } from './BinaryReader';
import type { BinaryWriter } from './BinaryWriter';
import type { IStreamParser, ValueStream } from './IStreamParser';

export class StreamArrayParser implements IStreamParser<unknown[]> {
  accepts(value: unknown): value is unknown[] {
    return Array.isArray(value);
  }

  write(writer: BinaryWriter, values: unknown[], stream: ValueStream): void {
    writer.writeInt(values.length);
    for (const value of values) stream.write(writer, value);
  }

  read(reader: BinaryReader, stream: ValueStream): unknown[] {
    const values: unknown[] = [];
    for (let remaining = reader.readInt(); remaining > 0; remaining--) values.push(stream.read(reader));
    return values;
  }
}

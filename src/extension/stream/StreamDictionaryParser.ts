/*
 * Stores a dictionary as its number of entries, followed by a key and a value for each. Keys also
 * go through `stream`, so the number 1 and the text '1' stay different in the bytes.
 */
import { Dictionary, type Key } from '../collection/Dictionary';
import type { BinaryReader } from './BinaryReader';
import type { BinaryWriter } from './BinaryWriter';
import type { IStreamParser, ValueStream } from './IStreamParser';

export class StreamDictionaryParser implements IStreamParser<Dictionary> {
  accepts(value: unknown): value is Dictionary {
    return value instanceof Dictionary;
  }

  write(writer: BinaryWriter, values: Dictionary, stream: ValueStream): void {
    writer.writeInt(values.length);
    for (const [key, value] of values) {
      stream.write(writer, key);
      stream.write(writer, value);
    }
  }

  read(reader: BinaryReader, stream: ValueStream): Dictionary {
    const values = new Dictionary();
    for (let remaining = reader.readInt(); remaining > 0; remaining--) {
      // The key must be read first, since it was written first.
      const key = stream.read(reader);
      values.setValue(key as Key, stream.read(reader));
    }
    return values;
  }
}

/*
 * Turns a value into bytes by writing a type number, then letting the matching parser write the
 * content. Parsers for containers call back into `StreamMgr` for their nested values, so `write`
 * and `read` recurse until only simple values are left. `toText` and `fromText` wrap this in
 * Base64 text with a checksum in front, which lets `fromText` recognize damaged text.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '../base/singleton';
import { LogMgr } from '../event/LogMgr';
import { BinaryReader } from './BinaryReader';
import { BinaryWriter } from './BinaryWriter';
import type { IStreamParser, ValueStream } from './IStreamParser';
import { StreamArrayParser } from './StreamArrayParser';
import { StreamDictionaryParser } from './StreamDictionaryParser';
import { StreamFieldType } from './StreamFieldType';
import { StreamListParser } from './StreamListParser';
import { StreamObjectParser } from './StreamObjectParser';

/**
 * Needs no content, because the type number says it all. `undefined` is also stored this way and
 * comes back as null.
 */
const nullParser: IStreamParser<null | undefined> = {
  accepts: (value): value is null | undefined => value === null || value === undefined,
  write: () => {},
  read: () => null,
};

const booleanParser: IStreamParser<boolean> = {
  accepts: (value) => typeof value === 'boolean',
  write: (writer, value) => writer.writeInt(value ? 1 : 0),
  read: (reader) => reader.readInt() !== 0,
};

const numberParser: IStreamParser<number> = {
  accepts: (value) => typeof value === 'number',
  write: (writer, value) => writer.writeNumber(value),
  read: (reader) => reader.readNumber(),
};

const textParser: IStreamParser<string> = {
  accepts: (value) => typeof value === 'string',
  write: (writer, value) => writer.writeString(value),
  read: (reader) => reader.readString(),
};

/**
 * Parsers by value type. The first parser that accepts a value is used. Special types come before general ones, because
 * a list is also an array, and everything is an object.
 */
const parsers = new Map<StreamFieldType, IStreamParser>([
  [StreamFieldType.Null, nullParser],
  [StreamFieldType.Boolean, booleanParser],
  [StreamFieldType.Number, numberParser],
  [StreamFieldType.String, textParser],
  [StreamFieldType.List, new StreamListParser()],
  [StreamFieldType.Array, new StreamArrayParser()],
  [StreamFieldType.Dictionary, new StreamDictionaryParser()],
  [StreamFieldType.Object, new StreamObjectParser()],
]);

/** Converts values into bytes or text and back, and keeps their types. */
@RefClass
export class StreamMgr implements ValueStream {
  static get Ins(): StreamMgr {
    return singleton(StreamMgr);
  }

  write(writer: BinaryWriter, value: unknown): void {
    for (const [type, parser] of parsers) {
      if (!parser.accepts(value)) continue;
      writer.writeInt(type);
      parser.write(writer, value, this);
      return;
    }
    // Functions, symbols and bigints end up here. A function in a field of an object doesn't,
    // because `StreamObjectParser` leaves it out.
    throw new TypeError(`A ${typeof value} can't be written.`);
  }

  /**
   * Each parser must consume exactly the bytes that it wrote, since nothing marks where a value
   * ends.
   */
  read(reader: BinaryReader): unknown {
    const type = reader.readInt();
    const parser = parsers.get(type);
    if (!parser) throw new RangeError(`Unknown value type ${type}.`);
    return parser.read(reader, this);
  }

  toText(value: unknown): string {
    const writer = new BinaryWriter();
    this.write(writer, value);
    const bytes = writer.toBytes();
    const bytesWithChecksum = new BinaryWriter().writeInt(checksum(bytes)).writeBytes(bytes).toBytes();
    // `btoa` accepts only characters up to code 255, so each byte becomes one character.
    return btoa(bytesWithChecksum.reduce((letters, byte) => letters + String.fromCharCode(byte), ''));
  }

  /** Returns undefined if the text is missing or damaged. */
  fromText(stored: string | null | undefined): unknown {
    if (!stored) return undefined;
    try {
      const bytes = Uint8Array.from(atob(stored), (letter) => letter.charCodeAt(0));
      const reader = new BinaryReader().init(bytes);
      // The left side is evaluated first, so `reader.offset` is already 4 and the checksum covers
      // the bytes behind it.
      if (reader.readInt() !== checksum(bytes.subarray(reader.offset))) throw new Error('The checksum differs.');
      return this.read(reader);
    } catch (error) {
      LogMgr.logWarning('[StreamMgr.fromText]', 'A stored value is damaged and counts as missing:', error);
      return undefined;
    }
  }
}

/** Returns the 32-bit FNV-1a hash of the bytes. */
function checksum(bytes: Uint8Array): number {
  let sum = 0x811c9dc5;
  for (const byte of bytes) sum = Math.imul(sum ^ byte, 0x01000193);
  // `writeInt` accepts only signed numbers. Without any bytes, the start value 0x811c9dc5 would
  // still be unsigned and be refused.
  return sum | 0;
}

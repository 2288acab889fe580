/*
 * Stores a `List` in the same bytes as an array; only the type number that `StreamMgr` writes
 * before them tells the two apart when reading.
 */
import { List, toList } from '../collection/List';
import type { BinaryReader } from './BinaryReader';
import type { ValueStream } from './IStreamParser';
import { StreamArrayParser } from './StreamArrayParser';

export class StreamListParser extends StreamArrayParser {
  override accepts(value: unknown): value is List<unknown> {
    return value instanceof List;
  }

  override read(reader: BinaryReader, stream: ValueStream): List<unknown> {
    return toList(super.read(reader, stream));
  }
}

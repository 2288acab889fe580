const utf8Decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/**
 * Reads the format of `BinaryWriter`: big-endian numbers, and UTF-8 texts that are preceded by their length in bytes.
 */
export class BinaryReader {
  /** Read position, in bytes from the start. */
  offset = 0;

  private bytes: Uint8Array = new Uint8Array();
  private view: DataView = new DataView(new ArrayBuffer(0));

  init(bytes: Uint8Array): this {
    this.bytes = bytes;
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
    this.offset = 0;
    return this;
  }

  readInt(): number {
    return this.view.getInt32(this.advance(4));
  }

  readLong(): number {
    const start = this.advance(8);
    return this.view.getInt32(start) * 2 ** 32 + this.view.getUint32(start + 4);
  }

  readNumber(): number {
    return this.view.getFloat64(this.advance(8));
  }

  readString(): string {
    return utf8Decoder.decode(this.readBytes(this.readInt()));
  }

  /** Returns a view of the bytes, not a copy. */
  readBytes(length: number): Uint8Array {
    const start = this.advance(length);
    return this.bytes.subarray(start, start + length);
  }

  skip(length: number): void {
    this.advance(length);
  }

  private advance(length: number): number {
    const start = this.offset;
    if (!(length >= 0 && start >= 0 && start + length <= this.bytes.length)) {
      throw new RangeError(`The data ends at byte ${this.bytes.length}; ${length} bytes from ${start} were asked for.`);
    }
    this.offset = start + length;
    return start;
  }
}

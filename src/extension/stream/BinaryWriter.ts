/**
 * Collects values in one byte array that grows as needed. Each write method reserves room at the
 * end, stores its bytes there and returns the writer, so that calls can be chained; `toBytes` then
 * copies out the used part. Numbers are big-endian, which is what `DataView` writes when no byte
 * order is given.
 */
const utf8Encoder = new TextEncoder();

/** Writes values in the format that `BinaryReader` reads. */
export class BinaryWriter {
  private buffer = new Uint8Array(256);
  private view = new DataView(this.buffer.buffer);
  private length = 0;

  writeInt(value: number): this {
    // `| 0` wraps to 32 bits, so 2 ** 31 becomes -(2 ** 31) and is refused; fractions and NaN
    // differ too.
    if ((value | 0) !== value) throw new RangeError(`${value} is not a 32-bit integer.`);
    const start = this.reserve(4);
    this.view.setInt32(start, value);
    return this;
  }

  writeLong(value: number): this {
    if (!Number.isSafeInteger(value)) throw new RangeError(`${value} is not an integer of up to 53 bits.`);
    const start = this.reserve(8);
    // Rounding down, not toward zero, keeps negative values right: -1 gives a high half of -1, and
    // its remainder -1 is stored as 0xffffffff, so `readLong` gets -(2 ** 32) + 4294967295 = -1.
    this.view.setInt32(start, Math.floor(value / 2 ** 32));
    this.view.setUint32(start + 4, value % 2 ** 32);
    return this;
  }

  writeNumber(value: number): this {
    const start = this.reserve(8);
    this.view.setFloat64(start, value);
    return this;
  }

  writeString(value: string): this {
    const bytes = utf8Encoder.encode(value);
    return this.writeInt(bytes.length).writeBytes(bytes);
  }

  writeBytes(bytes: Uint8Array): this {
    const start = this.reserve(bytes.length);
    this.buffer.set(bytes, start);
    return this;
  }

  /** Returns a copy of all bytes written. */
  toBytes(): Uint8Array<ArrayBuffer> {
    return this.buffer.slice(0, this.length);
  }

  /**
   * Reserves bytes and returns their position. This may replace the buffer, so `this.buffer` must be read afterwards.
   */
  private reserve(length: number): number {
    const start = this.length;
    this.length += length;
    if (this.length > this.buffer.length) {
      const largerBuffer = new Uint8Array(Math.max(this.length, this.buffer.length * 2));
      largerBuffer.set(this.buffer);
      this.buffer = largerBuffer;
      this.view = new DataView(largerBuffer.buffer);
    }
    return start;
  }
}

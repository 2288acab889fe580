const TWO_32 = 0x1_0000_0000;
const MAX_VARINT_BYTES = 10;
const MAX_SHORT_TEXT_BYTES = 64;

const utf8Decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/** Reads the protocol-buffers wire format: varints and length-delimited bytes. */
export class WireReader {
  position = 0;
  /** Position at which the current record ends. */
  recordEnd: number;
  private lowBits = 0;
  private highBits = 0;

  constructor(private readonly bytes: Uint8Array) {
    this.recordEnd = bytes.length;
  }

  readInt32(): number {
    const shortValue = this.readShortVarint();
    if (shortValue >= 0) return shortValue;
    this.readVarint();
    return this.lowBits;
  }

  readUint32(): number {
    const shortValue = this.readShortVarint();
    if (shortValue >= 0) return shortValue;
    this.readVarint();
    return this.lowBits >>> 0;
  }

  readInt64(): number {
    const shortValue = this.readShortVarint();
    if (shortValue >= 0) return shortValue;
    this.readVarint();
    return this.highBits * TWO_32 + (this.lowBits >>> 0);
  }

  readUint64(): number {
    const shortValue = this.readShortVarint();
    if (shortValue >= 0) return shortValue;
    this.readVarint();
    return (this.highBits >>> 0) * TWO_32 + (this.lowBits >>> 0);
  }

  readBool(): boolean {
    this.readVarint();
    return (this.lowBits | this.highBits) !== 0;
  }

  readString(): string {
    const { bytes } = this;
    const end = this.readBlockEnd();
    const start = this.position;
    this.position = end;
    if (end - start > MAX_SHORT_TEXT_BYTES) return utf8Decoder.decode(bytes.subarray(start, end));
    const codes = new Array<number>(end - start);
    for (let i = start; i < end; i++) {
      if (bytes[i] >= 0x80) return utf8Decoder.decode(bytes.subarray(start, end));
      codes[i - start] = bytes[i];
    }
    return String.fromCharCode(...codes);
  }

  /** Skips the key of the next field if it equals `key`, and returns whether it was skipped. */
  skipKeyIfEqual(key: number): boolean {
    const start = this.position;
    if (start < this.recordEnd && this.readUint32() === key) return true;
    this.position = start;
    return false;
  }

  /** Reads the length of a block and returns the position at which the block ends. */
  readBlockEnd(): number {
    const end = this.readUint32() + this.position;
    if (end > this.recordEnd) throw new RangeError('The message ends inside a value');
    return end;
  }

  /** Skips the value of a field. `key` is the key before the value, and contains the value's wire type. */
  skip(key: number): void {
    const wireType = key & 7;
    if (wireType === 0) this.readVarint();
    else if (wireType === 1) this.position += 8;
    else if (wireType === 2) this.position = this.readBlockEnd();
    else if (wireType === 5) this.position += 4;
    else throw new RangeError(`Unknown wire type ${wireType}`);
  }

  assertPosition(end: number): void {
    if (this.position !== end) throw new RangeError('A value continues after the end of its message');
  }

  /**
   * Reads a number of up to 28 bits, faster than `readVarint`. Returns -1 for a longer number, without moving the
   * position.
   */
  private readShortVarint(): number {
    const { bytes } = this;
    let offset = this.position;
    let byte = bytes[offset++];
    let value = byte & 0x7f;
    for (let shift = 7; byte >= 0x80 && shift < 28; shift += 7) {
      byte = bytes[offset++];
      value |= (byte & 0x7f) << shift;
    }
    if (!(byte < 0x80)) return -1;
    this.position = offset;
    return value;
  }

  /** Reads a number into `lowBits` and `highBits`, since bit operations are limited to 32 bits. */
  private readVarint(): void {
    const { bytes } = this;
    const start = this.position;
    let offset = start;
    let byte = bytes[offset++];
    let low = byte & 0x7f;
    let high = 0;
    for (let shift = 7; byte >= 0x80; shift += 7) {
      if (offset - start === MAX_VARINT_BYTES) throw new RangeError('A number has more than ten bytes');
      byte = bytes[offset++];
      if (shift < 28) low |= (byte & 0x7f) << shift;
      else if (shift === 28) {
        low |= byte << 28;
        high = (byte & 0x7f) >> 4;
      } else high |= (byte & 0x7f) << (shift - 32);
    }
    if (offset > this.recordEnd) throw new RangeError('The message ends inside a value');
    this.position = offset;
    this.lowBits = low;
    this.highBits = high;
  }
}

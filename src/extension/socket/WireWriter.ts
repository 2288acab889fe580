const TWO_32 = 0x1_0000_0000;
const MAX_SHORT_TEXT_LENGTH = 64;

const utf8Encoder = new TextEncoder();

/** Writes the protocol-buffers wire format. The buffer grows as needed and is reused for the next message. */
export class WireWriter {
  private bytes = new Uint8Array(1024);
  private position = 0;

  reset(): void {
    this.position = 0;
  }

  toBytes(): Uint8Array<ArrayBuffer> {
    return this.bytes.slice(0, this.position);
  }

  /** Writes a whole number of up to 53 bits. A negative one takes ten bytes, as 64-bit two's complement. */
  writeVarint(value: number): void {
    this.reserve(10);
    const { bytes } = this;
    let offset = this.position;
    let low = value >>> 0;
    let high = Math.floor(value / TWO_32) >>> 0;
    while (high !== 0) {
      bytes[offset++] = low | 0x80;
      low = ((low >>> 7) | (high << 25)) >>> 0;
      high >>>= 7;
    }
    while (low >= 0x80) {
      bytes[offset++] = low | 0x80;
      low >>>= 7;
    }
    bytes[offset++] = low;
    this.position = offset;
  }

  writeString(text: string): void {
    const { length } = text;
    if (length < MAX_SHORT_TEXT_LENGTH) {
      this.reserve(length + 1);
      const { bytes } = this;
      const start = this.position + 1;
      let i = 0;
      for (; i < length; i++) {
        const code = text.charCodeAt(i);
        if (code >= 0x80) break;
        bytes[start + i] = code;
      }
      if (i === length) {
        bytes[start - 1] = length;
        this.position = start + length;
        return;
      }
    }
    const blockStart = this.startBlock();
    this.reserve(length * 3);
    this.position += utf8Encoder.encodeInto(text, this.bytes.subarray(this.position)).written;
    this.endBlock(blockStart);
  }

  /** Starts a block, whose length is written before its content. Pass the returned value to `endBlock`. */
  startBlock(): number {
    this.reserve(1);
    return ++this.position;
  }

  endBlock(start: number): void {
    const length = this.position - start;
    if (length < 0x80) {
      this.bytes[start - 1] = length;
      return;
    }
    const extraLengthBytes = Math.floor((31 - Math.clz32(length)) / 7);
    this.reserve(extraLengthBytes);
    this.bytes.copyWithin(start + extraLengthBytes, start, this.position);
    this.position = start - 1;
    this.writeVarint(length);
    this.position += length;
  }

  private reserve(count: number): void {
    const requiredSize = this.position + count;
    if (requiredSize <= this.bytes.length) return;
    const bytes = new Uint8Array(Math.max(requiredSize, this.bytes.length * 2));
    bytes.set(this.bytes);
    this.bytes = bytes;
  }
}

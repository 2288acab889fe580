/**
 * Maximum size of the output in bytes, far above the largest asset. It protects against wrong sizes in damaged blocks.
 */
const MAX_OUTPUT_SIZE = 64 * 2 ** 20;
/** Highest compression ratio that the format can reach: decompressed size divided by compressed size. */
const MAX_COMPRESSION_RATIO = 86;
/** Number of bytes at the end of the decompressed data in which no reference to earlier data starts. */
const REFERENCE_START_MARGIN = 10;

/** Decompresses QuickLZ blocks of level 1 and level 3. Also accepts blocks that are stored uncompressed. */
export class QuickLZ {
  /** Returns the decompressed bytes. Throws the same error for every kind of damage. */
  static decompress(block: Uint8Array): Uint8Array<ArrayBuffer> {
    const view = new DataView(block.buffer, block.byteOffset, block.byteLength);
    if (block.length < 3) throwDamageError();
    const flags = block[0];
    const hasLongHeader = (flags & 2) !== 0;
    const header = hasLongHeader ? 9 : 3;
    if (block.length < header) throwDamageError();
    const end = hasLongHeader ? view.getUint32(1, true) : block[1];
    const size = hasLongHeader ? view.getUint32(5, true) : block[2];
    if (end < header || end > block.length || size > MAX_OUTPUT_SIZE || size > end * MAX_COMPRESSION_RATIO)
      throwDamageError();

    const body = block.subarray(header, end);
    if ((flags & 1) === 0) {
      if (body.length !== size) throwDamageError();
      return body.slice();
    }
    const level = (flags >> 2) & 3;
    if (level !== 1 && level !== 3) throwDamageError();
    const output = new Uint8Array(size);
    decompressBody(body, output, level === 1 ? new HashTable(output) : null);
    return output;
  }
}

function throwDamageError(): never {
  throw new RangeError('The compressed block is damaged.');
}

/**
 * Maps the hash of three bytes to their last position in the output. In level 1, references contain only the hash, so
 * the decompressor must build the same table as the compressor.
 */
class HashTable {
  private readonly positions = new Int32Array(4096).fill(-1);
  private nextPosition = 0;

  constructor(private readonly output: Uint8Array) {}

  get(hash: number): number {
    return this.positions[hash];
  }

  addUpTo(last: number): void {
    const { output, positions } = this;
    for (; this.nextPosition <= last; this.nextPosition++) {
      const bytes =
        output[this.nextPosition] | (output[this.nextPosition + 1] << 8) | (output[this.nextPosition + 2] << 16);
      positions[((bytes >>> 12) ^ bytes) & 4095] = this.nextPosition;
    }
  }

  skipTo(next: number): void {
    this.nextPosition = next;
  }
}

/**
 * Decompresses the body of a block. The body consists of single bytes and references to earlier output. Before every 31
 * of these items, a control word tells which of them are references.
 */
function decompressBody(body: Uint8Array, output: Uint8Array, hashTable: HashTable | null): void {
  const view = new DataView(body.buffer, body.byteOffset, body.length);
  const lastWordStart = body.length - 4;
  const lastReferenceStart = output.length - REFERENCE_START_MARGIN;
  let control = 1;
  let from = 0;
  let to = 0;
  while (to < output.length) {
    if (control === 1) {
      if (from > lastWordStart) throwDamageError();
      control = view.getUint32(from, true);
      from += 4;
    }
    const isReference = (control & 1) === 1 && to < lastReferenceStart;
    control >>>= 1;
    if (!isReference) {
      if (from >= body.length) throwDamageError();
      output[to++] = body[from++];
      hashTable?.addUpTo(to - 3);
      continue;
    }

    if (from > lastWordStart) throwDamageError();
    const value = view.getUint32(from, true);
    const referenceKind = value & 3;
    let source: number;
    let length: number;
    if (hashTable) {
      const shortLength = value & 15;
      source = hashTable.get((value >>> 4) & 4095);
      length = shortLength ? shortLength + 2 : (value >>> 16) & 255;
      from += shortLength ? 2 : 3;
    } else if (referenceKind === 0) {
      source = to - ((value >>> 2) & 0x3f);
      length = 3;
      from += 1;
    } else if (referenceKind === 1) {
      source = to - ((value >>> 2) & 0x3fff);
      length = 3;
      from += 2;
    } else if (referenceKind === 2) {
      source = to - ((value >>> 6) & 0x3ff);
      length = ((value >>> 2) & 15) + 3;
      from += 2;
    } else if (value & 0x7c) {
      source = to - ((value >>> 7) & 0x1ffff);
      length = ((value >>> 2) & 31) + 2;
      from += 3;
    } else {
      source = to - (value >>> 15);
      length = ((value >>> 7) & 255) + 3;
      from += 4;
    }

    const start = to;
    const end = to + length;
    if (source < 0 || source >= to || end > output.length) throwDamageError();
    // Copies byte by byte, since the source may overlap the bytes that are being written.
    while (to < end) output[to++] = output[source++];
    hashTable?.addUpTo(start);
    hashTable?.skipTo(to);
  }
}

const HASH_BITS = 14;
const MAX_REFERENCE_LENGTH = 258;
const MAX_DISTANCE = 0x1ffff;
/** Number of bytes at the end of the data in which no reference starts. */
const REFERENCE_START_MARGIN = 10;
/** Number of bytes at the end of the data into which no reference extends. */
const REFERENCE_END_MARGIN = 4;

/** Compresses bytes into a QuickLZ block of level 3, or an uncompressed one if they don't get smaller. */
export function packQuickLZ(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  const headerSize = headerSizeOf(bytes);
  // Worst case: only literal bytes, with a control word for every 31 of them.
  const block = new Uint8Array(headerSize + bytes.length + 4 * Math.ceil(bytes.length / 31) + 4);
  const end = compress(bytes, block, headerSize);
  return end < headerSize + bytes.length ? writeHeader(block.slice(0, end), bytes, 1) : packUncompressedQuickLZ(bytes);
}

/** Returns an uncompressed block, for files that are compressed in another way afterwards. */
export function packUncompressedQuickLZ(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  const headerSize = headerSizeOf(bytes);
  const block = new Uint8Array(headerSize + bytes.length);
  block.set(bytes, headerSize);
  return writeHeader(block, bytes, 0);
}

const needsLongHeader = (bytes: Uint8Array): boolean => bytes.length >= 216;
const headerSizeOf = (bytes: Uint8Array): number => (needsLongHeader(bytes) ? 9 : 3);

function writeHeader(
  block: Uint8Array<ArrayBuffer>,
  bytes: Uint8Array,
  compressedFlag: 0 | 1,
): Uint8Array<ArrayBuffer> {
  block[0] = 0x4c | (needsLongHeader(bytes) ? 2 : 0) | compressedFlag;
  if (needsLongHeader(bytes)) {
    const view = new DataView(block.buffer);
    view.setUint32(1, block.length, true);
    view.setUint32(5, bytes.length, true);
  } else {
    block[1] = block.length;
    block[2] = bytes.length;
  }
  return block;
}

/** Writes the body after the header and returns the position of its end. */
function compress(bytes: Uint8Array, block: Uint8Array, headerSize: number): number {
  const lastPositions = new Int32Array(1 << HASH_BITS).fill(-1);
  const view = new DataView(block.buffer);
  let controlPosition = headerSize;
  let controlBits = 0;
  let items = 0;
  let to = headerSize + 4;
  let from = 0;
  while (from < bytes.length) {
    if (items === 31) {
      view.setUint32(controlPosition, (controlBits | (1 << 31)) >>> 0, true);
      controlPosition = to;
      to += 4;
      controlBits = 0;
      items = 0;
    }
    let length = 0;
    let distance = 0;
    if (from < bytes.length - REFERENCE_START_MARGIN) {
      const hash = hashOf(bytes, from);
      const source = lastPositions[hash];
      lastPositions[hash] = from;
      distance = from - source;
      if (source >= 0 && distance <= MAX_DISTANCE) length = getMatchLength(bytes, source, from);
    }
    if (length < 3 || (length === 3 && distance > 0x3fff)) {
      block[to++] = bytes[from++];
    } else {
      controlBits |= 1 << items;
      to = writeReference(block, to, distance, length);
      from += length;
    }
    items++;
  }
  view.setUint32(controlPosition, (controlBits | (1 << items)) >>> 0, true);
  return to;
}

function hashOf(bytes: Uint8Array, offset: number): number {
  const threeBytes = bytes[offset] | (bytes[offset + 1] << 8) | (bytes[offset + 2] << 16);
  return Math.imul(threeBytes, 0x9e3779b1) >>> (32 - HASH_BITS);
}

function getMatchLength(bytes: Uint8Array, source: number, from: number): number {
  const maxLength = Math.min(MAX_REFERENCE_LENGTH, bytes.length - REFERENCE_END_MARGIN - from);
  let length = 0;
  while (length < maxLength && bytes[source + length] === bytes[from + length]) length++;
  return length;
}

function writeReference(block: Uint8Array, to: number, distance: number, length: number): number {
  let value: number;
  let size: number;
  if (length === 3 && distance < 0x40) [value, size] = [distance << 2, 1];
  else if (length === 3) [value, size] = [(distance << 2) | 1, 2];
  else if (length < 19 && distance < 0x400) [value, size] = [(distance << 6) | ((length - 3) << 2) | 2, 2];
  else if (length < 34) [value, size] = [(distance << 7) | ((length - 2) << 2) | 3, 3];
  else [value, size] = [(distance << 15) | ((length - 3) << 7) | 3, 4];
  for (let i = 0; i < size; i++) block[to + i] = value >>> (8 * i);
  return to + size;
}

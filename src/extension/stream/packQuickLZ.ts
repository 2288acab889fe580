const hashBits = 14;
const longestReference = 258;
const farthest = 0x1ffff;
/** No reference starts in the last ten bytes, and none reaches the last four. */
const literalStart = 10;
const literalEnd = 4;

/** Packs bytes into a QuickLZ block of level 3, or a stored one when they don't get smaller. */
export function packQuickLZ(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  const isLong = bytes.length >= 216;
  const header = isLong ? 9 : 3;
  // Worst case: literals alone, with a control word for each 31 of them.
  const block = new Uint8Array(header + bytes.length + 4 * Math.ceil(bytes.length / 31) + 4);
  let end = compress(bytes, block, header);
  const isSmaller = end < header + bytes.length;
  if (!isSmaller) {
    block.set(bytes, header);
    end = header + bytes.length;
  }
  block[0] = 0x4c | (isLong ? 2 : 0) | (isSmaller ? 1 : 0);
  if (isLong) {
    const view = new DataView(block.buffer);
    view.setUint32(1, end, true);
    view.setUint32(5, bytes.length, true);
  } else {
    block[1] = end;
    block[2] = bytes.length;
  }
  return block.slice(0, end);
}

/** Writes the body behind the header and gives the position of its end. */
function compress(bytes: Uint8Array, block: Uint8Array, header: number): number {
  const lastSeen = new Int32Array(1 << hashBits).fill(-1);
  const view = new DataView(block.buffer);
  let control = header;
  let bits = 0;
  let items = 0;
  let to = header + 4;
  let from = 0;
  while (from < bytes.length) {
    if (items === 31) {
      view.setUint32(control, (bits | (1 << 31)) >>> 0, true);
      control = to;
      to += 4;
      bits = 0;
      items = 0;
    }
    let length = 0;
    let distance = 0;
    if (from < bytes.length - literalStart) {
      const hash = hashOf(bytes, from);
      const source = lastSeen[hash];
      lastSeen[hash] = from;
      distance = from - source;
      if (source >= 0 && distance <= farthest) length = matchLength(bytes, source, from);
    }
    if (length < 3 || (length === 3 && distance > 0x3fff)) {
      block[to++] = bytes[from++];
    } else {
      bits |= 1 << items;
      to = writeReference(block, to, distance, length);
      from += length;
    }
    items++;
  }
  view.setUint32(control, (bits | (1 << items)) >>> 0, true);
  return to;
}

function hashOf(bytes: Uint8Array, at: number): number {
  const three = bytes[at] | (bytes[at + 1] << 8) | (bytes[at + 2] << 16);
  return Math.imul(three, 0x9e3779b1) >>> (32 - hashBits);
}

function matchLength(bytes: Uint8Array, source: number, from: number): number {
  const most = Math.min(longestReference, bytes.length - literalEnd - from);
  let length = 0;
  while (length < most && bytes[source + length] === bytes[from + length]) length++;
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

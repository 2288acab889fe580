import { setImmediate } from 'node:timers/promises';
import { crc32, deflateSync } from 'node:zlib';
import { Resvg } from '@resvg/resvg-js';
import { type IndexedPicture, indexColors } from './palette';

/**
 * Pixels of a picture: red, green, blue and opacity, one byte each, row by row.
 * The colours are already multiplied by the opacity.
 */
export interface Raster {
  width: number;
  height: number;
  pixels: Uint8Array;
}

export function renderSvg(svg: string, zoom = 1): Raster {
  const fitTo = { mode: 'zoom', value: zoom } as const;
  // Draws the picture without system fonts, because searching for them would take thirty times as long as drawing.
  const { width, height, pixels } = new Resvg(svg, { fitTo, font: { loadSystemFonts: false } }).render();
  return { width, height, pixels };
}

const MAX_GARBAGE_BYTES = 8_000_000;
let garbageBytes = 0;

/**
 * Draws a picture. If many pictures have been drawn, it first collects their garbage, because the JavaScript engine
 * doesn't know how much memory they use.
 */
export async function renderCollectingGarbage(svg: string, zoom = 1): Promise<Raster> {
  if (garbageBytes > MAX_GARBAGE_BYTES) {
    garbageBytes = 0;
    globalThis.gc?.();
    // The renderer frees its memory only when the event loop continues.
    await setImmediate();
  }
  const raster = renderSvg(svg, zoom);
  garbageBytes += raster.pixels.length;
  return raster;
}

export const blankRaster = (width: number, height: number): Raster => ({
  width,
  height,
  pixels: new Uint8Array(width * height * 4),
});

/** Copies a rectangle of one picture into another. */
export function copyPixels(
  from: Raster,
  to: Raster,
  x: number,
  y: number,
  left = 0,
  top = 0,
  w = from.width,
  h = from.height,
) {
  for (let row = 0; row < h; row++) {
    const start = ((top + row) * from.width + left) * 4;
    to.pixels.set(from.pixels.subarray(start, start + w * 4), ((y + row) * to.width + x) * 4);
  }
}

/** Returns the smallest rectangle that contains all visible pixels. */
export function visibleBoundsOf({ width, height, pixels }: Raster) {
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0, i = 3; y < height; y++) {
    for (let x = 0; x < width; x++, i += 4) {
      if (pixels[i] === 0) continue;
      if (x < left) left = x;
      if (x >= right) right = x + 1;
      if (y < top) top = y;
      bottom = y + 1;
    }
  }
  return { left, top, width: right - left, height: bottom - top };
}

/** Encodes a picture as PNG. With `isRelease` the file gets smaller, but encoding takes longer. */
export function encodePng(raster: Raster, isRelease = false): Uint8Array {
  const { width, height, pixels } = raster;
  const indexed = isRelease ? indexColors(raster) : null;
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // Sets the bit depth and the colour type. Each palette index, or each of the four channels, has eight bits.
  header.set([8, indexed ? 3 : 6], 8);
  const rows = indexed ? filteredRows(indexed.indices, height) : filteredRows(pixels, height, unpremultiply);
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  const data = pngChunk('IDAT', deflateSync(rows, { level: isRelease ? 9 : 3 }));
  garbageBytes += pixels.length + rows.length;
  return Buffer.concat([
    signature,
    pngChunk('IHDR', header),
    ...(indexed ? paletteChunks(indexed) : []),
    data,
    pngChunk('IEND'),
  ]);
}

/**
 * Puts a filter byte in front of each row, as PNG requires. It is 0 (no filter), because drawn pictures compress best
 * this way.
 */
function filteredRows(bytes: Uint8Array, height: number, transformRow?: (row: Uint8Array) => void): Uint8Array {
  const length = bytes.length / height;
  const rows = new Uint8Array(bytes.length + height);
  for (let y = 0; y < height; y++) {
    const row = rows.subarray(y * (length + 1) + 1, (y + 1) * (length + 1));
    row.set(bytes.subarray(y * length, (y + 1) * length));
    transformRow?.(row);
  }
  return rows;
}

function paletteChunks({ colors }: IndexedPicture): Buffer[] {
  unpremultiply(colors);
  return [
    pngChunk(
      'PLTE',
      colors.filter((_, i) => i % 4 < 3),
    ),
    pngChunk(
      'tRNS',
      colors.filter((_, i) => i % 4 === 3),
    ),
  ];
}

/** Divides the colours by their opacity, because PNG files store them without it. */
function unpremultiply(colors: Uint8Array): void {
  for (let i = 0; i < colors.length; i += 4) {
    const opacity = colors[i + 3];
    if (opacity === 0 || opacity === 255) continue;
    for (let channel = i; channel < i + 3; channel++) colors[channel] = (colors[channel] * 255) / opacity + 0.5;
  }
}

function pngChunk(type: string, data: Uint8Array = new Uint8Array()) {
  const out = Buffer.alloc(data.length + 12);
  out.writeUInt32BE(data.length, 0);
  out.write(type, 4, 'latin1');
  out.set(data, 8);
  out.writeUInt32BE(crc32(out.subarray(4, data.length + 8)), data.length + 8);
  return out;
}

import { crc32, deflateSync } from 'node:zlib';
import { Resvg } from '@resvg/resvg-js';

/**
 * Pixels of a picture: red, green, blue and opacity, one byte each, row by row.
 * The colours are already multiplied by the opacity.
 */
export interface Raster {
  width: number;
  height: number;
  pixels: Uint8Array;
}

export function render(svg: string): Raster {
  // Looking for system fonts would take thirty times as long as the drawing.
  const { width, height, pixels } = new Resvg(svg, { font: { loadSystemFonts: false } }).render();
  return { width, height, pixels };
}

export const blank = (width: number, height: number): Raster => ({
  width,
  height,
  pixels: new Uint8Array(width * height * 4),
});

/** Copies a part of one picture to a place in another. */
export function copy(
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

/** The smallest box around everything that a picture shows. */
export function boundsOf({ width, height, pixels }: Raster) {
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

/** `level` tells how hard to compress, from 1 to 9. */
export function encodePng({ width, height, pixels }: Raster, level = 6): Uint8Array {
  // Each row begins with the number of its filter, 0 for none.
  const rows = Buffer.alloc((width * 4 + 1) * height);
  for (let from = 0, to = 0; from < pixels.length; from += 4, to += 4) {
    if (from % (width * 4) === 0) to++;
    const opacity = pixels[from + 3];
    if (opacity === 0) continue;
    rows[to] = (pixels[from] * 255) / opacity + 0.5;
    rows[to + 1] = (pixels[from + 1] * 255) / opacity + 0.5;
    rows[to + 2] = (pixels[from + 2] * 255) / opacity + 0.5;
    rows[to + 3] = opacity;
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 6], 8); // eight bits a channel, colour with opacity
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  return Buffer.concat([signature, chunk('IHDR', header), chunk('IDAT', deflateSync(rows, { level })), chunk('IEND')]);
}

function chunk(type: string, data: Uint8Array = new Uint8Array()) {
  const out = Buffer.alloc(data.length + 12);
  out.writeUInt32BE(data.length, 0);
  out.write(type, 4, 'latin1');
  out.set(data, 8);
  out.writeUInt32BE(crc32(out.subarray(4, data.length + 8)), data.length + 8);
  return out;
}

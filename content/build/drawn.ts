import { existsSync, readFileSync } from 'node:fs';
import { deflateRawSync, inflateRawSync } from 'node:zlib';
import { digest } from './modules';
import { type Raster, render } from './raster';
import { writeFile } from './writeFile';

const FOLDER = '.cache/pictures';

/** Draws a picture, or takes it from the cache when it was drawn before. */
export function draw(svg: string): Raster {
  const file = `${FOLDER}/${digest(svg)}`;
  if (existsSync(file)) {
    const data = readFileSync(file);
    return { width: data.readUInt32LE(0), height: data.readUInt32LE(4), pixels: inflateRawSync(data.subarray(8)) };
  }
  const raster = render(svg);
  const size = Buffer.alloc(8);
  size.writeUInt32LE(raster.width, 0);
  size.writeUInt32LE(raster.height, 4);
  writeFile(file, Buffer.concat([size, deflateRawSync(raster.pixels, { level: 1 })]));
  return raster;
}

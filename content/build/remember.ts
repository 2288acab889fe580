import { existsSync, readFileSync } from 'node:fs';
import { deserialize, serialize } from 'node:v8';
import { deflateRawSync, inflateRawSync } from 'node:zlib';
import { digest } from './modules';
import { type Raster, render } from './raster';
import { writeFile } from './writeFile';

const FOLDER = '.cache/made';

/** Makes something, or takes it from the cache when it was made before. `key` says all that it depends on. */
export function remember<T>(key: string, make: () => T): T {
  const file = `${FOLDER}/${digest(key)}`;
  if (existsSync(file)) return deserialize(inflateRawSync(readFileSync(file)));
  const made = make();
  writeFile(file, deflateRawSync(serialize(made), { level: 1 }));
  return made;
}

export const draw = (svg: string, zoom = 1): Raster => remember(`${zoom} ${svg}`, () => render(svg, zoom));

import { existsSync, readFileSync } from 'node:fs';
import { deserialize, serialize } from 'node:v8';
import { buildStamp, digest } from './modules';
import { writeFile } from './writeFile';

const fileOf = (key: string): string => `.cache/made/${digest(key)}`;

/** What was made before under this key, which says all that it depends on. */
export function recall<T>(key: string): T | undefined {
  const file = fileOf(key);
  return existsSync(file) ? deserialize(readFileSync(file)) : undefined;
}

export function keep<T>(key: string, made: T): T {
  writeFile(fileOf(key), serialize(made));
  return made;
}

/** Makes something, or recalls it. `key` says what it depends on beside the build. */
export const remember = <T>(key: string, make: () => T): T =>
  recall(buildStamp + key) ?? keep(buildStamp + key, make());

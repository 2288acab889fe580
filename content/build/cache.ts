import { existsSync, readFileSync } from 'node:fs';
import { deserialize, serialize } from 'node:v8';
import { buildStamp, digest } from './modules';
import { writeFile } from './writeFile';

const cacheFileOf = (key: string): string => `.cache/made/${digest(key)}`;

/**
 * Returns the stored result for `key`, or undefined if there is none. The key must contain everything that the result
 * depends on.
 */
export function readCache<T>(key: string): T | undefined {
  const file = cacheFileOf(key);
  return existsSync(file) ? deserialize(readFileSync(file)) : undefined;
}

export function writeCache<T>(key: string, result: T): T {
  writeFile(cacheFileOf(key), serialize(result));
  return result;
}

/**
 * Returns the stored result for `key`. If there is none, calls `make` and stores its result. The build's own version is
 * added to `key` automatically.
 */
export const cached = <T>(key: string, make: () => T): T =>
  readCache(buildStamp + key) ?? writeCache(buildStamp + key, make());

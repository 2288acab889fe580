import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** Returns all files below a folder by relative path. */
export function readFolder(folder: string): Map<string, Buffer> {
  const files = new Map<string, Buffer>();
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' }).sort()) {
    const file = join(folder, name);
    // Another process may delete the file in the meantime.
    if (statSync(file, { throwIfNoEntry: false })?.isFile()) files.set(name.replaceAll('\\', '/'), readFileSync(file));
  }
  return files;
}

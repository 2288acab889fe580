import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** All files below a folder, by their places in it. */
export function readFolder(folder: string): Map<string, Buffer> {
  const files = new Map<string, Buffer>();
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' }).sort()) {
    const file = join(folder, name);
    // Somebody may take it away meanwhile.
    if (statSync(file, { throwIfNoEntry: false })?.isFile()) files.set(name.replaceAll('\\', '/'), readFileSync(file));
  }
  return files;
}

import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { writeFile } from './writeFile';

/**
 * The folder into which the build writes. `removeUnusedFiles` deletes all files that the current build has neither
 * written nor marked as used.
 */
export class Output {
  private readonly usedFiles = new Set<string>();

  constructor(readonly folder: string) {}

  /**
   * Writes a file and returns its name. The name contains a digest of the content, so that the file can be cached
   * forever. `group` is a bundle or "ext-res", and `path` is relative to it.
   */
  writeStamped(group: string, path: string, data: string | Uint8Array): string {
    const stamp = createHash('sha256').update(data).digest('hex').slice(0, 5);
    const dot = path.lastIndexOf('.');
    const name = `${path.slice(0, dot)}_${stamp}${path.slice(dot)}`;
    const file = `${group}/${name}`;
    this.write(file, data);
    return name;
  }

  /** Writes a file under a fixed name, unless it already has this content. */
  write(file: string, data: string | Uint8Array): void {
    this.usedFiles.add(file);
    const target = join(this.folder, file);
    if (existsSync(target) && readFileSync(target).equals(Buffer.from(data))) return;
    writeFile(target, data);
  }

  /** Marks a file of an earlier build as still needed. Returns whether it exists. */
  markAsUsed(file: string): boolean {
    this.usedFiles.add(file);
    return existsSync(join(this.folder, file));
  }

  removeUnusedFiles(): void {
    if (!existsSync(this.folder)) return;
    for (const entry of readdirSync(this.folder, { recursive: true, withFileTypes: true })) {
      const file = join(entry.parentPath, entry.name);
      const name = file.slice(this.folder.length + 1).replaceAll('\\', '/');
      if (entry.isFile() && !this.usedFiles.has(name)) rmSync(file);
    }
  }
}

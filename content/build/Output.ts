import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { writeFile } from './writeFile';

/** The folder into which the build writes. What is not written or kept in a run is removed at its end. */
export class Output {
  private readonly used = new Set<string>();

  constructor(readonly folder: string) {}

  /**
   * Writes a file whose name carries a stamp of its content, so that it can be cached for ever, and
   * answers that name. `path` lies in `group`, a bundle or the external store.
   */
  writeStamped(group: string, path: string, data: string | Uint8Array): string {
    const stamp = createHash('sha256').update(data).digest('hex').slice(0, 5);
    const dot = path.lastIndexOf('.');
    const name = `${path.slice(0, dot)}_${stamp}${path.slice(dot)}`;
    const file = `${group}/${name}`;
    this.write(file, data);
    return name;
  }

  /** Writes a file under a fixed name, unless it says the same already. */
  write(file: string, data: string | Uint8Array): void {
    this.used.add(file);
    const target = join(this.folder, file);
    if (existsSync(target) && readFileSync(target).equals(Buffer.from(data))) return;
    writeFile(target, data);
  }

  /** Marks a file of an earlier run as still wanted, and tells whether it is there. */
  keep(file: string): boolean {
    this.used.add(file);
    return existsSync(join(this.folder, file));
  }

  removeOthers(): void {
    if (!existsSync(this.folder)) return;
    for (const entry of readdirSync(this.folder, { recursive: true, withFileTypes: true })) {
      const file = join(entry.parentPath, entry.name);
      const name = file.slice(this.folder.length + 1).replaceAll('\\', '/');
      if (entry.isFile() && !this.used.has(name)) rmSync(file);
    }
  }
}

import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Keeps JSON texts by name. */
export interface Store {
  load(name: string): string | undefined;
  save(name: string, text: string): void;
}

export class MemoryStore implements Store {
  private readonly texts = new Map<string, string>();

  load(name: string): string | undefined {
    return this.texts.get(name);
  }

  save(name: string, text: string): void {
    this.texts.set(name, text);
  }
}

/** One file a name. A file is replaced as a whole, so that a crash leaves the old one or the new one. */
export class FileStore implements Store {
  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
  }

  load(name: string): string | undefined {
    const file = this.fileOf(name);
    return existsSync(file) ? readFileSync(file, 'utf8') : undefined;
  }

  save(name: string, text: string): void {
    const file = this.fileOf(name);
    writeFileSync(`${file}.new`, text, { flush: true });
    renameSync(`${file}.new`, file);
  }

  private fileOf(name: string): string {
    return join(this.folder, `${name}.json`);
  }
}

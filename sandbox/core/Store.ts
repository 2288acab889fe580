import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Keeps JSON texts by name. */
export interface Store {
  readonly names: Iterable<string>;
  load(name: string): string | undefined;
  save(name: string, text: string): void;
  remove(name: string): void;
}

export class MemoryStore implements Store {
  private readonly texts = new Map<string, string>();

  get names(): Iterable<string> {
    return this.texts.keys();
  }

  load(name: string): string | undefined {
    return this.texts.get(name);
  }

  save(name: string, text: string): void {
    this.texts.set(name, text);
  }

  remove(name: string): void {
    this.texts.delete(name);
  }
}

const ENDING = '.json';

/** One file a name. A file is replaced as a whole, so that a crash leaves the old one or the new one. */
export class FileStore implements Store {
  /** Nobody else writes into the folder. */
  readonly names = new Set<string>();

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
    for (const file of readdirSync(folder)) if (file.endsWith(ENDING)) this.names.add(file.slice(0, -ENDING.length));
  }

  load(name: string): string | undefined {
    return this.names.has(name) ? readFileSync(this.fileOf(name), 'utf8') : undefined;
  }

  save(name: string, text: string): void {
    const file = this.fileOf(name);
    writeFileSync(`${file}.new`, text, { flush: true });
    renameSync(`${file}.new`, file);
    this.names.add(name);
  }

  remove(name: string): void {
    rmSync(this.fileOf(name), { force: true });
    this.names.delete(name);
  }

  private fileOf(name: string): string {
    return join(this.folder, `${name}${ENDING}`);
  }
}

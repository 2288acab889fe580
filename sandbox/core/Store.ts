import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** By name. What has none is gone, or has to go. */
export type Texts = ReadonlyMap<string, string | undefined>;

/** Keeps JSON texts by name. */
export interface Store {
  readonly names: Iterable<string>;
  load(name: string): string | undefined;
  /** All of them, or none when it fails. */
  save(texts: Texts): void;
}

export class MemoryStore implements Store {
  private readonly texts = new Map<string, string>();

  get names(): Iterable<string> {
    return this.texts.keys();
  }

  load(name: string): string | undefined {
    return this.texts.get(name);
  }

  save(texts: Texts): void {
    for (const [name, text] of texts) {
      if (text === undefined) this.texts.delete(name);
      else this.texts.set(name, text);
    }
  }
}

const ENDING = '.json';

/** One file a name. A file is replaced as a whole, so that a crash leaves the old one or the new one. */
export class FileStore implements Store {
  /** Nobody else writes into the folder. */
  readonly names = new Set<string>();

  constructor(
    private readonly folder: string,
    private readonly log: (line: string) => void = console.log,
  ) {
    mkdirSync(folder, { recursive: true });
    for (const file of readdirSync(folder)) if (file.endsWith(ENDING)) this.names.add(file.slice(0, -ENDING.length));
  }

  /** A damaged file is set aside: what it held begins anew, and everything else goes on. */
  load(name: string): string | undefined {
    if (!this.names.has(name)) return undefined;
    const file = this.fileOf(name);
    const text = readFileSync(file, 'utf8');
    try {
      JSON.parse(text);
      return text;
    } catch (error) {
      const aside = `${file}.damaged-${Date.now()}`;
      renameSync(file, aside);
      this.names.delete(name);
      this.log(`${file} is damaged, so what it held begins anew. It lies in ${aside} now. ${error}`);
      return undefined;
    }
  }

  save(texts: Texts): void {
    const files = Array.from(texts, ([name, text]) => ({ name, text, file: this.fileOf(name) }));
    try {
      for (const { text, file } of files) if (text !== undefined) writeFileSync(`${file}.new`, text, { flush: true });
    } catch (error) {
      for (const { file } of files) rmSync(`${file}.new`, { force: true });
      throw error;
    }
    // A full disk has room for this.
    for (const { name, text, file } of files) {
      if (text === undefined) {
        rmSync(file, { force: true });
        this.names.delete(name);
      } else {
        renameSync(`${file}.new`, file);
        this.names.add(name);
      }
    }
  }

  private fileOf(name: string): string {
    return join(this.folder, `${name}${ENDING}`);
  }
}

import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { Journal } from './Journal';

/** By name. What has none is gone, or has to go. */
export type Texts = ReadonlyMap<string, string | undefined>;

/** Keeps JSON texts by name. */
export interface Store {
  readonly names: Iterable<string>;
  load(name: string): string | undefined;
  /** All of them, or none when it fails. */
  save(texts: Texts): void;
  /** To be called often, for a little work at a time. */
  tidy(): void;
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

  tidy(): void {}
}

const ENDING = '.json';
/** Bytes from which on a journal has to end. */
const LONG = 20 * 2 ** 20;
/** Milliseconds. */
const SLICE = 10;
/** Milliseconds before files are tried again that could not be written, as on a full disk. */
const PAUSE = 60_000;

/**
 * One file a name. What is saved goes to the end of a journal first, and from there into its files. That takes a tenth of the
 * time, and a server that is killed, or has no room on its disk, leaves all that was saved together, or nothing of it.
 */
export class FileStore implements Store {
  /** Nobody else writes into the folder. */
  readonly names = new Set<string>();
  private readonly journal: Journal;
  /** What has yet to reach its file. */
  private readonly fresh = new Map<string, string | undefined>();
  private pauseEnd = 0;

  constructor(
    private readonly folder: string,
    private readonly log: (line: string) => void = console.log,
  ) {
    mkdirSync(folder, { recursive: true });
    for (const file of readdirSync(folder)) if (file.endsWith(ENDING)) this.names.add(file.slice(0, -ENDING.length));
    this.journal = new Journal(join(folder, 'journal'));
    if (existsSync(this.journal.file)) this.takeUp();
  }

  /** A damaged file is set aside: what it held begins anew, and everything else goes on. */
  load(name: string): string | undefined {
    if (this.fresh.has(name)) return this.fresh.get(name);
    if (!this.names.has(name)) return undefined;
    const file = this.fileOf(name);
    const text = readFileSync(file, 'utf8');
    try {
      JSON.parse(text);
      return text;
    } catch (error) {
      this.setAside(file, 'what it held begins anew', error);
      this.names.delete(name);
      return undefined;
    }
  }

  save(texts: Texts): void {
    this.journal.add(JSON.stringify([...texts]));
    this.note(texts);
  }

  tidy(): void {
    if (performance.now() < this.pauseEnd) return;
    try {
      this.settleSome();
    } catch (error) {
      this.pauseEnd = performance.now() + PAUSE;
      throw error;
    }
  }

  private settleSome(): void {
    const end = performance.now() + SLICE;
    // While many players change something all the time there is always some left, and the journal would only grow.
    const isLong = this.journal.length > LONG;
    for (const name of this.fresh.keys()) {
      this.settle(name);
      if (!isLong && performance.now() > end) return;
    }
    if (this.journal.length > 0) this.journal.remove();
  }

  /** What a server that was killed has left. Each line holds whole texts, so those behind a damaged one count. */
  private takeUp(): void {
    let damage: unknown;
    for (const line of this.journal.lines()) {
      try {
        const texts: [string, string | null][] = JSON.parse(line);
        this.note(new Map(texts.map(([name, text]) => [name, text ?? undefined])));
      } catch (error) {
        damage ??= error;
      }
    }
    for (const name of this.fresh.keys()) this.settle(name);
    if (damage) this.setAside(this.journal.file, 'some of the last changes are lost', damage);
    else this.journal.remove();
  }

  private note(texts: Texts): void {
    for (const [name, text] of texts) {
      this.fresh.set(name, text);
      if (text === undefined) this.names.delete(name);
      else this.names.add(name);
    }
  }

  /** A file is replaced as a whole. */
  private settle(name: string): void {
    const file = this.fileOf(name);
    const text = this.fresh.get(name);
    if (text === undefined) rmSync(file, { force: true });
    else {
      writeFileSync(`${file}.new`, text);
      renameSync(`${file}.new`, file);
    }
    this.fresh.delete(name);
  }

  private fileOf(name: string): string {
    return join(this.folder, `${name}${ENDING}`);
  }

  private setAside(file: string, loss: string, error: unknown): void {
    const aside = `${file}.damaged-${Date.now()}`;
    renameSync(file, aside);
    this.log(`${file} is damaged, so ${loss}. It lies in ${aside} now. ${error}`);
  }
}

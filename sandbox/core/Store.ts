import {
  appendFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  truncateSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';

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
const JOURNAL = 'journal';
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
  private readonly journal: string;
  /** Its bytes. */
  private length = 0;
  /** What has yet to reach its file. */
  private readonly fresh = new Map<string, string | undefined>();
  private pauseEnd = 0;

  constructor(
    private readonly folder: string,
    private readonly log: (line: string) => void = console.log,
  ) {
    mkdirSync(folder, { recursive: true });
    for (const file of readdirSync(folder)) if (file.endsWith(ENDING)) this.names.add(file.slice(0, -ENDING.length));
    this.journal = join(folder, JOURNAL);
    if (existsSync(this.journal)) this.takeUp();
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
      const aside = `${file}.damaged-${Date.now()}`;
      renameSync(file, aside);
      this.names.delete(name);
      this.log(`${file} is damaged, so what it held begins anew. It lies in ${aside} now. ${error}`);
      return undefined;
    }
  }

  save(texts: Texts): void {
    const line = Buffer.from(`${JSON.stringify([...texts])}\n`);
    try {
      appendFileSync(this.journal, line);
    } catch (error) {
      truncateSync(this.journal, this.length);
      throw error;
    }
    this.length += line.length;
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
    for (const name of this.fresh.keys()) {
      this.settle(name);
      if (performance.now() > end) return;
    }
    if (this.length > 0) rmSync(this.journal);
    this.length = 0;
  }

  /** What a server that was killed has left. Its last line may have no end: then nobody was told that it was saved. */
  private takeUp(): void {
    const lines = readFileSync(this.journal, 'utf8').split('\n').slice(0, -1);
    try {
      for (const line of lines) {
        const texts: [string, string | null][] = JSON.parse(line);
        this.note(new Map(texts.map(([name, text]) => [name, text ?? undefined])));
      }
    } catch (error) {
      this.log(`${this.journal} is damaged, so the last changes are lost. ${error}`);
    }
    for (const name of this.fresh.keys()) this.settle(name);
    rmSync(this.journal);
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
}

import type { NodeSpec } from '../layout/kit';
import { type BundleIndex, highResPath } from './BundleIndex';
import type { FileSource } from './FileSource';

const decoder = new TextDecoder();

/** A named group of assets. Reads its files by their original paths. */
export class Bundle {
  private layouts: Promise<Record<string, NodeSpec>> | null = null;

  constructor(
    readonly name: string,
    private readonly index: BundleIndex,
    private readonly files: FileSource,
  ) {}

  has(path: string): boolean {
    return path in this.index.files;
  }

  bytes(path: string): Promise<Uint8Array> {
    return this.files.bytes(this.url(path));
  }

  async text(path: string): Promise<string> {
    return decoder.decode(await this.bytes(path));
  }

  async json(path: string): Promise<unknown> {
    const text = await this.text(path);
    try {
      return JSON.parse(text);
    } catch (error) {
      throw new Error(`${this.name}/${path} is not valid JSON: ${error instanceof Error ? error.message : error}`);
    }
  }

  image(path: string): ReturnType<FileSource['image']> {
    return this.files.image(this.url(path));
  }

  picture(path: string) {
    return this.index.pictures[path] ?? null;
  }

  pageUrl(number: number): string {
    const path = this.index.pages[number];
    const highRes = highResPath(path);
    return this.url(this.files.prefersHighRes && this.has(highRes) ? highRes : path);
  }

  async layout(path: string): Promise<NodeSpec> {
    if (!this.layouts) {
      this.layouts = this.readLayouts();
      // After a failure, the next call requests the layouts again.
      this.layouts.catch(() => {
        this.layouts = null;
      });
    }
    const tree = (await this.layouts)[path];
    if (!tree) throw new Error(`There is no layout ${this.name}/${path}`);
    return tree;
  }

  private async readLayouts(): Promise<Record<string, NodeSpec>> {
    const { layouts } = this.index;
    if (!layouts) return {};
    return JSON.parse(decoder.decode(await this.files.bytes(`${this.name}/${layouts}`)));
  }

  private url(path: string): string {
    const file = this.index.files[path];
    if (!file) throw new Error(`There is no file ${this.name}/${path}`);
    return `${this.name}/${file}`;
  }
}

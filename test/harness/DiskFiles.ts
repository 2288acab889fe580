import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FileSource } from '#engine/assets/FileSource';
import { TextureSource } from '#engine/render/pixi';

const PNG_SIGNATURE = '89504e470d0a1a0a';
const PNG_END = '49454e44ae426082';

/**
 * Reads the built content from a folder. Images contain their size and a label with their path, but no pixels, because
 * tests draw nothing.
 */
export class DiskFiles implements FileSource {
  constructor(private readonly folder: string) {}

  async bytes(url: string): Promise<Uint8Array> {
    if (/^https?:/.test(url)) throw new Error(`${url}: there is no network here`);
    return readFile(join(this.folder, url));
  }

  async image(url: string): Promise<TextureSource> {
    const bytes = Buffer.from(await this.bytes(url));
    const isComplete =
      bytes.toString('hex', 0, 8) === PNG_SIGNATURE && bytes.toString('hex', bytes.length - 8) === PNG_END;
    if (!isComplete) throw new Error(`${url} is not a complete PNG file`);
    const label = join(this.folder, url);
    return new TextureSource({ width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20), label });
  }
}

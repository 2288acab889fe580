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
    const size = sizeOf(Buffer.from(await this.bytes(url)));
    if (!size) throw new Error(`${url} is not a complete PNG or SVG file`);
    return new TextureSource({ ...size, label: join(this.folder, url) });
  }
}

/** Returns the size of a PNG or SVG file, or undefined if the file is incomplete. */
function sizeOf(file: Buffer): { width: number; height: number } | undefined {
  if (file.toString('hex', 0, 8) === PNG_SIGNATURE && file.toString('hex', file.length - 8) === PNG_END)
    return { width: file.readUInt32BE(16), height: file.readUInt32BE(20) };
  const [, width, height] = file.toString().match(/^<svg [^>]*width="(\d+)" height="(\d+)".*<\/svg>$/s) ?? [];
  return width ? { width: Number(width), height: Number(height) } : undefined;
}

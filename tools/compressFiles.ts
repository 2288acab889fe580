import { copyFileSync, existsSync, readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import { storeQuickLZ } from '#extension/stream/packQuickLZ';
import { QuickLZ } from '#extension/stream/QuickLZ';
import { digest, findFiles } from '../content/build/modules';
import { writeFile } from '../content/build/writeFile';
import { forEachLimit } from './forEachLimit';

/** Compressed files from earlier runs. */
const CACHE = '.cache/packed';
const PACKERS = { br: promisify(brotliCompress), gz: promisify(gzip) };
/** Minimum size in bytes of files to compress. For smaller ones the gain is at most one network packet. */
const SMALLEST = 1000;

/** Writes a .br and a .gz file beside each text file and table, for web servers that can send them. */
export async function compressFiles(folder: string): Promise<void> {
  const files = ['.html', '.js', '.json', '.svg', '.atlas', '.bin'].flatMap((ending) => findFiles(folder, ending));
  await forEachLimit(4, files, pack);
}

async function pack(file: string): Promise<void> {
  const bytes = readFileSync(file);
  if (bytes.length < SMALLEST) return;
  // Tables are already compressed, but less well. So they are stored uncompressed before Brotli or gzip compresses
  // them.
  const content = file.endsWith('.bin') ? storeQuickLZ(QuickLZ.decompress(bytes)) : bytes;
  for (const [ending, compress] of Object.entries(PACKERS)) {
    const packed = `${CACHE}/${digest(content)}.${ending}`;
    if (!existsSync(packed)) writeFile(packed, await compress(content));
    copyFileSync(packed, `${file}.${ending}`);
  }
}

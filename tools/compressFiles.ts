import { copyFileSync, existsSync, readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import { packUncompressedQuickLZ } from '#extension/stream/packQuickLZ';
import { QuickLZ } from '#extension/stream/QuickLZ';
import { digest, findFiles } from '../content/build/modules';
import { writeFile } from '../content/build/writeFile';
import { forEachLimit } from './forEachLimit';

/** Folder with compressed files from earlier runs. */
const CACHE_FOLDER = '.cache/packed';
const COMPRESSORS = { br: promisify(brotliCompress), gz: promisify(gzip) };
/** Minimum size in bytes of files to compress. For smaller ones the gain is at most one network packet. */
const MIN_SIZE = 1000;

/** Writes a .br and a .gz file beside each text file and table, for web servers that can send them. */
export async function compressFiles(folder: string): Promise<void> {
  const files = ['.html', '.js', '.json', '.svg', '.atlas', '.bin'].flatMap((ending) => findFiles(folder, ending));
  await forEachLimit(4, files, compressFile);
}

async function compressFile(file: string): Promise<void> {
  const bytes = readFileSync(file);
  if (bytes.length < MIN_SIZE) return;
  // Table files are already compressed, but not as well as Brotli or gzip can do it. So they are uncompressed first.
  const content = file.endsWith('.bin') ? packUncompressedQuickLZ(QuickLZ.decompress(bytes)) : bytes;
  for (const [ending, compress] of Object.entries(COMPRESSORS)) {
    const cachedFile = `${CACHE_FOLDER}/${digest(content)}.${ending}`;
    if (!existsSync(cachedFile)) writeFile(cachedFile, await compress(content));
    copyFileSync(cachedFile, `${file}.${ending}`);
  }
}

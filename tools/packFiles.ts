import { copyFileSync, existsSync, readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import { storeQuickLZ } from '#extension/stream/packQuickLZ';
import { QuickLZ } from '#extension/stream/QuickLZ';
import { digest, findFiles } from '../content/build/modules';
import { writeFile } from '../content/build/writeFile';
import { inLanes } from './inLanes';

/** What was packed once stays here. */
const CACHE = '.cache/packed';
const PACKERS = { br: promisify(brotliCompress), gz: promisify(gzip) };
/** Below this a packet more or less makes no difference. */
const SMALLEST = 1000;

/** Lays packed forms of each text file and table beside it, for whoever serves the folder. */
export async function packFiles(folder: string): Promise<void> {
  const files = ['.html', '.js', '.json', '.svg', '.atlas', '.bin'].flatMap((ending) => findFiles(folder, ending));
  await inLanes(4, files, pack);
}

async function pack(file: string): Promise<void> {
  const bytes = readFileSync(file);
  if (bytes.length < SMALLEST) return;
  // Tables are packed already, but not as well.
  const content = file.endsWith('.bin') ? storeQuickLZ(QuickLZ.decompress(bytes)) : bytes;
  for (const [ending, compress] of Object.entries(PACKERS)) {
    const packed = `${CACHE}/${digest(content)}.${ending}`;
    if (!existsSync(packed)) writeFile(packed, await compress(content));
    copyFileSync(packed, `${file}.${ending}`);
  }
}

import { copyFileSync, existsSync } from 'node:fs';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import { digest } from '../content/build/modules';
import { writeFile } from '../content/build/writeFile';
import { findCompressibleContent } from './findCompressibleContent';
import { forEachLimit } from './forEachLimit';
import { readFolder } from './readFolder';

/** Folder with compressed files from earlier runs. */
const CACHE_FOLDER = '.cache/packed';
const COMPRESSORS = { br: promisify(brotliCompress), gz: promisify(gzip) };

/** Writes a .br and a .gz file beside each text file and table, for web servers that can send them. */
export async function compressFiles(folder: string): Promise<void> {
  await forEachLimit(4, [...readFolder(folder)], async ([name, file]) => {
    const content = findCompressibleContent(name, file);
    if (!content) return;
    for (const [ending, compress] of Object.entries(COMPRESSORS)) {
      const cachedFile = `${CACHE_FOLDER}/${digest(content)}.${ending}`;
      if (!existsSync(cachedFile)) writeFile(cachedFile, await compress(content));
      copyFileSync(cachedFile, `${folder}/${name}.${ending}`);
    }
  });
}

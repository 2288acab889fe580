import { copyFileSync, existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import sharp from 'sharp';
import { fileDigest, findFiles } from '../content/build/modules';
import { writeFile } from '../content/build/writeFile';
import { isIndexFile } from './ContentSnapshot';
import { forEachLimit } from './forEachLimit';

/** Folder with converted pictures from earlier runs. */
const CACHE_FOLDER = '.cache/webp';

/**
 * Converts the pictures of a built content folder to lossless WebP. High-resolution pictures become a third smaller
 * than as PNG.
 */
export async function convertToWebp(folder: string): Promise<void> {
  await forEachLimit(2, findFiles(folder, '.png'), async (png) => {
    const cachedFile = `${CACHE_FOLDER}/${fileDigest(png)}.webp`;
    if (!existsSync(cachedFile)) writeFile(cachedFile, await sharp(png).webp({ lossless: true, effort: 6 }).toBuffer());
    copyFileSync(cachedFile, png.replace(/png$/, 'webp'));
    rmSync(png);
  });
  // Replaces the extension only in names with a version stamp, because these are the names of files. The client still
  // finds pictures by their original ".png" paths.
  for (const indexFile of findFiles(folder, '.json').filter(isIndexFile)) {
    writeFileSync(indexFile, readFileSync(indexFile, 'utf8').replace(/(_[0-9a-f]{5})\.png"/g, '$1.webp"'));
  }
}

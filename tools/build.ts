import { existsSync, renameSync, rmSync } from 'node:fs';
import { buildContent } from '../content/build';
import { writeFile } from '../content/build/writeFile';
import { bundlePage } from './bundlePage';
import { compressFiles } from './compressFiles';
import { convertToWebp } from './convertToWebp';
import { readFolder } from './readFolder';

// `npm run build`: builds the release page with its content into "dist", which any web server can serve.

// Temporary folder for the new build. When the build is complete, it replaces "dist" in one step, because a web server
// or another build may be using "dist".
const draftFolder = `.cache/release.${process.pid}`;
try {
  await buildRelease(`${draftFolder}/dist`);
  if (existsSync('dist')) renameSync('dist', `${draftFolder}/last`);
  renameSync(`${draftFolder}/dist`, 'dist');
} finally {
  rmSync(draftFolder, { recursive: true, force: true });
}
console.log('The release page is in "dist".');

async function buildRelease(folder: string): Promise<void> {
  const content = `${draftFolder}/content`;
  await buildContent(content, { release: true, maxWorkers: 4 });
  await convertToWebp(content);
  for (const [name, file] of await bundlePage(readFolder(content))) writeFile(`${folder}/${name}`, file);
  renameSync(content, `${folder}/content`);
  await compressFiles(folder);
}

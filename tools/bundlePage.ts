import { build, type Rolldown } from 'vite';
import { digest } from '../content/build/modules';
import { type ContentFiles, stampOf } from './ContentSnapshot';
import { findRequiredFiles, unbundledFilePath } from './findRequiredFiles';
import { readFolder } from './readFolder';

const INDEX = 'index.html';

/** Builds the release page for the given content. Returns the page's files by name. */
export async function bundlePage(world: ContentFiles): Promise<ReadonlyMap<string, string | Uint8Array>> {
  // Vite checks only this variable. With another value, the page would include the developers' tools.
  process.env.NODE_ENV = 'production';
  // `oxc: false` lets the bundler read TypeScript itself. Only then does it inline enum values across files.
  const { output } = (await build({
    base: './',
    logLevel: 'warn',
    oxc: false,
    build: { write: false },
  })) as Rolldown.RolldownOutput;
  const files = new Map<string, string | Uint8Array>(readFolder('public'));
  for (const file of output) files.set(file.fileName, 'code' in file ? file.code : file.source);
  const page = String(files.get(INDEX));
  return files.set(INDEX, page.replace('  </head>', `${release(page, world)}${firstFiles(world)}  </head>`));
}

/** Returns the tag that identifies the release. Open games ask for a restart once it has changed. */
const release = (page: string, world: ContentFiles): string =>
  `    <meta name="release" content="${digest(page + stampOf(world))}">\n`;

/** Preloads the files of the first screens in parallel with the script. */
function firstFiles(world: ContentFiles): string {
  const views = ['loginView', 'notice_board'].map((name) => `login/prefabs/view/login/${name}`);
  return (
    findRequiredFiles(world, views).map(preload).join('') +
    forNewPlayers(unbundledFilePath(world, 'userProto/default.json'))
  );
}

const preload = (file: string): string =>
  `    <link rel="preload" as="fetch" crossorigin fetchpriority="low" href="./content/${file}">\n`;

/**
 * Preloads a file for new players only, recognized by their empty local storage. Browsers warn about preloaded files
 * that aren't used.
 */
const forNewPlayers = (file: string): string => `    <script>
      try {
        if (localStorage.length === 0) document.head.insertAdjacentHTML('beforeend', '${preload(file).trim()}');
      } catch {}
    </script>\n`;

import { build, type Rolldown } from 'vite';
import { digest } from '../content/build/modules';
import { type ContentFiles, contentStampOf } from './ContentSnapshot';
import { findRequiredFiles, unbundledFilePath } from './findRequiredFiles';
import { readFolder } from './readFolder';

const INDEX_FILE = 'index.html';

/** Builds the release page for the given content. Returns the page's files by name. */
export async function bundlePage(content: ContentFiles): Promise<ReadonlyMap<string, Buffer>> {
  // Tells Vite to build for production. With another value, the page would include the developers' tools.
  process.env.NODE_ENV = 'production';
  // `oxc: false` lets the bundler read TypeScript itself. Only then does it inline enum values across files.
  const { output } = (await build({
    base: './',
    logLevel: 'warn',
    oxc: false,
    build: { write: false },
  })) as Rolldown.RolldownOutput;
  const files = readFolder('public');
  for (const file of output) files.set(file.fileName, Buffer.from('code' in file ? file.code : file.source));
  const page = String(files.get(INDEX_FILE));
  return files.set(
    INDEX_FILE,
    Buffer.from(page.replace('  </head>', `${releaseTag(page, content)}${preloadFirstScreens(content)}  </head>`)),
  );
}

/** Returns the tag that identifies the release. Open games ask for a restart once it has changed. */
const releaseTag = (page: string, content: ContentFiles): string =>
  `    <meta name="release" content="${digest(page + contentStampOf(content))}">\n`;

/** Preloads the files of the first screens in parallel with the script. */
function preloadFirstScreens(content: ContentFiles): string {
  const views = ['loginView', 'notice_board'].map((name) => `login/prefabs/view/login/${name}`);
  return (
    findRequiredFiles(content, views).map(preloadTag).join('') +
    preloadForNewPlayers(unbundledFilePath(content, 'userProto/default.json'))
  );
}

const preloadTag = (file: string): string =>
  `    <link rel="preload" as="fetch" crossorigin fetchpriority="low" href="./content/${file}">\n`;

/**
 * Preloads a file for new players only, recognized by their empty local storage. Browsers warn about preloaded files
 * that aren't used.
 */
const preloadForNewPlayers = (file: string): string => `    <script>
      try {
        if (localStorage.length === 0) document.head.insertAdjacentHTML('beforeend', '${preloadTag(file).trim()}');
      } catch {}
    </script>\n`;

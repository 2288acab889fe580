import { build, type Rolldown } from 'vite';
import { digest } from '../content/build/modules';
import { filesBehind, looseFile } from './filesBehind';
import { stampOf, type World } from './HeldWorld';
import { readFolder } from './readFolder';

const INDEX = 'index.html';

/** The page that players get, with the sample world that lies beside it: its files by their names. */
export async function packPage(world: World): Promise<ReadonlyMap<string, string | Uint8Array>> {
  // Vite goes by this alone, and would pack the builders' tools where it says something else.
  process.env.NODE_ENV = 'production';
  // The bundler reads TypeScript itself: so it puts the numbers of enumerations where other files name them.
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

/** Games that are open ask for a new start once this has changed. */
const release = (page: string, world: World): string =>
  `    <meta name="release" content="${digest(page + stampOf(world))}">\n`;

/** The files of the first screens load beside the script, instead of one after the other behind it. */
function firstFiles(world: World): string {
  const views = ['loginView', 'notice_board'].map((name) => `login/prefabs/view/login/${name}`);
  return filesBehind(world, views).map(preload).join('') + forNewPlayers(looseFile(world, 'userProto/default.json'));
}

const preload = (file: string): string =>
  `    <link rel="preload" as="fetch" crossorigin fetchpriority="low" href="./content/${file}">\n`;

/** Browsers complain of preloaded files that aren't used. A device on which nothing is stored belongs to a new player. */
const forNewPlayers = (file: string): string => `    <script>
      try {
        if (localStorage.length === 0) document.head.insertAdjacentHTML('beforeend', '${preload(file).trim()}');
      } catch {}
    </script>\n`;

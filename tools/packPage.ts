import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { build, type Rolldown } from 'vite';
import { digest, findFiles } from '../content/build/modules';
import { filesBehind } from './filesBehind';

const INDEX = 'index.html';

/** The page that players get, with the built content that lies beside it: its files by their names. */
export async function packPage(content: string): Promise<ReadonlyMap<string, string | Uint8Array>> {
  // The bundler reads TypeScript itself: so it puts the numbers of enumerations where other files name them.
  const { output } = (await build({
    base: './',
    logLevel: 'warn',
    oxc: false,
    build: { write: false },
  })) as Rolldown.RolldownOutput;
  const files = new Map(output.map((file) => [file.fileName, 'code' in file ? file.code : file.source]));
  for (const file of findFiles('public', '')) files.set(basename(file), readFileSync(file));
  const page = String(files.get(INDEX));
  return files.set(INDEX, page.replace('  </head>', `${release(page, content)}${firstFiles(content)}  </head>`));
}

/** Games that are open ask for a new start once this has changed. */
function release(page: string, content: string): string {
  const lists = ['index.json', 'version.json'].flatMap((name) => findFiles(content, name));
  const stamp = digest([page, ...lists.map((file) => readFileSync(file, 'utf8'))].join());
  return `    <meta name="release" content="${stamp}">\n`;
}

/** What a new player sees first comes beside the script, not bit by bit after it. */
function firstFiles(content: string): string {
  const views = ['loginView', 'notice_board'].map((name) => `login/prefabs/view/login/${name}`);
  return filesBehind(content, views, ['userProto/default.json'])
    .map((file) => `    <link rel="preload" as="fetch" crossorigin fetchpriority="low" href="./content/${file}">\n`)
    .join('');
}

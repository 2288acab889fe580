import { once } from 'node:events';
import { readdirSync } from 'node:fs';
import { isMainThread, parentPort, Worker, workerData } from 'node:worker_threads';
import { createServer, runnerImport } from 'vite';
import { buildContent } from '../content/build';
import type { BenchmarkRow } from '../test/bench/measure';
import { openBrowser } from './browser';
import { contentRoute } from './contentRoute';

// Runs each file on its own thread. Otherwise the JavaScript engine's optimizations for one file would slow down the
// next.
if (!isMainThread) {
  const { module } = await runnerImport<{ default(): Promise<BenchmarkRow[]> | BenchmarkRow[] }>(
    `./test/bench/${workerData}`,
  );
  parentPort!.postMessage(await module.default());
  process.exit();
}

/** Words after `npm run bench --`. Only files whose names start with one of them are run. */
const wantedPrefixes = process.argv.slice(3);
const files = readdirSync('test/bench').filter(
  (file) =>
    /\.(node|page)\.ts$/.test(file) &&
    (wantedPrefixes.length === 0 || wantedPrefixes.some((name) => file.startsWith(name))),
);

await buildContent();
let areGoalsMet = true;

for (const file of files.filter((name) => name.endsWith('.node.ts'))) {
  await printResults(file, async () => {
    const [rows] = await once(new Worker(new URL(import.meta.url), { workerData: file }), 'message');
    return rows;
  });
}

const pageFiles = files.filter((name) => name.endsWith('.page.ts'));
const browser =
  pageFiles.length > 0 ? await openBrowser('--js-flags=--expose-gc', '--enable-precise-memory-info') : null;
if (browser) {
  const vite = await createServer({
    logLevel: 'error',
    appType: 'mpa',
    plugins: [contentRoute],
    server: { host: '127.0.0.1', port: 0 },
  });
  await vite.listen();
  for (const file of pageFiles) {
    const page = await browser.newPage();
    page.on('pageerror', (error) => console.error(`${file}:`, error));
    await printResults(file, async () => {
      await page.goto(`${vite.resolvedUrls!.local[0]}test/bench/page.html`);
      await page.waitForFunction('window.runBench');
      return page.evaluate((name) => window.runBench(name), file);
    });
    await page.close();
  }
  await browser.close();
  await vite.close();
} else if (pageFiles.length > 0) {
  console.log('No Chromium found. Skipping the benchmarks that run in a page.');
}

process.exit(areGoalsMet ? 0 : 1);

/** Prints the results of one file. An error in it doesn't stop the other files. */
async function printResults(file: string, measure: () => Promise<BenchmarkRow[]>): Promise<void> {
  try {
    for (const { what, measured, goal, ok } of await measure()) {
      console.log(`${ok ? '✓' : '✗'} ${what.padEnd(72)}  ${measured}  (${goal})`);
      areGoalsMet &&= ok;
    }
  } catch (error) {
    console.error(`✗ ${file}:`, error);
    areGoalsMet = false;
  }
}

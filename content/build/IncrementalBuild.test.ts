import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { IncrementalBuild } from './IncrementalBuild';
import { bundleModule, removeBundles } from './modules';
import { Output } from './Output';

const folder = mkdtempSync(join(tmpdir(), 'steps-'));
afterAll(() => {
  rmSync(folder, { recursive: true });
  removeBundles();
});

test('runs a step again only if its sources, its other inputs or its output files have changed', async () => {
  const source = join(folder, 'word.ts');
  const write = (word: string) => writeFileSync(source, `export const word: string = '${word}';`);
  /** Returns the name of the written file, and how many steps had to run. */
  const build = async (also = '') => {
    const output = new Output(join(folder, 'out'));
    const steps = new IncrementalBuild(output, join(folder, 'memory'));
    const { bundles } = await steps.run(
      { name: 'test', code: `export * from ${JSON.stringify(source)};`, also },
      ({ word }: { word: string }) => ({
        bundles: { main: { files: { 'a.txt': output.writeStamped('main', 'a.txt', word) } } },
        missing: [],
      }),
    );
    output.removeUnusedFiles();
    return [bundles.main.files?.['a.txt'], steps.executedSteps.length];
  };

  write('one');
  const [first, stepCount] = await build();
  expect(stepCount).toBe(1);
  expect(await build()).toEqual([first, 0]);
  expect(await build('other')).toEqual([first, 1]);

  write('two');
  const [second] = await build('other');
  expect(second).not.toBe(first);
  expect(second).toMatch(/^a_[0-9a-f]{5}\.txt$/);
  expect(new Output(join(folder, 'out')).markAsUsed(`main/${first}`)).toBe(false);

  rmSync(join(folder, 'out'), { recursive: true });
  expect(await build('other')).toEqual([second, 1]);
});

test('records sources by relative paths, so that a copied working folder uses its own files', async () => {
  const { sources } = await bundleModule('copied', "export * from './src/define/GameTitle.ts';");
  expect(Object.keys(sources)).toEqual(['src/define/GameTitle.ts']);
});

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
  const saveSource = (word: string) => writeFileSync(source, `export const word: string = '${word}';`);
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

  saveSource('one');
  const [firstFile, stepCount] = await build();
  expect(stepCount).toBe(1);
  expect(await build()).toEqual([firstFile, 0]);
  expect(await build('other')).toEqual([firstFile, 1]);

  saveSource('two');
  const [secondFile] = await build('other');
  expect(secondFile).not.toBe(firstFile);
  expect(secondFile).toMatch(/^a_[0-9a-f]{5}\.txt$/);
  expect(new Output(join(folder, 'out')).markAsUsed(`main/${firstFile}`)).toBe(false);

  rmSync(join(folder, 'out'), { recursive: true });
  expect(await build('other')).toEqual([secondFile, 1]);
});

test('records sources by relative paths, so that a copied working folder uses its own files', async () => {
  const { sources } = await bundleModule('copied', "export * from './src/define/GameTitle.ts';");
  expect(Object.keys(sources)).toEqual([join('src', 'define', 'GameTitle.ts')]);
});

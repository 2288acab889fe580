import { afterAll, expect, test } from 'vitest';
import { removeBundles } from './modules';
import { startWorkers } from './workerPool';

afterAll(removeBundles);

test('rejects only the task that throws and the task whose process ends; the other tasks succeed', async () => {
  const ask = startWorkers(2);
  const load = (code: string) => ask('load', `data:text/javascript,${code}`);
  const [dead, failed, well] = await Promise.allSettled([
    load('process.exit(3)'),
    load('throw new Error("torn")'),
    load('export const word = "well"'),
  ]);
  expect(dead).toMatchObject({ reason: { message: 'A worker process of the build has ended unexpectedly: 3' } });
  expect(failed).toMatchObject({ reason: { message: 'torn' } });
  expect(well).toMatchObject({ value: { word: 'well' } });
});

import { afterAll, expect, test } from 'vitest';
import { removeBundles } from './modules';
import { startWorkers } from './workerPool';

afterAll(removeBundles);

test('rejects only the task that throws and the task whose process ends; the other tasks succeed', async () => {
  const runInWorker = startWorkers(2);
  const load = (code: string) => runInWorker('load', `data:text/javascript,${code}`);
  const [exited, failed, succeeded] = await Promise.allSettled([
    load('process.exit(3)'),
    load('throw new Error("torn")'),
    load('export const word = "well"'),
  ]);
  expect(exited).toMatchObject({ reason: { message: 'A worker process of the build has ended unexpectedly: 3' } });
  expect(failed).toMatchObject({ reason: { message: 'torn' } });
  expect(succeeded).toMatchObject({ value: { word: 'well' } });
});

import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, test } from 'vitest';
import { bundle } from './bundle.mjs';

test('keeps running after exceptions, even when its output is closed', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'survive-errors-'));
  const file = join(folder, 'surviveErrors.mjs');
  await bundle('tools/surviveErrors.ts', file);
  const server = spawn(
    process.execPath,
    [
      '--input-type=module',
      `--eval=import { surviveErrors } from '${pathToFileURL(file)}';
      surviveErrors();
      let faults = 0;
      process.on('uncaughtException', () => faults++);
      process.on('message', () => {
        for (const wait of [0, 50, 100]) setTimeout(() => { throw new Error('a fault'); }, wait);
        setTimeout(() => process.send(faults), 200);
      });
      process.send('ready');`,
    ],
    { stdio: ['ignore', 'pipe', 'pipe', 'ipc'] },
  );
  await once(server, 'message');
  server.stdout!.destroy();
  server.stderr!.destroy();
  server.send('fail');
  const [errorCount] = await once(server, 'message');
  server.kill();
  rmSync(folder, { recursive: true });
  expect(errorCount).toBe(3);
});

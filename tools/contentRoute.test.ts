import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { createServer as createVite, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { contentRoute } from './contentRoute';
import { PLAYERS_FOLDER } from './playersFolder';

const httpServer = createServer();
let vite: ViteDevServer;
beforeAll(async () => {
  vite = await createVite({
    configFile: false,
    appType: 'custom',
    plugins: [contentRoute],
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
    logLevel: 'silent',
  });
  httpServer.on('request', vite.middlewares);
  await new Promise<void>((done) => httpServer.listen(0, '127.0.0.1', done));
});
afterAll(async () => {
  httpServer.closeAllConnections();
  httpServer.close();
  await vite.close();
});

const statusOf = async (path: string) =>
  (await fetch(`http://127.0.0.1:${(httpServer.address() as AddressInfo).port}${path}`)).status;

test('serves content files, and answers 404 instead of the page if one is missing', async () => {
  expect(await statusOf('/content/login/index.json?v=1')).toBe(200);
  expect(await statusOf('/content/login')).toBe(404);
});

test('refuses to serve saved players and the files that Vite keeps private', async () => {
  mkdirSync(PLAYERS_FOLDER, { recursive: true });
  const folder = mkdtempSync(`${PLAYERS_FOLDER}/0-`);
  writeFileSync(`${folder}/ann.json`, '{}');
  const privatePaths = [`/${folder}/ann.json`, `/${folder.replace('/', '//')}/%61nn.json`, '/.env', '/.npmrc'];
  const statuses: Record<string, number> = {};
  for (const path of [...privatePaths, ...privatePaths.map((secret) => `/@fs/${resolve('.')}${secret}`)])
    for (const query of ['', '?raw', '?import&raw', '?import&url'])
      statuses[path + query] = await statusOf(path + query);
  rmSync(folder, { recursive: true });
  expect(Object.entries(statuses).filter(([, status]) => status !== 403)).toEqual([]);
  expect(await statusOf('/package.json')).toBe(200);
});

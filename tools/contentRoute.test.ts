import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createServer as createVite } from 'vite';
import { expect, test } from 'vitest';
import { contentRoute } from './contentRoute';

test('files of the content are there, and folders, strange addresses and all other files are not', async () => {
  const vite = await createVite({
    configFile: false,
    appType: 'custom',
    plugins: [contentRoute],
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  const http = createServer(vite.middlewares);
  await new Promise<void>((done) => http.listen(0, '127.0.0.1', done));
  const { port } = http.address() as AddressInfo;
  const statusOf = async (path: string) => (await fetch(`http://127.0.0.1:${port}${path}`)).status;

  expect(await statusOf('/content/login/index.json?v=1')).toBe(200);
  for (const path of ['/content/', '/content', '/content/login', '/content/login/', '/content/..%2f..%2fpackage.json'])
    expect(await statusOf(path), path).toBe(404);

  http.closeAllConnections();
  http.close();
  await vite.close();
});

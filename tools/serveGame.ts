import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createServer as createVite, loadEnv } from 'vite';
import type { Store } from '#sandbox/core/Store';
import { LocalService } from '#sandbox/publisher/LocalService';
import type { WebAnswer } from '#sandbox/publisher/Publisher';
import { attachSockets } from '#sandbox/sockets';
import { contentRoute } from './contentRoute';
import { buildMiniGameHost } from './miniGameHost';

interface ServeOptions {
  /** 0 takes a free one. */
  port: number;
  store: Store;
  log?: (line: string) => void;
}

/** Serves the game from its sources, with the local services behind it. Gives its address. */
export async function serveGame({ port, store, log }: ServeOptions): Promise<string> {
  const server = createServer();
  const vite = await createVite({
    appType: 'mpa',
    plugins: [contentRoute],
    logLevel: 'warn',
    server: { middlewareMode: true, hmr: { server } },
  });

  const allowTests = process.env.TEST_COMMANDS === '1';
  const keys = loadEnv('development', process.cwd());
  const service = new LocalService({
    store,
    loginKey: keys.VITE_LOGIN_KEY,
    clientPasswd: keys.VITE_CLIENT_PASSWD,
    allowTests,
    switches: [...(allowTests ? ['OpenGM:1'] : []), ...(process.env.SWITCHES?.match(/\S+/g) ?? [])],
    stage: Number(process.env.STAGE ?? 1),
    hasAllActivities: process.env.ACTIVITIES === 'all',
    hasQuickWars: process.env.GUILD_WARS === 'quick',
    miniGameHost: process.env.MINI_GAME_HOST === '1' ? await buildMiniGameHost() : undefined,
    log,
  });
  attachSockets(server, service.gameServer);

  server.on('request', async (request, response) => {
    const { url = '/', headers, method } = request;
    if (service.paths.includes(url.split('?')[0]))
      sendAnswer(response, await service.serve(url, headers.host ?? '', method));
    else vite.middlewares(request, response);
  });

  return new Promise((done, fail) => {
    server.on('error', fail);
    server.listen(port, '127.0.0.1', () => done(`http://localhost:${(server.address() as AddressInfo).port}`));
  });
}

function sendAnswer(response: ServerResponse, { status, text, type = 'application/json' }: WebAnswer): void {
  response.writeHead(status, { 'content-type': type, 'cache-control': 'no-store' }).end(text);
}
